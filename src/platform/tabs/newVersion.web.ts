import { withTimeout } from '../../utils/withTimeout';

const PLACE = 'place before an update';

/** In milliseconds: the doctor waits for it before he is told that something can't be loaded. */
const ANSWER_TIME = 3000;

const isLoaded = ([, source]: RegExpMatchArray) =>
  !!document.querySelector(`script[src="${source}"]`);

const readStartPage = async () => {
  const answer = await fetch('/', { cache: 'no-store' });
  return answer.ok ? answer.text() : '';
};

export const newVersion = {
  async isThere() {
    const page = await withTimeout(ANSWER_TIME, readStartPage()).catch(() => '');
    return ![...page.matchAll(/<script src="(\/_expo\/[^"]+)"/g)].every(isLoaded);
  },
  load(place: string) {
    sessionStorage.setItem(PLACE, place);
    window.location.reload();
  },
  takePlace() {
    const place = sessionStorage.getItem(PLACE);
    sessionStorage.removeItem(PLACE);
    return place;
  },
};
