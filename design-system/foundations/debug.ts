/** `?webcomponentsdebug=true` in the page's address turns the elements' console lines on for the session. */
const key = 'webcomponentsdebug';

function asked(): unknown {
  try {
    return JSON.parse(new URLSearchParams(location.search).get(key) ?? 'null');
  } catch (error) {
    console.error('Error:', error);
    return false;
  }
}

function isOn(): boolean {
  const choice = asked();
  try {
    if (choice === true) sessionStorage.setItem(key, 'true');
    if (choice === false) sessionStorage.removeItem(key);
    return Boolean(sessionStorage.getItem(key));
  } catch {
    return choice === true; // some frames, such as a preview, may store nothing
  }
}

export const isWebComponentsDebug = isOn();
