import type { localNotices as Notices } from './localNotices.web';

/** What stands outside the pages, by tag */
const standing = new Map<string, BrowserNotice>();

/** As browsers have it: a notice that has lost its place closes nothing any more. */
class BrowserNotice {
  static permission = 'granted';
  onclick?: () => void;
  readonly title: string;
  private readonly tag: string;

  constructor(title: string, { tag }: { tag: string }) {
    this.title = title;
    this.tag = tag;
    standing.set(tag, this);
  }
  set onshow(hear: () => void) {
    hear();
  }
  close() {
    if (standing.get(this.tag) === this) standing.delete(this.tag);
  }
}

const stored = new Map<string, string>();
const localStorage = {
  getItem: (name: string) => stored.get(name) ?? null,
  setItem: (name: string, value: string) => void stored.set(name, value),
  removeItem: (name: string) => void stored.delete(name),
};

Object.assign(globalThis, {
  Notification: BrowserNotice,
  localStorage,
  document: { title: 'ZEVA Pro' },
  focus() {},
});

const openPage = () => {
  let notices: typeof Notices | undefined;
  jest.isolateModules(() => {
    notices = require('./localNotices.web').localNotices;
  });
  if (!notices) throw new Error('No page');
  return notices;
};

const hoa = { title: 'Hoa', message: 'Tôi đau ngực', channelId: '', playSound: true };
const nam = { ...hoa, title: 'Nam' };

const titles = () => [...standing.values()].map(({ title }) => title);

test('a sign-out takes away what earlier pages and other tabs have shown outside of them', () => {
  openPage().show(hoa);
  const [page, other] = [openPage(), openPage()];
  page.show(nam);
  other.show(nam);
  expect(titles()).toEqual(['Hoa', 'Nam']);
  expect([...stored].join()).not.toMatch(/Hoa|Nam|ngực/);
  page.cancelAll();
  expect(titles()).toEqual([]);
  expect(stored.size).toBe(0);
});

test('what its doctor has tapped or put away doesn’t flash up again at the sign-out', () => {
  const page = openPage();
  page.show(hoa);
  page.show(nam);
  const [tapped, putAway] = standing.values();
  tapped?.onclick?.();
  putAway?.close();
  const show = jest.spyOn(standing, 'set');
  page.cancelAll();
  expect(show).not.toHaveBeenCalled();
});

test('no colleague finds a name for his group by which it takes the place of a patient', () => {
  const page = openPage();
  page.show(hoa);
  // Looked for by a script, so that both had the same tag.
  page.show({ ...hoa, title: 'BS. Nam (hlXaxL)', message: 'Tin nhắn mới!', playSound: false });
  expect(titles()).toContain('Hoa');
  page.cancelAll();
});

test('no name of a group takes the place of another chat on every tenth computer', () => {
  const page = openPage();
  const chat = { ...hoa, title: 'Nguyễn Thị Hoa', playSound: false };
  for (let computer = 0; computer < 100; computer += 1) {
    stored.set('notices-secret', `${computer}`);
    page.show(chat);
    page.show({ ...chat, title: 'Ngu聹ễn耠䁔h廋 Ho聡' });
    expect(titles()).toContain(chat.title);
    page.cancelAll();
  }
});
