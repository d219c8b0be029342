/*
 * Describes the date leaf for its example, listing the looks that differ from the defaults
 * `type-one` and `left`.
 */
import { dateEvent } from '../../foundations/schemes/date-event';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-date-event',
  family: dateEvent,
  props: { date: '2026-03-05T17:30:00Z' },
  variants: {
    dateEventType: ['type-two', 'type-three'],
    align: ['right'],
    hideTime: [true],
    twelveHourFormat: [true],
    timeZone: ['MEZ'],
  },
});
