import { useEffect, useRef, useState } from 'react';
import { videoAccess } from '../../platform/permissions/videoAccess';
import { alert } from '../../utils/alert';

const isAllowed = async () => {
  try {
    return Object.values(await videoAccess.request()).every((access) => access === 'granted');
  } catch {
    return false;
  }
};

/**
 * Asks for the camera and the microphone, and tells once there is an answer. The visit takes place
 * whatever it is; `onSettings` comes before the doctor leaves for the phone's settings.
 */
export const useDeviceQuestion = (onSettings: () => void) => {
  const [hasAnswer, setHasAnswer] = useState(false);
  const prepare = useRef(onSettings);
  prepare.current = onSettings;

  useEffect(() => {
    let isOpen = true;
    const openSettings = () => {
      prepare.current();
      videoAccess.openSettings();
    };
    isAllowed().then((allowed) => {
      if (!isOpen) return;
      setHasAnswer(true);
      if (allowed) return;
      alert(
        'Bạn chưa cấp quyền cho cuộc gọi',
        'Vui lòng cài đặt quyền ghi âm và máy ảnh để cuộc gọi không bị gián đoạn',
        [{ text: 'Mở cài đặt', onPress: openSettings }, { text: 'Bỏ qua' }],
        { cancelable: false },
      );
    });
    return () => {
      isOpen = false;
    };
  }, []);

  return hasAnswer;
};
