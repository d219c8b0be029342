import { Injectable } from '@angular/core';
import { native } from './native';

/** Hands a file of the app's file area to the app that the phone has for its kind. */
@Injectable({ providedIn: 'root', useFactory: () => (native ? new NativeFileViewer() : new BrowserFileViewer()) })
export abstract class FileViewer {
  /** Fails when nothing can show the file. */
  abstract open(address: string, contentType: string): Promise<void>;
}

class NativeFileViewer extends FileViewer {
  async open(filePath: string, contentType: string): Promise<void> {
    const { FileOpener } = await import('@capacitor-community/file-opener');
    await FileOpener.open({ filePath, contentType, openWithDefault: true });
  }
}

/** The tab or the download has read the file by then. */
const release = 60_000;

/** Shows a PDF in a new tab, and saves what it can't show. Nothing else gets a tab: markup would run there as the app. */
class BrowserFileViewer extends FileViewer {
  async open(path: string, type: string): Promise<void> {
    const { Filesystem } = await import('@capacitor/filesystem');
    const { data } = await Filesystem.readFile({ path });
    const bytes = typeof data === 'string' ? Uint8Array.from(atob(data), (letter) => letter.charCodeAt(0)) : data;
    const href = URL.createObjectURL(new Blob([bytes], { type }));
    setTimeout(() => URL.revokeObjectURL(href), release);
    if (type === 'application/pdf' && navigator.pdfViewerEnabled && window.open(href)) return;
    Object.assign(document.createElement('a'), { href, download: path.slice(path.lastIndexOf('/') + 1) }).click();
  }
}
