import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useText } from '../../i18n/useText';
import { Colors } from '../../utils/colors';

type Props = { title: string; onClose: () => void; children: ReactNode };

/** What has been found under a code, over the camera. The header above stays in reach. */
export const ScanResult = ({ title, onClose, children }: Props) => {
  const t = useText();
  return (
    <View style={styles.layer}>
      <Pressable
        role="button"
        aria-label={t('common.close')}
        onPress={onClose}
        style={styles.backdrop}
      />
      <View role="dialog" aria-label={title} style={styles.box}>
        {children}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
  },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: Colors.backdrop },
  box: {
    backgroundColor: Colors.white,
    borderRadius: 14,
    gap: 12,
    maxWidth: 400,
    padding: 20,
    width: '100%',
  },
});
