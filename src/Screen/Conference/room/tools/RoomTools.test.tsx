/*
 * Renders RoomTools with a made-up room, presses things by their text and compares the calls that
 * reached the room. The helper open builds that room and returns asked, a list in which a call
 * stands as its name followed by its values. The table covers tools that ask for something after a
 * few presses; the single tests cover refusals, empty input, missing people and what is kept
 * between two openings. The language is set to English first, because the texts are looked up in
 * English.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { createStore } from 'zustand/vanilla';
import { changeLanguage } from '../../../../i18n/i18n';
import type { Peer, Role, Track } from '../../../../platform/videoRooms/records';
import type { RoomTool } from './RoomTool';
import RoomTools from './RoomTools';

/**
 * One flag grants or denies all four permissions together, so a role made here may either do
 * everything to others or nothing.
 */
const role = (name: string, mayAct = false): Role => ({
  name,
  priority: 1,
  publishSettings: { allowed: ['audio', 'video'] },
  permissions: { mute: mayAct, unmute: mayAct, removeOthers: mayAct, changeRole: mayAct },
});

/**
 * The id depends on the type alone, so tracks of the same type share it, whoever holds them. Tiles
 * are therefore addressed by node id in these tests.
 */
const track = (type: Track['type'], isMuted: boolean): Track => ({
  trackId: `${type} of Lan`,
  type,
  source: 'regular',
  isMuted,
});

/**
 * The microphone starts muted and the camera open, which is why the table finds "Request audio
 * unmute" next to "Mute video".
 */
const person = (name: string, ofRole: Role, isLocal = false): Peer => ({
  peerID: name,
  name,
  isLocal,
  isAway: false,
  role: ofRole,
  auxiliaryTracks: [],
  audioTrack: track('audio', true),
  videoTrack: track('video', false),
});

const host = person('Minh', role('presenter', true), true);
const lan = person('Lan', role('panelist'));
/**
 * The node id of Lan's camera tile: the peerID followed by the source of the track.
 */
const CAMERA = 'Lanregular';

beforeAll(() => changeLanguage('en'));

const frame = { x: 0, y: 0, width: 390, height: 844 };
const metrics = { frame, insets: { top: 0, right: 0, bottom: 0, left: 0 } };
const wrapper = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={metrics}>{children}</SafeAreaProvider>
);

const open = (tool: RoomTool, { localPeer = host, notes = {}, refuses = '' } = {}) => {
  // Requests and the noted functions of the room write to this one list, so it also shows the
  // order in which they were called.
  const asked: unknown[][] = [];
  const note =
    (name: string) =>
    (...values: unknown[]) =>
      asked.push([name, ...values]);
  // Answers to whatever request name is read from it with an async function that notes the call.
  // push returns the new length, at least 1, so a call resolves to true unless it has the refused
  // name and no values. A refused startStream thus fails when called bare and succeeds when called
  // again with options.
  const requests = new Proxy(
    {},
    {
      get:
        (_, name) =>
        async (...values: unknown[]) =>
          !!asked.push([name, ...values]) && (name !== refuses || values.length > 0),
    },
  );
  // Lan's video is at medium to begin with, and the meter below reports 640x360 for it. The rows
  // on streaming quality rely on both, as they look for "medium 640x360" and "low 320x180".
  const shown = { getState: () => ({ [lan.videoTrack?.trackId ?? '']: 'medium' }) };
  const resolution = { width: 640, height: 360 };
  const meter = {
    watch: () => () => {},
    figures: createStore(() => ({ 'video of Lan': [{ bitrate: 0, resolution }] })),
  };
  const room = {
    requests,
    notes: {},
    roles: ['presenter', 'panelist', 'guest', '__recorder'].map((name) => role(name)),
    media: {
      shown,
      meter,
      choose: note('choose'),
      capture: async () => 'data:image/png;base64,AA==',
    },
    devices: { mix: note('mix'), setSharedVolume: note('setSharedVolume') },
    // EARPIECE is left out on purpose of the test on outputs, and the current output is the last
    // of the list, so a dialog that merely ticked the first one would not pass.
    findOutputs: async () => ({
      all: ['SPEAKER_PHONE', 'WIRED_HEADSET', 'BLUETOOTH'],
      current: 'BLUETOOTH',
    }),
    setOutput: note('setOutput'),
    setVolume: note('setVolume'),
    setAudioMode: note('setAudioMode'),
  };
  const onOpen = jest.fn();
  const onClose = jest.fn();
  render(
    <RoomTools
      open={tool}
      localPeer={localPeer}
      peers={[localPeer, lan]}
      notes={notes}
      onOpen={onOpen}
      onClose={onClose}
      roomId="R"
      room={room as never}
    />,
    { wrapper },
  );
  return { asked, onOpen, onClose };
};

