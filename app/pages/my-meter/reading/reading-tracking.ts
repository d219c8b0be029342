import { TrackingCategory, TrackingId } from '../../../services/general/tracking-vocabulary';

/** What all reports about entering a reading have in common. */
export const readingEntry = {
  category: TrackingCategory.CONVERSION,
  journey_id: TrackingId.METER_READ_ENTRY,
  tool_id: TrackingId.METER_READ_ENTRY,
};

/** The same for a reading that was noted without a connection. */
export const offlineReading = {
  category: TrackingCategory.INTERACTION,
  journey_id: TrackingId.OFFLINE_METER_READ,
  tool_id: TrackingId.METER_READ_ENTRY_OFFLINE,
  element_id: TrackingId.METER_READ_ENTRY_OFFLINE,
};
