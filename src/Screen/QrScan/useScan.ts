/*
 * Brings two sources of codes together: camera readings go straight to `useCodeReader`, and a
 * chosen picture is decoded first and then passed to its `start`. Both end in `follow`.
 */
import { useState } from 'react';
import { readQrPicture } from '../../Components/qrScanner/readQrPicture';
import { useCodeReader } from '../../Components/qrScanner/useCodeReader';
import { translate } from '../../i18n/i18n';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { pickPhotos } from '../../utils/pictures/pickPhotos';
import { tell } from '../../utils/tell';
import { useOneAtATime } from '../../utils/useOneAtATime';

/** Hands over codes from the camera and from pictures. */
export const useScan = (follow: (text: string) => Promise<void>) => {
  const screen = useOwnScreen();
  const { onCameraRead, start, isBusy, whenDone } = useCodeReader(follow);
  const [isReading, setReading] = useState(false);

  const pickPicture = useOneAtATime(async () => {
    // A failed or empty choice ends quietly, with no message.
    const [photo] = await pickPhotos().catch(() => []);
    if (!photo) return;
    setReading(true);
    // A picture that can't be read is treated like one without a code.
    const text = await readQrPicture(photo.uri).catch(() => undefined);
    setReading(false);
    await whenDone();
    // Checked after the waiting, during which the doctor may have left.
    if (!screen.isInFront()) return;
    if (text) await start(text);
    else tell(translate('QrScanner.noCode'));
  });

  return { onCameraRead, pickPicture, isBusy: isBusy || isReading };
};
