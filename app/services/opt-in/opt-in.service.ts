/*
 * Keeps the marketing consents of an account in a cached stream and fetches the texts that go with
 * them. Consents come and go through the consentsV2 link: a read fills the stream, a change marks
 * it pending, and a second look at the backend settles whether a change with a lost answer
 * arrived. The texts take another path: a key chosen by environment gives an address, whose answer
 * is parsed and checked for the required entries. Failures there end in an error sheet, and the
 * user is led back only if still on the page that asked.
 */
import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import { UrlProvider } from '../config-providers/url.provider';
import { NxService } from '../contract/nx.service';
import { demandRecord, demandRecords, holds } from '../general/answers';
import { CachedLoad } from '../general/cached-load';
import { HttpService } from '../general/http.service';
import { LoggingService } from '../general/logging.service';
import { previousPage } from '../general/navigation';
import { ResetService } from '../general/reset.service';
import { demandLink, getLink, type ResourceLink } from '../general/resource-links';
import { ModalService } from '../modal/modal.service';
import { type Consent, type ConsentText, consentText, type OptInConfig } from './consent';

const source = '[src:app:services:opt-in:opt-in.service]:';

/**
 * The keys under which the addresses of one text file are configured, and the entries for which
 * consentText has to find something.
 */
interface TextFile {
  prod: string;
  dev: string;
  required: ConsentText[];
}

const pageTexts: TextFile = {
  prod: 'OPT_IN_PROD',
  dev: 'OPT_IN_DEV',
  required: ['consentText', 'footnoteText', 'revokeText'],
};
/**
 * Builds on the list of pageTexts, so it has to be declared after it: an entry newly required on
 * the page is then required in the pop-up too.
 */
const popUpTexts: TextFile = {
  prod: 'OPT_IN_UPDATED_PROD',
  dev: 'OPT_IN_UPDATED_DEV',
  required: [...pageTexts.required, 'hiddenConsentText', 'readMoreLabel', 'readLessLabel'],
};

/** The marketing consents of the selected account, which only the newer platform knows, and their wording. */
@Injectable({ providedIn: 'root' })
export class OptInService {
  private readonly nxService = inject(NxService);
  private readonly http = inject(HttpService);
  private readonly urlProvider = inject(UrlProvider);
  private readonly environmentProvider = inject(EnvironmentProvider);
  private readonly modalService = inject(ModalService);
  private readonly resetService = inject(ResetService);
  private readonly router = inject(Router);
  private readonly nav = inject(NavController);
  private readonly log = inject(LoggingService);
  private readonly consents = new CachedLoad<Consent[]>(source, 'UNIFIED', []);
  readonly optInConsentObs = this.consents.state;

  getOptInConsents(force: boolean, links: ResourceLink[]): void {
    this.consents.load(force, getLink(links, 'consentsV2'), (link) => this.nxService.getData(link));
  }

  /** The consents stay pending until they are loaded again: with force after a success, without after a failure. */
  async putOptInConsents(links: ResourceLink[], consents: Consent[]): Promise<unknown> {
    // The link is demanded before the stream turns pending, so a missing link fails the call and
    // leaves the shown consents as they are.
    const address = demandLink(links, 'consentsV2');
    this.consents.pending();
    return this.nxService.putData(address, consents);
  }

  /** For a change whose answer got lost: the consents, if the platform has those that were sent. */
  async findSaved(links: ResourceLink[], sent: Consent[]): Promise<Consent[] | undefined> {
    const found = demandRecords(await this.nxService.getData<Consent[]>(demandLink(links, 'consentsV2')));
    // Compares just these three fields, in any order of the lists. If two consents were sent and
    // the platform has one of them, the result is undefined; if it has both, the whole loaded list
    // is returned, with consents that were not sent.
    const arrived = (consent: Consent) =>
      found.some((own) => holds(own, consent, ['contactPointType', 'status', 'value']));
    return sent.every(arrived) ? found : undefined;
  }

  /** The wording on the consent page. */
  getOptInConfig(errorRoute?: string, stay = false): Promise<OptInConfig | undefined> {
    return this.getTexts(pageTexts, errorRoute, stay);
  }

  /** The wording in the pop-up. */
  getNewOptInConfig(errorRoute?: string, stay = false): Promise<OptInConfig | undefined> {
    return this.getTexts(popUpTexts, errorRoute, stay);
  }

  /**
   * Leads back only after showError has settled, and not at all with stay.
   */
  async showErrorModal(errorRoute?: string, stay = false): Promise<void> {
    await this.modalService.showError(errorRoute, {
      title: 'ERROR.LABEL',
      subTitle: 'ERROR.RETRY',
      description: 'ERROR.HELP',
      okButtonText: 'ERROR.CLOSE',
      withContact: true,
    });
    if (!stay) await this.nav.navigateBack(previousPage(this.router));
  }

  private async getTexts(file: TextFile, errorRoute: string | undefined, stay: boolean) {
    const { url } = this.urlProvider.getUrlForKey(
      file[this.environmentProvider.environment.env === 'PROD' ? 'prod' : 'dev'],
    );
    // Noted before the request, since the user can move on while it runs.
    const page = this.router.url;
    const sameAccount = this.resetService.watchAccount(); // the next one's page asks for the texts by itself
    // who is elsewhere by now is not sent back from there
    const elsewhere = () => this.router.url !== page || !page.includes(errorRoute ?? '');
    // Does nothing once the account has changed. If the user has merely left the page, the sheet
    // still appears, but stay becomes true and no navigation follows.
    const complain = async () => sameAccount() && this.showErrorModal(errorRoute, stay || elsewhere());
    try {
      // The answer can be JSON text or an object already parsed. Text that is no valid JSON throws
      // here and is handled like a failed request.
      const answer = await this.http.getData<OptInConfig | string>(url);
      const config = demandRecord(typeof answer === 'string' ? (JSON.parse(answer) as OptInConfig) : answer);
      // Incomplete texts are still returned, and at once: the sheet is not waited for.
      if (!file.required.every((name) => consentText(config, name))) void complain();
      return config;
    } catch (error) {
      this.log.error(source, 'Failed to get opt in config!', error);
      // Here the sheet is waited for, so the caller gets undefined only after it and any
      // navigation back are done.
      await complain();
      return undefined;
    }
  }
}
