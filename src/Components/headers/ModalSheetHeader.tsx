/*
 * Draws a sheet's top row: an arrow that closes it, the title with an optional second line, and at
 * the right an optional text button. It holds no state: both presses go to the caller's handlers,
 * and the caller decides whether the button is there and whether it can be pressed. Title and
 * button each take a text key or plain text.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '../../Image/Images';
import type { TextKey } from '../../i18n/textKey';
import { useText } from '../../i18n/useText';
import { usePageTitle } from '../../navigation/usePageTitle';
import { getColor } from '../../utils/colors';
import { Touchable } from '../buttons/Touchable';
import { PatientName } from '../texts/PatientName';
import { TranslatedText } from '../texts/TranslatedText';
import { textStyles } from '../texts/textStyles';
import { whiteTexts } from '../texts/whiteTexts';

type Props = {
  /**
   * The arrow calls this and does nothing else; the sheet doesn't navigate back by itself.
   */
  onClose?: () => void;
  tx?: TextKey;
  /** Shown when there is no `tx`. */
  title?: string;
  subTitle?: string;
  /**
   * Must be set for the button to appear; a label or a handler alone doesn't bring it.
   */
  buttonVisible?: boolean;
  /**
   * True unless given, so a visible button stays dim and dead until the screen passes `false`, for
   * example once a form is complete.
   */
  buttonDisabled?: boolean;
  /**
   * The label as a key; `buttonText` is the plain one, empty unless given.
   */
  txButton?: TextKey;
  buttonText?: string;
  buttonOnPress?: () => void;
};

/** The top of a screen that is drawn as a sheet over the one before. */
export const ModalSheetHeader = ({
  onClose,
  tx,
  title,
  subTitle,
  buttonVisible = false,
  buttonDisabled = true,
  txButton,
  buttonText = '',
  buttonOnPress,
}: Props) => {
  const t = useText();
  // Follows the same choice as the heading: the translated `tx` if there is one, otherwise
  // `title`.
  usePageTitle(tx ? t(tx) : title);
  return (
    <View style={styles.bar}>
      <Touchable aria-label={t('common.close')} hitSlop={8} onPress={onClose} style={styles.close}>
        <Image source={Images.ARROW_DOWN} resizeMode="contain" style={styles.closeIcon} />
      </Touchable>
      <View style={styles.titles}>
        <TranslatedText
          role="heading"
          numberOfLines={1}
          tx={tx}
          text={title}
          style={textStyles.strong}
        />
        {subTitle ? (
          <PatientName numberOfLines={1} style={textStyles.quiet}>
            {subTitle}
          </PatientName>
        ) : null}
      </View>
      {buttonVisible ? (
        <Touchable
          disabled={buttonDisabled}
          hitSlop={8}
          onPress={buttonOnPress}
          style={[styles.button, buttonDisabled && styles.disabled]}
        >
          <TranslatedText tx={txButton} text={buttonText} style={whiteTexts.link} />
        </Touchable>
      ) : null}
    </View>
  );
};

/**
 * `minHeight` and not `height`, so that the row can grow when a second line or larger letters need
 * more than 48. The titles take the width that is left, which holds the button at the right edge.
 */
const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 8,
    minHeight: 48,
    paddingHorizontal: 12,
  },
  close: { alignItems: 'center', height: 44, justifyContent: 'center', width: 40 },
  closeIcon: { height: 25, width: 25 },
  titles: { flex: 1 },
  button: {
    backgroundColor: getColor('main-color'),
    borderRadius: 8,
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  disabled: { opacity: 0.5 },
});
