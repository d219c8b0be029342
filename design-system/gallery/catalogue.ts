/// <reference types="vite/client" />
import { create, type Example, variantsOf } from './example';
import { pageNames } from './page';

/**
 * Sorted by tag, as the first one is also what shows when the address names no element.
 */
const examples = Object.values(
  import.meta.glob<Example>('../**/*.example.ts', { eager: true, import: 'default' }),
).toSorted((a, b) => a.tag.localeCompare(b.tag));
const backgrounds = ['white', 'lightgrey', 'ultralightgrey', 'turquoise', 'red', 'bordeaux', 'limeyellow'];

/** Each row shows the example with other properties, once on every background. */
const rowsOf = (example: Example): object[] => [
  ...variantsOf(example),
  ...Object.keys(example.family?.schemes ?? {}).map((scheme) => ({ scheme })),
];

/** What is wide stands on all backgrounds only once, and only if they make a difference. */
const backgroundsFor = ({ wide, family }: Example, props: object): string[] =>
  !wide || (Object.keys(props).length === 0 && Object.keys(family?.on ?? {}).length > 1) ? backgrounds : ['white'];

/** A button around an element that shows and hides it. */
function switchFor(element: HTMLElement, property: string): HTMLElement {
  // The text has to be set before the element is appended, since setting textContent removes all
  // children.
  const button = Object.assign(document.createElement('button'), { textContent: property });
  // Clicks inside the element bubble up to the button as well; only one on the button itself may
  // switch, or using the element would hide it.
  button.onclick = ({ target }) =>
    target === button && Object.assign(element, { [property]: !Reflect.get(element, property) });
  button.append(element);
  return button;
}

function row(example: Example, props: object): Element[] {
  const label = document.createElement('code');
  // A row changes one property at most, so the first entry is the whole label, such as "scheme: "
  // and its name. The plain example has no entry and is labelled with its tag.
  label.textContent = Object.entries(props).map(([name, value]) => `${name}: ${String(value)}`)[0] ?? example.tag;
  const cells = backgroundsFor(example, props).map((color) => {
    const background = Object.assign(document.createElement('nuvra-ui-background'), { color: `nuvra-${color}` });
    const padding = document.createElement('div');
    // Paint containment makes the box the containing block for fixed descendants and clips them,
    // so they hold on to its edges instead of the window's.
    if (example.windowHeight) Object.assign(padding.style, { height: `${example.windowHeight}px`, contain: 'paint' });
    // Created anew for each background, since a node can stand in only one place.
    const element = create(example, props);
    padding.append(example.shownBy ? switchFor(element, example.shownBy) : element);
    background.append(padding);
    return background;
  });
  return [label, ...cells];
}

function show(main: HTMLElement): void {
  const example = examples.find(({ tag }) => `#${tag}` === location.hash) ?? examples[0]!;
  // Compared with true because `wide` may be undefined, and toggle would then flip the class
  // instead of removing it.
  main.classList.toggle('wide', example.wide === true);
  // Labels and cells become siblings without a wrapper: a row on all seven backgrounds adds eight
  // children, one on white alone adds two.
  main.replaceChildren(...rowsOf(example).flatMap((props) => row(example, props)));
}

const link = (href: string, textContent: string) => Object.assign(document.createElement('a'), { href, textContent });

/** The list of all pages and elements, and below it the element that the address names. */
export function showCatalogue(): void {
  const [pages, tags, main] = [
    document.createElement('nav'),
    document.createElement('nav'),
    document.createElement('main'),
  ];
  // These links change the query and load the gallery again, while those to the tags change only
  // the hash, which the listener below answers.
  pages.append('Whole pages:', ...pageNames.map((name) => link(`?page=${name}`, name)));
  tags.append(...examples.map(({ tag }) => link(`#${tag}`, tag)));
  document.body.className = 'catalogue';
  document.body.append(pages, tags, main);
  window.addEventListener('hashchange', () => show(main));
  show(main);
}
