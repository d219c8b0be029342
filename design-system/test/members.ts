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
  'nuvra-ui-anchor-navigation': {
    number: 'initialPosition fixPosition maximumContentWidth offset',
  },
  'nuvra-ui-answer-card': {
    'reflected string': 'scheme cardLabel value iconName pictogramName imageSrc',
    'reflected boolean': 'horizontalView disabled',
    string: 'cardState href target',
    boolean: 'navigable',
  },
  'nuvra-ui-answer-card-group': {
    'reflected string': 'scheme value name',
    'reflected boolean': 'isFormComponent multiSelect horizontalView disabled invalid',
    string: 'label errorMessage customErrorMessage customRequiredMessage',
    boolean: 'required',
    method: 'validate handleCustomValidation',
  },
  'nuvra-ui-background': {
    'reflected string': 'color',
    boolean: 'invisible',
  },
  'nuvra-ui-badge': {
    'reflected string': 'scheme',
    string: 'imageSrc description href target ariaLabel',
    boolean: 'navigable',
  },
  'nuvra-ui-badges': {
    string: 'alignment mobileLayout',
  },
  'nuvra-ui-bottom-drawer': {
    'reflected string': 'scheme',
    'reflected boolean': 'isOpened',
    string: 'headerText closeText',
    number: 'maximumContentWidth',
    boolean: 'headlineCentered',
    method: 'getHeight',
  },
  'nuvra-ui-box': {
    'reflected string': 'scheme innerBackground',
    string: 'contentVerticalAlignment contentHorizontalAlignment',
    'reflected boolean': 'active',
  },
  'nuvra-ui-breadcrumb': {
    'reflected string': 'scheme',
  },
  'nuvra-ui-bullet-list': {
    'reflected string': 'scheme',
    string: 'size iconName',
    boolean: 'centerIcons alignInfoIcons textShadow',
  },
  'nuvra-ui-bullet-list-deprecated': {
    'reflected string': 'scheme',
    string: 'size',
  },
  'nuvra-ui-bullet-list-deprecated-item': {
    'reflected any': 'size',
  },
  'nuvra-ui-bullet-list-item': {
    string: 'text',
    boolean: 'disableLineWrap centeredIcon',
    'reflected string': 'iconName',
    'reflected any': 'size',
    'reflected boolean': 'highlight alignInfoIcon',
  },
  'nuvra-ui-businesscard-author': {
    'reflected string': 'scheme',
    string: 'cardTitle name info align mail phone facebook linkedin twitter instagram',
  },
  'nuvra-ui-businesscard-contact': {
    'reflected string': 'scheme innerBackground',
    string:
      'name headlineHtmlTag info infoTextSize align primaryAddress secondaryAddress mail mailText phone phoneText fax faxText facebook facebookAccountName linkedin linkedinAccountName twitter twitterAccountName instagram instagramAccountName',
    boolean: 'vertical imageOffset',
  },
  'nuvra-ui-button': {
    'reflected string': 'scheme href innerBackground',
    'reflected boolean': 'disabled useAsLink',
    boolean: 'navigable buttonOnImage fullWidthOnMobile toggleFullWidthOnMobile download preloader fullWidth',
    string: 'rank size icon text name inputType ariaLabel target openModalId preloaderScheme',
  },
  'nuvra-ui-caption': {
    'reflected string': 'scheme caption copyright',
    'reflected number': 'verticalBreakpointWidth',
  },
  'nuvra-ui-card-teaser': {
    'reflected string': 'scheme innerBackground',
    boolean: 'backgroundOffset',
    string:
      'headlineText category violatorVerticalPosition violatorHorizontalPosition headlineColor headlineHtmlTag textAlignment promoFlagAlignment',
    'reflected boolean': 'hasPromoFlag promoFlagSmall',
  },
  'nuvra-ui-carousel': {
    'reflected string': 'scheme controlStyle',
    boolean: 'controls darkenControls setIndicators indicatorsOnImage pauseOnHover loop sameHeight',
    string: 'indicatorSize indicatorPosition slideHeight',
    number:
      'autoplay itemsPerSlide itemsPerSlideTablet itemsPerSlideMobile itemsPerMove itemsPerMoveTablet itemsPerMoveMobile',
    method: 'getActiveSlideIndex setActiveSlideIndex',
  },
  'nuvra-ui-carousel-item': {
    string: 'ariaLabel',
  },
  'nuvra-ui-checkbox': {
    'reflected boolean': 'isFormComponent checked disabled invalid',
    string: 'scheme name value label size errorMessage customErrorMessage customRequiredMessage',
    boolean: 'required navigable',
    method: 'validate handleCustomValidation',
  },
  'nuvra-ui-checkbox-group': {
    string: 'scheme label size groupLabelFormat',
    boolean: 'horizontalAlignment',
  },
  'nuvra-ui-clickable-image': {
    string: 'scheme buttonSize labelColor',
  },
  'nuvra-ui-clickable-image-item': {
    'reflected string': 'scheme innerBackground iconName buttonSize',
    number: 'positionTop positionLeft',
    'reflected boolean': 'active isTooltipVisible',
    string: 'textLabel textLabelColor',
  },
  'nuvra-ui-color-separator': {},
  'nuvra-ui-compass': {
    'reflected string': 'scheme value formattedValue name align',
    'reflected boolean': 'isFormComponent disabled invalid',
    string: 'label errorMessage customErrorMessage customRequiredMessage',
    boolean: 'navigable required',
    method: 'validate handleCustomValidation',
  },
  'nuvra-ui-contact-bar': {
    'reflected string': 'scheme',
    number: 'maximumContentWidth',
  },
  'nuvra-ui-contact-bar-item': {
    string: 'itemType link icon text ariaLabel',
  },
  'nuvra-ui-contact-layer': {
    'reflected string': 'scheme innerBackground',
    'reflected boolean': 'visible',
    'reflected number': 'contactBarHeight',
  },
  'nuvra-ui-contact-list': {
    'reflected string': 'scheme',
    string: 'headline',
  },
  'nuvra-ui-contact-list-item': {},
  'nuvra-ui-content-aggregator': {
    'reflected string': 'scheme layout size gridSize',
    'reflected number': 'countOnDesktop headlineCharacterLimit copyCharacterLimit',
    'reflected boolean': 'showAbstract dateInput hideTime twelveHourFormat whiteColorScheme sameHeight',
    string: 'timeZone align alignLayout headlineHtmlTag pageSizes buttonText',
    number: 'autoplay totalItems',
    boolean: 'zebra',
  },
  'nuvra-ui-content-aggregator-item': {
    'reflected string': 'variant scheme innerBackground headlineSize align',
    'reflected number': 'headlineCharacterLimit copyCharacterLimit',
    'reflected boolean': 'dateInput hideTime twelveHourFormat showAbstract',
    string: 'headlineText headlineHtmlTag category date timeZone alignLayout',
    boolean: 'zebra shade',
  },
  'nuvra-ui-context-menu': {
    'reflected string': 'scheme label iconName iconAlignment value',
    'reflected boolean': 'visible iconWithLabel',
    string: 'size',
    number: 'menuOffsetX',
  },
  'nuvra-ui-context-menu-item': {
    'reflected string': 'scheme label value',
    string: 'activeIconName href target size',
    boolean: 'selectedItem focusedItem',
  },
  'nuvra-ui-data-table': {
    string: 'pageSizes size',
    number: 'initialPageSize totalItems',
    boolean: 'serverMode selectableRows expandableRows zebra paging',
    method: 'setTableState',
  },
  'nuvra-ui-date-event': {
    'reflected string': 'scheme align',
    'reflected boolean': 'hideTime twelveHourFormat',
    string: 'date dateEventType timeZone',
  },
  'nuvra-ui-date-picker': {
    'reflected string': 'scheme value formattedValue selectedDate min max',
    'reflected boolean': 'isFormComponent invalid',
    string:
      'name label size disableDates dateFormat dateRangeErrorMessage errorMessage customErrorMessage customRequiredMessage successMessage infoMessage',
    number: 'maxDaysBefore maxDaysAfter',
    boolean: 'weekends selectToday closeOnSelect hidePopup required disabled labelOutside success info clearInputIcon',
    method: 'validate handleCustomValidation',
  },
  'nuvra-ui-divider': {
    'reflected string': 'scheme',
  },
  'nuvra-ui-dropdown': {
    'reflected string': 'value formattedValue',
    'reflected boolean': 'isFormComponent disabled invalid',
    string: 'scheme name label size height selected errorMessage customErrorMessage customRequiredMessage infoMessage',
    boolean: 'multiselect labelOutside required info',
    method: 'validate handleCustomValidation',
  },
  'nuvra-ui-dropdown-option': {
    'reflected string': 'scheme value label innerBackground',
    'reflected boolean': 'selected',
    boolean: 'hasFocus disabled multiselect',
  },
  'nuvra-ui-error-message': {
    'reflected string': 'scheme iconName innerBackground',
    'reflected boolean': 'isVisible fixedPosition',
    'reflected number': 'closeTimer',
    string: 'fixedPositionAlignment',
    boolean: 'showClosingX',
  },
  'nuvra-ui-file-preview': {
    'reflected string': 'scheme',
    'reflected number': 'progress',
    'reflected boolean': 'uploadInProgress',
    number: 'fileId',
    boolean: 'uploadError uploadComplete hideProgress',
    object: 'file request',
  },
  'nuvra-ui-file-upload': {
    'reflected string': 'scheme value',
    'reflected boolean': 'isFormComponent invalid',
    string:
      'name label information uploadUrl accept customFileError errorMessage customErrorMessage customRequiredMessage',
    number: 'maxFileSize',
    boolean: 'multipleFiles showUploadButton singleUpload required disabled',
    method: 'getFiles upload validate handleCustomValidation',
  },
  'nuvra-ui-footer-bar': {
    string: 'copyright',
  },
  'nuvra-ui-form': {
    string: 'method action enctype name autocomplete redirect recaptchaPublicKey recaptchaValidationUrl recaptchaScore',
  },
  'nuvra-ui-form-message': {
    'reflected string': 'scheme',
    string: 'message type icon',
    any: 'iconScheme',
  },
  'nuvra-ui-grid-control': {
    'reflected boolean': 'removeVerticalGutter removeHorizontalGutter removeBottomSpacings',
    string:
      'grid minHeight contentPositionCol1 contentPositionCol2 contentPositionCol3 contentPositionCol4 contentPositionCol5 contentPositionCol6',
    boolean: 'sameHeight forceMobileLayout',
  },
  'nuvra-ui-grid-control-column': {},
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
  'nuvra-ui-input': {
    'reflected string': 'scheme value formattedValue type',
    'reflected boolean': 'isFormComponent invalid',
    string:
      'name label size placeholder errorMessage customErrorMessage customRequiredMessage successMessage infoMessage messageIcon trailingIconName autocompleteTerms autocompleteSeperator autocompleteKeyword dateMin dateMax pattern min max thousandSeparator radix scale currency',
    number: 'rows cols autocompleteStart',
    boolean:
      'textarea labelOutside required disabled readOnly success info trailingIcon clearInputIcon focusStyle encapsulated autocomplete preloader dateMask dateMaskAllowWeekends',
    any: 'dateFormat',
    method: 'validate handleCustomValidation focusInput',
  },
  'nuvra-ui-link': {
    'reflected string': 'scheme',
    string: 'href text target icon ariaLabel size openModalId iconPosition',
    boolean: 'navigable alignIconCenter hideIcon download forceHoverStyle displayInline',
  },
  'nuvra-ui-linklist': {
    'reflected string': 'scheme',
  },
  'nuvra-ui-linklist-item': {},
  'nuvra-ui-list': {
    'reflected number': 'currentPage',
    string: 'pageSizes',
    number: 'initialPageSize totalItems',
    boolean: 'serverMode',
    method: 'reInitiateList',
  },
  'nuvra-ui-list-item': {},
  'nuvra-ui-map': {
    string: 'apiKey apiType mapDesign filterSortOrder',
    number: 'lat lng zoom infoLayerZoomLevel',
    boolean: 'fitBounds clusters filtersEnabled filterShowCount filterShowIcon',
    object: 'options',
    method: 'setOptions',
  },
  'nuvra-ui-map-circle': {
    number: 'lat lng radius',
    string: 'fillColor',
  },
  'nuvra-ui-map-info-layer': {
    'reflected string': 'scheme innerBackground location headerTitle filterText filterIcon',
    boolean: 'small',
  },
  'nuvra-ui-map-marker': {
    number: 'lat lng',
  },
  'nuvra-ui-modal': {
    'reflected string': 'scheme innerBackground modalId',
    boolean: 'fullWidth showClosingX',
    'reflected boolean': 'visible',
    number: 'openTimeout cookieExpirationDays zIndex',
    string:
      'cookieNameOnClose headlineText copytext closeButtonText closeButtonRank fullWidthWidth fullWidthMaxWidth headlineHtmlTag headlineSize headlineColor',
  },
  'nuvra-ui-mt-captcha': {
    'reflected string': 'siteKey validationUrl resourcePage',
  },
  'nuvra-ui-multi-content-stage': {
    'reflected string': 'scheme innerBackground',
    'reflected number': 'activeStageIndex',
    boolean: 'autoSlider blurBackground isSlider',
    number: 'sliderTimer',
  },
  'nuvra-ui-multi-content-stage-item': {
    boolean: 'isActive',
    string: 'icon headline text',
    'reflected boolean': 'hasPromoFlag promoFlagSmall',
  },
  'nuvra-ui-navigation': {
    string: 'stickyLevel',
    boolean: 'sticky',
    method:
      'updateNavigationHeight openToolbarSub closeToolbarSub openMainSub closeMainSub openMobileNav closeMobileNav openMobileSub openMobileSubImmediately closeMobileSub',
  },
  'nuvra-ui-navigation-column': {
    string: 'contentAlignment contentAlignmentMobile visibleOn',
    boolean: 'grow growMobile',
  },
  'nuvra-ui-navigation-flyout-divider': {},
  'nuvra-ui-navigation-flyout-link': {
    string: 'text href target ariaLabel',
    boolean: 'current large mobile',
  },
  'nuvra-ui-navigation-logo': {
    string: 'imageSrc description href target ariaLabel',
    boolean: 'current',
  },
  'nuvra-ui-navigation-main': {
    string: 'burgerPosition',
    boolean: 'burgerActive',
  },
  'nuvra-ui-navigation-main-icon-link': {
    string: 'text href target ariaLabel icon subNavRel',
    boolean: 'current',
    method: 'removeActiveState',
  },
  'nuvra-ui-navigation-main-link': {
    string: 'text href target ariaLabel subNavRel',
    boolean: 'current mobile',
    method: 'removeActiveState',
  },
  'nuvra-ui-navigation-meta': {},
  'nuvra-ui-navigation-meta-link': {
    string: 'text href target ariaLabel',
    boolean: 'current',
  },
  'nuvra-ui-navigation-toolbar': {},
  'nuvra-ui-navigation-toolbar-icon-link': {
    string: 'text href target ariaLabel icon subNavRel',
    boolean: 'current mobile',
    method: 'removeActiveState',
  },
  'nuvra-ui-number': {
    'reflected string': 'scheme',
    string: 'valueTextSize valueUnitText',
    'reflected number': 'value',
    boolean: 'decimals animateNumberCount',
  },
  'nuvra-ui-offset-teaser': {
    'reflected string': 'variant scheme innerBackground',
    string: 'headlineText subheadlineText headlineHtmlTag imageAspectRatio colorBars',
    boolean: 'colorBarOffset',
  },
  'nuvra-ui-page-header': {
    'reflected string': 'scheme innerBackground headlinePosition colorBars',
    'reflected boolean': 'animation contrastBars colorBarOffset showContent',
    string: 'headlineAlignment headlineHtmlTag violatorHorizontalPosition',
  },
  'nuvra-ui-page-wrapper': {},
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
  'nuvra-ui-promo-flag': {
    'reflected string': 'scheme innerBackground',
    string: 'alignment text secondText modal',
    boolean: 'small hasIcon',
  },
  'nuvra-ui-radio-button': {
    'reflected boolean': 'checked initiallyChecked disabled invalid',
    string: 'label size name value',
  },
  'nuvra-ui-radio-button-group': {
    'reflected string': 'value formattedValue',
    'reflected boolean': 'isFormComponent disabled invalid',
    string: 'scheme name label size groupLabelFormat errorMessage customErrorMessage customRequiredMessage',
    boolean: 'horizontalAlignment required',
    method: 'validate handleCustomValidation',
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
  'nuvra-ui-search-result-item': {
    'reflected string': 'scheme',
    string: 'headline body date type url',
  },
  'nuvra-ui-section': {
    'reflected string': 'scheme innerBackground videoControlColor',
    boolean:
      'removeTopSpacing removeBottomSpacing fullWidth stretchGrid useAsFooter backgroundOffset wall videoPlaybackOption',
  },
  'nuvra-ui-sitelink': {
    'reflected string': 'scheme',
    string: 'paneTitle',
  },
  'nuvra-ui-slider': {
    'reflected string': 'scheme value',
    'reflected boolean': 'disabled invalid',
    string: 'type range name label errorMessage customErrorMessage customRequiredMessage',
    number: 'minRange maxRange step firstHandleStart secondHandleStart pips',
    boolean: 'tooltip required',
    method: 'validate handleCustomValidation getSliderValue setSliderValue',
  },
  'nuvra-ui-spacer': {
    boolean: 'hideInPhone hideInTablet hideInDesktop hideInDesktopLarge',
  },
  'nuvra-ui-stage': {
    'reflected string': 'scheme innerBackground indicatorColor videoControlColor',
    'reflected boolean': 'enableContentOnBackground enableBlurredBackground',
    string: 'contentPosition contentWidth alignment subheadlineText headlineHtmlTag violatorHorizontalPosition',
    boolean: 'fullHeight videoPlaybackOption',
    number: 'headerHeight',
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
  'nuvra-ui-switch-toggle': {
    'reflected boolean': 'isFormComponent disabled checked invalid',
    string: 'scheme name value label size errorMessage customErrorMessage customRequiredMessage',
    boolean: 'required navigable',
    method: 'validate handleCustomValidation',
  },
  'nuvra-ui-tab': {
    string: 'header',
    boolean: 'isActive',
  },
  'nuvra-ui-table-body': {
    'reflected string': 'size',
  },
  'nuvra-ui-table-cell': {
    'reflected string': 'size',
    'reflected any': 'value',
  },
  'nuvra-ui-table-expanded-row': {
    'reflected boolean': 'expanded even odd selected',
    boolean: 'selectable expandable',
    'reflected string': 'size',
  },
  'nuvra-ui-table-footer': {},
  'nuvra-ui-table-footnote': {
    string: 'text index',
  },
  'nuvra-ui-table-head': {},
  'nuvra-ui-table-head-cell': {
    'reflected string': 'sortOrder',
    string: 'size sortKey',
    boolean: 'sortable',
    method: 'resetSortOrder',
  },
  'nuvra-ui-table-head-row': {
    'reflected boolean': 'selected',
    string: 'size',
    boolean: 'selectable expandable',
  },
  'nuvra-ui-table-renderer': {
    'reflected string': 'scheme',
    string: 'size content',
    boolean: 'highlightLastRow highlightLastColumn doNotStackMobile',
    method: 'setTableHtml',
  },
  'nuvra-ui-table-row': {
    'reflected string': 'size',
    'reflected boolean': 'even odd selected expanded',
    boolean: 'selectable expandable',
  },
  'nuvra-ui-table-toolbar': {
    number: 'selectionSum',
    boolean: 'enableSearch',
  },
  'nuvra-ui-table-toolbar-selected': {
    'reflected string': 'innerBackground',
    number: 'selectionSum',
  },
  'nuvra-ui-tabs': {
    'reflected string': 'scheme',
    'reflected number': 'activeTabIndex',
  },
  'nuvra-ui-tag-pill': {
    'reflected string': 'scheme',
    'reflected boolean': 'isSelected',
    string: 'text filterName icon href',
    number: 'count',
    boolean: 'showCount hasCloseButton isDisabled',
  },
  'nuvra-ui-tag-pill-group': {
    'reflected string': 'align',
    'reflected boolean': 'isAllButtonVisible showCount',
    'reflected number': 'allButtonCount',
    string: 'scheme sortOrder',
  },
  'nuvra-ui-text': {
    'reflected string': 'scheme',
    string: 'textStyle fontWeight color',
  },
  'nuvra-ui-text-teaser': {
    'reflected string': 'scheme innerBackground',
    string: 'align size headlineText headlineHtmlTag pictogram violatorHorizontalPosition',
    'reflected boolean': 'showButton hasPromoFlag promoFlagSmall',
  },
  'nuvra-ui-third-level-navigation': {
    'reflected string': 'scheme',
    string: 'ctaType ctaLabel ctaHref ctaTarget ctaIcon',
    boolean: 'showCtaOnMobile',
    method: 'updateHeight',
  },
  'nuvra-ui-third-level-navigation-item': {
    'reflected boolean': 'firstNavItem',
    string: 'scheme href text target',
    boolean: 'active',
    method: 'focusInnerLink clickInnerLink',
  },
  'nuvra-ui-tiles-teaser': {
    'reflected string': 'scheme textColor innerBackground aspectRatio aspectRatioTablet aspectRatioMobile',
    boolean: 'teaserAsLink',
    string: 'pictogram horizontalContentAlignment verticalContentAlignment violatorHorizontalPosition headlineHtmlTag',
  },
  'nuvra-ui-tooltip': {
    'reflected string': 'scheme innerBackground contentAlignment placement visibility',
    boolean: 'visible noTransitionDelay',
    string: 'size',
    object: 'connectedElement',
  },
  'nuvra-ui-videoplayer': {
    'reflected string': 'scheme',
    string: 'src type headline headlineHtmlTag languageCode',
    boolean:
      'autoplay hideControls hideMuteButton headlineTextShadow useAsBackground posterImage showErrorMessage shadowOnVideo captions',
    'reflected boolean': 'noCookie',
    method: 'startPlayback pausePlayback stopPlayback',
  },
  'nuvra-ui-videoplayer-controls': {
    number: 'duration percentPlayed secondsPlayed',
    boolean: 'isFullscreen isMuted isPlaying hideMuteButton hideFullscreenButton',
    object: 'currentLocalization',
  },
  'nuvra-ui-videoplayer-file': {
    string: 'type source',
    boolean: 'autoplay isMuted isPlaying isFullscreen',
    number: 'seekTime',
    object: 'currentLocalization',
  },
  'nuvra-ui-violator': {
    'reflected string': 'scheme innerBackground',
    string:
      'size positionY textAlignment line1Content line1FontSize line1FontType line2Content line2FontSize line2FontType line3Content line3FontSize line3FontType',
  },
  'nuvra-ui-youtubeplayer': {
    string: 'source languageCode',
    boolean: 'autoplay isMuted isPlaying hideControls captions',
    number: 'seekTime',
    'reflected boolean': 'noCookie',
  },
};
