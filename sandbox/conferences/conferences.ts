import type { ConferenceCircle } from '../../src/api/records/conferences.ts';
import { doctorById } from '../doctors/accounts.ts';
import { translations } from '../doctors/translations.ts';

/** A conference room as it is stored. It is a circle: both have one series of numbers. */
export type ConferenceRoom = Omit<ConferenceCircle, 'chair_mans'> & {
  conference_id: number;
  conference_group_id: number;
  conf_order: number;
  /** Doctors who chair, speak, or look after the technology */
  chairIds: number[];
  speakerIds: number[];
  staffIds?: number[];
};

const speakerOf = (doctorId: number) => ({
  name: doctorById(doctorId)?.name ?? '',
  speaker_multi_language: translations.get(doctorId) ?? [],
});

export const viewOfRoom = ({
  chairIds,
  speakerIds: _,
  staffIds: __,
  conference_id: ___,
  ...room
}: ConferenceRoom): ConferenceCircle => ({ ...room, chair_mans: chairIds.map(speakerOf) });
