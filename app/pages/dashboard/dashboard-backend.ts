import { inject, InjectionToken } from '@angular/core';
import type { AccountType } from '../../services/contract/contract-account';

/** Each of the two dashboards tells its tiles which backend it shows. */
export const DASHBOARD_BACKEND = new InjectionToken<AccountType>('the backend of the dashboard');

export const injectBackend = (): AccountType => inject(DASHBOARD_BACKEND);

/** As the backend is called in addresses. */
export const backendSegment = (type: AccountType): 'nx' | 'legacy' => (type === 'NX' ? 'nx' : 'legacy');

export const streamOf = <Stream>(service: Record<'nx' | 'legacy', Stream>, type: AccountType): Stream =>
  service[backendSegment(type)];
