/*
 * Answers the calls an app makes to the native side of `react-native-webrtc` with werift
 * connections, and reports what happens to them through `emit`. The app knows things by number or
 * string, so maps lead from those ids to opened tracks and connections, while senders and
 * receivers get an id when they are first described. A track has to come from `getUserMedia`
 * before it can be added, and a connection from `peerConnectionInit` before it can be used.
 * Werift's objects stay here: the app gets plain descriptions of them. Permissions, codecs and
 * statistics have fixed answers.
 */
import {
  MediaStream,
  MediaStreamTrack,
  type RTCIceServer,
  RTCPeerConnection,
  type RTCRtpReceiver,
  type RTCRtpSender,
  type RTCRtpTransceiver,
  type RTCSessionDescription,
} from 'werift';
import type { Done, NativeHost } from './records.ts';

type Wish = { audio?: unknown; video?: unknown };
type Description = { type: 'offer' | 'answer'; sdp: string };
type NewPlace = { trackId: string; init: { direction: 'sendonly'; streamIds: string[] } };
type Heard = { streams: MediaStream[]; transceiver: RTCRtpTransceiver };

const SETTINGS = {
  audio: {},
  video: { width: 1280, height: 720, frameRate: 30, facingMode: 'user' },
};

/**
 * This order is also the order of the tracks that `getUserMedia` hands over: audio comes first,
 * however the wish lists them.
 */
const KINDS = ['audio', 'video'] as const;

/**
 * One object serves every sender and receiver, so it must not be changed in place.
 * `senderSetParameters` spreads it into a new one for that reason.
 */
const parameters = {
  codecs: [],
  headerExtensions: [],
  rtcp: { cname: '', reducedSize: true },
  transactionId: '',
  encodings: [{ active: true }],
};

/**
 * A side that has no description yet gives an empty object, so callers can read `sdp` from the
 * result without a check.
 */
const words = (description?: RTCSessionDescription | null) =>
  description ? { type: description.type, sdp: description.sdp } : {};

