/*
 * Runs the file service against a file area held in a map and a viewer that notes what it is
 * given. A tap on a document goes through naming, the look at stored files, the request and the
 * opening, and the tests compare the requests sent, the texts opened, the states published and the
 * errors shown. The table in front covers file names alone.
 */
import { TestBed } from '@angular/core/testing';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { FileArea } from '../../platform/file-area';
import { FileViewer } from '../../platform/file-viewer';
import { startPhone, type TestPhone } from '../../test/phone';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import { FeatureProvider } from '../feature/feature.provider';
import { ModalService } from '../modal/modal.service';
import { createFileName } from './file-rules';
import { FileService } from './file.service';
import { LoggingService } from './logging.service';
import { ResetService } from './reset.service';

// Only small umlauts are spelled out, so the capital one becomes an underscore. Each of the six
// signs in "../../" becomes one too, which keeps a name from leaving its folder. Without a name
// the last part of the address is used.
test.each([
  ['https://nx/1', 'Jahresabrechnung Strom_123_2024-02-01', 'Jahresabrechnung_Strom_123_2024_02_01.pdf'],
  ['https://nx/1', 'Gebühr', 'Gebuehr.pdf'],
  ['https://nx/1', 'Übersicht', '_bersicht.pdf'],
  ['https://nx/1', '../../geheim', '______geheim.pdf'],
  ['https://nx/documents/abc-1', undefined, 'abc_1.pdf'],
  ['', '', ''],
])('the file at %s named %s is stored as %s', (url, name, stored) => {
  expect(createFileName(url, name)).toBe(stored);
});

