import { mkdirSync, mkdtempSync, renameSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

export type Platform = 'android' | 'ios';

export type Notice = {
  identifier: string;
  /** On Android a push whose text reads like JSON has that text (`dataString`) in place of its data. */
  content: { title?: string; body?: string; data?: object; dataString?: string };
  trigger: unknown;
  date?: number;
};

const newFolder = () => mkdtempSync(join(tmpdir(), 'phone-'));

/** Where an iPhone has what Android calls so */
const iphoneFolders: Record<string, string> = { cache: 'Library/Caches', files: 'Documents' };

/** What outlives the app: all that the phone has stored, and how things stand around it. */
export class Handset {
  readonly platform: Platform;
  /** The sandbox's address */
  readonly server: string;
  folder = newFolder();
  readonly stored = new Map<string, string>();
  readonly secrets = new Map<string, string>();
  readonly calendar: object[] = [];
  /** An iPhone's owner may let an app add events, but read none. */
  hidesCalendar = false;
  /** The notices that stand in the phone's list */
  readonly notices: Notice[] = [];
  /** By which the phone's push service knows it; nothing in a build without the service's settings */
  pushToken?: string = crypto.randomUUID();
  /** The number on the app's icon */
  badge = 0;
  /** Android tablets may have none, and take no account for calls then. */
  hasTelephony = true;
  /** The notice whose tap has started the app. Android also starts it so once it has ended it. */
  tappedNotice?: Notice;
  /** The link by which another app has opened this one */
  link?: string;
  /** Requests and links that left the app */
  readonly sent: string[] = [];
  openRequests = 0;
  /** The camera then needs all of it: the app ends behind it and hears of no photo. */
  isShortOfMemory = false;
  isOnline = true;
  isInFront = true;
  /** The phone's time in milliseconds, which a journey can hold */
  now = () => performance.now();
  /** When the doctor last left the app */
  leftAt = 0;
  /** What the doctor has been asked to allow, and what of it he refuses */
  readonly asked: string[] = [];
  readonly refused = new Set<string>();
  openQuestion?: string;
  /** Questions to which the app gets no answer */
  readonly lostQuestions: string[] = [];

  constructor(platform: Platform, server: string) {
    this.platform = platform;
    this.server = server;
  }

  /** Where a file or a folder of this phone lies */
  place(folder: string, ...names: string[]) {
    const own = this.platform === 'ios' && iphoneFolders[folder];
    const path = join(this.folder, own || folder, ...names);
    mkdirSync(join(path, '..'), { recursive: true });
    return path;
  }
  /** The app is installed anew; an iPhone gives its folders another address then. */
  update() {
    if (this.platform === 'android') return;
    const folder = newFolder();
    renameSync(this.folder, folder);
    this.folder = folder;
  }

  /** The app asks for its server by the name that it has on a phone. Nobody else answers. */
  addressOf(url: string) {
    const address = url.replace(/^(http|ws)(:\/\/)(localhost|10\.0\.2\.2):\d+/, (_, kind: string) =>
      this.server.replace('http', kind),
    );
    if (!this.isOnline) throw new Error('The phone is offline');
    if (new URL(address).host !== new URL(this.server).host) throw new Error(`No way to ${url}`);
    return address;
  }
  async fetch(url: string, request?: RequestInit) {
    const address = this.addressOf(url);
    this.openRequests++;
    const reply = await fetch(address, request).finally(() => {
      this.openRequests--;
    });
    this.sent.push(`${request?.method ?? 'GET'} ${url} ${reply.status}`);
    return reply;
  }

  throwAway() {
    rmSync(this.folder, { recursive: true, force: true });
  }
}
