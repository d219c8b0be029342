import { computed, DestroyRef, inject, signal } from '@angular/core';
import { LoggingService } from '../../services/general/logging.service';
import { isRejection } from '../../services/general/look-ups';

const source = '[src:app:shell:form:checked-field]:';

/** Milliseconds until a check is repeated that got no answer: the customer need not type again once the service is back. */
const recovery = 5000;

interface Options<Verdict> {
  /** Milliseconds without a keystroke before the check begins. */
  quiet: number;
  check: (text: string) => Verdict | Promise<Verdict>;
  /** The verdict when the check itself fails. Without this the failure is logged and there is none. */
  failed?: (error: unknown, previous: Verdict | undefined) => Verdict | undefined;
  /** Rewrites the text when its check begins. */
  tidy?: (text: string) => string;
}

interface State<Verdict> {
  text: string;
  checking: boolean;
  /** While a check is due or running, the one about an earlier text. */
  verdict?: Verdict;
}

/** A field whose text a service has to judge. Only the answer about the text that stands in it counts. */
export class CheckedField<Verdict> {
  private readonly log = inject(LoggingService);
  private readonly lifetime = inject(DestroyRef);
  private readonly state = signal<State<Verdict>>({ text: '', checking: false });
  readonly text = computed(() => this.state().text);
  /** From a keystroke until the answer. */
  readonly checking = computed(() => this.state().checking);
  /** There is none while the text is being checked. */
  readonly result = computed(() => (this.checking() ? undefined : this.state().verdict));
  /** What the page has put here last. */
  private own = '';
  private quietPeriod?: ReturnType<typeof setTimeout>;
  /** The check of the present text, once it has begun. */
  private running?: Promise<void>;

  constructor(private readonly options: Options<Verdict>) {
    this.lifetime.onDestroy(() => clearTimeout(this.quietPeriod));
  }

  /** What the customer typed. */
  type(text: string): void {
    this.replace({ ...this.state(), text, checking: true });
    if (this.options.quiet > 0) this.quietPeriod = setTimeout(() => void this.begin(), this.options.quiet);
    else void this.begin();
  }

  /** A text that needs no check. */
  set(text: string, verdict?: Verdict): void {
    this.own = text;
    this.replace({ text, checking: false, verdict });
  }

  /** A loaded text, which needs no check either. However late it comes, it replaces nothing that was typed. */
  load(text: string, verdict?: Verdict): void {
    if (this.text() === this.own) this.set(text, verdict);
    else this.own = text;
  }

  /** For a save: cuts the quiet period short and waits for the verdict. */
  async settled(): Promise<Verdict | undefined> {
    while (this.checking()) await this.begin();
    return this.result();
  }

  private replace(state: State<Verdict>): void {
    clearTimeout(this.quietPeriod);
    this.running = undefined;
    this.state.set(state);
  }

  private begin(): Promise<void> {
    clearTimeout(this.quietPeriod);
    return (this.running ??= this.check());
  }

  private async check(): Promise<void> {
    const asked = { ...this.state(), text: this.options.tidy?.(this.text()) ?? this.text() };
    this.state.set(asked);
    let verdict: Verdict | undefined;
    try {
      verdict = await this.options.check(asked.text);
    } catch (error) {
      if (this.options.failed) verdict = this.options.failed(error, asked.verdict);
      else this.log.error(source, error);
      if (this.state() === asked && !isRejection(error)) this.repeat();
    } finally {
      if (this.state() === asked) this.state.set({ text: asked.text, checking: false, verdict });
    }
  }

  /** What the field says of the failure stays until then. */
  private repeat(): void {
    if (this.lifetime.destroyed) return;
    this.quietPeriod = setTimeout(() => {
      this.running = undefined;
      void this.begin();
    }, recovery);
  }
}
