import { computed, signal } from '@angular/core';

/** Fewer characters would find half the country. */
const shortestQuery = 3;

/** A field that suggests rows while one types, and in which only a chosen row counts. */
export class Suggestions<Row> {
  private readonly state = signal<{ text: string; rows: Row[]; picked?: Row }>({ text: '', rows: [] });
  readonly text = computed(() => this.state().text);
  readonly rows = computed(() => this.state().rows);
  /** The row that was chosen, while the field says it. */
  readonly chosen = computed(() => {
    const { text, picked } = this.state();
    return picked !== undefined && this.textOf(picked) === text ? picked : undefined;
  });

  /** `find` answers with no rows when it fails; `textOf` is what the field says once a row is chosen. */
  constructor(
    private readonly find: (text: string) => Promise<Row[]>,
    private readonly textOf: (row: Row) => string,
  ) {}

  /** Ends when the rows are there. Those that come after a later change are dropped. */
  async type(text: string): Promise<void> {
    const asked = { text, rows: [], picked: text ? this.state().picked : undefined };
    this.state.set(asked);
    if (text.length < shortestQuery) return;
    const rows = await this.find(text);
    if (this.state() === asked) this.state.set({ ...asked, rows });
  }

  choose(row: Row): void {
    this.state.set({ text: this.textOf(row), rows: [], picked: row });
  }

  /** What the field depends on has changed: a chosen row is over, and a text that waits for its choice finds others. */
  renew(): void {
    if (this.chosen()) this.clear();
    else void this.type(this.text());
  }

  clear(): void {
    this.state.set({ text: '', rows: [] });
  }
}
