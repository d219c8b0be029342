import type { TextOf } from '../general/texts';

const known = ['FULLY_PAID', 'OUTSTANDING', 'PARTLY_PAID', 'DUE', 'OPEN'];

/** How far a deduction or an instalment is paid. Another code shows as it came: as a text key it may mean something else. */
export const paymentStatus = (status: string, text: TextOf): string => (known.includes(status) ? text(status) : status);
