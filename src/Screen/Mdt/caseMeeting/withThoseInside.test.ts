/*
 * Checks how the doctors in the video room are merged with the recorded check-ins.
 */
import type { MdtMember } from '../../../api/records/mdtRooms';
import type { Peer } from '../../../platform/videoRooms/records';
import { ABSENT, ON_SITE, ONLINE } from '../records';
import { withThoseInside } from './withThoseInside';

const person = (id: number) =>
  ({ doctor_id: id, doctor: { user_id: id + 100, name: `${id}` } }) as MdtMember;
const record = (doctor_id: number, status: typeof ABSENT | typeof ON_SITE) =>
  ({ doctor_id, status, reason_not_attend: null, doctor: { name: '' } }) as const;
/**
 * Peers are matched by user_id, which is kept 100 apart from doctor_id so that mixing up the two
 * would fail.
 */
const inside = (id: number) => ({ identity: String(id + 100) }) as Peer;

test('a doctor in the room has come, also one who excused himself from the next meeting', () => {
  const checkins = [record(1, ABSENT), record(2, ABSENT), record(3, ON_SITE)];
  const people = [1, 2, 3, 4, 5].map(person);
  const states = withThoseInside(checkins, people, [1, 3, 4].map(inside)).map((one) => [
    one.doctor_id,
    one.status,
  ]);
  // Doctor 1 is inside and no longer absent, 3 keeps his place on site, 4 is added without a
  // check-in, and 5, who has neither, doesn't appear.
  expect(Object.fromEntries(states)).toEqual({ 1: ONLINE, 2: ABSENT, 3: ON_SITE, 4: ONLINE });
});
