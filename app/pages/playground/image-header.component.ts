import {
  afterNextRender,
  Component,
  CUSTOM_ELEMENTS_SCHEMA,
  ElementRef,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { IonRefresher } from '@ionic/angular/ion-refresher';
import { IonRefresherContent } from '@ionic/angular/ion-refresher-content';
import { TranslatePipe } from '@ngx-translate/core';
import { chevronDown } from 'ionicons/icons';

/** A page's head on a picture, or with a greeting. */
@Component({
  selector: 'nuvra-image-header',
  imports: [IonRefresher, IonRefresherContent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'image-header.component.html',
  styleUrl: 'image-header.component.css',
})
export class ImageHeaderComponent {
  readonly header = input<string>();
  readonly subheader = input<string>();
  /** bulb, blue-background, blue-red-background or red-background. */
  readonly variant = input<string>();
  /** The button in the corner has an icon, a text or both. */
  readonly icon = input<string>();
  readonly iconScheme = input('redInverted');
  readonly iconText = input<string>();
  /** The page is pulled down. */
  readonly refreshData = output<boolean>();

  protected readonly pullingIcon = chevronDown;
  protected readonly salutation = salutationAt(new Date().getHours());

  private readonly refresher = viewChild.required(IonRefresher, { read: ElementRef<HTMLElement> });

  constructor() {
    const host: HTMLElement = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // the kit shows it only at the top level of the content area
    afterNextRender(() => host.closest('ion-content')?.append(this.refresher().nativeElement));
  }

  protected refresh(refresher: IonRefresher): void {
    this.refreshData.emit(true);
    void refresher.complete();
  }
}

/** Later than on the dashboards, a morning lasts until noon here. */
export function salutationAt(hour: number): string {
  const time = hour < 12 ? 'MORNING' : hour < 18 ? 'DAY' : 'EVENING';
  return `global.SALUTATIONS.${time}`;
}
