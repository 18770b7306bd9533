import type { PatientVisit } from '../../api/records/appointments';
import type { Peer, PeerChange, RoomEvent, Track } from '../../platform/videoRooms/records';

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

const withParticipant = (all: Participants, { peerID, isAway }: Peer): Participants =>
  new Map(all).set(peerID, {
    participantSid: peerID,
    videoTrackSid: peerID,
    isVideoEnabled: false,
    isPresenting: false,
    isAway,
  });

const withoutParticipant = (all: Participants, { peerID }: Peer): Participants =>
  new Map([...all].filter(([, { participantSid }]) => participantSid !== peerID));

const withLine = (all: Participants, { peerID, isAway }: Peer): Participants =>
  new Map(
    [...all].map(([sid, entry]) => [
      sid,
      entry.participantSid === peerID ? { ...entry, isAway } : entry,
    ]),
  );

/** A camera takes the place of its owner's placeholder or former camera, a screen stands beside. */
const withVideo = (all: Participants, { peerID, isAway }: Peer, track: Track): Participants => {
  const isPresenting = track.source === 'screen';
  const others = [...all].filter(
    ([, entry]) => isPresenting || entry.participantSid !== peerID || entry.isPresenting,
  );
  return new Map(others).set(track.trackId, {
    participantSid: peerID,
    videoTrackSid: track.trackId,
    isVideoEnabled: true,
    isPresenting,
    isAway,
  });
};

/** Only for pictures that are known. */
const withVideoEnabled = (
  all: Participants,
  { trackId }: Track,
  isVideoEnabled: boolean,
): Participants => {
  const entry = all.get(trackId);
  return entry ? new Map(all).set(trackId, { ...entry, isVideoEnabled }) : all;
};

/** A screen goes, a camera leaves an empty tile. */
const withoutVideo = (all: Participants, track: Track): Participants =>
  track.source === 'screen'
    ? new Map([...all].filter(([sid]) => sid !== track.trackId))
    : withVideoEnabled(all, track, false);

const peerChanges: Partial<Record<PeerChange, (all: Participants, peer: Peer) => Participants>> = {
  joined: withParticipant,
  left: withoutParticipant,
  lineChanged: withLine,
};

/** The others' pictures after a change in the room. */
export const participantsAfter = (all: Participants, change: RoomEvent): Participants => {
  if (change.event === 'peerUpdate') return peerChanges[change.type]?.(all, change.peer) ?? all;
  if (change.event !== 'trackUpdate' || change.peer.isLocal || change.track.type !== 'video')
    return all;

  const { type, peer, track } = change;
  if (type === 'removed') return withoutVideo(all, track);
  if (track.isMuted) return withVideoEnabled(all, track, false);
  // A camera that was off from the start gets its tile with the first picture.
  return all.has(track.trackId) ? withVideoEnabled(all, track, true) : withVideo(all, peer, track);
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
