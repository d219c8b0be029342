import type { BillingName } from '../../services/contract/contract-account';

export const fullName = (...parts: (string | null | undefined)[]): string => parts.filter(Boolean).join(' ');

/** Newer platform: the company, or a person whose name is complete; else the empty text. */
export function getName(name: BillingName | undefined): string {
  if (name?.companyName) return name.companyName;
  return name?.firstName && name.lastName ? fullName(name.firstName, name.lastName) : '';
}

/** Older backend: a company's name stands in the numbered lines. */
export const getLegacyName = (name: BillingName | undefined): string =>
  fullName(name?.firstName || name?.name1, name?.lastName || name?.name2);
