/*
 * Builds the sample header that the spec draws: a meta bar, a toolbar and a main bar, with the
 * flyouts standing beside them as siblings. A link and its flyout are tied only by a string, the
 * link's sub-nav-rel being the flyout's id, so changing one without the other leaves the link with
 * nothing to open. The spec finds links by the texts and targets given here.
 */
import { example } from '../../gallery/example';

/**
 * The mobile menu treats these flyouts differently: energie and zuhause have columns, whose
 * entries it puts into one list, while kontakt and suche are copied whole. The link to suche has
 * no text, so its panel gets no back link. Tarife has no href, and the spec expects the keyboard
 * to start at Ökostrom.
 */
export default example({
  tag: 'nuvra-ui-navigation',
  wide: true,
  windowHeight: 420,
  content: `
    <nuvra-ui-navigation-meta slot="meta">
      <nuvra-ui-navigation-meta-link text="Privatkunden" href="/" current></nuvra-ui-navigation-meta-link>
    </nuvra-ui-navigation-meta>
    <nuvra-ui-navigation-toolbar slot="toolbar">
      <nuvra-ui-navigation-toolbar-icon-link icon="phone" text="Kontakt" sub-nav-rel="kontakt"></nuvra-ui-navigation-toolbar-icon-link>
    </nuvra-ui-navigation-toolbar>
    <nuvra-ui-grid-control slot="toolbar-sub" id="kontakt" grid="grid__d6-6__t6-6">
      <nuvra-ui-navigation-flyout-link slot="column-1" text="Anrufen" href="/anrufen"></nuvra-ui-navigation-flyout-link>
      <nuvra-ui-navigation-flyout-link slot="column-2" text="Schreiben" href="/schreiben"></nuvra-ui-navigation-flyout-link>
    </nuvra-ui-grid-control>
    <nuvra-ui-navigation-main slot="main">
      <nuvra-ui-navigation-column visible-on="desktop">
        <nuvra-ui-navigation-main-link text="Energie" sub-nav-rel="energie"></nuvra-ui-navigation-main-link>
        <nuvra-ui-navigation-main-link text="Zuhause" sub-nav-rel="zuhause"></nuvra-ui-navigation-main-link>
      </nuvra-ui-navigation-column>
      <nuvra-ui-navigation-main-icon-link icon="search" href="/suche" sub-nav-rel="suche"></nuvra-ui-navigation-main-icon-link>
    </nuvra-ui-navigation-main>
    <nuvra-ui-grid-control slot="main-sub" id="energie" grid="grid__d6-6__t6-6">
      <nuvra-ui-grid-control-column slot="column-1">
        <nuvra-ui-navigation-flyout-link text="Tarife" large></nuvra-ui-navigation-flyout-link>
        <nuvra-ui-navigation-flyout-divider></nuvra-ui-navigation-flyout-divider>
        <nuvra-ui-navigation-flyout-link text="Ökostrom" href="/strom"></nuvra-ui-navigation-flyout-link>
      </nuvra-ui-grid-control-column>
      <nuvra-ui-grid-control-column slot="column-2">
        <nuvra-ui-navigation-flyout-link text="Erdgas" href="/gas"></nuvra-ui-navigation-flyout-link>
      </nuvra-ui-grid-control-column>
    </nuvra-ui-grid-control>
    <nuvra-ui-grid-control slot="main-sub" id="zuhause">
      <nuvra-ui-grid-control-column slot="column-1">
        <nuvra-ui-navigation-flyout-link text="Wallbox" href="/wallbox"></nuvra-ui-navigation-flyout-link>
      </nuvra-ui-grid-control-column>
    </nuvra-ui-grid-control>
    <div slot="main-icon-sub" id="suche"><nuvra-ui-text>Wonach suchen Sie?</nuvra-ui-text></div>`,
  variants: { sticky: [false], stickyLevel: ['main'] },
});
