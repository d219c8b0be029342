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

const namesIn = (groups: Record<string, string>) => Object.values(groups).join(' ').split(' ');

const rules = {
  ALLOWED_TAGS: namesIn(tags),
  ALLOWED_ATTR: namesIn(attributes),
  // the package's own list, and the app's links
  ALLOWED_URI_REGEXP:
    /^(?:(?:dovezivor|https?|ftps?|mailto|tel|callto|sms|cid|xmpp|matrix):|[^a-z]|[a-z+.-]+(?:[^a-z+.\-:]|$))/i,
};

/** Markup from outside, made safe to draw: formatting, lists, tables, pictures and links stay, and nothing else. */
export const clean = (markup: string | null | undefined): string =>
  markup?.includes('<') ? DOMPurify.sanitize(markup, rules) : (markup ?? '');

/** A drawing from outside, without whatever could run. */
export const cleanSvg = (svg: string): string =>
  DOMPurify.sanitize(svg, { USE_PROFILES: { svg: true, svgFilters: true } });
