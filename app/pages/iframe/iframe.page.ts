/*
 * Opens a flow of the supplier's site in a native web view placed over an element of the page. The
 * query parameters are turned into an address once the page has been entered and the accounts are
 * known; then the web view opens and the busy state ends with its first loaded page. Sheets hide
 * the web view while they are up. Leaving asks the customer first, unless
 * `hideLeaveProductSwitchViewModal` is set. That flag lives in a shared service and also keeps an
 * ended flow from being shown again.
 */
import { Component, computed, type ElementRef, inject, type OnDestroy, signal, viewChild } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, type ActivatedRouteSnapshot, Router, type RouterStateSnapshot } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { TranslatePipe } from '@ngx-translate/core';
import { debounceTime, filter, firstValueFrom, fromEvent, merge, ReplaySubject, switchMap, timer } from 'rxjs';
import { builtIn } from '../../environments';
import { NativeWebviewBridge } from '../../platform/native-webview-bridge';
import { EnvironmentProvider } from '../../services/config-providers/environment.provider';
import { ContractAccountService } from '../../services/contract/contract-account.service';
import { BrowserService } from '../../services/general/browser.service';
import { previousPage } from '../../services/general/navigation';
import { SessionTransferService } from '../../services/general/session-transfer.service';
import { productSwitchTeaser } from '../../services/general/shared-reports';
import { injectTexts } from '../../services/general/texts';
import { TrackingEvent, TrackingTabName } from '../../services/general/tracking-vocabulary';
import { TrackingService } from '../../services/general/tracking.service';
import { ModalService } from '../../services/modal/modal.service';
import { type Sheet, SheetService } from '../../services/modal/sheet.service';
import { ProductSwitchService } from '../../services/product-switch/product-switch.service';
import { BusyDirective } from '../../shell/busy/busy.directive';
import { ContractHeaderComponent } from '../../shell/contract-switch/contract-header.component';
import { LiveChatModule } from '../../shell/live-chat/live-chat.module';
import { accountLabel } from '../../shell/page/page-account';
import { type ProcessType, siteAddress } from './site-address';

interface IframeQuery {
  /** The path of the flow's first page on the supplier's site. */
  linkUrlApp?: string;
  processType?: ProcessType;
}

/** How long the site may take to show its first page. */
const patience = 30_000;

/** Shows a flow of the supplier's site inside the app. */
@Component({
  selector: 'app-iframe',
  imports: [BusyDirective, ContractHeaderComponent, IonContent, LiveChatModule, TranslatePipe],
  template: `
    <nuvra-switch-contract-header disableClickEvent [label]="label() | translate" [contractId]="account().id" />
    <ion-content [scrollY]="false" [busy]="pageLoading()"><div #frame></div></ion-content>
    <nuvra-chat />
  `,
  styles: `
    /* The web view lies over the app, so it has to end above the chat button. */
    ion-content {
      --chat-margin: calc(35px + var(--nuvra-margin));
    }

    div {
      height: 100%;
    }
  `,
})
export class IframePage implements OnDestroy {
  private readonly webview = inject(NativeWebviewBridge);
  private readonly contractAccountService = inject(ContractAccountService);
  private readonly sessionTransferService = inject(SessionTransferService);
  private readonly browserService = inject(BrowserService);
  private readonly environmentProvider = inject(EnvironmentProvider);
  private readonly productSwitchService = inject(ProductSwitchService);
  private readonly trackingService = inject(TrackingService);
  private readonly modalService = inject(ModalService);
  private readonly sheetService = inject(SheetService);
  private readonly text = injectTexts();
  private readonly outlet = inject(IonRouterOutlet);
  private readonly router = inject(Router);
  private readonly nav = inject(NavController);

  private readonly webviewEl = viewChild.required<ElementRef<HTMLElement>>('frame');
  protected readonly account = toSignal(this.contractAccountService.selectedContractAccount, { requireSync: true });
  protected readonly label = computed(() => accountLabel(this.account().type));
  /**
   * Starts true and turns false with the first loaded page. The timeout in the constructor reads
   * it to tell whether the site has answered.
   */
  protected readonly pageLoading = signal(true);
  private processType: ProcessType = 'PRODUCT_SWITCH';
  /**
   * Kept as a promise so that `ionViewWillLeave` can close the sheet even while it is still being
   * opened.
   */
  private leaveSheet?: Promise<Sheet<boolean>>;
  /** The customer is being asked whether to leave. */
  private question?: Promise<boolean>;
  /** The page stands still, so that its content can be measured. */
  private readonly entered = new ReplaySubject<void>(1);

