/*
 * Shows one case as a sheet: it loads the conversation, sorts it oldest first, scrolls to its end
 * and takes an answer while the case is on hold. Sending goes through `Sending.run`, which gets
 * its steps as callbacks. The request may outlive the sheet, so what the callbacks need from the
 * form is captured before it starts. Its end is told in the sheet through `outcome`, or by
 * `ModalService` if the sheet is gone.
 */
import {
  afterRenderEffect,
  Component,
  computed,
  CUSTOM_ELEMENTS_SCHEMA,
  DestroyRef,
  type ElementRef,
  inject,
  input,
  type OnInit,
  signal,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonFooter } from '@ionic/angular/ion-footer';
import { TranslatePipe } from '@ngx-translate/core';
import { FeatureProvider } from '../../../../services/feature/feature.provider';
import { ResetService } from '../../../../services/general/reset.service';
import { injectTexts } from '../../../../services/general/texts';
import { ModalService } from '../../../../services/modal/modal.service';
import { CaseService } from '../../../../services/postbox/case.service';
import type { PostboxDocument } from '../../../../services/postbox/postbox';
import { PostboxService } from '../../../../services/postbox/postbox.service';
import { BusyDirective } from '../../../../shell/busy/busy.directive';
import { ErrorCardComponent } from '../../../../shell/error-card/error-card.component';
import { FormEntryComponent } from '../../../../shell/form-entry/form-entry.component';
import { Sending } from '../../../../shell/form/sending';
import { TypedDirective } from '../../../../shell/form/typed.directive';
import { pageAccount } from '../../../../shell/page/page-account';
import { sheetCloser } from '../../../../shell/sheet/sheet-closer';
import { SheetComponent } from '../../../../shell/sheet/sheet.component';
import { caseStatusOf, caseTitleOf, describeDate, describeStatus, oldestFirst } from './case-rules';
import { ChatBubbleComponent } from './chat-bubble.component';

const source = '[src:app:pages:inbox:nx-inbox:cases:cases.modal]:';

/**
 * `saved` compares with this very object, so `outcome` must be given the constant and not a copy.
 */
const success = {
  icon: 'radio_checkbox_tick',
  scheme: 'turquoise',
  title: 'INBOX.CHAT.SUCCESS_MESSAGE',
  hint: 'INBOX.CHAT.SUCCESS_HINT',
};
const failure = { icon: 'alert', scheme: 'bordeaux', title: 'INBOX.CHAT.ERROR_MESSAGE', hint: 'INBOX.CHAT.ERROR_HINT' };

