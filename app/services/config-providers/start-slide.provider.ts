import { inject, Injectable, signal } from '@angular/core';
import { Device } from '../../platform/device';
import { versionName } from '../../version';
import { RemoteConfigService } from '../firebase/remote-config.service';
import { recordsOf } from '../general/usable-data';

export interface StartSlide {
  header: string;
  content: string;
  imageSrc: string;
  /** Shown on a tablet instead. */
  imageSrcTablet?: string;
  /** "yellow", "turquoise" or "red". */
  scheme: string;
}

export interface StartSlideSet {
  /** The version of the app that the slides introduce; "default" is for a first start. */
  version: string;
  slides: StartSlide[];
}

const pictures = 'assets/images/default-start-slides/startslide';

const builtInSlides: StartSlideSet[] = [
  {
    version: 'default',
    slides: [
      {
        header: 'Zählerstand fotografieren',
        content: 'Scannen Sie per Kamera Ihren Zählerstand und kennen Sie stets Ihren Verbrauch.',
        imageSrc: `${pictures}-1.png`,
        imageSrcTablet: `${pictures}-1-tablet.png`,
        scheme: 'yellow',
      },
      {
        header: 'Keine Nachzahlungen',
        content: 'Überwachen Sie Ihren Verbrauch und passen Sie bei Bedarf Ihren Abschlag an.',
        imageSrc: `${pictures}-2.png`,
        imageSrcTablet: `${pictures}-2-tablet.png`,
        scheme: 'turquoise',
      },
      {
        header: 'Volle Transparenz',
        content: 'Holen Sie sich Ihre Rechnungen und Vertragsdokumente in der Postbox.',
        imageSrc: `${pictures}-3.png`,
        imageSrcTablet: `${pictures}-3-tablet.png`,
        scheme: 'red',
      },
    ],
  },
];

/** The slides that introduce the app. A remote list replaces the built-in one as a whole. */
@Injectable({ providedIn: 'root' })
export class StartSlideProvider {
  private readonly firebaseService = inject(RemoteConfigService);
  private readonly device = inject(Device);
  /** While the login page shows them. */
  readonly showStartSlides = signal(false);

  async getStartSlides(): Promise<StartSlideSet[]> {
    return this.setImageSourceForTablet(await this.firebaseService.getFirebaseValue('welcomeSlides', builtInSlides));
  }

  private async setImageSourceForTablet(sets: StartSlideSet[]): Promise<StartSlideSet[]> {
    await this.device.ready;
    return this.device.tablet ? sets.map(forTablets) : sets;
  }
}

const forTablets = (set: StartSlideSet): StartSlideSet => ({
  ...set,
  slides: recordsOf(set.slides).map((slide) => ({ ...slide, imageSrc: slide.imageSrcTablet || slide.imageSrc })),
});

/**
 * The slides to show a customer who has seen those of version `seen`, or none yet. An update brings only its own, and
 * none is only its picture.
 */
export function chooseSlides(sets: StartSlideSet[], seen: string | undefined): StartSlide[] {
  if (seen === versionName) return [];
  const chosen = sets.find(({ version }) => version === versionName || (!seen && version === 'default'));
  return recordsOf(chosen?.slides).filter(({ header, content }) => header || content);
}
