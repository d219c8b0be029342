import { hostOf } from '../../foundations/hosts';

const id = 'webGoogleMapsApiKey';

export const isMapsScriptLoaded = (): boolean => typeof google !== 'undefined' && Boolean(google.maps?.Map);

/** Once for a page: only the first to ask is called back. */
export function loadMapsScript(key: string, withPlaces: boolean, loaded: () => void): void {
  if (document.getElementById(id)) return;
  const query = new URLSearchParams({ key, ...(withPlaces && { libraries: 'places', callback: 'initAutocomplete' }) });
  const src = `${hostOf('maps')}/maps/api/js?${query.toString()}`;
  const script = Object.assign(document.createElement('script'), { id, src, defer: true });
  script.addEventListener('load', loaded, { once: true });
  script.addEventListener('error', () => script.remove()); // the next map may try again
  document.head.append(script);
}
