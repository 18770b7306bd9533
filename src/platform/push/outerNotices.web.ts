import { JsonString } from '../../utils/text';

const PLACE = 'notices';

/** Hardly a browser shows more, and whoever stays signed in for weeks would see all of them go. */
const MOST = 50;

/** By which the browser knows a notice. It is stored, so it tells nobody what the notice says. */
const tagOf = (id: string) => {
  let hash = 0;
  for (let at = 0; at < id.length; at += 1) hash = Math.imul(hash ^ id.charCodeAt(at), 16_777_619);
  return String(hash);
};

/** The tags of those that may still stand there, the newest last */
const read = () => JsonString<string[]>(localStorage.getItem(PLACE)) ?? [];

const write = (tags: string[]) => {
  try {
    localStorage.setItem(PLACE, JSON.stringify(tags.slice(-MOST)));
  } catch {
    // The browser is full: then they are closed by hand.
  }
};

const forget = (tag: string) => write(read().filter((other) => other !== tag));

/**
 * A page can't close what an earlier one has shown, or what another tab has shown again. But a new notice
 * with the same tag takes its place, and can be closed.
 */
const replace = (tag: string) => {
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
    write([...read(), tag]);
  },
  close(id: string) {
    const tag = tagOf(id);
    if (!read().includes(tag)) return;
    replace(tag);
    forget(tag);
  },
  closeAll() {
    for (const tag of read()) replace(tag);
    localStorage.removeItem(PLACE);
  },
};
