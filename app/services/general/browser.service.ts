/*
 * Looks a key or address up in the URL table, opens the result in the in-app browser and then
 * reports the click. The table entry or the caller can ask for the login to be carried over; the
 * address is then swapped for one from the session transfer before the suffix and the mandatory
 * parameters are dealt with. Links from content take the same path or become a navigation inside
 * the app. Every opening here passes the address check in openInAppBrowser, and `closed` tells of
 * a closing by the customer and by the app alike.
 */
import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { merge, Subject } from 'rxjs';
import { safeAddress } from '../../../design-system/foundations/address';
import { InAppBrowser } from '../../platform/in-app-browser';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import { UrlProvider } from '../config-providers/url.provider';
import { ContractAccountService } from '../contract/contract-account.service';
import { LoggingService } from './logging.service';
import { ResetService } from './reset.service';
import { SessionTransferService } from './session-transfer.service';
import { TrackingCategory, TrackingEvent, TrackingId } from './tracking-vocabulary';
import { TrackingService } from './tracking.service';
import { sanitizeUrl } from './url-parts';

const source = '[src:app:services:general:browser.service]: ';

/** Opens pages outside the app. */
@Injectable({ providedIn: 'root' })
export class BrowserService {
  private readonly inAppBrowser = inject(InAppBrowser);
  private readonly urlProvider = inject(UrlProvider);
  private readonly environmentProvider = inject(EnvironmentProvider);
  private readonly contractAccountService = inject(ContractAccountService);
  private readonly sessionTransferService = inject(SessionTransferService);
  private readonly trackingService = inject(TrackingService);
  private readonly resetService = inject(ResetService);
  private readonly nav = inject(NavController);
  private readonly log = inject(LoggingService);
  private readonly closedByApp = new Subject<void>();
  /**
   * Field initialisers run from top to bottom, so closedByApp has to stand above this merge.
   */
  readonly closed = merge(this.inAppBrowser.closedByUser, this.closedByApp);

  /**
   * Takes a key of the URL table or a full address. Fails without one of the mandatory parameters, and opens nothing if
   * the customer goes elsewhere while her login is asked for.
   */
  async openUrlInBrowser(key: string, suffix = '', mandatory: string[] = [], transferSession = false): Promise<void> {
    const entry = this.urlProvider.getUrlForKey(key);
    let address = entry.url;
    if (entry.transferSession || transferSession) {
      const test = this.environmentProvider.environment.env !== 'PROD';
      const { contract: account } = this.contractAccountService.getSelectedContract();
      // Outside PROD the entry's urlDev is taken where there is one; an entry without it uses its
      // normal address there too.
      const target = test && entry.urlDev ? entry.urlDev : entry.url;
      // Has to be taken before the wait, since it tells afterwards whether the page is still the
      // one of this moment. If not, the method ends without an error, an opened page or a tracking
      // event.
      const samePage = this.resetService.watchPage();
      address = await this.sessionTransferService.getSessionTransferUrl(target, account?.encryptedId);
      if (!samePage()) return;
    }
    address += suffix;
    // Runs on the finished address, so a parameter from the suffix counts: "?id=7" added to an
    // address without a query satisfies "id". With an empty list the address is not parsed at all;
    // otherwise one that is not absolute makes URL throw.
    const missing = mandatory.find((name) => !new URL(address).searchParams.has(name));
    if (missing !== undefined) {
      const shown = address.split('#')[0];
      this.log.error(
        source,
        `Missing mandatory parameter in openUrlInBrowser. Looking for: ${missing} in url ${shown}`,
      );
      throw new Error('Missing mandatory parameter!');
    }
    await this.openInAppBrowser(address);
    // Reached only once the page has opened, and not awaited, so the caller does not wait for
    // tracking. The reported path is made from the table's address, not from the transferred one.
    void this.trackingService.trackEvent(TrackingEvent.NAV_CLICK, {
      category: TrackingCategory.INTERACTION,
      journey_id: TrackingId.FAQ,
      tool_id: TrackingId.EXTERNAL_REDIRECT,
      element_id: TrackingId.EXTERNAL_REDIRECT,
      step_id: TrackingId.FAQ,
      link_text: entry.name,
      link_path: sanitizeUrl(entry.url),
    });
  }

  /** For later callers. */
  openUrlInBrowserWithUrlKey(key: string): void {
    const { url } = this.urlProvider.getUrlForKey(key);
    if (url) void this.openUrlInBrowser(url);
    else this.log.error(source, 'Didnt find url key', key);
  }

  /** Follows a link of the supplier's content: an address, a key of the URL table, or a page of the app. */
  handleLink(link: string, transferSession: boolean): void {
    if (!link) return;
    // The order decides: a full https address is caught first, whatever its case, and only its
    // table entry can then ask for a session transfer. Anything else is a key if the session is to
    // be transferred, and a page of the app if not.
    if (/^https:\/\//i.test(link)) void this.openUrlInBrowser(link);
    else if (transferSession) void this.openUrlInBrowser(link, '', [], true);
    else void this.nav.navigateRoot(link);
  }

  /** Opens an address as it is, and reports nothing. */
  async openInAppBrowser(url: string): Promise<void> {
    if (!safeAddress(url)) throw new Error('An address that is empty or would run script is not opened');
    await this.inAppBrowser.open(url);
  }

  /**
   * A rejected close is swallowed first, so listeners to `closed` are told in either case.
   */
  async closeInAppBrowser(): Promise<void> {
    await this.inAppBrowser.close().catch(() => {}); // none is open
    this.closedByApp.next();
  }
}
