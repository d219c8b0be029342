/*
 * Reads the kit's typings and the app's decorated classes as plain text and turns them into
 * records of a selector with the names it accepts. The test parses each class's template with
 * Angular's compiler, asks a matcher which records meet an element, and gathers what they do not
 * accept. The lists are built once at import, in an order that matters: the classes come from the
 * sources, the groups and records from the classes.
 */
import {
  BindingType,
  createCssSelectorFromNode,
  CssSelector,
  DomElementSchemaRegistry,
  parseTemplate,
  SelectorMatcher,
  type TmplAstElement,
  TmplAstRecursiveVisitor,
  tmplAstVisitAll,
} from '@angular/compiler';
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { expect, test } from 'vitest';

/** What a template may write on each element that the selector meets. */
interface Face {
  selector: string;
  attributes: string[];
  properties: string[];
  events: string[];
  /** The class that a component has to import for it; the design system's elements need none. */
  importedAs?: string;
}

/**
 * `\B` passes over a leading capital, so `IonTabBar` becomes `ion-tab-bar` without a dash in
 * front.
 */
const dashed = (name: string) => name.replace(/\B[A-Z]/g, '-$&').toLowerCase();
const namesIn = (code = '') => code.match(/\w+/g) ?? [];

/** The elements of the design system and of the kit, whose types are written by the same tool. */
const elements = ['design-system', 'node_modules/@ionic/core/dist/types', 'node_modules/ionicons/dist/types'].flatMap(
  (folder) => {
    const types = readFileSync(`${folder}/components.d.ts`, 'utf8').split('namespace LocalJSX')[1]!;
    return Array.from(types.matchAll(/interface (\w+) \{(.*?)\n {4}\}/gs), ([, name = '', body = '']): Face => {
      const members = Array.from(body.matchAll(/^ +"(\w+)"\??:/gm), ([, member]) => member!);
      return {
        selector: dashed(name),
        attributes: members.map(dashed),
        properties: members.filter((member) => !/^on[A-Z]/.test(member)),
        events: members.map((member) => member.replace(/^on([A-Z])/, (_, first: string) => first.toLowerCase())),
        importedAs: name.startsWith('Ion') ? name : undefined,
      };
    });
  },
);

const app = readdirSync('app', { recursive: true, encoding: 'utf8' })
  .filter((file) => /(?<!\.spec)\.ts$/.test(file))
  .map((file) => ({ file: join('app', file), code: readFileSync(join('app', file), 'utf8') }));
/**
 * The options end at the first closing parenthesis that a class follows, so calls inside them do
 * not cut them short.
 */
