import { TrackingCategory, TrackingId } from '../../../services/general/tracking-vocabulary';

/** What all reports about entering a reading have in common. */
export const readingEntry = {
  category: TrackingCategory.CONVERSION,
  journey_id: TrackingId.METER_READ_ENTRY,
  tool_id: TrackingId.METER_READ_ENTRY,
};
