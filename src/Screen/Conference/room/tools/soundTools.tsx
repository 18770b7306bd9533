/*
 * Lets the doctor set volumes, the sound output, Android's audio mode and what is mixed into his
 * sound. Most answers live in the state of their question and reach `room` on confirmation. The
 * audio mode and the mix are also kept in the module's store `useChosen`, because a question loses
 * its own state when it is closed.
 */
import { useEffect, useState } from 'react';
import { create } from 'zustand';
import type { SoundOutput } from '../../../../platform/media/openSound';
import { type Peer, type SoundMix, soundMixes } from '../../../../platform/videoRooms/records';
import { attempt } from '../../../../session/attempt';
import { Choice } from './Choice';
import { LevelChoice } from './LevelChoice';
import { Question } from './Question';
import type { ToolProps } from './RoomTool';

/**
 * The slider counts in whole steps up to this, while `setVolume` gets a fraction: 7 is sent as
 * 0.7.
 */
const LOUDEST = 10;

/** How loud the doctor hears somebody */
export const ChangeVolumeModal = ({ room, peer, onClose }: ToolProps & { peer: Peer }) => {
  const [volume, setVolume] = useState(0);
  return (
    <Question
      title="Set Volume"
      onClose={onClose}
      onChange={() => room.setVolume(peer, volume / LOUDEST)}
    >
      <LevelChoice label="Volume:" to={LOUDEST} value={volume} onChange={setVolume} />
    </Question>
  );
};

/** How loud the others hear what sounds on the screen that the doctor shares */
export const AudioShareSetVolumeModal = ({ room, onClose }: ToolProps) => {
  // This slider already runs from 0 to 1 in steps of 0.1, so its value is passed on undivided.
  const [volume, setVolume] = useState(0);
  return (
    <Question
      title="Set Volume"
      onClose={onClose}
      onChange={() => room.devices.setSharedVolume(volume)}
    >
      <LevelChoice label="Volume:" to={1} step={0.1} value={volume} onChange={setVolume} />
    </Question>
  );
};

/** Where the phone lets the doctor hear the room */
export const ChangeAudioOutputModal = ({ room, onClose }: ToolProps) => {
  const [outputs, setOutputs] = useState<SoundOutput[]>([]);
  const [output, setOutput] = useState<SoundOutput>('SPEAKER_PHONE');

  useEffect(() => {
    // An effect may return only a cleanup function, not a promise, so the async work sits in a
    // function of its own.
    const read = async () => {
      const { all, current } = await room.findOutputs();
      setOutputs(all);
      // Without a current output, the choice stays as it was, at first 'SPEAKER_PHONE'.
      if (current) setOutput(current);
    };
    void attempt('Sound outputs', read);
  }, [room]);

  return (
    <Question title="Switch Audio Output" onClose={onClose} onChange={() => room.setOutput(output)}>
      <Choice options={outputs} chosen={[output]} onChoose={setOutput} />
    </Question>
  );
};

/** Android's own modes, in the order of their numbers */
const modes = [
  'MODE_NORMAL',
  'MODE_RINGTONE',
  'MODE_IN_CALL',
  'MODE_IN_COMMUNICATION',
  'MODE_CALL_SCREENING',
] as const;

type Chosen = { mode: (typeof modes)[number]; mix: SoundMix };

/** As they were chosen last */
const useChosen = create<Chosen>(() => ({
  mode: 'MODE_IN_COMMUNICATION',
  mix: 'TALK_AND_MUSIC',
}));

export const ChangeAudioModeModal = ({ room, onClose }: ToolProps) => {
  // Read once, without subscribing: taps change the local state, and the store learns of them only
  // in `change`.
  const [mode, setMode] = useState(useChosen.getState().mode);
  const change = () => {
    // The position in `modes` is the number that is sent, 3 for 'MODE_IN_COMMUNICATION', so
    // reordering the list would set other modes.
    room.setAudioMode(modes.indexOf(mode));
    // Zustand merges this into the store, so `mix` is kept.
    useChosen.setState({ mode });
  };
  return (
    <Question title="Switch Audio Output" onClose={onClose} onChange={change}>
      <Choice options={modes} chosen={[mode]} onChoose={setMode} />
    </Question>
  );
};

const mixText =
  'TALK_ONLY : only data captured by mic will be streamed in the room, TALK_AND_MUSIC : data captured by mic as well as playback audio being captured from device will be streamed in the room, MUSIC_ONLY : only the playback audio being captured from device will be streamed in the room';

/** Remembers the tapped option even if the doctor then cancels. */
export const ChangeAudioMixingModeModal = ({ room, onClose }: ToolProps) => {
  // Subscribes to the store, since a tap writes straight to it and the choice has to be drawn
  // anew.
  const { mix } = useChosen();
  return (
    <Question
      title="Change Audio Mixing Mode"
      text={mixText}
      onClose={onClose}
      onChange={() => room.devices.mix(mix)}
    >
      <Choice
        options={soundMixes}
        chosen={[mix]}
        onChoose={(chosen) => useChosen.setState({ mix: chosen })}
      />
    </Question>
  );
};