const declaration = /^\w+\((.*?)\)\s+(?:export )?(?:abstract )?class (\w+)(.*)/s;
const classes = app.flatMap(({ file, code }) =>
  code
    .split(/^@(?=(?:Component|Directive|NgModule)\()/m)
    .slice(1)
    .map((part) => {
      const [, options = '', name = '', body = ''] = declaration.exec(part)!;
      return { file, options, name, body };
    }),
);

/** A name in `imports` can stand for several: a module for what it exports, a constant for its list. */
const groups = new Map([
  ...classes.map(({ name, options }) => [name, namesIn(/exports: (\w+|\[.*?\])/s.exec(options)?.[1])] as const),
  ...app.flatMap(({ code }) =>
    Array.from(code.matchAll(/const (\w+) = \[(.*?)\]/gs), ([, name, list]) => [name!, namesIn(list)] as const),
  ),
]);
/**
 * Keeps each name beside what it stands for, at any depth. Groups must not contain one another in
 * a circle, as the recursion ends only at names without a list.
 */
const single = (names: string[]): string[] => names.flatMap((name) => [name, ...single(groups.get(name) ?? [])]);

/**
 * Follows `extends` upwards and yields nothing for a class that the app does not declare. `value =
 * input('', { alias: 'text' })` counts as `text`, provided the alias stands on the same line,
 * since `.` stops at a line break.
 */
const membersOf = (name: string | undefined, kind: string): string[] => {
  const { body } = classes.find((each) => each.name === name) ?? {};
  if (!body) return [];
  const members = body.matchAll(new RegExp(`(\\w+) = ${kind}\\b(?:.*?alias: '(.*?)')?`, 'g'));
  return [
    ...Array.from(members, ([, member, alias]) => alias ?? member!),
    ...membersOf(/^ extends (\w+)/.exec(body)?.[1], kind),
  ];
};
/**
 * A model counts on both sides: `open` gives the input `open` and the event `openChange`. Names in
 * the selector's brackets are accepted as attributes, since writing them is how such a directive
 * is applied.
 */
const own = classes.map(({ name, options }): Face => {
  const models = membersOf(name, 'model');
  const inputs = [...membersOf(name, 'input'), ...models];
  const selector = /selector: '(.*?)'/.exec(options)?.[1] ?? name; // pages and sheets may have none
  return {
    selector,
    attributes: [...inputs, ...namesIn(/\[(.*)\]/.exec(selector)?.[1])],
    properties: inputs,
    events: [...membersOf(name, 'output'), ...models.map((model) => `${model}Change`)],
    importedAs: name,
  };
});

const faces = new SelectorMatcher<Face>();
for (const face of [...elements, ...own]) faces.addSelectables(CssSelector.parse(face.selector), face);

const platform = new DomElementSchemaRegistry();
/**
 * A span stands for any element here: what it knows may be written on every tag with a dash.
 */
const isProperty = (name: string) => platform.hasProperty('span', name, []);
/** Told by a tab bar and its buttons, and by the kit's own outlet. */
const kitEvents = ['ionTabBarChanged', 'ionTabButtonClick', 'activate', 'stackWillChange'];
const everywhere = {
  attributes: (name: string) => /^(role$|data-)/.test(name) || isProperty(platform.getMappedPropName(name)),
  properties: isProperty,
  events: (name: string) => [...platform.allKnownEventsOfElement('span'), ...kitEvents].includes(name),
};

/** What does nothing, and silently so: the compiler takes any tag with a dash, and whatever is written on it. */
function deadParts({ name: tag, attributes, inputs, outputs }: TmplAstElement, met: Face[], imports: string[]) {
  const known = met.filter(({ importedAs }) => !importedAs || imports.includes(importedAs));
  // On a plain tag only a missing import is reported, by the selector that met the element; the
  // names written there are not judged.
  if (!tag.includes('-')) return met.filter((face) => !known.includes(face)).map(({ selector }) => selector);
  if (tag.startsWith('ng-')) return []; // the compiler knows these
  // A record that meets the element by an attribute alone does not make the tag known. An unknown
  // tag is reported once, without its names.
  if (!known.some(({ selector }) => selector === tag)) return [`<${tag}>`];

  const bound = (...types: BindingType[]) => inputs.filter(({ type }) => types.includes(type));
  // Class and style bindings fall into none of these lists. `[(open)]` arrives as the input `open`
  // and the output `openChange`, so both names are checked.
  const written = {
    attributes: [...attributes, ...bound(BindingType.Attribute)],
    properties: bound(BindingType.Property, BindingType.TwoWay),
    events: outputs,
  };
  return (['attributes', 'properties', 'events'] as const).flatMap((kind) =>
    written[kind]
      .map(({ name }) => name.replace(/\..*/, '')) // `keyup.enter`
      .filter((name) => !everywhere[kind](name) && !known.some((face) => face[kind].includes(name)))
      .map((name) => `${tag} ${name}`),
  );
}

test('templates write on an element only what it knows', () => {
  const dead = classes.flatMap(({ file, options, name }) => {
    const path = /templateUrl: '(.*?)'/.exec(options)?.[1];
    const template = path
      ? readFileSync(join(dirname(file), path), 'utf8')
      : /template: (['`])(.*?)\1/s.exec(options)?.[2];
    // A class that a module declares takes the module's imports instead of its own; the search
    // expects it alone in `declarations`.
    const module = classes.find((each) => each.options.includes(`declarations: [${name}]`));
    const imports = single(namesIn(/imports: \[(.*?)\]/s.exec((module ?? { options }).options)?.[1]));
    const found: string[] = [];
    class Reader extends TmplAstRecursiveVisitor {
      override visitElement(element: TmplAstElement): void {
        const met: Face[] = [];
        faces.match(createCssSelectorFromNode(element), (_, face) => met.push(face));
        found.push(...deadParts(element, met, imports));
        // Goes on to the children; without this call, nested elements would stay unread.
        super.visitElement(element);
      }
    }
    tmplAstVisitAll(new Reader(), parseTemplate(template ?? '', file).nodes);
    return found.map((part) => `${file}: ${part}`);
  });
  expect(dead).toEqual([]);
});
