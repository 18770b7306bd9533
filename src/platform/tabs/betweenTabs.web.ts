type Message<Word> = { tab: string; word?: Word };

/** Each tab holds a lock until it is closed, so nothing is left of one that crashes. */
export const betweenTabs = <Word>(
  name: string,
  onChange: (others: readonly Word[], isHidden: boolean) => void,
) => {
  const tab = `${name} ${Math.random()}`;
  const line = new BroadcastChannel(name);
  const others = new Map<string, Word | undefined>();
  let isOpen = false;
  let own: Word | undefined;

  const say = () => {
    if (isOpen) line.postMessage({ tab, word: own });
  };
  const tell = () =>
    onChange(
      [...others.values()].filter((word) => word !== undefined),
      document.hidden,
    );
  const forget = (closed: string) => {
    others.delete(closed);
    tell();
  };

  line.addEventListener('message', ({ data }: MessageEvent<Message<Word>>) => {
    const isNew = !others.has(data.tab);
    others.set(data.tab, data.word);
    if (isNew) {
      say();
      void navigator.locks.request(data.tab, () => forget(data.tab));
    }
    tell();
  });
  document.addEventListener('visibilitychange', tell);
  // Missing on pages that came over plain HTTP, which get no camera or microphone either.
  void navigator.locks?.request(tab, () => {
    isOpen = true;
    say();
    return new Promise(() => {});
  });

  return (word: Word) => {
    own = word;
    say();
  };
};
