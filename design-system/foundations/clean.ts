import DOMPurify from 'dompurify';

/** What may stay. Of any other tag only the text is left; our own elements are among those, since they act. */
const tags = {
  formatting: 'b strong i em u s del ins mark small sub sup span font abbr cite code q time br wbr',
  blocks: 'p div h1 h2 h3 h4 h5 h6 blockquote pre address hr',
  lists: 'ul ol li dl dt dd',
  tables: 'table caption colgroup col thead tbody tfoot tr th td',
  pictures: 'img figure figcaption',
  links: 'a',
};

/** Beside those that begin with `data-` or `aria-`. */
const attributes = {
  formatting: 'class style title lang dir align color datetime',
  lists: 'start reversed type value',
  tables: 'colspan rowspan span scope valign',
  pictures: 'src alt width height loading',
  links: 'href target rel download',
};

/** Of `style`, by the first word of a property. None of them takes a thing out of its place, to lie over the page. */
const styles = {
  text: 'color font text letter word line white hyphens overflow vertical direction list',
  boxes: 'background border margin padding width height min max box display float clear object aspect opacity',
  layout: 'table caption flex grid align justify row column',
};

const namesIn = (groups: Record<string, string>) => Object.values(groups).join(' ').split(' ');

const rules = {
  ALLOWED_TAGS: namesIn(tags),
  ALLOWED_ATTR: namesIn(attributes),
  // the package's own list, and the app's links
  ALLOWED_URI_REGEXP:
    /^(?:(?:dovezivor|https?|ftps?|mailto|tel|callto|sms|cid|xmpp|matrix):|[^a-z]|[a-z+.-]+(?:[^a-z+.\-:]|$))/i,
};

const styleWords = new Set(namesIn(styles));

/** A margin that is negative, or calculated, can pull a thing over its neighbours. */
const mayStay = (property: string, value: string) =>
  styleWords.has(property.split('-')[0]!) && (!property.startsWith('margin') || /^(?:auto|[\d.]+[a-z%]*)$/.test(value));

/** One of its own: a hook would hold for drawings too. */
const markupCleaner = DOMPurify();
markupCleaner.addHook('afterSanitizeAttributes', (element) => {
  if (!element.hasAttribute('style')) return;
  const { style } = element as HTMLElement;
  for (const property of Array.from(style))
    if (!mayStay(property, style.getPropertyValue(property))) style.removeProperty(property);
});

/** Markup from outside, made safe to draw: formatting, lists, tables, pictures and links stay, and nothing else. */
export const clean = (markup: string | null | undefined): string =>
  markup?.includes('<') ? markupCleaner.sanitize(markup, rules) : (markup ?? '');

/** A drawing from outside, without whatever could run. */
export const cleanSvg = (svg: string): string =>
  DOMPurify.sanitize(svg, { USE_PROFILES: { svg: true, svgFilters: true } });