/**
 * Takes the last match, because the same text can stand in the row of a menu and again among the
 * choices opened over it. A text that is not found is passed over without an error, so a test has
 * to check the outcome as well.
 */
const press = (...texts: string[]) => {
  for (const text of texts) {
    const found = screen.getAllByText(text).at(-1);
    if (found) fireEvent.press(found);
  }
};

it('offers the outputs that the phone has, beginning with the one that is heard', async () => {
  const { asked } = open({ tool: 'switchAudioOutput' });
  // The outputs come from a promise, so this has to wait for the radio button instead of looking
  // for it at once.
  expect(await screen.findByRole('radio', { name: /BLUETOOTH/, checked: true })).toBeVisible();
  expect(screen.queryByText('EARPIECE')).toBeNull();
  press('WIRED_HEADSET', 'Change');
  expect(asked).toEqual([['setOutput', 'WIRED_HEADSET']]);
});

// A row holds the tool, the texts to press in order, and the calls expected. An empty list of
// calls stands for a cancelled dialog, a choice that is not complete, or a quality that was not
// changed. Where guest is picked both among the roles to change and as the new role, only panelist
// is sent.
it.each<[RoomTool, string[], unknown[][]]>([
  [
    { tool: 'changeRole', peerID: 'Lan' },
    ['panelist', 'guest', 'Change'],
    [['changeRole', lan, 'guest', true]],
  ],
  [{ tool: 'changeRole', peerID: 'Lan' }, ['panelist', 'guest', 'Cancel'], []],
  [
    { tool: 'changeTrackStateRole' },
    ['presenter', 'panelist', 'MUTE', 'AUDIO', 'Change'],
    [['setRoleMuted', 'panelist', 'audio', true]],
  ],
  [{ tool: 'bulkRoleChange' }, ['Select Roles', 'guest', 'Done', 'Change'], []],
  [
    { tool: 'bulkRoleChange' },
    ['Select Roles', 'guest', 'panelist', 'Done', 'Select Role', 'guest', 'Done', 'Change'],
    [['changeRoles', ['panelist'], 'guest']],
  ],
  [{ tool: 'streamingQualitySetting', nodeId: CAMERA }, ['Change'], []],
  [
    { tool: 'streamingQualitySetting', nodeId: CAMERA },
    ['medium 640x360', 'low 320x180', 'Change'],
    [['choose', 'video of Lan', 'small']],
  ],
  [{ tool: 'volume', peerID: 'Lan' }, ['Change'], [['setVolume', lan, 0]]],
  [{ tool: 'endRoom' }, ['End Session'], [['endRoom']]],
  [{ tool: 'changeAudioMode' }, ['MODE_IN_CALL', 'Change'], [['setAudioMode', 2]]],
  [{ tool: 'setAudioShareVolume' }, ['Change'], [['setSharedVolume', 0]]],
  [{ tool: 'hlsStreaming' }, ['Start'], [['startStream']]],
  [
    { tool: 'recording' },
    ['Start'],
    [['startRecording', { isRecorded: false, meetingUrl: 'R?token=beam_recording' }]],
  ],
  [
    { tool: 'peerSettings', nodeId: CAMERA },
    ['Request audio unmute'],
    [['setTrackMuted', lan, lan.audioTrack, false]],
  ],
  [
    { tool: 'peerSettings', nodeId: CAMERA },
    ['Mute video'],
    [['setTrackMuted', lan, lan.videoTrack, true]],
  ],
])('a tool of the room asks for what was chosen (%#)', (tool, texts, expected) => {
  const { asked } = open(tool);
  press(...texts);
  expect(asked).toEqual(expected);
});

