import type { PatientVisit } from '../../api/records/appointments';
import { nodesOf } from '../../meeting/peerTrackNodes';
import type { Peer, Track } from '../../platform/videoRooms/records';

/** One picture of a consultation, or the place of somebody who sends none yet. */
export type VideoTrackEntry = {
  participantSid: string;
  /** Without a picture it is the participant's own sid. */
  videoTrackSid: string;
  isVideoEnabled: boolean;
  /** A shared screen */
  isPresenting: boolean;
  /** Nothing comes from him at the moment. */
  isAway: boolean;
};

/** By `videoTrackSid`, in the order of their tiles. */
export type Participants = ReadonlyMap<string, VideoTrackEntry>;

const entryOf = ({ peerID, isAway }: Peer, track?: Track): VideoTrackEntry => ({
  participantSid: peerID,
  videoTrackSid: track?.trackId ?? peerID,
  isVideoEnabled: track?.isMuted === false,
  isPresenting: track?.source === 'screen',
  isAway,
});

/** The others' pictures */
export const participantsOf = (peers: readonly Peer[]): Participants => {
  const entries = peers
    .filter(({ isLocal }) => !isLocal)
    .flatMap((peer) => nodesOf(peer).map(({ track }) => entryOf(peer, track)));
  return new Map(entries.map((entry) => [entry.videoTrackSid, entry]));
};

const FINISHED = 5;

/** The record that ends a visit, unless the visit lacks what the clinic needs. */
export const finishedVisit = (visit: PatientVisit): PatientVisit | undefined => {
  const { cr_id, doctor_id, person_id, clinic_id, appt_id } = visit;
  const isComplete = [cr_id, doctor_id, person_id, clinic_id, appt_id].every(Boolean);
  return isComplete ? { ...visit, status: FINISHED } : undefined;
};

/** The first letter of every word. */
export const initialsOf = (name: string) =>
  name
    .split(' ')
    .map((word) => [...word][0] ?? '')
    .join('')
    .toUpperCase();
