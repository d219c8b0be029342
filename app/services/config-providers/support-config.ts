import { builtIn } from '../../environments';

/** The customer service as the error sheet names it. */
export interface SupportConfig {
  supportPhoneNumber: {
    /** To dial. */
    phoneNumber: string;
    /** To read. */
    formattedNumber: string;
  };
  /** Text key. */
  openingHours: string;
  showSupportContactInfo: boolean;
}

export const localNuvraSupportConfig: SupportConfig = {
  supportPhoneNumber: builtIn.supplier.phone,
  openingHours: 'ERROR.AVAILABLE',
  showSupportContactInfo: false,
};
