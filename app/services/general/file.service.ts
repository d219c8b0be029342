/*
 * Turns a tap on a document into a file on the phone and an open viewer. The address and the name
 * give a path; a stored file that came from the same address is opened at once, and otherwise the
 * document is requested, checked, written and then opened. The progress of all downloads goes
 * through one shared stream, and runs under way are kept by address so that a second tap joins the
 * first. After each wait the account is checked, and the page before anything is shown, because
 * the customer may have moved on.
 */
import { inject, Injectable } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { Device } from '../../platform/device';
import { FileArea, type FileAreaName } from '../../platform/file-area';
import { FileViewer } from '../../platform/file-viewer';
import { HttpTransport } from '../../platform/http-transport';
import type { AccountType } from '../contract/contract-account';
import { LegacyService } from '../contract/legacy.service';
import { NxService } from '../contract/nx.service';
import { FeatureProvider } from '../feature/feature.provider';
import { ModalService } from '../modal/modal.service';
import { inboxAddress } from '../postbox/inbox-navigation';
import { LocalStorageService } from '../storage/local-storage.service';
import { SurveyService } from '../survey/survey.service';
import type { LoadState } from './cached-load';
import { createFileName, isDocument, pdf } from './file-rules';
import { type Headers, HttpService } from './http.service';
import { LoggingService } from './logging.service';
import { ResetService } from './reset.service';
import { getLink, type ResourceLink } from './resource-links';

const source = '[src:app:services:general:file.service]:';
const folder = 'newfiles';

/** Two documents can have one name: under this key stands the address that a file came from. */
const originKey = (path: string) => `fileOrigin:${path}`;

/** A file that is on the phone already leaves it at "INIT". */
export type DownloadState = Pick<LoadState<never>, 'status'>;

/** A document or an invoice. */
export interface Downloadable {
  links?: ResourceLink[];
}

/** One tap on a document: `path` is where its file belongs in the file area. */
interface Order {
  url: string;
  path: string;
  backendType: AccountType;
  /**
   * Missing or empty counts as PDF, both when the answer is checked and when the file is opened.
   */
  mimeType: string | undefined;
  errorContext: string;
  /**
   * Goes into the headers for the older backend only.
   */
  sClient: string | undefined;
  showSurvey: boolean;
}

/** Fetches a document once, keeps it on the phone, and shows it in the phone's viewer. */
@Injectable({ providedIn: 'root' })
export class FileService {
  private readonly files = inject(FileArea);
  private readonly viewer = inject(FileViewer);
  private readonly transport = inject(HttpTransport);
  private readonly device = inject(Device);
  private readonly http = inject(HttpService);
  private readonly nxService = inject(NxService);
  private readonly legacyService = inject(LegacyService);
  private readonly featureProvider = inject(FeatureProvider);
  private readonly localStorageService = inject(LocalStorageService);
  private readonly modalService = inject(ModalService);
  private readonly surveyService = inject(SurveyService);
  private readonly resetService = inject(ResetService);
  private readonly log = inject(LoggingService);
  private readonly states = new BehaviorSubject<DownloadState>({ status: 'INIT' });
  readonly download = this.states.asObservable();
  /** By address: a double tap opens a file once. */
  private readonly running = new Map<string, Promise<void>>();

  constructor() {
    // Forgetting the runs lets the next account fetch the same address itself instead of joining a
    // run that will show nothing.
    this.resetService.accountLeft.subscribe(() => {
      this.running.clear();
      this.states.next({ status: 'INIT' });
    });
  }

  /** Tells the customer of a failure itself, as long as the address contains `errorContext`. */
  downloadFile(
    record: Downloadable,
    fileName: string | undefined,
    backendType: AccountType,
    mimeType: string | undefined,
    errorContext: string,
    sClient?: string,
    showSurvey = false,
  ): Promise<void> {
    const url = this.createFileUrl(record, backendType);
    // "Gebühr" becomes "newfiles/Gebuehr.pdf". The fallback applies when there is neither a name
    // nor an address; fetchFile then refuses the order and the customer is told as usual.
    const path = `${folder}/${createFileName(url, fileName) || '.pdf'}`;
    const download =
      this.running.get(url) ??
      this.fetchAndShow({ url, path, backendType, mimeType, errorContext, sClient, showSurvey }).finally(() =>
        this.running.delete(url),
      );
    // The entry is set before it can be removed, since a `finally` callback does not run until the
    // current code has ended.
    this.running.set(url, download);
    return download;
  }

  /** The empty text for a record without a file. */
  createFileUrl({ links }: Downloadable, backendType: AccountType): string {
    const link = getLink(links, 'document') ?? getLink(links, 'self') ?? '';
    return backendType === 'Legacy' ? this.legacyService.createUrl(link) : link;
  }

  async getDownloadHeaders(backendType: AccountType, sClient?: string): Promise<Headers> {
    const headers = backendType === 'Legacy' ? this.legacyService.headers(sClient) : this.nxService.headers();
    // The request ID is made anew for each call, and stands last so that it wins over one among
    // the backend's headers.
    return { ...(await headers), 'X-Request-ID': this.http.generateUUID() };
  }