/** Where a case stands, its conversation, and the customer's answer while the case waits for one. */
@Component({
  selector: 'app-cases',
  imports: [
    BusyDirective,
    ChatBubbleComponent,
    ErrorCardComponent,
    FormEntryComponent,
    IonFooter,
    SheetComponent,
    TranslatePipe,
    TypedDirective,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'cases.modal.html',
  styleUrls: ['../../../../shell/sheet/sheet.css', '../../segment.css', 'cases.modal.css'],
})
export class CasesModal implements OnInit {
  private readonly caseService = inject(CaseService);
  private readonly featureProvider = inject(FeatureProvider);
  private readonly postboxService = inject(PostboxService);
  private readonly resetService = inject(ResetService);
  private readonly modalService = inject(ModalService);
  private readonly lifetime = inject(DestroyRef);
  private readonly text = injectTexts();
  /**
   * Undefined while the template draws no such element.
   */
  private readonly threadEnd = viewChild<ElementRef<HTMLElement>>('threadEnd');
  readonly selectedCase = input.required<PostboxDocument>();

  protected readonly account = pageAccount({ type: 'NX' });
  protected readonly closeModal = sheetCloser();
  protected readonly sending = new Sending(source);
  protected readonly caseComments = toSignal(this.caseService.case, { requireSync: true });
  protected readonly comments = computed(() => oldestFirst(this.caseComments().data));
  protected readonly showCaseChatter = computed(() => this.featureProvider.features.showCaseChatter === true);
  /**
   * Compares the backend's exact lower-case word, whereas the label in `caseStatusOf` ignores
   * case. An `ONHOLD` would be labelled alike but take no answer.
   */
  protected readonly canAnswer = computed(() => this.showCaseChatter() && this.selectedCase().caseStatus === 'onhold');
  protected readonly messageInput = signal('');
  /** Takes the place of the conversation. Below a failure the answer stays, to be sent again. */
  protected readonly outcome = signal<typeof success | undefined>(undefined);
  protected readonly saved = computed(() => this.outcome() === success);

  protected readonly header = computed(() => {
    const entry = this.selectedCase();
    // The same feature decides in `ShownPostbox`, so the sheet and the list date an entry alike.
    // `sentDate` is filled there when the list is sorted.
    const date = this.featureProvider.features.useSentDateForDocuments ? entry.sentDate : entry.creationDate;
    return {
      title: caseTitleOf(entry),
      status: caseStatusOf(entry, this.text),
      description: describeStatus(entry, date, this.text),
      dateLine: describeDate(entry, date, this.text),
    };
  });

  constructor() {
    afterRenderEffect((onCleanup) => {
      // Read outside the timer so that the effect depends on it and runs again when the element
      // appears or is replaced. Inside the timeout the read would not be tracked.
      const end = this.threadEnd()?.nativeElement;
      // the elements above the thread take their room a moment later
      const timer = setTimeout(() => end?.scrollIntoView({ behavior: 'smooth', block: 'nearest' }), 100);
      // Runs before the next pass and when the sheet is destroyed, so at most one scroll is
      // waiting and none is left for a closed sheet.
      onCleanup(() => clearTimeout(timer));
    });
  }

  ngOnInit(): void {
    // A required input cannot be read in the constructor, as it has no value yet; this is the
    // first place where the case is known.
    this.loadComments();
  }

  protected loadComments(): void {
    // A case without links still asks, with an empty list. The answer arrives through
    // `caseComments`, not from this call.
    this.caseService.getCaseData(this.selectedCase().links ?? []);
  }

  protected sendMessage(): Promise<void> {
    const { documentId, links = [] } = this.selectedCase();
    // Fixed at this moment: typing on while the message is under way changes neither what is sent
    // nor what `recheck` looks for.
    const body = { comment: this.messageInput(), caseId: documentId };
    // without the thread an earlier, equal message could not be told from this one
    const before = this.caseComments().status === 'SUCCESS' ? this.comments() : undefined;
    // Has to be taken before sending, so that `sameAccount()` can later tell whether the account
    // changed in the meantime.
    const sameAccount = this.resetService.watchAccount();
    return this.sending.run({
      // An empty message is not sent, nor is another once one was saved. After a failure `saved`
      // is false, so sending again is possible.
      ready: () => body.comment !== '' && !this.saved(),
      send: () => {
        // Takes away the failure of an earlier attempt while the new one runs.
        this.outcome.set(undefined);
        return this.caseService.sendNewComment(body, this.account.links());
      },
      // Looks for the message in the thread, measured against the comments from before sending. If
      // those were not loaded, it answers undefined without asking.
      recheck: async () => before && this.caseService.findSent(body.comment, links, before),
      saved: () => {
        // While the sheet is open its own outcome is enough. Once it is destroyed nobody sees that
        // signal, so the postbox is loaded again, though only for the same account, and a modal
        // brings the news.
        if (!this.lifetime.destroyed) return this.outcome.set(success);
        // the list was loaded when the sheet closed, before the case had changed
        if (sameAccount()) this.postboxService.getNx(true, this.account.links(), this.account.id());
        const { title, hint: text } = success;
        return this.modalService.showSuccessModal({ title, text, about: this.sending.about() });
      },
      failed: () => {
        // `messageInput` is not cleared here, which is what keeps the answer in place.
        if (!this.lifetime.destroyed) return this.outcome.set(failure);
        // With the sheet gone the error modal carries the title alone; the hint belongs to the
        // sheet's own display.
        return this.modalService.showError(undefined, { title: failure.title, about: this.sending.about() });
      },
    });
  }
}
