export type Subscription = { remove(): void };

/** The events of a voice call; each value is its own name. */
export const EventType = {
  CallInvite: 'CallInvite',
  CancelledCallInvite: 'CancelledCallInvite',
  CallRinging: 'CallRinging',
  CallConnectFailure: 'CallConnectFailure',
  CallConnected: 'CallConnected',
  CallReconnecting: 'CallReconnecting',
  CallReconnected: 'CallReconnected',
  CallDisconnected: 'CallDisconnected',
  CallDisconnectedError: 'CallDisconnectedError',
  RegistrationSuccess: 'RegistrationSuccess',
  RegistrationFailure: 'RegistrationFailure',
  UnregistrationSuccess: 'UnregistrationSuccess',
  UnregistrationFailure: 'UnregistrationFailure',
} as const;

export type VoiceEvent = keyof typeof EventType;

export type VoicePayload = {
  callSid: string;
  /** The caller's bare account id, with `CallInvite`. */
  from?: string;
  /** With `CallInvite`, too: the last push may have been about another caller. */
  callerName?: string;
  /** With `CallConnectFailure`. */
  errorMessage?: string;
  /** With `CancelledCallInvite`: the doctor has answered or declined on another device. */
  isElsewhere?: boolean;
  /** With `CancelledCallInvite`, `from` and `callerName`: it never rang here. */
  missedAt?: string;
};

export type CallParams = { to: string; from?: string; options?: string; zevaCallerName?: string };

/** One call as both the voice service and the call screen know it. */
export type CallEntry = {
  /** The call screen's id. */
  uuid: string | null;
  /** The voice service's id. */
  sid: string | null;
  payload: Record<string, unknown> | null;
};

export const CallEndReason = {
  FAILED: 1,
  REMOTE_ENDED: 2,
  UNANSWERED: 3,
  ANSWERED_ELSEWHERE: 4,
  DECLINED_ELSEWHERE: 5,
  MISSED: 6,
} as const;

export type CallEndReason = (typeof CallEndReason)[keyof typeof CallEndReason];

export type CallScreenOptions = { ios: object; android: object };

export type CallScreenEvents = {
  didReceiveStartCallAction: { handle: string; callUUID: string };
  answerCall: { callUUID: string };
  endCall: { callUUID: string };
  didPerformSetMutedCallAction: { callUUID: string; muted: boolean };
  didToggleHoldCallAction: { callUUID: string; hold: boolean };
  didPerformDTMFAction: { callUUID: string; digits: string };
  didDisplayIncomingCall: {
    callUUID: string;
    payload: Record<string, unknown>;
    localizedCallerName: string;
  };
  didResetProvider: undefined;
  didActivateAudioSession: undefined;
  didDeactivateAudioSession: undefined;
};

/** What the bridge between calls and call screen listens to. */
export const voiceEvents = [
  EventType.CallInvite,
  EventType.CancelledCallInvite,
  EventType.CallRinging,
  EventType.CallConnected,
  EventType.CallDisconnected,
  EventType.CallDisconnectedError,
  EventType.CallConnectFailure,
] as const;

export const screenEvents = [
  'didReceiveStartCallAction',
  'answerCall',
  'endCall',
  'didPerformSetMutedCallAction',
  'didToggleHoldCallAction',
  'didPerformDTMFAction',
] as const satisfies (keyof CallScreenEvents)[];

export const iosScreenEvents = [
  'didDisplayIncomingCall',
  'didResetProvider',
  'didActivateAudioSession',
  'didDeactivateAudioSession',
] as const satisfies (keyof CallScreenEvents)[];
