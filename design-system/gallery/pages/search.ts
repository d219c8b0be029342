/*
 * Fills the search page with sample data and answers its controls. A change of the field or a
 * click on a pill runs the same search, which sets the counts on the pills and replaces the list
 * of hits; the chosen kinds are kept between the runs. The table of stations is written once at
 * the start and isn't searched. The page's markup must be in the document before, as the elements
 * are looked up by their ids.
 */
import { cells, details, row } from '../../media/data-table/sample-table';

const articles = [
  ['Tarif', 'Ökostrom für Ihr Zuhause', 'Strom aus Wind, Wasser und Sonne, mit einem Preis, der zwölf Monate bleibt.'],
  ['Service', 'Zählerstand melden', 'Lesen Sie Ihren Zähler für Strom oder Gas ab. Die Meldung dauert eine Minute.'],
  ['Ratgeber', 'Wie viel verbraucht ein Haushalt?', 'Zwei Personen brauchen im Jahr etwa 2.500 kWh Strom.'],
  ['Tarif', 'Wärmestrom', 'Günstiger Strom für Wärmepumpe und Speicherheizung, über einen eigenen Zähler.'],
  ['Service', 'Umzug melden', 'Nehmen Sie Strom und Gas einfach mit. Wir brauchen nur Anschrift und Einzugstag.'],
  ['Ratgeber', 'Solaranlage mit Speicher', 'So nutzen Sie den Strom vom eigenen Dach auch am Abend.'],
  ['Tarif', 'Autostrom', 'Laden Sie nachts zu Hause, wenn der Strom am wenigsten kostet.'],
  ['Service', 'Abschlag ändern', 'Sie brauchen mehr oder weniger Strom als gedacht? Passen Sie den Betrag an.'],
  ['Ratgeber', 'Richtig lüften und heizen', 'Ein Grad weniger spart sechs Prozent Gas, und auch Strom für die Pumpe.'],
  ['Tarif', 'Erdgas', 'Verlässlich heizen, auf Wunsch mit zehn Prozent Biogas.'],
  ['Service', 'Störung melden', 'Kein Strom im Haus? Hier finden Sie die Nummer Ihres Netzbetreibers.'],
  ['Ratgeber', 'Was kostet Stand-by?', 'Geräte, die nur warten, brauchen jedes Jahr Strom für rund 100 Euro.'],
] as const;

const stations = [
  ['Hamburg', 'Hafenstraße', 150],
  ['Berlin', 'Lindenallee', 50],
  ['Potsdam', 'Parkweg', 22],
  ['Rostock', 'Werftstraße', 150],
  ['Lübeck', 'Mühlentor', 11],
  ['Kiel', 'Fördeufer', 300],
  ['Cottbus', 'Spreeweg', 22],
  ['Schwerin', 'Schlossplatz', 50],
  ['Berlin', 'Ringstraße', 300],
  ['Hamburg', 'Deichweg', 11],
  ['Bremen', 'Weserdamm', 75],
  ['Stralsund', 'Sundpromenade', 22],
] as const;

function stationRow([town, street, power]: (typeof stations)[number], index: number): string {
  // 22 kW itself doesn't count as fast: such a station costs 44 cents and has no details, one with
  // 50 kW costs 59 and has them.
  const isFast = power > 22;
  const cents = isFast ? 59 : 44;
  // `value` holds the bare number beside the text with its unit.
  const figures = `
    <nuvra-ui-table-cell value="${power}">${power}&nbsp;kW</nuvra-ui-table-cell>
    <nuvra-ui-table-cell value="${cents}">${cents}&nbsp;ct/kWh</nuvra-ui-table-cell>`;
  const more = isFast ? details('Schnellladen mit CCS-Stecker, rund um die Uhr geöffnet.') : '';
  return row(index, cells(town, street) + figures + more);
}

function hit([type, headline, text]: (typeof articles)[number], words: RegExp): HTMLElement {
  const item = document.createElement('nuvra-ui-list-item');
  // An empty search matches between all characters; the empty match is given back as it is, so no
  // empty marks arise.
  const body = text.replace(words, (found) => found && `<mark>${found}</mark>`);
  // A made-up date that stays the same on each visit: "Erdgas" has 6 letters and gets 24 March
  // 2026. A headline of 33 characters gives day -3, which Date.UTC counts back to 25 February.
  const date = String(Date.UTC(2026, 2, 30 - headline.length, 12));
  const result = document.createElement('nuvra-ui-search-result-item');
  item.append(Object.assign(result, { type, headline, body, date, url: '?page=article' }));
  return item;
}

/** Plays the site's search: the field and the pills choose the hits. */
export default function start(): void {
  const field = document.querySelector<HTMLNuvraUiInputElement>('#term')!;
  const group = document.querySelector<HTMLNuvraUiTagPillGroupElement>('#kinds')!;
  const list = document.querySelector<HTMLNuvraUiListElement>('#hits')!;
  // Empty until the first tagPillClick brings names, and until then no article passes the filter
  // by kind.
  let kinds: string[] = [];

  function search(): void {
    // Each character that isn't a word character is escaped, so "2.500" finds only a real dot.
    // This also puts a backslash before umlauts, which is allowed only without the u flag. An
    // empty field gives a pattern that matches every article.
    const words = RegExp(field.value.trim().replace(/\W/g, '\\$&'), 'gi');
    // String.search ignores lastIndex; test() would carry it from one article to the next, as the
    // pattern is global.
    const found = articles.filter(([, headline, text]) => `${headline} ${text}`.search(words) >= 0);
    // Counted before the filter by kind, so a pill that isn't chosen still tells how many hits it
    // has.
    for (const pill of Array.from(group.querySelectorAll('nuvra-ui-tag-pill')))
      pill.count = found.filter(([type]) => type === pill.filterName).length;
    group.allButtonCount = found.length;
    const hits = found.filter(([type]) => kinds.includes(type)).map((article) => hit(article, words));
    const nothing = Object.assign(document.createElement('nuvra-ui-text'), { textContent: 'Keine Treffer.' });
    list.replaceChildren(...(hits.length ? hits : [nothing]));
    // Called once the new items are in the list; its promise isn't waited for.
    void list.reInitiateList();
  }

  field.addEventListener('valueChanged', search);
  group.addEventListener('tagPillClick', ({ detail }) => {
    kinds = detail.filterNames;
    search();
  });
  // map hands over the index as second argument, which becomes the row's.
  document.querySelector('#stations')!.innerHTML = stations.map(stationRow).join('');
}
