/*
 * Two round buttons in the lower corners that report a step of -1 or 1. They know nothing of the
 * slides: the caller works out the next one and says when turning is disabled.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';

/** What a slide leaves free at its end, so that its last lines stay clear of the buttons */
export const SLIDE_FOOT = 72;

/**
 * A step of -1 goes to the previous slide and 1 to the next.
 */
type Props = { disabled: boolean; onTurn: (step: 1 | -1) => void };

/** Turns the slide for everybody. */
export const SlideButtons = ({ disabled, onTurn }: Props) => {
  const t = useText();
  // The row spans the whole width above the slide. With box-none it takes no touches itself, so
  // the slide can still be scrolled and pressed between the buttons.
  return (
    <View pointerEvents="box-none" style={styles.buttons}>
      {([-1, 1] as const).map((step) => (
        <Pressable
          key={step}
          role="button"
          aria-label={t(step < 0 ? 'CaseSlides.previous' : 'CaseSlides.next')}
          disabled={disabled}
          onPress={() => onTurn(step)}
          style={({ pressed }) => [styles.button, (pressed || disabled) && styles.faint]}
        >
          <Image
            source={Images.NEXT}
            resizeMode="contain"
            style={[styles.arrow, step < 0 && styles.back]}
          />
        </Pressable>
      ))}
    </View>
  );
};

/**
 * The buttons reach 12 + 48 = 60 up from the bottom, so a SLIDE_FOOT of 72 leaves 12 free above
 * them. Change these sizes together.
 */
const styles = StyleSheet.create({
  buttons: {
    bottom: 12,
    flexDirection: 'row',
    justifyContent: 'space-between',
    left: 12,
    position: 'absolute',
    right: 12,
  },
  button: {
    alignItems: 'center',
    backgroundColor: Colors.blue_primary,
    borderRadius: 24,
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.4)',
    height: 48,
    justifyContent: 'center',
    width: 48,
  },
  faint: { opacity: 0.5 },
  arrow: { height: 18, tintColor: Colors.white, width: 18 },
  back: { transform: [{ rotate: '180deg' }] },
});
