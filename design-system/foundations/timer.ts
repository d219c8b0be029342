/** One thing that is to happen later: starting it again takes the place of what was pending. */
export class Timer {
  private id?: ReturnType<typeof setTimeout>;
  private pending?: () => void;

  get isPending(): boolean {
    return this.pending !== undefined;
  }

  start(delay: number, action: () => void): void {
    this.cancel();
    this.pending = action;
    this.id = setTimeout(() => this.finish(), delay);
  }

  cancel(): void {
    clearTimeout(this.id);
    this.pending = undefined;
  }

  /** Does now what is pending. */
  finish(): void {
    const action = this.pending;
    this.cancel();
    action?.();
  }
}
