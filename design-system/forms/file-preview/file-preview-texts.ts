import type { Localization } from '../../foundations/languages';

/** `remove` is for screen readers. */
export const FilePreviewTexts = {
  en: {
    completedString: 'completed',
    errorMessageString: 'An unexpected error occurred, please try again',
    remove: 'Remove',
  },
  de: {
    completedString: 'Erfolgreich',
    errorMessageString: 'Ein unerwarteter Fehler ist aufgereten, versuchen Sie es bitte erneut',
    remove: 'Entfernen',
  },
  sv: {
    completedString: 'avslutad',
    errorMessageString: 'Ett oväntat fel inträffade, vänligen försök igen.',
    remove: 'Ta bort',
  },
  nl: {
    completedString: 'voltooid',
    errorMessageString: 'Er is een onverwachte fout opgetreden, probeer het opnieuw.',
    remove: 'Verwijderen',
  },
  it: {
    completedString: 'completato',
    errorMessageString: 'Si è verificato un errore imprevisto, si prega di riprovare',
    remove: 'Rimuovi',
  },
  hu: {
    completedString: 'Kész',
    errorMessageString: 'Váratlan hiba történt, kérjük, próbálja újra!',
    remove: 'Eltávolítás',
  },
  da: { completedString: 'færdig', errorMessageString: 'En uventet fejl opstod, prøv venligst igen', remove: 'Fjern' },
  fr: {
    completedString: 'terminé',
    errorMessageString: "Une erreur inattendue s'est produite, veuillez réessayer",
    remove: 'Supprimer',
  },
  es: {
    completedString: 'completado',
    errorMessageString: 'Se ha producido un error inesperado, inténtelo de nuevo',
    remove: 'Eliminar',
  },
  pl: {
    completedString: 'zakończone',
    errorMessageString: 'Wystąpił nieoczekiwany błąd, spróbuj ponownie',
    remove: 'Usuń',
  },
  ro: {
    completedString: 'completat',
    errorMessageString: 'A apărut o eroare neașteptată, vă rugăm să încercați din nou',
    remove: 'Eliminați',
  },
  hr: {
    completedString: 'dovršeno',
    errorMessageString: 'Došlo je do neočekivane pogreške, pokušajte ponovo',
    remove: 'Ukloni',
  },
  cs: {
    completedString: 'dokončeno',
    errorMessageString: 'Došlo k neočekávané chybě, zkuste to prosím znovu.',
    remove: 'Odebrat',
  },
  sl: {
    completedString: 'izpolnjen',
    errorMessageString: 'Zgodila se je nepričakovana napaka, poskusite znova',
    remove: 'Odstrani',
  },
} satisfies Localization<Record<string, string>>;
