import { newUUID } from '../../utils/newUUID';
import { JsonString } from '../../utils/text';

const PLACE = 'notices';
const SECRET = 'notices-secret';

/** Hardly a browser shows more, and whoever stays signed in for weeks would see all of them go. */
const MOST = 50;

const store = (name: string, value: string) => {
  try {
    localStorage.setItem(name, value);
  } catch {
    // The browser is full: then they are closed by hand.
  }
};

const newSecret = newUUID();

/** The same in all tabs */
const secret = () => {
  const known = localStorage.getItem(SECRET);
  if (known) return known;
  store(SECRET, newSecret);
  return newSecret;
};

/**
 * By which the browser knows a notice. It is stored, so it tells nobody what the notice says. Without the
 * secret, a colleague could call a group so that its messages take the place of a patient's notice.
 */
const tagOf = (id: string) => {
  let hash = 0;
  for (const letter of (secret() + id).split('')) {
    hash = Math.imul(hash ^ letter.charCodeAt(0), 16_777_619);
    // Otherwise some names would have the same tag with one secret in ten.
    hash ^= hash >>> 15;
  }
  return String(hash);
};

/** Those of this page, by what is stored of them: their tag and a number of their own */
const own = new Map<string, Notification>();

/** What may still stand there, the newest last */
const read = () => JsonString<string[]>(localStorage.getItem(PLACE)) ?? [];

const write = (kept: string[]) => store(PLACE, JSON.stringify(kept.slice(-MOST)));

const isOf = (tag: string) => (kept: string) => kept.startsWith(`${tag} `);

const forget = (tag: string) => {
  for (const kept of own.keys()) if (isOf(tag)(kept)) own.delete(kept);
  write(read().filter((kept) => !isOf(tag)(kept)));
};

/**
 * A page can't close what an earlier one has shown, or what another tab has shown again. But a new notice
 * with the same tag takes its place, and can be closed. Of its own ones none flashes up for that: the
 * doctor has long put most of them away.
 */
const close = (kept: string) => {
  const notice = own.get(kept);
  if (notice) return notice.close();
  const [tag] = kept.split(' ');
  const empty = new Notification(document.title, { tag, silent: true });
  empty.onshow = () => empty.close();
};

/** The notices that the browser shows outside the page. They outlast it. */
export const outerNotices = {
  show(id: string, title: string, looks: NotificationOptions, onTap: () => void) {
    const tag = tagOf(id);
    const notice = new Notification(title, { ...looks, tag });
    notice.onclick = () => {
      notice.close();
      forget(tag);
      onTap();
    };
    forget(tag);
    const kept = `${tag} ${Math.random()}`;
    own.set(kept, notice);
    write([...read(), kept]);
  },
  close(id: string) {
    const tag = tagOf(id);
    read().filter(isOf(tag)).forEach(close);
    forget(tag);
  },
  closeAll() {
    read().forEach(close);
    own.clear();
    for (const name of [PLACE, SECRET]) localStorage.removeItem(name);
  },
};
