import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Vibration } from 'react-native';
import { readQrPicture } from '../../Components/qrScanner/readQrPicture';
import { translate } from '../../i18n/i18n';
import { isNetworkFailure } from '../../utils/isNetworkFailure';
import { pickPhotos } from '../../utils/pictures/pickPhotos';
import { showToast } from '../../utils/showToast';
import { useOneAtATime } from '../../utils/useOneAtATime';

/** The camera reads a code in view every other second. */
const OUT_OF_VIEW = 4000;

/** Hands over one code after the other, from the camera and from pictures. */
export const useScan = (follow: (text: string) => Promise<void>) => {
  const navigation = useNavigation();
  const running = useRef<Promise<void>>(undefined);
  const inView = useRef({ text: '', until: 0 });
  const [isBusy, setBusy] = useState(false);

  const handle = async (text: string) => {
    setBusy(true);
    try {
      await follow(text);
    } catch (failure) {
      // The requests themselves tell of a missing network; the next read tries again.
      if (isNetworkFailure(failure)) inView.current.until = 0;
      else showToast(true, 'success', translate('common.unknownErrorMessage'));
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
    const isStillInView = text === inView.current.text && now < inView.current.until;
    if (running.current && !isStillInView) return;
    inView.current = { text, until: now + OUT_OF_VIEW };
    if (isStillInView) return;
    Vibration.vibrate();
    void start(text);
  };

  const pickPicture = useOneAtATime(async () => {
    const [photo] = await pickPhotos().catch(() => []);
    if (!photo) return;
    setBusy(true);
    const text = await readQrPicture(photo.uri).catch(() => undefined);
    setBusy(false);
    await running.current;
    if (!navigation.isFocused()) return;
    if (text) await start(text);
    else showToast(true, 'success', translate('QrScanner.noCode'));
  });

  return { onCameraRead, pickPicture, isBusy };
};
