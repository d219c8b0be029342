import { TrackingCategory, TrackingId } from './tracking-vocabulary';

/** A segment of a page is shown. */
export const segmentView = {
  category: TrackingCategory.INTERACTION,
  journey_id: TrackingId.TAB_COMPONENT,
  tool_id: TrackingId.TAB_COMPONENT,
  element_id: TrackingId.TAB_COMPONENT,
  step_id: TrackingId.TAB_LOAD,
};

/** A card or a deal that leads to a switch of product, and the way out of that switch. */
export const productSwitchTeaser = {
  category: TrackingCategory.INTERACTION,
  journey_id: TrackingId.PW_B2C,
  tool_id: TrackingId.PW_TEASER,
  element_id: TrackingId.PW_TEASER,
  step_id: TrackingId.PW_VIEW,
};

/** A reading that is noted without a connection. */
export const offlineReading = {
  category: TrackingCategory.INTERACTION,
  journey_id: TrackingId.OFFLINE_METER_READ,
  tool_id: TrackingId.METER_READ_ENTRY_OFFLINE,
  element_id: TrackingId.METER_READ_ENTRY_OFFLINE,
};
