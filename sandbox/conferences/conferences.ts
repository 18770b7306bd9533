import type { ConferenceCircle } from '../../src/api/records/conferences.ts';
import { doctorById } from '../doctors/accounts.ts';

/** A conference room as it is stored. It is a circle: both have one series of numbers. */
export type ConferenceRoom = Omit<ConferenceCircle, 'chair_mans'> & {
  conference_id: number;
  conference_group_id: number;
  conf_order: number;
  /** Doctors who chair or speak */
  chairIds: number[];
  speakerIds: number[];
};

export const viewOfRoom = ({
  chairIds,
  speakerIds: _,
  conference_id: __,
  ...room
}: ConferenceRoom): ConferenceCircle => ({
  ...room,
  chair_mans: chairIds.map((id) => ({
    name: doctorById(id)?.name ?? '',
    speaker_multi_language: [],
  })),
});
