/** What pages may rely on: each element's properties, by type and by whether an attribute shows them, and its methods. */
export const members: Record<string, Record<string, string>> = {
  'nuvra-ui-accordion': {
    'reflected string': 'scheme innerBackground selectedPaneIndex',
    string: 'size mode',
    boolean: 'expandAll expandOnDesktop hidePaneTitleOnDesktop',
  },
  'nuvra-ui-accordion-pane': {
    string: 'paneTitle',
    boolean: 'isActive',
  },
  'nuvra-ui-all-icons': {},
  'nuvra-ui-all-pictograms': {},
  'nuvra-ui-background': {
    'reflected string': 'color',
    boolean: 'invisible',
  },
  'nuvra-ui-button': {
    'reflected string': 'scheme href innerBackground',
    'reflected boolean': 'disabled useAsLink',
    boolean: 'navigable buttonOnImage fullWidthOnMobile download preloader fullWidth',
    string: 'rank size icon text name inputType ariaLabel target openModalId preloaderScheme',
  },
  'nuvra-ui-caption': {
    'reflected string': 'scheme caption copyright',
    'reflected number': 'verticalBreakpointWidth',
  },
  'nuvra-ui-divider': {
    'reflected string': 'scheme',
  },
  'nuvra-ui-error-message': {
    'reflected string': 'scheme iconName innerBackground',
    'reflected boolean': 'isVisible fixedPosition',
    'reflected number': 'closeTimer',
    string: 'fixedPositionAlignment',
    boolean: 'showClosingX',
  },
  'nuvra-ui-form-message': {
    'reflected string': 'scheme',
    string: 'message type icon',
    any: 'iconScheme',
  },
  'nuvra-ui-headline': {
    'reflected string': 'scheme',
    string: 'size headlineHtmlTag alignment text language',
    boolean: 'disableLineWrap margin textShadow hyphenation',
  },
  'nuvra-ui-icon': {
    'reflected string': 'scheme ariaLabel',
    string: 'name alignmentY alignmentX size',
    boolean: 'noSpace defaultHeight lazy',
  },
  'nuvra-ui-image': {
    string:
      'src srcMobile srcTablet srcDesktop srcDesktopL alt altMobile altTablet altDesktop altDesktopL titleDefault titleMobile titleTablet titleDesktop titleDesktopL width widthMobile widthTablet widthDesktop widthDesktopL height positionX positionY aspectRatio caption captionMobile captionTablet captionDesktop captionDesktopL captionCopyright rootMargin openModalId linkHref linkTarget linkTitle linkAriaLabel imageDimensionSplitCharacter violatorVerticalPosition violatorHorizontalPosition',
    'reflected boolean': 'useAsBackground',
    'reflected string': 'objectFit',
    number: 'captionVerticalBreakpoint',
    boolean: 'lazy shadowOnImage brightShadowOnImage preventUserInteraction',
  },
  'nuvra-ui-info-icon': {
    'reflected string': 'scheme size',
    'reflected boolean': 'disabled',
    string: 'ariaLabel openModalId',
  },
  'nuvra-ui-link': {
    'reflected string': 'scheme',
    string: 'href text target icon ariaLabel size openModalId iconPosition',
    boolean: 'navigable alignIconCenter hideIcon download forceHoverStyle displayInline',
  },
  'nuvra-ui-modal': {
    'reflected string': 'scheme innerBackground modalId',
    boolean: 'fullWidth showClosingX',
    'reflected boolean': 'visible',
    number: 'openTimeout cookieExpirationDays zIndex',
    string:
      'cookieNameOnClose headlineText copytext closeButtonText closeButtonRank fullWidthWidth fullWidthMaxWidth headlineHtmlTag headlineSize headlineColor',
  },
  'nuvra-ui-pictogram': {
    'reflected string': 'scheme ariaLabel',
    string: 'name alignmentY alignmentX size',
    boolean: 'noSpace lazy',
  },
  'nuvra-ui-preloader-circle': {
    'reflected string': 'scheme size',
  },
  'nuvra-ui-preloader-squares': {
    'reflected string': 'scheme',
    string: 'loaderText',
  },
  'nuvra-ui-progress-circle': {
    'reflected string': 'scheme',
    number: 'progress',
    string: 'iconName iconColor',
    boolean: 'error showProgressText animateText',
  },
  'nuvra-ui-random-icon': {
    string: 'name alignmentY alignmentX size',
    'reflected string': 'scheme',
    boolean: 'noSpace',
  },
  'nuvra-ui-read-more': {
    'reflected string': 'scheme readMoreButtonLabel readLessButtonLabel',
    'reflected boolean': 'expanded fadeEffect enableReadLessButton',
    'reflected number': 'numberOfVisibleRows',
    boolean: 'showOnMobileOnly',
  },
  'nuvra-ui-read-more-divider': {},
  'nuvra-ui-rte-renderer': {
    'reflected string': 'scheme',
    string: 'rteSource content',
    method: 'setContent',
  },
  'nuvra-ui-step': {
    'reflected string': 'scheme size variant',
    string: 'pictogram text state target href doneIcon',
    boolean: 'error',
    number: 'stepIndex',
    'reflected boolean': 'isVertical labelOnActiveStep tooltipOnActiveStep labelOnAllSteps',
  },
  'nuvra-ui-steps': {
    'reflected string': 'scheme variant',
    number: 'activeStep',
    boolean: 'verticalMobile verticalView',
    'reflected boolean': 'labelOnActiveStep tooltipOnActiveStep labelOnAllSteps error',
    'reflected any': 'size',
  },
  'nuvra-ui-table-footnote': {
    string: 'text index',
  },
  'nuvra-ui-table-renderer': {
    'reflected string': 'scheme',
    string: 'size content',
    boolean: 'highlightLastRow highlightLastColumn doNotStackMobile',
    method: 'setTableHtml',
  },
  'nuvra-ui-text': {
    'reflected string': 'scheme',
    string: 'textStyle fontWeight color',
  },
  'nuvra-ui-tooltip': {
    'reflected string': 'scheme innerBackground contentAlignment placement visibility',
    boolean: 'visible noTransitionDelay',
    string: 'size',
    object: 'connectedElement',
  },
};
