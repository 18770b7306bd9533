/*
 * Asks for the camera permission, opens the camera over the app and reduces its answer to an
 * address and a size. Refusal, cancelling and failure all end as a cancelled result.
 */
import { launchCameraAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { openOverApp } from '../../../utils/layers';
import { logFailure } from '../../../utils/logFailure';
import { isIOS } from '../../../utils/platform';
import type { NativeHandlers } from '../nativeHandlers';

/**
 * A quality of 1.4 becomes 1, and -0.2 becomes 0.
 */
const clamp = (quality: number) => Math.min(Math.max(quality, 0), 1);

/** Never fails: without a photo it counts as cancelled. */
export const takePhoto: NativeHandlers['takePhoto'] = async ({
  compressImageQuality = isIOS() ? 0.8 : 1,
}) => {
  try {
    const { granted, canAskAgain } = await requestCameraPermissionsAsync();
    // Once the system won't ask again, only its settings can help. Otherwise the key is left out,
    // since spreading false adds nothing.
    if (!granted) return { cancelled: true, ...(!canAskAgain && { askToOpenSettings: true }) };
    const { assets } = await openOverApp(() =>
      launchCameraAsync({ quality: clamp(compressImageQuality) }),
    );
    const photo = assets?.[0];
    if (!photo) return { cancelled: true };
    const { uri, height, width } = photo;
    return { cancelled: false, source: 'camera', uri, height, width };
  } catch (failure) {
    logFailure('No photo', failure);
    return { cancelled: true };
  }
};
