/*
 * Describes a wide sample of the clickable image, a captioned picture with three labelled
 * hotspots, together with the variants to show; the spec draws it as well.
 */
import { example } from '../../gallery/example';

/**
 * The label doubles as the tracking id, so the click event of the hotspot carries its visible
 * name.
 */
const hotspot = (top: number, left: number, label: string, text: string) => `
  <nuvra-ui-clickable-image-item position-top="${top}" position-left="${left}" text-label="${label}" data-tracking-id="${label}">
    <nuvra-ui-text>${text}</nuvra-ui-text>
  </nuvra-ui-clickable-image-item>`;

export default example({
  tag: 'nuvra-ui-clickable-image',
  wide: true,
  content: `
    <nuvra-ui-image slot="background-image" src="/sandbox/pictures/wind.svg" alt="Windräder" caption="Unser Windpark"></nuvra-ui-image>
    ${hotspot(48, 32, 'Rotor', 'Schon eine leichte Brise setzt ihn in Gang.')}
    ${hotspot(62, 62, 'Turm', 'In 140 Metern Höhe weht der Wind stetiger.')}
    ${hotspot(18, 86, 'Sonne', 'An windstillen Tagen hilft der Solarpark aus.')}`,
  variants: { scheme: ['red', 'bordeaux', 'white'], buttonSize: ['normal'], labelColor: ['bright'] },
});
