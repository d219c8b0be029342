/** The notice at the top of a screen. Texts are text keys or plain texts. */
export interface InformationBanner {
  show: boolean;
  header?: string;
  text?: string;
  /** Shown in place of `text`, with its markup. */
  htmlText?: string;
  showBell?: boolean;
  /** The page of the app that it leads to. */
  link?: string;
  /** Without a `link`: an address or a key of the URL table. */
  externalLink?: string;
  /** Takes the signed-in customer along to `externalLink`. */
  transferSession?: boolean;
  /** With it the customer may close the banner. */
  uid?: string;
  /** Tells the meter page to lead back to the prepayment check. */
  isBillingplanCheck?: boolean;
  /** In a mapping: whom it is meant for; nothing or "ALL" means everybody. */
  showForEnergyTypes?: string[];
}

/** A banner for the pages whose address contains `path`. */
export interface BannerMapping {
  path: string;
  banner: InformationBanner;
}

export const hiddenBanner: InformationBanner = {
  show: false,
  header: '',
  text: '',
  htmlText: '',
  showBell: false,
  link: '',
  externalLink: '',
};

/** In force until remote configuration has answered. */
export const defaultBannerMapping: BannerMapping[] = [
  {
    path: '/tabs/menu/nuvra-plus',
    banner: {
      show: true,
      header: 'NUVRAPLUS.BUNDLE_NOW_TITLE',
      text: 'NUVRAPLUS.BUNDLE_NOW_SUBTITLE',
      htmlText: '',
      showBell: false,
      link: '/tabs/menu/nuvra-plus/nuvra-plus-select-contract',
    },
  },
];
