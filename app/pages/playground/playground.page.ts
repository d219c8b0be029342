/*
 * Holds sample data and small handlers on which shared components can be tried without a backend.
 * Typed text goes through suggest, which stores it in place and refills suggestions from a fixed
 * list; choose then replaces the text with a full entry and empties the list. Both signals are
 * written together in either method, so the list on offer fits the text in the field.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalService } from '../../services/modal/modal.service';
import { TypedDirective } from '../../shell/form/typed.directive';
import { SharedComponentsModule } from '../../shell/shared-components.module';
import { LiveChatModule } from '../../shell/live-chat/live-chat.module';
import { HeaderButtonComponent } from './header-button.component';
import { HeaderNotificationComponent } from './header-notification.component';
import { ImageHeaderComponent } from './image-header.component';
import { NavButtonComponent } from './nav-button.component';

/** For developers: the shared components side by side, with sample data. */
@Component({
  selector: 'app-playground',
  imports: [
    HeaderButtonComponent,
    HeaderNotificationComponent,
    ImageHeaderComponent,
    IonContent,
    LiveChatModule,
    NavButtonComponent,
    SharedComponentsModule,
    TypedDirective,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'playground.page.html',
  styleUrl: 'playground.page.css',
})
export class PlaygroundPage {
  protected readonly modalService = inject(ModalService);
  private readonly places = ['14467 Potsdam', '14469 Potsdam', '28195 Bremen'];
  protected readonly suggestions = signal<string[]>([]);
  protected readonly place = signal('');
  protected readonly cards = [
    { period: '2022', amount: '48,20 €', due: 'am 15.02.2023 fällig' },
    { period: '2021', amount: '12,75 €', due: 'am 15.02.2022 fällig' },
    { period: '2020', amount: '103,10 €', due: 'am 15.02.2021 fällig' },
  ];
  protected readonly months = ['Januar', 'Februar', 'März', 'April', 'Mai'];
  /**
   * Starts below the length of months, 3 of 5, so that there is something left to reveal.
   */
  protected readonly shownMonths = signal(3);

  protected suggest(text: string): void {
    this.place.set(text);
    // The check for empty text is needed because each string includes '', which would offer all
    // places. Case is ignored: "potsdam" gives two entries, "282" only the one in Bremen.
    this.suggestions.set(text ? this.places.filter((place) => place.toLowerCase().includes(text.toLowerCase())) : []);
  }

  protected choose(place: string): void {
    this.place.set(place);
    // Without this the old matches would stay on offer after the choice.
    this.suggestions.set([]);
  }

  protected alert(): void {
    window.alert('Testalert!');
  }
}
