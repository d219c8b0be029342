const headings = 'nuvra-ui-headline, h1, h2, h3, h4, h5, h6';

const headingsIn = (node: Node): Element[] =>
  node instanceof Element ? [...(node.matches(headings) ? [node] : []), ...node.querySelectorAll(headings)] : [];

/** From 1 for the largest: sizes are called as the tags are. */
const rankOf = (heading: Element) => Number((heading.getAttribute('size') ?? heading.localName).at(-1)) || 3;

/** The first headline is the page's own. Each further one is below the last that is larger. */
function arrange(content: Element): void {
  const above: { rank: number; level: number }[] = [];
  for (const heading of headingsIn(content)) {
    const rank = rankOf(heading);
    while (above.length > 1 && above.at(-1)!.rank >= rank) above.pop();
    const level = (above.at(-1)?.level ?? 0) + 1;
    if (heading.matches('nuvra-ui-headline'))
      (heading as HTMLNuvraUiHeadlineElement).headlineHtmlTag = `h${Math.min(level, 6)}`;
    above.push({ rank, level });
  }
}

/**
 * Gives every page and every sheet an outline for screen readers, whose users go from heading to heading. The sizes
 * of the headlines follow the looks alone, and say nothing of their levels.
 */
export function keepOutline(): void {
  new MutationObserver((changes) => {
    const added = changes.flatMap(({ addedNodes }) => [...addedNodes].flatMap(headingsIn));
    const contents = new Set(added.map((heading) => heading.closest('ion-content')));
    for (const content of contents) if (content) arrange(content);
  }).observe(document.body, { childList: true, subtree: true });
}
