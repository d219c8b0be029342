/*
 * Builds the map's example, which its tests draw too: six markers of three kinds and a circle. A
 * marker takes its icon, picture and text from its kind. The tests rely on the numbers: one
 * Windpark, two Kundencenter, three Ladepark.
 */
import { example } from '../../gallery/example';

/**
 * Each key is the title of a card and also its filter text, so a comma in it would make two
 * categories.
 */
const kinds = {
  Windpark: { icon: 'electricity', picture: 'wind', text: 'Zwölf Anlagen versorgen 30.000 Haushalte.' },
  Kundencenter: { icon: 'home', picture: 'neighbours', text: 'Montag bis Freitag von 9 bis 18 Uhr.' },
  Ladepark: { icon: 'car_electric', picture: '', text: 'Acht Ladepunkte mit 300 kW.' },
};

function marker(location: string, lat: number, lng: number, kind: keyof typeof kinds): string {
  const { icon, picture, text } = kinds[kind];
  // A kind without a picture gets no image, and `small="true"` for a narrow card.
  return `
    <nuvra-ui-map-marker lat="${lat}" lng="${lng}">
      <nuvra-ui-map-info-layer location="${location}" header-title="${kind}" filter-text="${kind}" filter-icon="${icon}" small="${!picture}">
        ${picture && `<nuvra-ui-image slot="image" src="/sandbox/pictures/${picture}.svg"></nuvra-ui-image>`}
        <nuvra-ui-text>${text}</nuvra-ui-text>
      </nuvra-ui-map-info-layer>
    </nuvra-ui-map-marker>`;
}

/**
 * Köln, Bonn and Leverkusen lie within half a degree of each other, which gives clusters something
 * to join.
 */
export default example({
  tag: 'nuvra-ui-map',
  wide: true,
  props: { apiKey: 'gallery', lat: 51.2, lng: 10.4, zoom: 6, filtersEnabled: true },
  content: [
    marker('Husum', 54.48, 9.05, 'Windpark'),
    marker('Berlin', 52.52, 13.4, 'Kundencenter'),
    marker('München', 48.14, 11.58, 'Ladepark'),
    marker('Köln', 50.94, 6.96, 'Kundencenter'),
    marker('Bonn', 50.74, 7.1, 'Ladepark'),
    marker('Leverkusen', 51.05, 7.0, 'Ladepark'),
    '<nuvra-ui-map-circle lat="52.52" lng="13.4" radius="60000" fill-color="#1ea2b1"></nuvra-ui-map-circle>',
  ].join(''),
  variants: {
    clusters: [false],
    filterShowIcon: [true],
    filterShowCount: [false],
    filterSortOrder: ['count_desc'],
    infoLayerZoomLevel: [9],
  },
});
