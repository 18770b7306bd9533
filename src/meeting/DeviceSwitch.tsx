/*
 * Turns a kind of track and its state into a `MeetingButton` with the fitting picture and label.
 * Because `isOn` is passed on, that button presents itself to screen readers as a switch.
 */
import type { ComponentProps } from 'react';
import { Images } from '../Image/Images';
import { useText } from '../i18n/useText';
import type { TrackKind } from '../platform/videoRooms/records';
import { MeetingButton } from './MeetingButton';

/**
 * The label names the device in both states; the state itself is told by `aria-checked`.
 */
const looks = {
  video: { tx: 'CallScreen2.camera', on: Images.CAMERA, off: Images.NO_CAMERA },
  audio: { tx: 'CallScreen2.micro', on: Images.UNMUTE, off: Images.MUTE },
} as const;

/**
 * Both come from `looks`, so a caller can't set them.
 */
type ButtonProps = Omit<ComponentProps<typeof MeetingButton>, 'label' | 'picture'>;

/** The doctor's camera or microphone, on or off */
export const DeviceSwitch = ({
  type,
  isOn,
  ...button
}: ButtonProps & { type: TrackKind; isOn: boolean }) => {
  const t = useText();
  const { tx, on, off } = looks[type];
  return <MeetingButton {...button} label={t(tx)} picture={isOn ? on : off} isOn={isOn} />;
};
