import {
  booleanAttribute,
  Component,
  ElementRef,
  inject,
  input,
  type OnInit,
  type TemplateRef,
  viewChild,
  ViewContainerRef,
} from '@angular/core';
import { IonModalToken } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { BusyDirective } from '../busy/busy.directive';

/** Lays out a sheet: the handle, a scrolling content area, and the `ion-footer` among its content. */
@Component({
  selector: 'nuvra-modal',
  imports: [BusyDirective, IonContent, IonHeader, IonToolbar],
  template: `
    <ng-template #layout>
      <ion-header class="modal-header ion-no-border">
        <ion-toolbar><div class="handle" aria-hidden="true"></div></ion-toolbar>
        @if (about) {
          <p class="note">{{ about }}</p>
        }
      </ion-header>
      @if (!hideDefaultContentDiv()) {
        <ion-content [busy]="loading()" [class.nuvra-padding-horizontal]="addHorizontalPadding()">
          <ng-content />
        </ion-content>
      }
      <ng-content select="ion-footer" />
    </ng-template>
  `,
})
export class SheetComponent implements OnInit {
  /** For a sheet that brings a content area of its own. */
  readonly hideDefaultContentDiv = input(false, { transform: booleanAttribute });
  readonly addHorizontalPadding = input(true, { transform: booleanAttribute });
  /** Covers the content area with the spinner. */
  readonly loading = input(false);
  protected readonly about = inject(IonModalToken, { optional: true })?.dataset['about'];
  private readonly layout = viewChild.required<TemplateRef<unknown>>('layout');
  private readonly place = inject(ViewContainerRef);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** The kit expects header, content and footer at the top level of a sheet, beside this element. */
  ngOnInit(): void {
    this.place.createEmbeddedView(this.layout());
    // on a low screen the sheet itself scrolls, and a pull that scrolls it back must not swipe it away
    const sheet = this.host.parentElement!;
    sheet.addEventListener('touchstart', (event) => sheet.scrollTop > 0 && event.stopPropagation(), { passive: true });
  }
}
