/*
 * A search hit with a marked word in its body, shown in the gallery and varied by the spec.
 */
import { searchResultItem } from '../../foundations/schemes/search-result-item';
import { example } from '../../gallery/example';

/**
 * Date.UTC counts months from zero, so 2 is March; noon keeps the local day at the 5th in European
 * time zones.
 */
export default example({
  tag: 'nuvra-ui-search-result-item',
  family: searchResultItem,
  wide: true,
  props: {
    headline: 'So ändern Sie Ihren Abschlag',
    body: 'Ihren <mark>Abschlag</mark> passen Sie jederzeit selbst an. Wir schlagen Ihnen einen Betrag vor, der zu Ihrem Verbrauch passt, damit die Jahresrechnung keine Überraschung bringt.',
    date: String(Date.UTC(2026, 2, 5, 12)),
    type: 'Ratgeber',
    url: '/abschlag',
  },
});
