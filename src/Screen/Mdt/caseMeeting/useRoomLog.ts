import { useEffect, useState } from 'react';
import { backEnd } from '../../../api/backEnd';
import { mayHaveArrived } from '../../../api/lostAnswers';
import type { MdtRoom } from '../../../api/records/mdtRooms';
import { reload } from '../../../api/reload';
import { useDoctorId } from '../../../session/useDoctorId';
import { localTime } from '../../../utils/dates';
import { hospitalNow, hospitalTime, hospitalToday, toWheel } from '../../../utils/hospitalClock';
import { serverClock } from '../../../utils/serverClock';
import { MEMBER_DAY, nextCheckinsKey } from '../queries';
import { ONLINE } from '../records';
import { checkinsKey } from './queries';

/** In milliseconds */
const TRY_AGAIN_AFTER = 30_000;

/**
 * In milliseconds: longer than any meeting. An older log that is still open was forgotten, and
 * doesn't count: whoever had looked into the room the evening before would bring back that day's cases.
 */
const LONGEST = 6 * 3600_000;

/**
 * Records the doctor's attendance while he is in the meeting. Returns when the meeting began and
 * its day, which doesn't change at midnight, neither for those inside nor for those who come later.
 */
export const useRoomLog = (id: MdtRoom['id'], isInside: boolean) => {
  const doctor_id = useDoctorId() ?? 0;
  const [start, setStart] = useState(serverClock.now);
  const [day, setDay] = useState(hospitalToday);
  const [isDayKnown, setDayKnown] = useState(false);

  useEffect(() => {
    if (!isInside) return;
    const begin = async () => {
      const { start_time } = await backEnd().startConference(id);
      const began = hospitalTime(start_time);
      const age = hospitalNow().diff(began);
      if (!(age >= 0 && age < LONGEST)) return;
      setStart(serverClock.now() - age);
      setDay((known) => new Date(Math.min(+known, +toWheel(began))));
    };
    const end = async () => backEnd().endConference(id);
    const ignore = () => {};
    begin()
      .catch(ignore)
      .then(() => setDayKnown(true));
    return () => void end().catch(ignore);
  }, [id, isInside]);

  useEffect(() => {
    if (!isInside || !isDayKnown) return;
    let isThere = true;
    const checkIn = async () => {
      const date = localTime(day).format(MEMBER_DAY);
      const given = { mdt_room_id: id, date, doctor_id, reason_not_attend: '' };
      await backEnd().updateReasonNotAttend({ ...given, status: ONLINE });
      // Reload both: the doctor may have excused himself before.
      void reload(checkinsKey(id), nextCheckinsKey(id));
    };
    /**
     * Keep trying: a short loss of the connection must not leave him out of the list of
     * participants.
     */
    const keepTrying = () =>
      checkIn().catch((failure) => {
        if (mayHaveArrived(failure)) setTimeout(() => isThere && keepTrying(), TRY_AGAIN_AFTER);
      });
    void keepTrying();
    return () => {
      isThere = false;
    };
  }, [id, isInside, isDayKnown, doctor_id, day]);

  return { start, day };
};
