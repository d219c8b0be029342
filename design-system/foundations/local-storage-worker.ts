/** The device's storage, for what can be fetched again: without one, or without room in it, nothing is kept. */
export class LocalStorageWorker {
  private readonly storage?: Storage;

  constructor() {
    try {
      this.storage = localStorage;
    } catch {
      console.warn('Local Storage not supported by browser.');
    }
  }

  get(key: string): string | null {
    return this.storage?.getItem(key) ?? null;
  }

  add(key: string, value: string): void {
    try {
      this.storage?.setItem(key, value);
    } catch (error) {
      console.warn(`No room for ${key} on the device.`, error);
    }
  }

  remove(key: string): void {
    this.storage?.removeItem(key);
  }
}
