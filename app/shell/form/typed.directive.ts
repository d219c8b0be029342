import { Directive, ElementRef, inject, input, type OnChanges, output, type SimpleChanges } from '@angular/core';

type FormControl = HTMLElement & { handleCustomValidation(text?: string): Promise<void> };

/**
 * The controls of the design system also report what the page has set, and the input reports its clear icon in the same
 * way. So the page's values pass through here: what differs from them is the customer's doing.
 */
@Directive()
abstract class Control<Value> implements OnChanges {
  /** What the page has found wrong, as markup; empty when all is well. */
  readonly error = input<string | undefined>();
  private readonly element = inject<ElementRef<FormControl>>(ElementRef).nativeElement;
  /** What the page knows the control to hold. */
  protected abstract known: Value;

  ngOnChanges({ error }: SimpleChanges): void {
    // taking back an error that was never shown would make an untouched field ask for its value
    if (error && (error.currentValue || error.previousValue)) this.showError();
  }

  protected write(property: 'value' | 'checked', value: Value): void {
    if (value === this.known) return;
    this.known = value;
    Object.assign(this.element, { [property]: value });
  }

  protected hear(event: Event, tell: { emit(value: Value): void }): void {
    const value = (event as CustomEvent<Value>).detail;
    if (event.target !== this.element || value === this.known) return;
    this.known = value;
    if (this.error()) this.showError(); // some controls forget it with each change
    tell.emit(value);
  }

  private showError(): void {
    void this.element.handleCustomValidation(this.error());
  }
}

/** Tells what the customer typed, cleared or chose in an input, a dropdown, a date picker or a radio group. */
@Directive({
  selector: '[typed]',
  host: { '(valueChanged)': 'hear($event, typed)', '(valueChangedProgrammatically)': 'hear($event, typed)' },
})
export class TypedDirective extends Control<string> {
  readonly value = input<string | number | null | undefined>();
  readonly typed = output<string>();
  protected known = '';

  override ngOnChanges(changes: SimpleChanges): void {
    if (changes['value']) this.write('value', `${this.value() ?? ''}`);
    super.ngOnChanges(changes);
  }
}

/** Tells how the customer set a checkbox or a switch. */
@Directive({ selector: '[ticked]', host: { '(valueChanged)': 'hear($event, ticked)' } })
export class TickedDirective extends Control<boolean> {
  readonly checked = input<boolean | null | undefined>();
  readonly ticked = output<boolean>();
  protected known = false;

  override ngOnChanges(changes: SimpleChanges): void {
    if (changes['checked']) this.write('checked', this.checked() ?? false);
    super.ngOnChanges(changes);
  }
}
