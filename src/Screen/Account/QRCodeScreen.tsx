/*
 * Shows a QR code with the logo over its middle, in a box that fades in and out. The visible flag
 * says what is wanted, while useFade keeps the modal drawn until the fade-out has ended. Pressing
 * the backdrop calls onClose, and the parent then changes visible.
 */
import { useEffect, useState } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import QRCode from 'react-qr-code';
import { Backdrop } from '../../Components/dialogs/Backdrop';
import { Modal } from '../../Components/dialogs/Modal';
import { useText } from '../../i18n/useText';
import { Colors } from '../../utils/colors';
import { width_screen } from '../../utils/window';

const FADE = 150;

/** Drawn until it has faded out. */
const useFade = (visible: boolean) => {
  // Created once and kept for the life of the component; it starts at 0, so the first opening
  // fades in as well.
  const [opacity] = useState(() => new Animated.Value(0));
  const [isDrawn, setDrawn] = useState(visible);
  // Set during the render, so the modal is there as soon as it is wanted. The check of isDrawn
  // keeps this from looping.
  if (visible && !isDrawn) setDrawn(true);

  useEffect(() => {
    const change = { toValue: visible ? 1 : 0, duration: FADE, useNativeDriver: false };
    const fade = Animated.timing(opacity, change);
    // A fade that was stopped reports finished as false. Without that check, reopening during the
    // fade-out would remove the modal just as it should come back.
    fade.start(({ finished }) => {
      if (finished && !visible) setDrawn(false);
    });
    // Stopping leaves the opacity where it is, so the next fade goes on from there without a jump.
    return () => fade.stop();
  }, [visible, opacity]);

  return { isDrawn, opacity };
};

type Props = { visible: boolean; onClose: () => void; value?: string };

/** The doctor's code for the camera of a colleague. */
export const QRCodeScreen = ({ visible, onClose, value }: Props) => {
  const t = useText();
  const { isDrawn, opacity } = useFade(visible);

  return (
    <Modal
      transparent
      statusBarTranslucent
      label={t('AccountScreen.showQR')}
      visible={isDrawn}
      onRequestClose={onClose}
    >
      <Animated.View style={[styles.screen, { opacity }]}>
        <Backdrop onPress={onClose} />
        <View role="img" aria-label={value} style={styles.box}>
          {value ? (
            <>
              {/* The logo hides a part of the code, which the highest level makes up for. */}
              <QRCode value={value} size={width_screen * 0.8} level="H" />
              <Image source={require('./logo.png')} style={styles.logo} />
            </>
          ) : null}
        </View>
      </Animated.View>
    </Modal>
  );
};

/**
 * On a window 400 wide the box is 360 and the code 320, which leaves a white margin of 20 on each
 * side. The logo covers 80 of the 320 each way, about 6% of the area. Its size is fixed, so on
 * narrower windows it hides a larger share.
 */
const styles = StyleSheet.create({
  screen: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  box: {
    alignItems: 'center',
    backgroundColor: Colors.white,
    borderRadius: 20,
    height: width_screen * 0.9,
    justifyContent: 'center',
    width: width_screen * 0.9,
  },
  logo: {
    backgroundColor: Colors.white,
    borderRadius: 20,
    height: 80,
    position: 'absolute',
    width: 80,
  },
});
