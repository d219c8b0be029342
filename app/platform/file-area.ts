import { Injectable } from '@angular/core';
import type { Directory } from '@capacitor/filesystem';

export type FileAreaName = `${Directory.Documents | Directory.Data}`;

/** The app's own files, which outlive its run. The plugin works in a browser as well. */
@Injectable({ providedIn: 'root' })
export class FileArea {
  private readonly plugin = import('@capacitor/filesystem');

  /** Fails when there is no such folder. */
  async list(area: FileAreaName, path: string): Promise<string[]> {
    const { files } = await (await this.plugin).Filesystem.readdir(place(area, path));
    return files.map(({ name }) => name);
  }

  async createFolder(area: FileAreaName, path: string): Promise<void> {
    await (await this.plugin).Filesystem.mkdir(place(area, path));
  }

  /** The address under which the phone knows a file. Fails when there is no such file. */
  async addressOf(area: FileAreaName, path: string): Promise<string> {
    return (await (await this.plugin).Filesystem.stat(place(area, path))).uri;
  }

  /** Replaces a file of that name, and tells its address. */
  async write(area: FileAreaName, path: string, base64: string): Promise<string> {
    return (await (await this.plugin).Filesystem.writeFile({ ...place(area, path), data: base64 })).uri;
  }
}

const place = (area: FileAreaName, path: string) => ({ directory: area as Directory, path });