  async checkDirectory(): Promise<void> {
    // The listing itself is not used; a rejection is the sign for fetchFile to create the folder.
    await this.files.list(this.createFilePath(), folder);
  }

  async createDirectory(): Promise<void> {
    // A failure is logged but not passed on, so the download still tries to write, and the outcome
    // of that decides.
    try {
      await this.files.createFolder(this.createFilePath(), folder);
    } catch (error) {
      this.log.error(source, 'Directory could not be created!', error);
    }
  }

  checkIfFileExists(path: string): Promise<{ exists: boolean; path: string }> {
    // A failed lookup is an answer too, so the caller simply goes on to fetch the file.
    return this.files.addressOf(this.createFilePath(), path).then(
      (address) => ({ exists: address !== '', path: address }),
      () => ({ exists: false, path: '' }),
    );
  }

  openFile(path: string, mimeType?: string): Promise<void> {
    return this.viewer.open(path, mimeType || pdf);
  }

  createFilePath(): FileAreaName {
    // Listing, lookup and writing all have to use this same area, or a stored file would not be
    // found again.
    return this.device.platform.toLowerCase() === 'ios' ? 'DOCUMENTS' : 'DATA';
  }

  /** What arrives after a switch or a logout is another account's: it is neither shown nor told. */
  private async fetchAndShow(order: Order): Promise<void> {
    // Both are taken before the first wait; taken later, they would accept an account or a page
    // that the customer had already changed to.
    const [sameAccount, samePage] = [this.resetService.watchAccount(), this.resetService.watchPage()];
    this.states.next({ status: 'INIT' });
    this.log.debug(source, 'Downloading file:', order.url, order.path);
    let file = await this.storedFile(order);
    // Comes before any further state: a run of the old account would otherwise overwrite the
    // "INIT" that the reset has published.
    if (!sameAccount()) return;
    if (!file) {
      this.states.next({ status: 'PENDING' });
      // Any failure, from a missing link to a full disk, becomes a missing file here, so there is
      // one way to "FAILED" and one message.
      file = await this.fetchFile(order).catch((error) => {
        this.log.debug(source, 'Error while downloading file', error);
        return undefined;
      });
      if (!sameAccount()) return;
      this.states.next({ status: file ? 'SUCCESS' : 'FAILED' });
    }
    // Stands after the state on purpose: whoever has only changed the page still gets the file
    // stored and the stream brought to its end, but no viewer or message appears over the new
    // page.
    if (!samePage()) return;
    if (file) await this.show(file, order);
    else await this.modalService.showError(order.errorContext, { title: 'INBOX.FILE.FAILED_DOWNLOAD' });
  }

  /** Asks for no token, whose renewal would fail without a connection. */
  private async storedFile({ url, path }: Order): Promise<string | undefined> {
    if (this.featureProvider.features.redownloadDocuments) return undefined;
    const file = await this.checkIfFileExists(path);
    // A file without a note is taken as coming from this address, so it is opened rather than
    // fetched again.
    const origin = (await this.localStorageService.getEntry<string>(originKey(path))) ?? url;
    return file.exists && origin === url ? file.path : undefined;
  }

  private async fetchFile({ url, path, backendType, mimeType, sClient }: Order): Promise<string> {
    if (!url) throw new Error('The record has no link to a file');
    const headers = await this.getDownloadHeaders(backendType, sClient);
    const { status, data } = await this.transport.send({ method: 'GET', url, headers, responseType: 'blob' });
    if (status < 200 || status > 299) throw new Error(`The backend answered with status ${status}`);
    // Has to come before the writing, because later taps open the stored file without looking at
    // its content again.
    if (!isDocument(data, mimeType)) throw new Error('The answer is not the document');
    await this.checkDirectory().catch(() => {
      this.log.warn(source, 'Directory not found. Trying to create the directory now');
      return this.createDirectory();
    });
    await this.localStorageService.saveEntry(originKey(path), ''); // nobody's, should the phone stop while it writes
    const file = await this.files.write(this.createFilePath(), path, data);
    // Noted only after the write has succeeded. If that throws, the file at this path belongs to
    // no address, and the next tap fetches it again.
    await this.localStorageService.saveEntry(originKey(path), url);
    return file;
  }

  private async show(file: string, { backendType, mimeType, errorContext, showSurvey }: Order): Promise<void> {
    try {
      await this.openFile(file, mimeType);
    } catch (error) {
      this.log.error(source, 'File could not be opened', error);
      // Returning here also keeps the survey from following a document that nobody saw.
      return this.modalService.showError(errorContext, { title: 'INBOX.FILE.FAILED_OPENING' });
    }
    if (!showSurvey) return;
    // Not awaited, so the download counts as finished when the viewer has opened, and a failing
    // survey is only logged.
    this.surveyService
      .showSurvey({ currentView: inboxAddress(backendType) })
      .catch((error) => this.log.error(source, error));
  }
}
