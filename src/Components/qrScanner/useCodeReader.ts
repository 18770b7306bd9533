import { useRef, useState } from 'react';
import { Vibration } from 'react-native';
import { tellFailure } from '../../api/tellFailure';
import { translate } from '../../i18n/i18n';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { isNetworkFailure } from '../../utils/isNetworkFailure';
import { tell } from '../../utils/tell';

/** A code not read for this long, in milliseconds, has left the camera's view. */
const OUT_OF_VIEW = 1500;

/** In milliseconds, on a line that is down */
const TRY_AGAIN_AFTER = 1500;

/** Hands over one code after the other; `follow` ends when the doctor can scan the next. */
export const useCodeReader = (follow: (text: string) => Promise<void>) => {
  const screen = useOwnScreen();
  const running = useRef<Promise<void>>(undefined);
  const inView = useRef({ text: '', until: 0 });
  const restsUntil = useRef(0);
  const [isBusy, setBusy] = useState(false);

  /** Lets the same code be handled again although the camera still sees it. */
  const forget = () => {
    inView.current.until = 0;
  };

  const handle = async (text: string) => {
    setBusy(true);
    try {
      await follow(text);
    } catch (failure) {
      if (isNetworkFailure(failure)) {
        forget();
        restsUntil.current = Date.now() + TRY_AGAIN_AFTER;
      }
      if (screen.isInFront())
        tellFailure(failure, () => tell(translate('common.unknownErrorMessage')));
    }
    setBusy(false);
  };

  const start = (text: string) => {
    running.current = handle(text).finally(() => {
      running.current = undefined;
    });
    return running.current;
  };

  /** A code counts once, until the camera has lost sight of it. */
  const onCameraRead = (text: string) => {
    const now = Date.now();
    if (now < restsUntil.current) return;
    const isStillInView = text === inView.current.text && now < inView.current.until;
    if (running.current && !isStillInView) return;
    inView.current = { text, until: now + OUT_OF_VIEW };
    if (isStillInView) return;
    Vibration.vibrate();
    void start(text);
  };

  return { onCameraRead, start, isBusy, forget, whenDone: () => running.current };
};
