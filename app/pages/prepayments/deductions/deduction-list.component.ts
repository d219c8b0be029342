/*
 * Shows a short or full list of deductions and keeps the opened pane in view. The number on
 * display lives in one signal, which both the panes and the show-more control read and which the
 * control writes back. Scrolling goes in a loop: the child measures its newest open pane and emits
 * the distance, and this component moves the surrounding IonContent. After the first render, size
 * changes around the list start that loop again until the customer acts or the component is
 * destroyed.
 */
import {
  afterNextRender,
  Component,
  DestroyRef,
  ElementRef,
  inject,
  input,
  linkedSignal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { fromEvent, merge, take } from 'rxjs';
import { LoggingService } from '../../../services/general/logging.service';
import { scrollToMiddle } from '../../../services/general/scrolling';
import type { Deduction } from '../../../services/prepayments/billing-plan';
import { ShowMoreComponent } from '../../../shell/show-more/show-more.component';
import { DeductionsComponent } from './deductions.component';

const few = 3;

/** The first few deductions, and all of them on request or when the one to open is further down. */
@Component({
  selector: 'app-deduction-list',
  imports: [DeductionsComponent, ShowMoreComponent],
  template: `
    <deductions
      [deductions]="deductions().slice(0, amountOfDeductionsToDisplay())"
      [currency]="currency()"
      [expandIndex]="expandAccordion()"
      [numberOfVisibleElements]="amountOfDeductionsToDisplay()"
      (autoScroll)="scrollTo($event)"
    />
    <show-more
      [totalElements]="deductions().length"
      [initialNumberOfElementsToShow]="few"
      [numberOfVisibleElements]="amountOfDeductionsToDisplay()"
      (toggleNumberOfElements)="toggleShowMore($event)"
    />
  `,
  host: { class: 'stack' },
})
export class DeductionListComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  /**
   * Comes from the surrounding page, so the list has to stand inside an ion-content; otherwise
   * injection fails.
   */
  private readonly content = inject(IonContent);
  private readonly destroyRef = inject(DestroyRef);
  private readonly log = inject(LoggingService);
  private readonly panes = viewChild.required(DeductionsComponent);
  readonly deductions = input.required<Deduction[]>();
  readonly currency = input.required<string>();
  /**
   * Counts from 0; a negative number means that no pane is to be opened.
   */
  readonly expandAccordion = input.required<number>();

  protected readonly few = few;
  /**
   * Index 2 is still among the first three, so 3 are shown; index 3 is not, so all are. A count
   * set by the customer holds until a signal read here changes, then it is worked out anew.
   */
  protected readonly amountOfDeductionsToDisplay = linkedSignal(() =>
    this.expandAccordion() >= few ? this.deductions().length : few,
  );

  constructor() {
    // Waits for the render because the inputs and the child's panes don't exist yet while the
    // constructor runs.
    afterNextRender(() => this.expandAccordion() >= 0 && this.keepOpenPaneInView());
  }

  protected toggleShowMore(count: number): void {
    this.amountOfDeductionsToDisplay.set(count);
  }

  protected scrollTo(top: number): Promise<void> {
    return scrollToMiddle(this.content, top, this.log);
  }

  /** What stands above has answers of its own to wait for, and pushes the list down. Ends when the customer takes over. */
  private keepOpenPaneInView(): void {
    // An observer also reports once when it begins to observe, so this does the first scroll as
    // well as the later ones.
    const growth = new ResizeObserver(() => this.panes().showNewest());
    // The parent is watched, not the host, since siblings above can grow without changing the
    // list's own size.
    growth.observe(this.host.parentElement!);
    const takeOver = merge(...['pointerdown', 'wheel', 'keydown'].map((name) => fromEvent(document, name)));
    // Either end, the first event or the component's destruction, completes the stream and so
    // disconnects the observer. The DestroyRef is passed in because this runs outside an injection
    // context.
    takeOver.pipe(take(1), takeUntilDestroyed(this.destroyRef)).subscribe({ complete: () => growth.disconnect() });
  }
}
