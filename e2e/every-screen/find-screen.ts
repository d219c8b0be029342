import { areas } from './screens';
import { type Area, type Stop, stopsOf } from './walk';

/** A row of the table of screens, for the tables that build on it. */
export function findScreen(areaName: string, screenName: string): { area: Area; stop: Stop } {
  const area = areas.find(({ name }) => name === areaName);
  const stop = area && stopsOf(area).find(({ screen }) => screen.name === screenName);
  if (!stop) throw new Error(`There is no screen "${screenName}" in "${areaName}"`);
  return { area, stop };
}
