import type { MdtCase } from '../../api/records/mdtRooms';
import { logDoctorEvent } from '../../session/analyticsEvents';
import { CONCLUDED, diagnosisOf, WAITING } from './records';
import type { RoomItem } from './routes';

const roomProperties = ({ id, title }: Partial<RoomItem> = {}) => ({
  'room id': id ?? 'no id',
  'room name': title ?? 'no name',
});

export const logMdtEvent = (
  name: string,
  screen: string,
  room?: Partial<RoomItem>,
  more?: object,
) => logDoctorEvent(name, screen, { ...roomProperties(room), ...more });

const stages: Partial<Record<number, string>> = { [WAITING]: 'waiting', [CONCLUDED]: 'finished' };

/**
 * Logs what a doctor does with a case; `nameOf` makes the event's name of the case's stage. The
 * case under discussion isn't logged.
 */
export const logCaseEvent = (
  nameOf: (stage: string) => string,
  screen: string,
  disease?: MdtCase,
  more?: object,
) => {
  const stage = disease && stages[disease.status];
  if (!stage) return;
  const { id, name: title } = disease.mdt_room ?? {};
  logMdtEvent(
    nameOf(stage),
    screen,
    { id, title },
    {
      'patient name': disease.patient_name ?? 'no name',
      'mdt name': diagnosisOf(disease) ?? 'no name',
      ...more,
    },
  );
};
