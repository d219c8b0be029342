/*
 * Builds as many teasers as asked for and shows seven of them in the aggregator's example; the
 * spec uses the same builder. Seven exceed a small page of tiles, which is four at 900 px, so the
 * button for more has something to do.
 */
import { contentAggregator } from '../../foundations/schemes/content-aggregator';
import { example } from '../../gallery/example';

const headlines = ['Neuer Windpark geht ans Netz', 'Heizen mit der Wärmepumpe', 'Strom vom eigenen Dach'];

/**
 * Headlines repeat after three. The day counts down from 28, so 19 teasers end on the 10th; a
 * higher count would leave the two-digit days.
 */
export const teasers = (count: number, text = 'Was sich damit für Sie ändert, lesen Sie hier.'): string =>
  Array.from(
    { length: count },
    (_, index) => `
      <nuvra-ui-content-aggregator-item headline-text="${headlines[index % 3]}" date="2026-03-${28 - index}">
        <p slot="content">${text}</p>
        <nuvra-ui-link slot="links" text="Weiterlesen" href="#meldung-${index}"></nuvra-ui-link>
      </nuvra-ui-content-aggregator-item>`,
  ).join('');

export default example({
  tag: 'nuvra-ui-content-aggregator',
  family: contentAggregator,
  wide: true,
  props: { buttonText: 'Mehr anzeigen', gridSize: 'small' },
  content: teasers(7),
  variants: { layout: ['tile', 'list', 'list_expanded'], countOnDesktop: [3], whiteColorScheme: [true] },
});
