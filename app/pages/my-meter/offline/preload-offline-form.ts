import { preloadElements } from '../../../shell/preload/preload-elements';
import { preloadErrorSheet } from '../../../shell/modals/preload-error-sheet';

/** What the form places beyond the elements of the error sheet. */
const elements = `
  <nuvra-ui-icon name="camera"></nuvra-ui-icon>
  <nuvra-ui-icon name="close"></nuvra-ui-icon>
  <nuvra-ui-icon name="comma_digits"></nuvra-ui-icon>
  <nuvra-ui-form-message></nuvra-ui-form-message>
  <nuvra-ui-date-picker></nuvra-ui-date-picker>`;

let preloading: Promise<unknown> | undefined;

/** A phone has all code at hand, but a browser must fetch it while there is a connection. Never fails. */
export function preloadOfflineForm(): Promise<unknown> {
  return (preloading ??= Promise.allSettled([
    import('../../../shell/modals/success.modal'),
    preloadErrorSheet(),
    preloadElements(elements),
  ]));
}
