import { TrackingId } from '../../../services/general/tracking-vocabulary';
import { accessSelector } from '../../../shell/contract-switch/contract-tracking';

/** The form. */
export const includer = { ...accessSelector, step_id: TrackingId.CONTRACT_INCLUDER };

/** The sheet that thanks for it. */
export const confirmation = { ...accessSelector, step_id: TrackingId.CONFIRMATION };
