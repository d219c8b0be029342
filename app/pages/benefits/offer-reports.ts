import { inject } from '@angular/core';
import { TrackingCategory, type TrackingEvent, TrackingId } from '../../services/general/tracking-vocabulary';
import { TrackingService } from '../../services/general/tracking.service';

/** Reports an event of one step among the partners' offers. One about an offer names it as `element_id`. */
export function offerReports(step_id: TrackingId): (event: TrackingEvent, params?: Record<string, unknown>) => void {
  const trackingService = inject(TrackingService);
  return (event, params) =>
    void trackingService.trackEvent(event, {
      category: TrackingCategory.INTERACTION,
      journey_id: TrackingId.CUSTOMER_OFFERS,
      tool_id: TrackingId.CUSTOMER_OFFERS,
      element_id: TrackingId.CUSTOMER_OFFERS,
      step_id,
      ...params,
    });
}
