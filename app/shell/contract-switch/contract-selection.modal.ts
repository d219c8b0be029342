/*
 * Lists the customer's accounts in a sheet and switches the whole app to the one that is
 * confirmed. A tap on a card only ticks it; `showSelectedAccount` then passes the ticked account
 * to `changeContractType`, which switches, closes the sheet and brings the page below up to date.
 * On entering, the list is fetched if it is still empty and scrolled to the ticked card. Each step
 * is reported with the fields of `accessSelector`.
 */
import {
  afterNextRender,
  Component,
  computed,
  CUSTOM_ELEMENTS_SCHEMA,
  type ElementRef,
  inject,
  Injector,
  input,
  signal,
  viewChildren,
} from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { IonFooter } from '@ionic/angular/ion-footer';
import { TranslatePipe } from '@ngx-translate/core';
import { type AccountType, backendSegment, type BillingName } from '../../services/contract/contract-account';
import { ContractAccountService } from '../../services/contract/contract-account.service';
import { HealthcheckService } from '../../services/contract/healthcheck.service';
import { LookupService } from '../../services/contract/lookup.service';
import { injectTexts } from '../../services/general/texts';
import { TrackingCategory, TrackingEvent } from '../../services/general/tracking-vocabulary';
import { TrackingService } from '../../services/general/tracking.service';
import { beginAnew } from '../../services/general/begin-anew';
import { sheetCloser } from '../sheet/sheet-closer';
import { SheetComponent } from '../sheet/sheet.component';
import { ContractCardComponent } from './contract-card.component';
import { accessSelector, addContractPath, addContractText, conditionOf } from './contract-tracking';
import { knownAccounts } from './known-accounts';

/** Pages that only make sense for the account they were opened with, and where a switch leads instead. */
const tiedToAccount = [
  ['installment-plan', '/tabs/inbox'],
  ['nuvra-plus', '/tabs/menu'],
] as const;

