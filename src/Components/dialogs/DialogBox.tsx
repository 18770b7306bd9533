import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type ViewProps } from 'react-native';
import { useText } from '../../i18n/useText';
import { Colors } from '../../utils/colors';
import { windowWidth } from '../../utils/window';
import { KeyboardSpace } from '../frame/KeyboardSpace';
import { DialogEnd } from './DialogEnd';
import { Modal } from './Modal';

type Props = ViewProps & { visible: boolean; onClose: () => void; children: ReactNode };

/** A white box over a dimmed app; a tap beside it closes it. Other properties go to the box. */
export const DialogBox = ({ visible, onClose, children, style, ...box }: Props) => {
  const t = useText();
  return (
    <Modal transparent statusBarTranslucent visible={visible} onRequestClose={onClose}>
      <KeyboardSpace style={styles.screen}>
        <Pressable
          role="button"
          aria-label={t('common.close')}
          onPress={onClose}
          style={styles.backdrop}
        />
        {visible ? (
          <View {...box} style={[styles.box, style]}>
            {children}
          </View>
        ) : null}
        <DialogEnd />
      </KeyboardSpace>
    </Modal>
  );
};

const styles = StyleSheet.create({
  screen: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: Colors.backdrop },
  box: { backgroundColor: Colors.white, borderRadius: 14, padding: 20, width: windowWidth * 0.8 },
});