  constructor() {
    // A PDF goes to the browser service as well, and other addresses need nothing from the app
    // here.
    this.webview.handleNavigation(({ url }) => {
      if (url.endsWith('.pdf')) void this.browserService.openUrlInBrowser(url);
    });
    // `switchMap` drops the answer for earlier parameters when new ones arrive, so an outdated
    // address is not opened.
    inject(ActivatedRoute)
      .queryParams.pipe(
        switchMap((params) => this.processUrlFromParams(params)),
        takeUntilDestroyed(),
      )
      .subscribe((url) => {
        // Three answers are possible: an address opens the flow, an empty string means that there
        // is no account and ends with an error, and undefined means that the page has already gone
        // back.
        if (url) this.open(url);
        else if (url === '') void this.giveUp();
      });
    // When one sheet replaces another, its events come close together. The debounce waits until
    // they are through, so `makeWay` looks at the final state once and the web view does not
    // flicker in between.
    merge(...['ionModalWillPresent', 'ionModalDidDismiss'].map((event) => fromEvent(document, event)))
      .pipe(debounceTime(0), takeUntilDestroyed())
      .subscribe(() => void this.makeWay());
    // The time runs from the creation of the page, so waiting for the accounts and the session
    // address counts too.
    timer(patience)
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.pageLoading() && void this.giveUp());
  }

  ionViewWillEnter(): void {
    this.outlet.swipeGesture = false; // a swipe would show the page before while the customer is still asked
  }

  ionViewDidEnter(): void {
    // The subject replays its last value. It therefore does not matter whether the view has
    // entered before or after `processUrlFromParams` begins to wait.
    this.entered.next();
  }

  /**
   * Gives back what the page has taken: the swipe gesture, which belongs to the shared outlet and
   * would stay off for other pages, the web view and a question that is still open.
   */
  ionViewWillLeave(): void {
    this.outlet.swipeGesture = true;
    this.pageLoading.set(true);
    void this.webview.close();
    void this.leaveSheet?.then((sheet) => sheet.close()); // the flow has ended behind the question
  }

  ngOnDestroy(): void {
    void this.webview.close();
  }

  /**
   * Decides whether the navigation may go on. A set flag or the way to the login passes without a
   * question, because the flow is over or the session has ended.
   */
  async canDeactivate(
    _current: ActivatedRouteSnapshot,
    { url }: RouterStateSnapshot,
    { url: destination }: RouterStateSnapshot,
  ): Promise<boolean> {
    const signedOut = destination.startsWith('/login');
    if (this.productSwitchService.hideLeaveProductSwitchViewModal || signedOut) return true;
    if (this.question) return this.question; // the way back was pressed twice
    // The pending promise is stored before it is awaited, so a second call shares the same sheet
    // and answer. It returns earlier than this line, which is why the leaving is tracked once.
    // `finally` clears the field even after an error, otherwise the page could never ask again.
    const leave = await (this.question = this.shouldWebViewSwitch().finally(() => (this.question = undefined)));
    if (this.processType === 'PRODUCT_SWITCH') this.trackLeaving(leave, readable(url), readable(destination));
    return leave;
  }

  private async shouldWebViewSwitch(): Promise<boolean> {
    const sheet = import('./leave-web-view.modal').then((m) => m.LeaveWebViewModal);
    this.leaveSheet = this.sheetService.open<boolean>(sheet, {
      inputs: { processType: this.processType },
      cssClass: 'nuvra-half-modal',
      backdropDismiss: false,
    });
    const { data } = await (await this.leaveSheet).closed;
    // Anything but a plain true counts as staying, including a sheet that closes without an
    // answer.
    const leave = data === true;
    // Set before the answer is returned. When the closing sheet triggers `makeWay`, the web view
    // must not come back over the page that is being left.
    if (leave) this.productSwitchService.hideLeaveProductSwitchViewModal = true;
    return leave;
  }

  /** On a phone the site lies over the whole app, so every sheet hides it. A flow that has ended does not come back. */
  private async makeWay(): Promise<void> {
    // The sheets are asked for anew instead of trusting the event, since one may close while
    // another is still open beneath it.
    if (await this.sheetService.getTop()) this.webview.hide();
    else if (!this.productSwitchService.hideLeaveProductSwitchViewModal) this.webview.show();
  }

  /** Answers with the address that takes the customer's session along to the flow; empty if no account has one. */
  private async processUrlFromParams({ linkUrlApp, processType }: IframeQuery): Promise<string | undefined> {
    this.processType = processType || 'PRODUCT_SWITCH';
    const { environment } = this.environmentProvider;
    const target = siteAddress(linkUrlApp, this.processType, environment);
    // The navigation to this page has to be finished before `goBack` may start another one, and
    // the frame needs its final size before the web view is laid over it.
    await firstValueFrom(this.entered);
    if (!target) return void this.goBack();
    const { selectedContractAccount, nx } = this.contractAccountService;
    // An empty id stands for an account that is not yet selected, so this waits for a real one.
    const { id } = await firstValueFrom(selectedContractAccount.pipe(filter((account) => account.id !== '')));
    // FAILED ends the waiting as well, otherwise a failed load would leave the page busy until the
    // timeout.
    const { data: accounts } = await firstValueFrom(
      nx.pipe(filter(({ status }) => status === 'SUCCESS' || status === 'FAILED')),
    );
    // From here on leaving asks again. An earlier flow may have left the flag set, and the page
    // would then close without a question.
    this.productSwitchService.hideLeaveProductSwitchViewModal = false;
    if (accounts.length === 0) return '';
    // The selected account may be absent from the NX list. The address is then requested without
    // an encrypted id.
    const account = accounts.find((listed) => listed.id === id);
    const address = await this.sessionTransferService.getSessionTransferUrl(target, account?.encryptedId);
    const { testSite, pgSite } = builtIn.supplier;
    return environment.env === 'UAT' ? address.replace(testSite, pgSite) : address;
  }

  private open(url: string): void {
    // Registered before the web view opens, so that a page that loads quickly is not missed.
    this.webview.onPageLoaded(() => this.pageLoading.set(false));
    // A sheet may have appeared while the web view was opening, so its visibility is settled once
    // more afterwards.
    void this.webview.open({ url, element: this.webviewEl().nativeElement }).then(() => this.makeWay());
  }

  private async giveUp(): Promise<void> {
    // The error waits for the way back, so it appears over the previous page and not over the one
    // being left.
    await this.goBack();
    await this.modalService.showError();
  }

  private goBack(): Promise<boolean> {
    // Has to come before the navigation, because `canDeactivate` would otherwise ask about a way
    // back that the app itself has chosen.
    this.productSwitchService.hideLeaveProductSwitchViewModal = true;
    return this.nav.navigateBack(previousPage(this.router));
  }

  private trackLeaving(leave: boolean, page: string, destination: string): void {
    const track = (event: TrackingEvent, link_text: string, link_path: string) =>
      void this.trackingService.trackEvent(event, { ...productSwitchTeaser, condition: page, link_text, link_path });
    // The sheet's CANCEL button gives up the flow and closes with true, so leaving is reported
    // with the CANCEL text and staying with CONTINUE.
    const answer = `PRODUCT_SWITCH.MODAL.LEAVE.${leave ? 'CANCEL' : 'CONTINUE'}`;
    track(TrackingEvent.OPEN, TrackingTabName[destination] ?? destination, destination);
    track(TrackingEvent.CLICK_LINK, TrackingTabName[destination] ?? destination, destination);
    // The path tells where the customer ends up: at the destination after leaving, on the same
    // page after staying.
    track(TrackingEvent.CLOSE, this.text(answer), leave ? destination : page);
  }
}

/** An address as the reports show it. */
const readable = (url: string) => decodeURIComponent(url).slice(0, 100);
