import type { ContactList } from '../../services/customerdata/communication-data';
import { TrackingCategory, TrackingId } from '../../services/general/tracking-vocabulary';

/** What a check has found of an address or a number. */
export interface Verdict {
  valid: boolean;
  /** As the check has rewritten it. */
  value?: string;
  /** The text key of what the field says. */
  message?: string;
}

export const submitError = { title: 'MY_DATA.COMMUNICATION.ERROR.SUBMIT_ERROR' };

export const invalid: Record<ContactList, Verdict> = {
  emails: { valid: false, message: 'MY_DATA.COMMUNICATION.VALIDATION.NEWEMAILADDRESS.EMAIL' },
  phones: { valid: false, message: 'MY_DATA.COMMUNICATION.VALIDATION.NEWPHONENUMBER.ISVALIDNUMBER' },
  mobilephones: { valid: false, message: 'MY_DATA.COMMUNICATION.VALIDATION.NEWMOBILEPHONENUMBER.ISVALIDNUMBER' },
};

/** The check got no answer, which says nothing of the number. */
export const unchecked: Verdict = { valid: false, message: 'ERROR.LABEL' };

export const listLabel = (list: ContactList): string => `MY_DATA.COMMUNICATION.LABEL.${list.toUpperCase()}`;

const reported = {
  emails: [TrackingId.ACTIVE_EMAIL, TrackingId.EDIT_ACTIVE_EMAIL],
  phones: [TrackingId.LANDLINE_PHONE, TrackingId.EDIT_LANDLINE_PHONE],
  mobilephones: [TrackingId.MOBILE_PHONE, TrackingId.EDIT_MOBILE_PHONE],
};

/** The parameters of the event that reports a changed list. */
export function changeReport(list: ContactList): Record<string, unknown> {
  const [id, step_id] = reported[list];
  return {
    category: TrackingCategory.CONVERSION,
    journey_id: TrackingId.CONTACT_DATA,
    tool_id: id,
    element_id: id,
    step_id,
  };
}
