/*
 * Pins down which tickets count as paid and how attendance times are read, with the clock held at
 * 18:00 on 5 March 2024.
 */
import { arrivalOf, departureOf, paidEntriesOf } from './records';

const entry = (id: number | string, payment_status: number | string) => ({ id, payment_status });

// Ids and statuses may come as numbers or as text. One unpaid entry, an id such as '12x' or an
// empty list rejects the whole ticket.
it.each([
  [
    [entry('12', '2'), entry(13, 2)],
    [12, 13],
  ],
  [[entry(12, 2), entry(13, 1)], null],
  [[entry('12x', 2)], null],
  [[], null],
])('takes a ticket only when all of it is paid: %j', (org_service_trans, ids) => {
  expect(paidEntriesOf({ code: 'ZV0507', User: {}, org_service_trans })).toEqual(ids);
});

describe('the times of an attendance', () => {
  // Months count from 0, so 2 is March.
  const at = (hours: number, minutes = 0, seconds = 0) =>
    new Date(2024, 2, 5, hours, minutes, seconds).getTime();
  const yesterday = new Date(2024, 2, 4, 8).getTime();
  beforeEach(() => jest.useFakeTimers({ now: at(18) }));

  // From 8:00:10 to 10:30:00 is ten seconds short of 150 minutes, yet counts as 2 hours 30.
  it.each([
    [at(8, 0, 10), at(10, 30), '2 giờ 30 phút'],
    [at(8), at(10), '2 giờ'],
    [at(8), String(at(8, 45)), '45 phút'],
    [at(8), at(8), '0 phút'],
  ])('counts started minutes', (checkin_time, checkout_time, total) => {
    expect(departureOf([{ checkin_time, checkout_time }])?.total).toBe(total);
  });

  it('takes only those of today', () => {
    const old = { checkin_time: yesterday, checkout_time: yesterday };
    expect(arrivalOf([old, { checkin_time: '' }])).toBeUndefined();
    expect(arrivalOf([old, { checkin_time: String(at(7, 5)) }])).toBe('07:05');
    expect(departureOf([old])).toBeUndefined();
    // Yesterday's arrival is dropped, so today's departure has neither start nor total.
    expect(departureOf([{ ...old, checkout_time: at(17) }])).toEqual({ end: '17:00' });
  });
});
