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

const choice = asked();
if (choice === true) sessionStorage.setItem(key, 'true');
if (choice === false) sessionStorage.removeItem(key);

export const isWebComponentsDebug = Boolean(sessionStorage.getItem(key));
