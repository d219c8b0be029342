const publicHosts = {
  'icon-repository': location.origin, // it has no public one
  icons: location.origin, // the app brings the set along
  maps: 'https://maps.googleapis.com',
  'maps-search': 'https://maps.google.com',
  'video-platform': 'https://d.video-cdn.net',
  youtube: 'https://www.youtube.com',
  'youtube-no-cookie': 'https://www.youtube-nocookie.com',
};

/** Where an outside service is. A page may name another place: `<meta name="nuvra-ui-maps-host" content="…">`. */
export const hostOf = (service: keyof typeof publicHosts): string =>
  document.querySelector<HTMLMetaElement>(`meta[name="nuvra-ui-${service}-host"]`)?.content || publicHosts[service];