/** Lets the customer choose the account that every screen shows. */
@Component({
  selector: 'app-contract-selection',
  imports: [ContractCardComponent, IonFooter, SheetComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'contract-selection.modal.html',
  styleUrls: ['contract-selection.modal.css', '../sheet/sheet.css'],
})
export class ContractSelectionModal {
  private readonly contractAccountService = inject(ContractAccountService);
  private readonly lookupService = inject(LookupService);
  private readonly healthcheckService = inject(HealthcheckService);
  private readonly close = sheetCloser();
  private readonly trackingService = inject(TrackingService);
  private readonly text = injectTexts();
  private readonly router = inject(Router);
  private readonly nav = inject(NavController);
  private readonly injector = inject(Injector);
  private readonly cards = viewChildren<ElementRef<HTMLElement>>('card');

  /** The account that is shown now. */
  readonly contractId = input<string>();

  private readonly known = knownAccounts();
  protected readonly contracts = computed(() => this.known().accounts);
  protected readonly activeAccount = computed(() => this.contracts().find(({ id }) => id === this.contractId()));
  /**
   * Stays undefined until a card is tapped; until then the account shown now counts as selected.
   */
  private readonly chosen = signal<string | undefined>(undefined);
  /**
   * Gives -1 if the selected id isn't in the list. Both users of the index then find no element
   * and do nothing.
   */
  protected readonly selectedContractIndex = computed(() => {
    const selected = this.chosen() ?? this.contractId();
    return this.contracts().findIndex(({ id }) => id === selected);
  });
  protected readonly showContractInfoNote = signal(false);
  protected readonly nameOf = nameOf;
  protected readonly addContractText = addContractText;

  async ionViewWillEnter(): Promise<void> {
    // The header shares the same service and may have loaded the accounts already, so only an
    // empty list leads to a request.
    if (this.contracts().length === 0)
      await this.contractAccountService.getContractAccounts(false, await this.lookupService.getBackendType());
    // Comes after the wait, because the note depends on which backends have answered by then.
    this.showContractInfoText();
    // The cards exist only once the list is rendered. This hook runs outside an injection context,
    // so the injector must be passed along.
    afterNextRender(() => void this.revealSelectedAccount(), { injector: this.injector });
  }

  ionViewDidEnter(): void {
    const { type } = this.known();
    // The type is missing as long as no backend has listed an account, and then the opening isn't
    // reported.
    if (type) this.track(TrackingEvent.OPEN, { ...this.count(), condition: conditionOf(type) });
  }

  protected selectContract(index: number): void {
    // An index outside the list sets undefined, which brings the tick back to the account shown
    // now.
    this.chosen.set(this.contracts()[index]?.id);
    this.track(TrackingEvent.SELECT, { ...this.count(), condition: conditionOf(this.known().type ?? 'NX') });
  }

  protected async navigateToAddContractView(): Promise<void> {
    const { type } = this.known();
    await this.close();
    await this.nav.navigateForward(addContractPath);
    if (!type) return;
    const link_text = this.text(addContractText(type));
    this.track(TrackingEvent.CLICK_LINK, { link_text, link_path: addContractPath, condition: conditionOf(type) });
  }

  protected async dismissModal(): Promise<void> {
    await this.close();
    this.track(TrackingEvent.CLOSE, { condition: this.known().type });
  }

  protected async showSelectedAccount(): Promise<void> {
    const account = this.contracts()[this.selectedContractIndex()];
    if (account) await this.changeContractType(account.id, account.type);
  }

  /**
   * Takes the account as arguments and doesn't look at the tick, so it can be called for an
   * account directly.
   */
  async changeContractType(id: string, type: AccountType): Promise<void> {
    // Read before the switch, since the old type is needed further down to tell whether the
    // backend changes.
    const previous = this.contractAccountService.getSelectedContract();
    if (id === previous.contract?.id) {
      await this.close();
      return;
    }
    // Awaited before the sheet closes and the page is renewed, so that the page starts with the
    // new account. If it fails, the sheet stays open and no submission is reported.
    await this.contractAccountService.switchAccount(id, type);
    await this.close();
    const { url } = this.router;
    // Some urls end in the backend's name. If the type changes, that last segment is exchanged for
    // the new backend's; a url without such an ending stays as it is.
    const target = type === previous.type ? url : url.replace(/\/(nx|legacy)$/, `/${backendSegment(type)}`);
    const redirect = this.getRedirectUrl(target);
    // There are three ways on: a page tied to the old account leads back to its substitute, a
    // changed ending opens the same page for the other backend, and an unchanged url goes to
    // `beginAnew`, because Angular's router by default ignores a navigation to the current url.
    if (redirect !== target) await this.nav.navigateBack(redirect, { state: {} });
    else if (target !== url) await this.nav.navigateRoot(target, { state: {} });
    else await beginAnew(this.nav, url);
    this.track(TrackingEvent.SUBMIT, { ...this.count(), category: TrackingCategory.CONVERSION, condition: type });
  }

  /** A long list opens at the ticked card. Not by `scrollIntoView`, which would also shift the sheet as it slides in. */
  private async revealSelectedAccount(): Promise<void> {
    const card = this.cards()[this.selectedContractIndex()]?.nativeElement;
    const content = card?.closest('ion-content');
    if (!card || !content) return;
    const area = await content.getScrollElement();
    // on a low screen the sheet itself scrolls
    const list = area.scrollHeight > area.clientHeight ? area : content.parentElement!;
    const { top, bottom, height } = card.getBoundingClientRect();
    const view = list.getBoundingClientRect();
    // Scrolls only if the card ends below the visible area, and then centres it. With a view from
    // 100 to 500 and a card of height 80 at 700, it scrolls by 700 - 100 - (400 - 80) / 2 = 440,
    // which puts the card at 260 to 340, around the middle at 300.
    if (bottom > view.bottom) list.scrollTop += top - view.top - (view.height - height) / 2;
  }

  /**
   * Returns the url itself if no tied page occurs in it, so the caller can detect a redirect by
   * comparing.
   */
  private getRedirectUrl(url: string): string {
    return tiedToAccount.find(([page]) => url.includes(page))?.[1] ?? url;
  }

  /** Tells a customer of both backends when one did not answer, so that its accounts may not be listed. */
  private showContractInfoText(): void {
    const { backendAvailableNX, backendAvailableLegacy } = this.healthcheckService;
    const { nxContractsFetched, legacyContractsFetched } = this.contractAccountService;
    // One missing answer of the four is enough for the note, but only for the backend type
    // `LegacyNX`.
    const answered = [backendAvailableNX, backendAvailableLegacy, nxContractsFetched(), legacyContractsFetched()];
    this.showContractInfoNote.set(this.lookupService.backendType === 'LegacyNX' && !answered.every(Boolean));
  }

  private count() {
    return { count_displayed: this.contracts().length };
  }

  private track(event: TrackingEvent, details: Record<string, unknown>): void {
    // The details come last and so override the shared fields, as the submission does with its
    // category.
    void this.trackingService.trackEvent(event, { ...accessSelector, ...details });
  }
}

/**
 * A company name wins, then first and last name if both are there. With only one of these two, the
 * numbered fields are joined instead, and without any name the result is empty.
 */
function nameOf(name: BillingName | null | undefined): string {
  const { companyName, firstName, lastName, name1, name2, name3, name4 } = name ?? {};
  if (companyName) return companyName;
  if (firstName && lastName) return `${firstName} ${lastName}`;
  return [name1, name2, name3, name4].filter(Boolean).join(' ');
}
