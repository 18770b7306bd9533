/*
 * Passes what happens in a call on to the screen as device events, or answers it in the room.
 * `SocketChannelClient` hands over the session and the room when it joins one. Each handler runs
 * through `whileListening`, which drops the whisper when there is no session. Joining and quitting
 * share `isPatientJoined`, so that each counts once until the other follows.
 */
import { DeviceEventEmitter } from 'react-native';
import { alert } from '../../utils/alert';
import { logFailure } from '../../utils/logFailure';
import type { PrivateChannel } from './BroadcastClient';
import type { RoomWhisper, SocketSession } from './records';

/** Turns the whispers of a call into events for the screen that shows it. */
export class SocketWhisperListener {
  auth_stack: SocketSession | null = null;
  room?: PrivateChannel;
  /**
   * Whispers are handled only while this is true.
   */
  isDoctorQuitRoom = true;
  isPatientJoined = false;
  /** Set by the screen that shows the call. */
  goBack?: () => void;

  onPatientReadyToCall = () => this.whileListening(() => DeviceEventEmitter.emit('onReadyToCall'));

  onJoinRoomWhisperListener = ({ id }: RoomWhisper) =>
    this.whileListening(({ userID, doctorID }) => {
      // The user's own join doesn't count, nor does a second one before a quit, so the room gets
      // one `userOnline` per stay.
      if (!this.room || id === userID || this.isPatientJoined) return;
      this.isPatientJoined = true;
      this.room.whisper('userOnline', { doctor_id: doctorID, id: userID });
    });

  onUserOnlineWhisperListener = ({ id }: RoomWhisper) =>
    this.whileListening(({ userID }) => {
      // Only a whisper with this user's own id closes the screen.
      if (id !== userID) return;
      alert('Thông báo!', 'Bạn đã trong cuộc gọi này!');
      this.goBack?.();
    });

  onQuitRoomWhisperListener = ({ id }: RoomWhisper) =>
    this.whileListening(({ userID }) => {
      if (id === userID || !this.isPatientJoined) return;
      // Lets the next join be answered again.
      this.isPatientJoined = false;
      DeviceEventEmitter.emit('patientQuitRoom', id);
    });

  onOpponentMediaWhisperListener = (payload: object) =>
    this.whileListening(() => DeviceEventEmitter.emit('oppTrackStatus', payload));

  onPatientStopCall = () => this.whileListening(() => DeviceEventEmitter.emit('patientStopCall'));

  resetAttribute() {
    this.auth_stack = null;
    this.room = undefined;
    this.isDoctorQuitRoom = true;
    this.isPatientJoined = false;
  }

  private whileListening(handle: (session: SocketSession) => void) {
    if (!this.auth_stack || !this.isDoctorQuitRoom) return;
    try {
      // A throw, also from a listener that `emit` calls, is logged here and doesn't reach whoever
      // delivered the whisper.
      handle(this.auth_stack);
    } catch (failure) {
      logFailure('Call whisper', failure);
    }
  }
}
