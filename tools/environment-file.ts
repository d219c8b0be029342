import { readFileSync } from 'node:fs';
import ts from 'typescript';

const declaration = 'app/environments/environment.ts';

/** What is wrong with an environment. Its form is read from the app's own type, so there is no second list of keys. */
export function faultsOf(environment: unknown): string[] {
  const program = ts.createProgram([declaration], { strict: true, types: [], lib: ['lib.es5.d.ts'] });
  const types = program.getTypeChecker();
  const exported = types.getExportsOfModule(types.getSymbolAtLocation(program.getSourceFile(declaration)!)!);
  const form = types.getDeclaredTypeOfSymbol(exported.find(({ name }) => name === 'Environment')!);

  function check(value: unknown, type: ts.Type, path: string[]): string[] {
    const name = path.join('.') || 'the file';
    if (!(type.flags & ts.TypeFlags.Object)) {
      const kind = types.typeToString(types.getBaseTypeOfLiteralType(type));
      return typeof value === kind ? [] : [`not a ${kind}: ${name}`];
    }
    if (types.isArrayType(type)) {
      const [entry] = types.getTypeArguments(type as ts.TypeReference);
      if (!Array.isArray(value)) return [`not a list: ${name}`];
      return value.flatMap((member, place) => check(member, entry!, [...path, `${place}`]));
    }
    if (typeof value !== 'object' || value === null || Array.isArray(value)) return [`not a record: ${name}`];
    const given = new Map(Object.entries(value));
    const faults = type.getProperties().flatMap((key) => {
      const inner = [...path, key.name];
      if (given.has(key.name))
        return check(given.get(key.name), types.getTypeOfSymbol(key).getNonNullableType(), inner);
      return key.flags & ts.SymbolFlags.Optional ? [] : [`missing: ${inner.join('.')}`];
    });
    const unknown = [...given.keys()].filter((key) => !type.getProperty(key));
    return [...faults, ...unknown.map((key) => `unknown: ${[...path, key].join('.')}`)];
  }

  return check(environment, form, []);
}

/** Whether it is JSON, or the beginning of some: then the fault lies at its end. */
function isBegun(text: string): boolean {
  try {
    JSON.parse(text);
    return true;
  } catch (error) {
    const { message } = error as SyntaxError;
    return message.endsWith('end of JSON input') || message.includes(`at position ${text.length}`);
  }
}

/** Where it ceases to be JSON. What the parser says of that quotes the text. */
function faultyLine(text: string): number {
  const lines = text.split(/(?<=\n)/);
  const index = lines.findIndex((_, last) => !isBegun(lines.slice(0, last + 1).join('')));
  return index < 0 ? lines.length : index + 1;
}

/** Fails with the file's name and all that is wrong with it. No value is told: some are secrets. */
export function readEnvironment(file: string): unknown {
  const refusal = (...faults: string[]) =>
    new Error(
      [`${file} can't be used as an environment:`, ...faults].join('\n  ') + '\nSee app/environments/example.json.',
    );
  let text: string;
  try {
    text = readFileSync(file, 'utf8').replace(/^\uFEFF/, ''); // the mark that some editors put first
  } catch {
    throw refusal('there is no such file, or it cannot be read');
  }
  let environment: unknown;
  try {
    environment = JSON.parse(text);
  } catch {
    throw refusal(`it is no JSON, from line ${faultyLine(text)} on or the end of the one before`);
  }
  const faults = faultsOf(environment);
  if (faults.length > 0) throw refusal(...faults);
  return environment;
}

/** What makes `ng build` build for the environment in a file. */
export const realBuildOptions = (file: string): string[] => [
  '--configuration',
  'production,real',
  '--define',
  `ENVIRONMENT=${JSON.stringify(readEnvironment(file))}`,
];