describe('a download', () => {
  let phone: TestPhone;
  let service: FileService;
  let files: Map<string, string>;
  let opened: string[];
  let states: string[];
  const showError = vi.fn();
  const view = vi.fn();
  // Builds a base64 answer with the two marks that isDocument looks for. "%PDF-1.4 " has 9 letters
  // and "%%EOF" has 5, which is what the viewer below cuts off to get the text back.
  const letter = (text: string) => () => btoa(`%PDF-1.4 ${text}%%EOF`);
  const tap = (href: string, mimeType = 'application/pdf') =>
    service.downloadFile({ links: [{ rel: 'self', href }] }, 'Brief', 'NX', mimeType, 'inbox/nx');

  beforeEach(() => {
    localStorage.clear();
    files = new Map();
    opened = [];
    states = [];
    showError.mockReset();
    view.mockReset().mockImplementation(async (path: string) => opened.push(atob(files.get(path)!).slice(9, -5)));
    const area: Partial<FileArea> = {
      list: async () => [],
      // A missing file is a rejection here, which checkIfFileExists turns into "does not exist".
      // Writing returns the path itself, so the viewer can use it as the key of the map.
      addressOf: (_, path) => (files.has(path) ? Promise.resolve(path) : Promise.reject(new Error('No such file'))),
      write: async (_, path, data) => (files.set(path, data), path),
    };
    phone = startPhone({ answers: { '/1': letter('eins'), '/2': letter('zwei') } }, [
      { provide: FileArea, useValue: area },
      { provide: FileViewer, useValue: { open: view } },
    ]);
    vi.spyOn(TestBed.inject(ModalService), 'showError').mockImplementation(showError);
    service = TestBed.inject(FileService);
    service.download.subscribe(({ status }) => states.push(status));
  });

  test('is fetched once, also on a double tap, and opened from the phone after that', async () => {
    await Promise.all([tap('https://nx/1'), tap('https://nx/1')]);
    await tap('https://nx/1');
    expect(opened).toEqual(['eins', 'eins']);
    expect(phone.requests).toHaveLength(1);
    // The first "INIT" is the replay on subscription and the second begins the fetch that the
    // double tap shares. The last belongs to the third tap, which finds the file stored and
    // publishes nothing more.
    expect(states).toEqual(['INIT', 'INIT', 'PENDING', 'SUCCESS', 'INIT']);
  });

  test('is fetched each time while remote configuration says so', async () => {
    phone.remoteConfig = { featureFlags: '{"redownloadDocuments":true,"showSurvey":false}' };
    await TestBed.inject(FeatureProvider).fetchRemoteFeatures();
    await tap('https://nx/1');
    await tap('https://nx/1');
    expect(phone.requests).toHaveLength(2);
  });

  test('does not open the file of another document with the same name', async () => {
    // All three share the name "Brief" and so one path. The second download overwrites the first,
    // and the noted origin then sends the third tap back to the network.
    for (const href of ['https://nx/1', 'https://nx/2', 'https://nx/1']) await tap(href);
    expect(opened).toEqual(['eins', 'zwei', 'eins']);
  });

  test('trusts a stored file of which nobody noted where it came from', async () => {
    files.set('newfiles/Brief.pdf', letter('alt')());
    await tap('https://nx/1');
    expect(opened).toEqual(['alt']);
  });

  test('fetches a file anew that the phone could not write to its end', async () => {
    const area = TestBed.inject(FileArea);
    vi.spyOn(area, 'write').mockImplementationOnce(async (_, path, data) => {
      // Leaves a torn file behind, as a full disk would. Its origin was not noted, so the second
      // tap does not take it for the document; only that tap opens anything.
      files.set(path, data.slice(0, 8));
      throw new Error('No space left');
    });
    await tap('https://nx/1');
    await tap('https://nx/1');
    expect(opened).toEqual(['eins']);
  });

  test.each([
    ['a refusal', 'https://nx/gone', 'application/pdf'],
    ['a web page with status 200', 'https://nx/portal', 'application/pdf'],
    ['a web page for a document that names no type', 'https://nx/portal', ''],
    ['a PDF that was cut short', 'https://nx/cut', 'application/pdf'],
    ['a record without an address', '', 'application/pdf'],
  ])('stores nothing after %s, and says so', async (_, href, mimeType) => {
    phone.answers['/portal'] = () => btoa('<html>Bitte anmelden</html>');
    // The whole answer is 18 bytes in 24 letters. Without the last four letters 15 bytes remain,
    // which end in "%%", so the start mark is found but the end mark is not.
    phone.answers['/cut'] = () => letter('eins')().slice(0, -4);
    await tap(href, mimeType);
    expect(files.size).toBe(0);
    expect(states.at(-1)).toBe('FAILED');
    expect(showError).toHaveBeenCalledExactlyOnceWith('inbox/nx', { title: 'INBOX.FILE.FAILED_DOWNLOAD' });
  });

  test('says so when the phone has no viewer for it', async () => {
    vi.spyOn(TestBed.inject(LoggingService), 'error').mockReturnValue();
    view.mockRejectedValue(new Error('No activity'));
    await tap('https://nx/1');
    // The state describes the fetch, not the opening: the file is stored, and only the message
    // tells of the missing viewer.
    expect(states.at(-1)).toBe('SUCCESS');
    expect(showError).toHaveBeenCalledExactlyOnceWith('inbox/nx', { title: 'INBOX.FILE.FAILED_OPENING' });
  });

  test('is not opened when it arrives after a logout', async () => {
    // The logout happens while the request is being answered, so the document arrives complete but
    // for an account that has been left. The last "INIT" comes from the reset, not from the
    // download.
    phone.answers['/1'] = () => (TestBed.inject(ResetService).logout(), letter('eins')());
    await tap('https://nx/1');
    expect(opened).toEqual([]);
    expect(states.at(-1)).toBe('INIT');
  });

  test('prefers the link to the document, below the older backend if it is a path', () => {
    // The "self" link stands first on purpose: the kind of link decides, not its place in the
    // list.
    const links = [
      { rel: 'self', href: '/invoices/7' },
      { rel: 'document', href: '/invoices/7/pdf' },
    ];
    const base = TestBed.inject(EnvironmentProvider).environment.sApiEndpointZLC;
    expect(service.createFileUrl({ links }, 'Legacy')).toBe(`${base}/invoices/7/pdf`);
    expect(service.createFileUrl({ links: [{ rel: 'self', href: 'https://old/7' }] }, 'Legacy')).toBe('https://old/7');
  });
});
