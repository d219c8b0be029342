import { computed, signal } from '@angular/core';
import { largeText } from '../../platform/text-size';

const query = matchMedia('(max-width: 359px)');
const smallScreen = signal(query.matches);
query.addEventListener('change', () => smallScreen.set(query.matches)); // the phone is turned

/** Two texts beside each other would break within an amount or a date. */
export const isNarrow = computed(() => smallScreen() || largeText());
