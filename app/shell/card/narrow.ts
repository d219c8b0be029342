import { largeText } from '../../platform/text-size';

/** Two texts beside each other would break within an amount or a date. */
export const isNarrow = (): boolean => innerWidth < 360 || largeText();
