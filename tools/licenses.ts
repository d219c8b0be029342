import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';

interface License {
  name: string;
  licenses: string;
  /** With `bIsLink` the address of the text. */
  licenseText: string;
  bIsLink?: true;
}

/** The packages of one publisher, as the app's licence sheet shows them. */
interface Publisher {
  sPublisher: string;
  /** As its packages write it. */
  sPublisherOriginal: string;
  aLicenses: License[];
}

interface Package {
  name: string;
  license: string;
  author?: string | { name: string };
}

const readJson = (path: string): unknown => JSON.parse(readFileSync(path, 'utf8'));

/** The packages that end up in the app: its dependencies, and what they bring. */
function shippedPackages(): Map<string, string> {
  const { packages } = readJson('package-lock.json') as {
    packages: Record<string, Partial<Record<'dev' | 'devOptional' | 'optional', true>>>;
  };
  const paths = Object.keys(packages).filter((path) => {
    const { dev, devOptional, optional } = packages[path]!;
    return path && !dev && !devOptional && !optional && existsSync(path);
  });
  return new Map(paths.map((path) => [path.split('node_modules/').at(-1)!, path]));
}

/** As paragraphs: on a phone the lines of the file are too long. */
const paragraphs = (text: string): string => text.trim().replace(/(?<=\S)\r?\n *(?=[a-z"“])/gi, ' ');

function licenseIn(path: string, { name, license }: Package): License {
  const file = readdirSync(path).find((entry) => /^licen[cs]e/i.test(entry));
  return file
    ? { name, licenses: license, licenseText: paragraphs(readFileSync(`${path}/${file}`, 'utf8')) }
    : { name, licenses: license, licenseText: `https://spdx.org/licenses/${license}.html`, bIsLink: true };
}

/** Without its address; a package that names nobody stands under its scope. */
function publisherOf({ author, name }: Package): { sPublisher: string; sPublisherOriginal: string } {
  const sPublisherOriginal = (typeof author === 'object' ? author.name : author) || name.replace(/^@|\/.*/g, '');
  return { sPublisher: sPublisherOriginal.replace(/ *[<(].*/, ''), sPublisherOriginal };
}

export function collectLicenses(): Publisher[] {
  const publishers = new Map<string, Publisher>();
  for (const path of shippedPackages().values()) {
    const about = readJson(`${path}/package.json`) as Package;
    const publisher = publisherOf(about);
    const key = publisher.sPublisher.toLowerCase();
    if (!publishers.has(key)) publishers.set(key, { ...publisher, aLicenses: [] });
    publishers.get(key)!.aLicenses.push(licenseIn(path, about));
  }
  return [...publishers.values()].sort((a, b) => a.sPublisher.localeCompare(b.sPublisher));
}

/** For the app's licence sheet. */
export function writeLicenses(): void {
  mkdirSync('assets/misc', { recursive: true });
  writeFileSync('assets/misc/licenses.json', JSON.stringify(collectLicenses()));
}
