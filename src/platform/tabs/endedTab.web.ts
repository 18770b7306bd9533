const PLACE = 'place in the background';

const isHidden = () => document.visibilityState === 'hidden';

/**
 * To save memory, browsers end tabs that nobody looks at, and load them again when somebody does. They
 * tell the page nothing, unlike when the doctor himself closes or reloads it: then he begins anew.
 */
export const endedTab = {
  watch(readPlace: () => Promise<string | undefined>) {
    let isLeft = false;
    const forget = () => sessionStorage.removeItem(PLACE);
    const change = async () => {
      if (!isHidden()) return forget();
      const place = isLeft ? undefined : await readPlace();
      if (place && isHidden() && !isLeft) sessionStorage.setItem(PLACE, place);
    };
    const leave = () => {
      isLeft = true;
      forget();
    };
    const wake = () => {
      isLeft = false;
    };
    document.addEventListener('visibilitychange', change);
    window.addEventListener('pagehide', leave);
    window.addEventListener('pageshow', wake);
    return () => {
      document.removeEventListener('visibilitychange', change);
      window.removeEventListener('pagehide', leave);
      window.removeEventListener('pageshow', wake);
    };
  },
  takePlace() {
    const place = sessionStorage.getItem(PLACE);
    sessionStorage.removeItem(PLACE);
    return place;
  },
};
