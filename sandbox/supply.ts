import { day } from './day';

export type Division = 'POWER' | 'GAS';
export type Holder = { accountId: string } & (
  | { firstName: string; lastName: string }
  | { companyName: string; name1: string; name2?: string }
);

/** What has to be told of a supply; an account with all its resources follows from it. */
export interface Supply {
  /** The number of the account and of its contract. */
  id: string;
  holder: Holder;
  address: { street: string; houseNumber: string; postalCode: string; city: string };
  division: Division;
  productName: string;
  gridOperator: string;
  meter: string;
  /** What the meter showed, newest first, a year apart. */
  readings: number[];
  /** How many days ago the newest of them was taken. */
  lastReading: number;
  /** The last day, if one is known. */
  end?: string;
}

/** The day of a reading; the newest is number 0, and -1 is the next one due. */
export const readingDay = ({ lastReading }: Supply, number: number, daysLater = 0): string =>
  day(-lastReading - 365 * number + daysLater);

export const supplyStart = (supply: Supply): string => readingDay(supply, supply.readings.length - 1);
