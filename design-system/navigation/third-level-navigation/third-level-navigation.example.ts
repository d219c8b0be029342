/*
 * Describes a sample bar of seven items and a call to action, which the tests draw and vary.
 */
import { thirdLevelNavigation } from '../../foundations/schemes/third-level-navigation';
import { example } from '../../gallery/example';

/**
 * Writes active="false" out too; only Autostrom, the fourth of seven, gets "true".
 */
const item = (text: string) =>
  `<nuvra-ui-third-level-navigation-item text="${text}" href="/${text}" active="${text === 'Autostrom'}"></nuvra-ui-third-level-navigation-item>`;

export default example({
  tag: 'nuvra-ui-third-level-navigation',
  family: thirdLevelNavigation,
  wide: true,
  props: { ctaLabel: 'Preis berechnen', ctaHref: '/rechner', ctaIcon: 'currency_euro', showCtaOnMobile: true },
  content: ['Überblick', 'Ökostrom', 'Wärmestrom', 'Autostrom', 'Erdgas', 'Biogas', 'Wechseln'].map(item).join(''),
  variants: { ctaType: ['button', 'link'] },
});
