/** The data of a push message, all as text. No field is sure to be there. */
export type PushData = Partial<Record<string, string>>;

export type PushMessage = {
  data?: PushData;
  notification?: { title?: string; body?: string };
};

/** What a message says to the doctor: its `notification`, or its data when it has none. */
export type NoticePart = NonNullable<PushMessage['notification']> & { twi_body?: string };

export type Subscription = { remove(): void };

/** How a message reaches the app when a test says so, instead of by where the app is. */
export type Arrival = 'front' | 'background' | 'opened';

export type PushServerEvents = {
  message(message: PushMessage, arrival?: Arrival): void;
};

/** A client shows its device token when it connects. */
export type PushClientEvents = {
  ping(answer: () => void): void;
  /** Asks for the push whose tap has started the app. */
  started(answer: (message: PushMessage | null) => void): void;
  /** The token is deleted. */
  forget(): void;
};

/** A tapped notice. */
export type LocalNotice = {
  data?: PushData;
  userInteraction: boolean;
  title: string;
  message: string;
  bigText?: string;
};

/** What opens the app at some place: a push message, or a notice that the app has shown by itself. */
export type OpenedNotice = PushMessage & Partial<LocalNotice>;

/** A local notice to post. `noticePlace` says whose place it takes. */
export type NoticeFields = {
  id?: number;
  title: string;
  message: string;
  channelId: string;
  playSound: boolean;
  soundName?: string;
  data?: PushData;
  /** Browsers: until the doctor closes it, since nothing else tells of the matter. */
  staysOpen?: boolean;
  /** iOS */
  category?: string;
  /** Android */
  subText?: string;
  bigText?: string;
  color?: string;
  vibration?: number;
  priority?: string;
  autoCancel?: boolean;
};

/** The notices of the phone or the browser. */
export type LocalNoticeClient = {
  createChannel(channel: { id: string; name: string; description: string }): void;
  /** Reports taps on local notices, also the one that has started the app. */
  configure(options: { onNotice(notice: LocalNotice): void }): void;
  show(notice: NoticeFields): void;
  cancel(id: string): void;
  cancelAll(): void;
  setBadge(count: number): void;

  hasPermission(): Promise<boolean>;
  requestPermission(): Promise<boolean>;

  /** Shows a push in the background; its taps are not those of local notices. */
  showPush(message: PushMessage): void;
  onPushTap(handler: (message: PushMessage) => void): Subscription;
  /** The push whose tap has started the app. */
  takeStartingPush(): Promise<PushMessage | null>;
};
