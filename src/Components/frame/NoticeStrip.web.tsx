import { type ComponentRef, useDeferredValue, useEffect, useRef } from 'react';
import { createPortal } from 'react-dom';
import { AppState, Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { useStore } from 'zustand';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { stripNotice } from '../../platform/push/stripNotice';
import { Colors } from '../../utils/colors';
import { textStyles } from '../texts/textStyles';
import { noticePlace } from './noticePlace.web';
import { usePushesScreen } from './usePushesScreen';
import { wholeWidth } from './wholeWindow.web';

const SECOND = 1000;
const SECONDS_TO_READ = 8;

/**
 * The app may be behind another one, and the strip beneath a sheet or a dialog. While what is around it
 * loads, there is none.
 */
const isInSight = (strip: HTMLElement | null) => {
  if (!strip) return false;
  const { left, top, width, height } = strip.getBoundingClientRect();
  const foremost = document.elementFromPoint(left + width / 2, top + height / 2);
  return AppState.currentState === 'active' && strip.contains(foremost);
};

/** The time runs only while the doctor can see the strip. */
const useClosing = (notice: { staysOpen?: boolean } | null) => {
  const strip = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => {
    if (!notice || notice.staysOpen) return;
    let seen = 0;
    const timer = setInterval(() => {
      if (isInSight(strip.current as unknown as HTMLElement | null)) seen += 1;
      if (seen >= SECONDS_TO_READ) stripNotice.close();
    }, SECOND);
    return () => clearInterval(timer);
  }, [notice]);
  return strip;
};

/** Notices above the screens, for browsers that show none or may not yet. */
export const NoticeStrip = () => {
  const t = useText();
  // Dozens may come at once, after a lost connection: of these only the last is drawn.
  const notice = useDeferredValue(useStore(stripNotice));
  const strip = useClosing(notice);
  const place = useStore(noticePlace);
  usePushesScreen(!!notice && !place);
  if (!notice) return null;

  const open = () => {
    if (globalThis.Notification?.permission === 'default') Notification.requestPermission();
    stripNotice.close();
    notice.onTap();
  };

  const shown = (
    <View
      // Each is new to the finger: a tap on the one before opens or closes none that it hasn't seen.
      key={notice.turn}
      ref={strip}
      role="alert"
      style={[styles.strip, place ? styles.card : wholeWidth()]}
    >
      <Pressable role="button" onPress={open} style={styles.notice}>
        <Text numberOfLines={1} style={textStyles.strong}>
          {notice.title}
        </Text>
        <Text numberOfLines={2} style={textStyles.text}>
          {notice.message}
        </Text>
      </Pressable>
      <Pressable
        role="button"
        aria-label={t('common.close')}
        hitSlop={8}
        onPress={() => stripNotice.close()}
        style={styles.close}
      >
        <Image source={Images.CLOSE_BLACK} style={styles.cross} />
      </Pressable>
    </View>
  );
  return place ? createPortal(shown, place) : shown;
};

const styles = StyleSheet.create({
  strip: {
    alignItems: 'flex-start',
    backgroundColor: Colors.primary_50,
    borderBottomColor: Colors.gray_300,
    borderBottomWidth: 1,
    flexDirection: 'row',
  },
  card: { borderRadius: 16, margin: 8 },
  notice: { flex: 1, gap: 4, paddingHorizontal: 16, paddingVertical: 12 },
  close: { padding: 12 },
  cross: { height: 16, width: 16 },
});
