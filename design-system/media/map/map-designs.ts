/**
 * Describes looks for a map as lists of Google Maps style rules. A design is found by its key,
 * such as `nuvraBright`, not by its `name`, and the type makes readers reckon with a key that has
 * none.
 */
export interface MapDesign {
  name: string;
  styles: google.maps.MapTypeStyle[];
}

/** With any other name a map looks as the service draws it. */
export const mapDesigns: Record<string, MapDesign | undefined> = {
  nuvraBright: {
    name: 'Nuvra Bright',
    styles: [
      { featureType: 'landscape', elementType: 'geometry', stylers: [{ color: '#f6f6f7' }] },
      { featureType: 'water', elementType: 'geometry', stylers: [{ color: '#c7e8eb' }] },
      { featureType: 'road', elementType: 'geometry', stylers: [{ color: '#ffffff' }] },
      { featureType: 'poi', stylers: [{ visibility: 'off' }] },
      { elementType: 'labels.text.fill', stylers: [{ color: '#39393a' }] },
    ],
  },
};
