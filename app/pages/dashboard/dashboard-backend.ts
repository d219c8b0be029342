import { inject, InjectionToken } from '@angular/core';
import type { AccountType } from '../../services/contract/contract-account';

/** Each of the two dashboards tells its tiles which backend it shows. */
export const DASHBOARD_BACKEND = new InjectionToken<AccountType>('the backend of the dashboard');

export const injectBackend = (): AccountType => inject(DASHBOARD_BACKEND);
