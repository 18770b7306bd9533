/*
 * Frames a whole scanning screen: a header with a way back, the camera below it and, over the
 * camera, first the busy panel and then the caller's children. Texts go from `QrScanner` straight
 * to `onRead`; nothing is kept here. The scanner stays mounted under the busy panel, so `onRead`
 * can still be called while `isBusy` is true.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useText } from '../../i18n/useText';
import { Colors } from '../../utils/colors';
import { ScreenFrame } from '../frame/ScreenFrame';
import { HeaderCustom } from '../headers/HeaderCustom';
import { TranslatedText } from '../texts/TranslatedText';
import { textStyles } from '../texts/textStyles';
import { QrScanner } from './QrScanner';

type Props = {
  onRead: (text: string) => void;
  /** A code is being looked up. */
  isBusy: boolean;
  /** Over the camera */
  children?: ReactNode;
};

/** A screen that reads one code after the other. */
export const ScanScreen = ({ onRead, isBusy, children }: Props) => {
  const t = useText();
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('common.scanqr')} />
      <View style={styles.camera}>
        <QrScanner onRead={onRead} />
        {isBusy ? (
          <View role="progressbar" aria-busy style={styles.layer}>
            <View style={styles.panel}>
              <TranslatedText tx="Conference.loading" style={textStyles.text} />
              <ActivityIndicator size="large" color={Colors.blue_5} />
            </View>
          </View>
        ) : null}
        {children}
      </View>
    </ScreenFrame>
  );
};

/**
 * `camera` takes the height the header leaves, and `layer` fills only that, so the header stays
 * uncovered while busy.
 */
const styles = StyleSheet.create({
  camera: { flex: 1 },
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  panel: {
    alignItems: 'center',
    backgroundColor: Colors.white,
    borderRadius: 12,
    gap: 16,
    padding: 24,
  },
});
