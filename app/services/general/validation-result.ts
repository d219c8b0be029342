/** What the outside check says of an e-mail address or a phone number. */
export interface ValidationResult {
  status?: string | number;
  /** Why the value failed. */
  code?: string;
  /** The value in the service's normal form. */
  value?: string;
}

export const passes = ({ status, code }: ValidationResult): boolean => `${status}` === '200' && !code;
