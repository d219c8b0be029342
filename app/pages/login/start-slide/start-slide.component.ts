/*
 * Runs a Swiper over the given slides and mirrors its position in a signal for the template. The
 * Swiper is created after the first render and destroyed together with the component. skipSlides
 * ends the introduction: it hides the slides, records the version as seen and sends the start
 * signal that the login page has held back.
 */
import {
  afterNextRender,
  Component,
  CUSTOM_ELEMENTS_SCHEMA,
  DestroyRef,
  type ElementRef,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import Swiper from 'swiper';
import { LoginService } from '../../../services/authentication/login.service';
import { type StartSlide, StartSlideProvider } from '../../../services/config-providers/start-slide.provider';
import { StartSlideStorageService } from '../../../services/storage/start-slide-storage.service';
import { versionName } from '../../../version';

/** Introduces the app, one slide after the other; then the sign-in goes on. */
@Component({
  selector: 'nuvra-start-slide',
  imports: [TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'start-slide.component.html',
  styleUrls: ['../../../../node_modules/swiper/swiper.css', 'start-slide.component.css'],
})
export class StartSlideComponent {
  private readonly startSlideProvider = inject(StartSlideProvider);
  private readonly startSlideStorage = inject(StartSlideStorageService);
  private readonly loginService = inject(LoginService);
  readonly slides = input.required<StartSlide[]>();
  protected readonly active = signal(0);
  protected swiper?: Swiper;
  private readonly container = viewChild.required<ElementRef<HTMLElement>>('container');

  constructor() {
    // Swiper keeps its position outside Angular's signals; without this copy the template would
    // not learn of a swipe.
    const slideChange = ({ activeIndex }: Swiper) => this.active.set(activeIndex);
    // The container exists only after rendering. Reading a required viewChild in the constructor
    // itself would throw.
    afterNextRender(() => {
      this.swiper = new Swiper(this.container().nativeElement, { speed: 400, on: { slideChange } });
    });
    // The component can be destroyed before its first render, when there is no Swiper yet; hence
    // the optional call.
    inject(DestroyRef).onDestroy(() => this.swiper?.destroy());
  }

  protected async skipSlides(): Promise<void> {
    this.startSlideProvider.showStartSlides.set(false);
    // Saved before the sign-in starts, so that the login page finds this version at its next entry
    // and does not fetch the slides again.
    await this.startSlideStorage.saveShownStartSlides(versionName);
    this.loginService.startAutoLoginSubject.next(true);
  }
}
