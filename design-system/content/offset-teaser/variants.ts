import { isDesktopOrLarger, isMobile } from '../../foundations/viewport';

/** What a variant of the offset teaser decides at the page's present width. */
export interface Arrangement {
  /** The headline stands in the picture's layer, not with the text. */
  headlineInImageLayer: boolean;
  /** The headline lies on the picture alone, and casts a shadow. */
  headlineTextShadow: boolean;
  /** Whether a darkened picture stays so; `undefined` leaves it to the page. */
  keepsImageShadow?: boolean;
  /** The shape that the picture is told, and the one of its box. */
  imageRatio?: string;
  boxRatio?: string;
  barOnImage: boolean;
  barOnPanel: boolean;
}

export function arrange(variant: string, imageAspectRatio: string | undefined): Arrangement {
  const [phone, desktop] = [isMobile(), isDesktopOrLarger()];
  const usual = {
    headlineInImageLayer: false,
    headlineTextShadow: false,
    keepsImageShadow: desktop,
    barOnImage: desktop,
    barOnPanel: !desktop,
  };
  switch (variant) {
    case 'variant_two':
      return {
        ...usual,
        keepsImageShadow: undefined,
        imageRatio: phone ? 'ratio-1x1' : imageAspectRatio,
        boxRatio: imageAspectRatio,
      };
    case 'variant_three': {
      const ratio = phone ? 'ratio-4x3' : 'ratio-2x1';
      return {
        ...usual,
        headlineInImageLayer: desktop,
        headlineTextShadow: desktop,
        imageRatio: ratio,
        boxRatio: ratio,
        barOnImage: true,
        barOnPanel: false,
      };
    }
    case 'variant_four':
      return { ...usual, headlineTextShadow: !phone, keepsImageShadow: !phone, barOnImage: true };
    case 'variant_five':
      return { ...usual, headlineInImageLayer: true };
    default:
      return usual;
  }
}