/** `react-native-webrtc` on werift: real connections, without sound and pictures */
export const webrtc = ({ emit, later, onEnd }: NativeHost) => {
  /** Cameras and microphones that the app has opened and not given back */
  const tracks = new Map<string, MediaStreamTrack>();
  // Connections by the number the app chose for them. Closing one leaves it here, so its
  // transceivers can still be listed; disposing takes it out.
  const lines = new Map<number, RTCPeerConnection>();
  // Connections the app has left open would keep their sockets after the host has ended.
  onEnd(() => {
    for (const line of lines.values()) line.close();
  });

  // Ids hang on the identity of werift's objects, and the weak keys don't keep an object alive
  // once its connection is gone.
  const ids = new WeakMap<object, string>();
  let count = 0;
  // Streams, senders and receivers share this counter, so no two of them get the same id:
  // `native-1`, `native-2` and so on.
  const nextId = () => `native-${++count}`;
  // Gives an object its id at the first question and the same one ever after, which lets `placeOf`
  // and `senderOf` find it again.
  const idOf = (thing: object) => {
    const id = ids.get(thing) ?? nextId();
    ids.set(thing, id);
    return id;
  };

  // Throws for a number that was never initialised or is already disposed. In the async methods
  // below this becomes a rejected promise, in the others the call itself throws.
  const lineOf = (id: number) => {
    const line = lines.get(id);
    if (!line) throw new Error(`No connection ${id}`);
    return line;
  };
  // The app names a transceiver by the id of its sender. An unknown one gives undefined here,
  // where `senderOf` throws.
  const placeOf = (id: number, sender: string) =>
    lineOf(id)
      .getTransceivers()
      .find((one) => idOf(one.sender) === sender);
  const senderOf = (id: number, sender: string) => {
    const found = lineOf(id)
      .getSenders()
      .find((one) => idOf(one) === sender);
    if (!found) throw new Error(`No sender ${sender}`);
    return found;
  };

  // The default of -1 marks a track of the phone's own. Any connection number from 0 up makes it a
  // remote one, so connection 0 counts too.
  const trackInfo = (id: string, kind: 'audio' | 'video', peerConnectionId = -1) => ({
    id,
    kind,
    peerConnectionId,
    label: kind,
    enabled: true,
    remote: peerConnectionId >= 0,
    readyState: 'live',
    settings: SETTINGS[kind],
    constraints: {},
  });
  // The track's id follows from the receiver's: `native-3` gives `track-native-3` at every call.
  // Such tracks are not in `tracks`, which holds only what the phone itself has opened.
  const receiverInfo = (line: number, receiver: RTCRtpReceiver) => ({
    id: idOf(receiver),
    peerConnectionId: line,
    rtpParameters: parameters,
    track: trackInfo(`track-${idOf(receiver)}`, receiver.kind as 'audio' | 'video', line),
  });
  const senderInfo = (line: number, sender: RTCRtpSender) => ({
    id: idOf(sender),
    peerConnectionId: line,
    rtpParameters: parameters,
  });
  const transceiverInfo = (line: number, transceiver: RTCRtpTransceiver) => ({
    peerConnectionId: line,
    mid: transceiver.mid ?? null,
    direction: transceiver.direction,
    currentDirection: transceiver.currentDirection ?? null,
    isStopped: !!transceiver.stopped,
    sender: senderInfo(line, transceiver.sender),
    receiver: receiverInfo(line, transceiver.receiver),
  });
  // `transceiverId` is the sender's id, the same one that `placeOf` looks for.
  const statesOf = (line: RTCPeerConnection) =>
    line.getTransceivers().map((transceiver) => ({
      transceiverId: idOf(transceiver.sender),
      mid: transceiver.mid ?? null,
      currentDirection: transceiver.currentDirection,
      isStopped: !!transceiver.stopped,
      senderRtpParameters: parameters,
      receiverRtpParameters: parameters,
    }));

  /** Tells the app what happens to a connection. */
  const follow = (pcId: number, line: RTCPeerConnection) => {
    // Adds the common start of the name: `StateChanged` goes out as `peerConnectionStateChanged`.
    const tell = (event: string, more?: object) =>
      emit(`peerConnection${event}`, { pcId, ...more });
    line.onNegotiationneeded.subscribe(() => tell('OnRenegotiationNeeded'));
    line.connectionStateChange.subscribe((connectionState) =>
      tell('StateChanged', { connectionState }),
    );
    line.iceConnectionStateChange.subscribe((iceConnectionState) =>
      tell('IceConnectionChanged', { iceConnectionState }),
    );
    line.signalingStateChange.subscribe((signalingState) =>
      tell('SignalingStateChanged', { signalingState }),
    );
    // Werift ends its search with an empty candidate, which is not passed on. The description is
    // read anew for each candidate, as it grows while they are found.
    line.onIceCandidate.subscribe((candidate) => {
      const sdp = words(line.localDescription);
      if (candidate) tell('GotICECandidate', { candidate: candidate.toJSON(), sdp });
    });
  };

  return {
    WebRTCModule: {
      // Any truthy wish opens a track, and the details of a constraint are not read. Tracks are
      // registered before `done` is called, so `openTracks` counts them at once.
      getUserMedia(wish: Wish, done: Done) {
        const made = KINDS.filter((kind) => wish[kind]).map((kind) => {
          const track = new MediaStreamTrack({ kind });
          tracks.set(track.uuid, track);
          return trackInfo(track.uuid, kind);
        });
        later(() => done(nextId(), made));
      },
      checkPermission: async () => 'granted',
      requestPermission: async () => true,
      enumerateDevices: (done: Done) => later(() => done([])),
      // The wish wins over the defaults: `{ frameRate: 15 }` is answered with 1280 by 720 at 15.
      // The track itself stays as it was.
      mediaStreamTrackApplyConstraints: async (_id: string, wish: object) => ({
        ...SETTINGS.video,
        ...wish,
      }),
      // An id that is not in `tracks`, such as that of a remote track, is passed over.
      mediaStreamTrackSetEnabled(_line: number, id: string, isEnabled: boolean) {
        const track = tracks.get(id);
        if (track) track.enabled = isEnabled;
      },
      mediaStreamTrackRelease: (id: string) => void tracks.delete(id),
      // A disabled track still counts as open, since only a release takes it out.
      openTracks: () => [...tracks.values()].map(({ kind }) => kind),
      // Goes by what both sides have agreed on, not by whether media flows. Before the first
      // agreement there is no current direction, and the empty string matches neither word.
      arrivingTracks: () =>
        [...lines.values()]
          .flatMap((line) => line.getTransceivers())
          .filter(({ currentDirection }) => /^(sendrecv|recvonly)$/.test(currentDirection ?? ''))
          .map(({ kind }) => kind),

      peerConnectionInit(settings: { iceServers?: RTCIceServer[] } | undefined, id: number) {
        const line = new RTCPeerConnection({ iceServers: settings?.iceServers ?? [] });
        lines.set(id, line);
        follow(id, line);
        return true;
      },
      // Closing or disposing an unknown connection does nothing, whereas restarting ICE on one
      // throws.
      peerConnectionClose: (id: number) => void lines.get(id)?.close(),
      peerConnectionDispose: (id: number) => void lines.delete(id),
      peerConnectionRestartIce: (id: number) => lineOf(id).restartIce(),

      peerConnectionAddTrack(id: number, trackId: string, { streamIds }: { streamIds: string[] }) {
        const line = lineOf(id);
        const track = tracks.get(trackId);
        if (!track) throw new Error(`No track ${trackId}`);
        const streams = streamIds.map((id) => new MediaStream({ id, tracks: [track] }));
        const sender = line.addTrack(track, ...streams);
        // `addTrack` may take up a transceiver that exists already, so the new track need not be
        // in the last place. Its sender tells which one it is.
        const order = line.getTransceivers().findIndex((one) => one.sender === sender);
        const added = line.getTransceivers()[order];
        if (!added) throw new Error('The track was not added');
        const transceiver = transceiverInfo(id, added);
        return { transceiverOrder: order, transceiver, sender: transceiver.sender };
      },
      peerConnectionAddTransceiver(id: number, { trackId, init }: NewPlace) {
        const line = lineOf(id);
        const track = tracks.get(trackId);
        if (!track) throw new Error(`No track ${trackId}`);
        const streams = init.streamIds.map((id) => new MediaStream({ id, tracks: [track] }));
        const added = line.addTransceiver(track, { direction: init.direction, streams });
        const transceiverOrder = line.getTransceivers().indexOf(added);
        return { transceiverOrder, transceiver: transceiverInfo(id, added) };
      },
      transceiverStop: async (id: number, sender: string) => placeOf(id, sender)?.stop(),
      // Null takes the track away from the sender, and so does the id of a track that has been
      // released.
      async senderReplaceTrack(id: number, sender: string, trackId: string | null) {
        await senderOf(id, sender).replaceTrack((trackId && tracks.get(trackId)) || null);
      },
      senderSetParameters: async (
        _id: number,
        _sender: string,
        changed: { encodings: object },
      ) => ({
        ...parameters,
        encodings: changed.encodings,
      }),
      receiverGetCapabilities: () => ({ codecs: [] }),
      transceiverSetCodecPreferences: () => true,
      senderGetStats: async () => '[]',
      receiverGetStats: async () => '[]',
      peerConnectionGetStats: async () => '[]',

      // Without a description the signalling state decides: an answer if the other side's offer is
      // waiting, else an offer. The transceivers are read after the description is set, when they
      // have their `mid`.
      async peerConnectionSetLocalDescription(id: number, description?: Description) {
        const line = lineOf(id);
        const make = () =>
          line.signalingState === 'have-remote-offer' ? line.createAnswer() : line.createOffer();
        await line.setLocalDescription(description ?? (await make()));
        return { sdpInfo: words(line.localDescription), transceiversInfo: statesOf(line) };
      },
      async peerConnectionSetRemoteDescription(id: number, description: Description) {
        const line = lineOf(id);
        // Taken before the description is set, because that adds transceivers. If two were known
        // and there are three afterwards, the one at index 2 is reported as new.
        const known = new Set(line.getTransceivers());
        const heard: Heard[] = [];
        // Tracks are only collected here and told of after the description is in place, so that
        // their info shows the final state. Assigning the handler replaces that of an earlier
        // call; subscribing would pile them up.
        line.ontrack = (event) => heard.push(event);
        await line.setRemoteDescription(description);
        for (const { streams, transceiver } of heard) {
          const info = transceiverInfo(id, transceiver);
          emit('peerConnectionOnTrack', {
            pcId: id,
            streams: streams.map((stream) => ({
              streamId: stream.id,
              streamReactTag: `tag-${stream.id}`,
              tracks: [],
            })),
            receiver: info.receiver,
            transceiver: info,
          });
        }
        const all = line.getTransceivers();
        return {
          sdpInfo: words(line.remoteDescription),
          newTransceivers: all
            .filter((one) => !known.has(one))
            .map((one) => ({
              transceiverOrder: all.indexOf(one),
              transceiver: transceiverInfo(id, one),
            })),
          transceiversInfo: statesOf(line),
        };
      },
      async peerConnectionAddICECandidate(id: number, candidate: { candidate: string }) {
        const line = lineOf(id);
        await line.addIceCandidate(candidate);
        return words(line.remoteDescription);
      },
    },
  };
};
