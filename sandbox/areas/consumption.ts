import { billedYears, expectedConsumption } from '../figures';
import { readingDay, type Supply } from '../supply';
import type { Area } from './area';

interface Consumption {
  from: string;
  to: string;
  cyclus: 'YEARLY' | 'PROGNOSIS';
  scenario: string;
  consumption: number;
}

export interface ConsumptionResources {
  privateconsumption_v2: Consumption[];
}

export const consumption: Area<ConsumptionResources, ConsumptionResources> = {
  nx: {
    resources,
    // where the app asks when it has no link at hand
    routes: { 'GET privateconsumptions': ({ account }) => account.resources.privateconsumption_v2 ?? [] },
  },
  legacy: {
    resources,
    routes: {
      'GET privateconsumption_v2': ({ req, account }) =>
        (account.resources.privateconsumption_v2 ?? []).filter(
          ({ cyclus }) => cyclus !== 'PROGNOSIS' || req.query['prognosis'] === 'true',
        ),
    },
  },
};

function resources(supply: Supply): ConsumptionResources {
  const billed = billedYears(supply).map(({ from, to, consumption: used }): Consumption => ({
    from,
    to,
    cyclus: 'YEARLY',
    scenario: 'BILLED',
    consumption: used,
  }));
  const forecast: Consumption = {
    from: readingDay(supply, 0, 1),
    to: readingDay(supply, -1),
    cyclus: 'PROGNOSIS',
    scenario: 'PROGNOSIS',
    consumption: expectedConsumption(supply),
  };
  return { privateconsumption_v2: billed.length ? [...billed.reverse(), forecast] : [] };
}
