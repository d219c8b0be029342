// Markup for the examples and tests of the data table and its parts.

export const cells = (...values: (string | number)[]): string =>
  values.map((value) => `<nuvra-ui-table-cell value="${value}">${value}</nuvra-ui-table-cell>`).join('');

/**
 * The text stands in no `value` attribute, so a search of the row does not find it. Sorting skips
 * it too, as it counts cells only.
 */
export const details = (text: string): string =>
  `<nuvra-ui-table-expanded-row slot="expanded-content">${text}</nuvra-ui-table-expanded-row>`;

export const row = (id: string | number, content: string): string =>
  `<nuvra-ui-table-row data-row-id="${id}">${content}</nuvra-ui-table-row>`;

/**
 * In the order of the values that `sampleRows` gives to `cells`, as sorting picks a cell by its
 * position.
 */
export const headCells = `
  <nuvra-ui-table-head-cell sortable sort-key="town">Ort</nuvra-ui-table-head-cell>
  <nuvra-ui-table-head-cell sortable sort-key="power">Leistung in kW</nuvra-ui-table-head-cell>`;

export const headRow = `<nuvra-ui-table-head-row>${headCells}</nuvra-ui-table-head-row>`;

export const selectionAction =
  '<nuvra-ui-button slot="toolbar-selected-action-right" size="small" text="Merken"></nuvra-ui-button>';

export const selectionBar = `<nuvra-ui-table-toolbar-selected slot="toolbar-selected">${selectionAction}</nuvra-ui-table-toolbar-selected>`;

/** All that stands in a table with these rows. */
export const tableContent = (rows: string[]): string => `
  <nuvra-ui-table-toolbar slot="table-toolbar">${selectionBar}</nuvra-ui-table-toolbar>
  <nuvra-ui-table-head>${headRow}</nuvra-ui-table-head>
  <nuvra-ui-table-body>${rows.join('')}</nuvra-ui-table-body>`;

const towns = ['Hamburg', 'Berlin', 'Cottbus', 'Potsdam', 'Lübeck', 'Rostock', 'Kiel'];

/** Charging points; the first of every four has details. */
export const sampleRows = (count: number): string[] =>
  Array.from({ length: count }, (_, index) => {
    // The indexes 0, 4 and 8 leave no remainder, so the rows with the ids 1, 5 and 9 get details.
    const more = index % 4 ? '' : details('Rund um die Uhr geöffnet.');
    // The power jumps about between 11 and 150: 11, 48, 85, 122, then 19, as 4 × 37 = 148 leaves
    // 8. Towns repeat from the eighth row on, which gives a sort equal values.
    return row(index + 1, cells(towns[index % towns.length]!, 11 + ((index * 37) % 140)) + more);
  });
