import { DestroyRef, inject } from '@angular/core';
import { ModalService } from '../../services/modal/modal.service';
import type { Sending } from '../../shell/form/sending';

/**
 * For a sheet that ends with a view of its own once it has saved: whoever has closed it meanwhile is told by another
 * sheet. `texts` is the group in which the view's headline and hint stand.
 */
export function savedTeller(sending: Sending, texts = 'MY_DATA.COMMUNICATION.EDIT_MODAL'): () => unknown {
  const [modalService, lifetime] = [inject(ModalService), inject(DestroyRef)];
  return () => {
    if (!lifetime.destroyed) return undefined;
    const [title, text] = [`${texts}.SUCCESS_MESSAGE`, `${texts}.HINT`];
    return modalService.showSuccessModal({ title, text, about: sending.about() });
  };
}
