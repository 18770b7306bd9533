/*
 * Asks for the details of a live stream or a recording and starts it, or ends a recording that is
 * going on. Both forms begin with an address built from the room's id and hold what is typed in
 * local state until confirmation. `RecordingModal` picks its question by `notes.recordedSince`: a
 * start time leads to the question for ending, none to `NewRecording`. The latter swaps its form
 * for a second page while the picture's size is being set.
 */
import { useState } from 'react';
import { SwitchRow } from '../../../../Components/forms/SwitchRow';
import { ElapsedTime } from '../../../../meeting/ElapsedTime';
import type { RoomAccess } from '../../../../meeting/useRoom';
import type { StreamOptions } from '../../../../platform/videoRooms/records';
import { clock } from '../../../../utils/clock';
import { RoomInput } from '../parts/RoomInput';
import { roomColors } from '../roomColors';
import { roomTexts } from '../roomTexts';
import { tellIfFailed } from '../tellIfFailed';
import { LevelChoice } from './LevelChoice';
import { Question } from './Question';
import type { ToolProps } from './RoomTool';

/** The address that the service opens to record or stream the room */
const addressOf = ({ roomId }: ToolProps, query: string) => (roomId ? `${roomId}?${query}` : '');

const row = { color: roomColors.text };

/** Starts with the service's own settings, and only if that fails with the host's `options`. */
const startStream = async ({ requests }: RoomAccess, options: StreamOptions) =>
  (await requests.startStream()) || requests.startStream(options);

/** Viewers see the room from now on. */
export const HlsStreamingModal = (props: ToolProps) => {
  const { room, onClose } = props;
  // `addressOf` gives only the first value, here `<roomId>?skip_preview=true`, or an empty text
  // without a room id. After that the field belongs to the doctor, and a later change of the id
  // doesn't overwrite it.
  const [meetingUrl, setMeetingUrl] = useState(addressOf(props, 'skip_preview=true'));
  const [hasFilePerLayer, setFilePerLayer] = useState(false);
  const [isOnDemand, setOnDemand] = useState(false);
  return (
    <Question
      title="HLS Streaming Details"
      confirmLabel="Start"
      onClose={onClose}
      onChange={() =>
        void tellIfFailed(startStream(room, { meetingUrl, hasFilePerLayer, isOnDemand }))
      }
    >
      <RoomInput
        multiline
        label="Enter meeting url"
        placeholder="Enter meeting url"
        submitBehavior="blurAndSubmit"
        value={meetingUrl}
        onChangeText={setMeetingUrl}
      />
      <SwitchRow
        {...row}
        label="SingleFilePerLayer"
        isOn={hasFilePerLayer}
        onSwitch={setFilePerLayer}
      />
      <SwitchRow {...row} label="VideoOnDemand" isOn={isOnDemand} onSwitch={setOnDemand} />
    </Question>
  );
};

/**
 * Stands in for any side that hasn't been set. Moving only the width to 1000 gives 720 by 1000, so
 * a resolution never lacks a side.
 */
const USUAL = { height: 720, width: 1280 };

/**
 * `side` is both the key in the resolution and the React key. The sliders start at `least` and
 * share the upper end of 1280, in steps of 10.
 */
const sides = [
  { side: 'height', label: 'Height', least: 480 },
  { side: 'width', label: 'Width', least: 500 },
] as const;

/** Records the room, or sends its picture on; ends it while that goes on. */
export const RecordingModal = (props: ToolProps) => {
  // Text that `Date.parse` turns into the milliseconds from which the elapsed time is counted.
  const { recordedSince } = props.notes;
  return recordedSince ? (
    <Question
      isFinal
      title="Recording Details"
      confirmLabel="End Recording"
      onClose={props.onClose}
      onChange={() => void tellIfFailed(props.room.requests.endRecording())}
    >
      <ElapsedTime start={Date.parse(recordedSince)} format={clock} style={roomTexts.strong} />
    </Question>
  ) : (
    <NewRecording {...props} />
  );
};

/**
 * A component of its own, so that its state exists only while no recording runs.
 */
const NewRecording = (props: ToolProps) => {
  const { room, onClose } = props;
  const [meetingUrl, setMeetingUrl] = useState(addressOf(props, 'token=beam_recording'));
  const [rtmpUrl, setRtmpUrl] = useState('');
  const [isRecorded, setRecorded] = useState(false);
  // Undefined means that no size is asked for, and the request then leaves it out.
  const [resolution, setResolution] = useState<typeof USUAL>();
  const [isSizing, setSizing] = useState(false);

  // Both pages belong to the same component, so the addresses and switches survive the visit to
  // the sizes. "Back" therefore only clears `isSizing` and doesn't call the outer `onClose`. The
  // hooks must stay above this early return, because React needs the same ones in each render.
  if (isSizing)
    return (
      <Question title="Resolution Details" closeLabel="Back" onClose={() => setSizing(false)}>
        {sides.map(({ side, label, least }) => (
          <LevelChoice
            key={side}
            label={`${label} :`}
            from={least}
            to={1280}
            step={10}
            value={resolution?.[side] ?? USUAL[side]}
            onChange={(value) => setResolution({ ...USUAL, ...resolution, [side]: value })}
          />
        ))}
      </Question>
    );

  // Spreading an empty text or undefined adds no key, so an empty field is absent from the request
  // instead of being sent blank. The single rtmp address is wrapped in a list.
  const start = () =>
    room.requests.startRecording({
      isRecorded,
      ...(meetingUrl && { meetingUrl }),
      ...(rtmpUrl && { rtmpUrls: [rtmpUrl] }),
      ...(resolution && { resolution }),
    });
  return (
    <Question
      title="Recording Details"
      confirmLabel="Start"
      onClose={onClose}
      onChange={() => void tellIfFailed(start())}
    >
      <RoomInput
        multiline
        label="Enter meeting url"
        placeholder="Enter meeting url"
        value={meetingUrl}
        onChangeText={setMeetingUrl}
      />
      <RoomInput
        multiline
        label="Enter rtmp url"
        placeholder="Enter rtmp url"
        value={rtmpUrl}
        onChangeText={setRtmpUrl}
      />
      <SwitchRow {...row} label="Record" isOn={isRecorded} onSwitch={setRecorded} />
      <SwitchRow
        {...row}
        label="Resolution"
        isOn={!!resolution}
        onSwitch={(isOn) => {
          // Switching on takes the usual size at once and opens the sliders, so going back without
          // moving them keeps 1280 by 720. Switching off drops the size, including one set by
          // hand.
          setResolution(isOn ? USUAL : undefined);
          setSizing(isOn);
        }}
      />
    </Question>
  );
};
