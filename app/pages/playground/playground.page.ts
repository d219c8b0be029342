import { Component, CUSTOM_ELEMENTS_SCHEMA, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalService } from '../../services/modal/modal.service';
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
  protected readonly months = ['Januar', 'Februar', 'März', 'April', 'Mai'];
  protected readonly shownMonths = signal(3);

  protected suggest(text: string): void {
    this.suggestions.set(text ? this.places.filter((place) => place.toLowerCase().includes(text.toLowerCase())) : []);
  }

  protected choose(place: string): void {
    this.place.set(place);
    this.suggestions.set([]);
  }

  protected alert(): void {
    window.alert('Testalert!');
  }
}
