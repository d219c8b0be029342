import DOMPurify from 'dompurify';

const rules = {
  ADD_ATTR: ['target'],
  // the package's own list, and the app's links
  ALLOWED_URI_REGEXP:
    /^(?:(?:dovezivor|https?|ftps?|mailto|tel|callto|sms|cid|xmpp|matrix):|[^a-z]|[a-z+.-]+(?:[^a-z+.\-:]|$))/i,
  CUSTOM_ELEMENT_HANDLING: { tagNameCheck: /^nuvra-ui-/, attributeNameCheck: /^(?!on)/ },
};

/** Markup from outside, made safe to draw: formatting and links stay, whatever could run goes. */
export const clean = (markup: string | undefined): string =>
  markup?.includes('<') ? DOMPurify.sanitize(markup, rules) : (markup ?? '');
