import { createContext, use, useEffect, useLayoutEffect, useState } from 'react';
import { Animated, type ModalProps, Modal as PhoneModal, StyleSheet, View } from 'react-native';
import { useIsFocusedScreen } from '../../navigation/useIsFocusedScreen';
import { type Layer, layers } from '../../utils/layers';
import { windowHeight } from '../../utils/window';
import { Appearing } from '../frame/Appearing';
import { noHeader, OldNotes } from '../headers/oldNotes';
import type { NamedModalProps } from './namedModalProps';

/**
 * In milliseconds. `onDismiss` normally comes sooner, but not at all if the sheet was never shown.
 */
const LONGEST_CLOSING = 500;

const Below = createContext<Layer | undefined>(undefined);

const useTurn = (isWanted: boolean) => {
  const below = use(Below);
  const [layer] = useState<Layer>(() => ({ below }));
  const [isOpen, setOpen] = useState(false);
  const [leave] = useState(() => () => {
    // Unless it has been opened again meanwhile.
    if (layer.isClosing) layers.leave(layer);
  });

  useLayoutEffect(() => {
    layer.isClosing = !isWanted;
    return layers.whenFree(layer, () => {
      if (isWanted) layers.enter(layer);
      setOpen(isWanted);
    });
  }, [layer, isWanted]);

  useEffect(() => {
    if (isOpen) return;
    const timer = setTimeout(leave, LONGEST_CLOSING);
    return () => clearTimeout(timer);
  }, [isOpen, leave]);

  // An unmounted sheet is closed by the phone before the next one is drawn, so it blocks nobody.
  useEffect(() => () => layers.leave(layer), [layer]);
  return { layer, isOpen, leave };
};

/**
 * A sheet of a screen: hidden while another screen is in front, and unchanged when the doctor comes
 * back (the native modal is closed meanwhile, its content stays mounted). An iPhone can open or
 * close only one modal at a time, so each waits for its turn, see `layers`. The native animation is
 * switched off to keep that short; we draw our own.
 */
export const Modal = ({
  visible = true,
  animationType,
  label,
  children,
  ...modal
}: NamedModalProps) => {
  const isInFront = useIsFocusedScreen();
  const { layer, isOpen, leave } = useTurn(visible && isInFront);
  const [hasContent, setContent] = useState(false);
  const isKept = isOpen || (visible && hasContent);
  if (hasContent !== isKept) setContent(isKept);
  const isAway = isKept && !isOpen;
  return (
    <View style={isAway ? styles.away : styles.around}>
      <PhoneModal
        supportedOrientations={['portrait', 'landscape']}
        {...modal}
        aria-label={label}
        visible={isKept}
        onDismiss={leave}
      >
        <Below value={layer}>
          {isKept ? (
            <Appearing isSeen={isOpen} style={styles.whole}>
              <Entrance way={animationType}>
                <OldNotes value={noHeader}>{children}</OldNotes>
              </Entrance>
            </Appearing>
          ) : null}
        </Below>
      </PhoneModal>
    </View>
  );
};

type EntranceProps = { way: ModalProps['animationType']; children: ModalProps['children'] };

/** VoiceOver skips views with an opacity of 0. */
const FAINT = 0.02;

const Entrance = ({ way = 'none', children }: EntranceProps) => {
  const [progress] = useState(() => new Animated.Value(way === 'none' ? 1 : FAINT));
  useEffect(() => {
    Animated.timing(progress, { toValue: 1, duration: 200, useNativeDriver: true }).start();
  }, [progress]);
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [windowHeight, 0] });
  const look = way === 'slide' ? { transform: [{ translateY }] } : { opacity: progress };
  return <Animated.View style={[styles.whole, look]}>{children}</Animated.View>;
};

const styles = StyleSheet.create({
  whole: { flex: 1 },
  around: { position: 'absolute' },
  away: { display: 'none' },
});
