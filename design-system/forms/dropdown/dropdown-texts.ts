import type { Localization } from '../../foundations/languages';

/** `selected` follows the number of chosen options, `clear` is for screen readers. */
export const DropdownTexts: Localization<{ required: string; selected: string; clear: string }> = {
  en: { required: 'This field is required.', selected: 'selected', clear: 'Clear selection' },
  de: { required: 'Dieses Feld wird benötigt.', selected: 'ausgewählt', clear: 'Auswahl löschen' },
  sv: { required: 'Det här fältet är obligatoriskt.', selected: 'utvalda', clear: 'Rensa valet' },
  nl: { required: 'Dit veld is verplicht.', selected: 'geselecteerde', clear: 'Selectie wissen' },
  it: { required: 'Questo campo è obbligatorio.', selected: 'selezionato', clear: 'Cancella selezione' },
  hu: { required: 'Ez a mező kötelező.', selected: 'kiválasztott', clear: 'Kijelölés törlése' },
  da: { required: 'Dette felt er obligatorisk.', selected: 'udvalgt', clear: 'Ryd valg' },
  fr: { required: 'Ce champ est obligatoire.', selected: 'sélectionné', clear: 'Effacer la sélection' },
  es: { required: 'Este campo es obligatorio.', selected: 'seleccionado', clear: 'Borrar selección' },
  pl: { required: 'To pole jest wymagane.', selected: 'wybrane', clear: 'Wyczyść wybór' },
  ro: { required: 'Acest câmp este obligatoriu.', selected: 'selectat', clear: 'Ștergeți selecția' },
  hr: { required: 'Ovo polje je obavezno.', selected: 'odabran', clear: 'Poništi odabir' },
  cs: { required: 'Toto pole je povinné.', selected: 'vybrané', clear: 'Zrušit výběr' },
  sl: { required: 'To polje je obvezno.', selected: 'izbrani', clear: 'Počisti izbor' },
};