test('what was tapped before stays chosen', () => {
  const first = open({ tool: 'audioMixingMode' });
  press('MUSIC_ONLY', 'Cancel');
  expect(first.asked).toEqual([]);
  // Unmounting drops the state of the components, so a mode that is still chosen in the second
  // dialog must be kept outside them. Cancel keeps it too, though nothing was sent.
  screen.unmount();
  const second = open({ tool: 'audioMixingMode' });
  press('Change');
  expect(second.asked).toEqual([['mix', 'MUSIC_ONLY']]);
});

test('who may do nothing to others finds only his own volume and picture of them', () => {
  // This person is a guest without permissions. Removing depends on removeOthers and muting on the
  // role name presenter, so both are absent, while the quality entry needs neither.
  const { onOpen } = open(
    { tool: 'peerSettings', nodeId: CAMERA },
    { localPeer: person('An', role('guest'), true) },
  );
  expect(screen.queryByText('Remove')).toBeNull();
  expect(screen.queryByText('Mute video')).toBeNull();
  press('Video Quality');
  expect(onOpen).toHaveBeenCalledWith({ tool: 'streamingQualitySetting', nodeId: CAMERA });
});

test('nobody goes by an empty name', () => {
  const { asked } = open({ tool: 'changeName' });
  const field = screen.getByDisplayValue('Minh');
  // The blank name must not lead to a call, so the one that is expected comes from the second
  // name, without the space at its end.
  for (const name of [' ', 'BS. Minh ']) {
    fireEvent.changeText(field, name);
    press('Change');
  }
  expect(asked).toEqual([['describe', { name: 'BS. Minh' }]]);
});

test('a tool closes when the one it is about has left', () => {
  // Nobody in the room has this node, so RoomTools finds nothing to show and calls onClose as soon
  // as it is mounted.
  const { onClose } = open({ tool: 'peerSettings', nodeId: 'Bìnhregular' });
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('a stream that the service has no settings for is started with those of the host', async () => {
  const { asked } = open({ tool: 'hlsStreaming' }, { refuses: 'startStream' });
  fireEvent(screen.getByLabelText('VideoOnDemand'), 'valueChange', true);
  // The second call is made after the first has been refused, so the promises have to settle
  // before the list is compared.
  await act(async () => press('Start'));
  const options = { meetingUrl: 'R?skip_preview=true', hasFilePerLayer: false, isOnDemand: true };
  expect(asked).toEqual([['startStream'], ['startStream', options]]);
});

test('a recording is as large as was chosen, and an emptied address is none', () => {
  const { asked } = open({ tool: 'recording' });
  const address = screen.getByLabelText('Enter rtmp url');
  // Types an address and empties it again; the options expected below have no entry for it.
  fireEvent.changeText(address, 'rtmp://live.test');
  fireEvent.changeText(address, '');
  for (const name of ['Record', 'Resolution'])
    fireEvent(screen.getByLabelText(name), 'valueChange', true);
  // Turning on Resolution takes Start off the screen until Back is pressed. The size is then 1280
  // by 720 without a further choice.
  expect(screen.queryByText('Start')).toBeNull();
  press('Back', 'Start');
  const resolution = { height: 720, width: 1280 };
  const options = { isRecorded: true, meetingUrl: 'R?token=beam_recording', resolution };
  expect(asked).toEqual([['startRecording', options]]);
});

test('a running recording can only be ended', () => {
  jest.useFakeTimers();
  // 65,000 ms are one minute and five seconds, hence "01:05" below. The fake timers hold the clock
  // still, so the time shown cannot run on during the test.
  const recordedSince = new Date(Date.now() - 65_000).toISOString();
  const { asked } = open({ tool: 'recording' }, { notes: { recordedSince } });
  screen.getByText('01:05');
  press('End Recording');
  expect(asked).toEqual([['endRecording']]);
  jest.useRealTimers();
});

test('a snapshot is shown before it is saved', async () => {
  open({ tool: 'snapshot', nodeId: CAMERA });
  expect(screen.getByRole('button', { name: 'Save to Disk' })).toBeDisabled();
  // Lets the promise of capture settle, after which the picture is there and saving is enabled.
  await act(async () => {});
  screen.getByText("Lan's Snapshot");
  expect(screen.getByRole('button', { name: 'Save to Disk' })).toBeEnabled();
});
