import type {
  BedDetail,
  FreeBed,
  GridBed,
  Reservation,
  ReservationPatient,
  ReservationRow,
} from '../../src/api/records/beds.ts';
import { wallTime } from '../hospitalClock.ts';
import { type MedicalRecordRow, medicalRecords, patientOf } from '../medicalRecords/records.ts';
import { type BedRow, nameOfRoom } from './beds.ts';
import { hasFreeTime, type Span, type StayRow } from './stays.ts';

export const recordOf = ({ recordId }: Pick<StayRow, 'recordId'>) => medicalRecords.get(recordId);

const timesOf = ({ dateIn, dateOut, endedAt }: StayRow) => ({
  date_in: wallTime(dateIn),
  date_out: wallTime(dateOut),
  ...(endedAt && { date_out_actual: endedAt.toISOString() }),
});

export const rowOfStay = (stay: StayRow): ReservationRow => {
  const record = recordOf(stay);
  return {
    ID: stay.id,
    name: patientOf(record).name,
    ref_id: record.ref_id ?? '',
    name_bed: stay.bed.name,
    room_name: nameOfRoom(stay.bed.room),
    status: stay.status,
    ...timesOf(stay),
  };
};

export const viewOfStay = (stay: StayRow): Reservation => {
  const { id, status, bed } = stay;
  const record = recordOf(stay);
  const { id: personId, name, birthday } = patientOf(record);
  return {
    ID: id,
    status,
    ...timesOf(stay),
    bed: { ID: bed.id, name: bed.name, type_bed: bed.type_bed },
    room: { ID: bed.room.id, name: nameOfRoom(bed.room) },
    persons: { id: personId, name, ...(birthday && { birthday }) },
    emr_data: { id: record.id, ref_id: record.ref_id ?? '', medical_record_name: record.name },
  };
};

export const viewOfPatient = (record: MedicalRecordRow): ReservationPatient => {
  const { id, name, birthday } = patientOf(record);
  return {
    id,
    emr_id: record.id,
    name,
    ...(birthday && { birthday }),
    medical_record_code: record.ref_id ?? '',
    medical_record_name: record.name,
  };
};

export const gridBedIn =
  (span: Span) =>
  (bed: BedRow): GridBed => ({
    id: bed.id,
    name: bed.name,
    name_room: nameOfRoom(bed.room),
    has_empty: Number(hasFreeTime(bed, span)),
  });

export const viewOfFreeBed = ({ id, name, room }: BedRow): FreeBed => ({
  id,
  name,
  name_room: nameOfRoom(room),
  room_id: room.id,
});

export const detailOfBed = (bed: BedRow): BedDetail => {
  const { id, type_bed, price, insurance_price, description, room } = bed;
  return {
    id,
    type_bed,
    price,
    insurance_price,
    description,
    rooms: { location: { Name: room.floor.Name } },
  };
};
