/// <reference types="vite/client" />
import '../../dist/elements/nuvra-ui/nuvra-ui.esm.js';
import { create, type Example, variantsOf } from './example';

// elements speak the language of the page: ?lang=en
document.documentElement.lang = new URLSearchParams(location.search).get('lang') ?? 'de';

const examples = Object.values(
  import.meta.glob<Example>('../**/*.example.ts', { eager: true, import: 'default' }),
).toSorted((a, b) => a.tag.localeCompare(b.tag));
const backgrounds = ['white', 'lightgrey', 'ultralightgrey', 'turquoise', 'red', 'bordeaux', 'limeyellow'];

/** Each row shows the example with other properties, once on every background. */
const rowsOf = (example: Example): object[] => [
  ...variantsOf(example),
  ...Object.keys(example.family?.schemes ?? {}).map((scheme) => ({ scheme })),
];

/** A button around an element that shows and hides it. */
function switchFor(element: HTMLElement, property: string): HTMLElement {
  const button = Object.assign(document.createElement('button'), { textContent: property });
  button.onclick = () => Object.assign(element, { [property]: !Reflect.get(element, property) });
  button.append(element);
  return button;
}

function row(example: Example, props: object): Element[] {
  const label = document.createElement('code');
  label.textContent = Object.entries(props).map(([name, value]) => `${name}: ${String(value)}`)[0] ?? example.tag;
  const cells = backgrounds.map((color) => {
    const background = Object.assign(document.createElement('nuvra-ui-background'), { color: `nuvra-${color}` });
    const padding = document.createElement('div');
    const element = create(example, props);
    padding.append(example.shownBy ? switchFor(element, example.shownBy) : element);
    background.append(padding);
    return background;
  });
  return [label, ...cells];
}

function show(): void {
  const example = examples.find(({ tag }) => `#${tag}` === location.hash) ?? examples[0]!;
  document.querySelector('main')!.replaceChildren(...rowsOf(example).flatMap((props) => row(example, props)));
}

document
  .querySelector('nav')!
  .append(
    ...examples.map(({ tag }) => Object.assign(document.createElement('a'), { href: `#${tag}`, textContent: tag })),
  );
window.addEventListener('hashchange', show);
show();
