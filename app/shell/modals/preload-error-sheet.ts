import { preloadElements } from '../preload/preload-elements';

/** The elements and icons that the error sheet places. */
const elements = `
  <nuvra-ui-icon name="alert"></nuvra-ui-icon>
  <nuvra-ui-icon name="reload"></nuvra-ui-icon>
  <nuvra-ui-headline></nuvra-ui-headline>
  <nuvra-ui-button></nuvra-ui-button>
  <nuvra-ui-link hide-icon></nuvra-ui-link>`;

/** The sheet that tells of a lost connection can't be fetched by then, so all it needs is fetched before. */
export async function preloadErrorSheet(): Promise<void> {
  // what fails is asked for again when the sheet opens
  await Promise.allSettled([import('./error.modal'), import('@ionic/angular/modal-controller')]);
  await preloadElements(elements); // last, so that a journey can see when all of it is there
}
