/*
 * Draws a bar with rounded lower corners: a back button at the left, then the title, an optional
 * second line and the note about old content. The title comes as a text key or as plain text, and
 * is also given to `usePageTitle`. Leaving is up to the screen, through `onClose`.
 */
import { StyleSheet, View } from 'react-native';
import { Images } from '../../Image/Images';
import type { TextKey } from '../../i18n/textKey';
import { useText } from '../../i18n/useText';
import { usePageTitle } from '../../navigation/usePageTitle';
import { Colors, getColor } from '../../utils/colors';
import { taps } from '../../utils/taps';
import { IconButton } from '../buttons/IconButton';
import { PatientName } from '../texts/PatientName';
import { TranslatedText } from '../texts/TranslatedText';
import { whiteTexts } from '../texts/whiteTexts';
import { OldNoteLine } from './OldNoteLine';

/**
 * `tx` wins over `title` for the page title; the heading is handed both.
 */
type Props = { title?: string; tx?: TextKey; subTitle?: string; onClose: () => void };

/** The blue bar of the care-plan and monitoring screens. */
export default function BackTitleHeader({ title, tx, subTitle, onClose }: Props) {
  const t = useText();
  // The hook gets the translated words and not the key, so the key is resolved here first.
  usePageTitle(tx ? t(tx) : title);
  return (
    <View style={styles.bar}>
      <IconButton
        ref={taps.mayRepeat}
        icon={Images.BACK_ICON}
        label={t('common.back')}
        onPress={onClose}
        size={30}
        style={styles.back}
      />
      <View style={styles.titles}>
        <TranslatedText
          role="heading"
          numberOfLines={1}
          tx={tx}
          text={title}
          style={whiteTexts.title}
        />
        {subTitle ? (
          <PatientName numberOfLines={1} style={whiteTexts.quiet}>
            {subTitle}
          </PatientName>
        ) : null}
        <OldNoteLine color={Colors.white} />
      </View>
    </View>
  );
}

/**
 * The back button is as high as the bar, 60 by 60, so a tap at the bar's upper or lower edge still
 * reaches it. The padding at the right keeps a long title, cut to one line, off the edge.
 */
const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    backgroundColor: getColor('main-color'),
    borderBottomLeftRadius: 10,
    borderBottomRightRadius: 10,
    flexDirection: 'row',
    height: 60,
    width: '100%',
  },
  back: { height: 60, width: 60 },
  titles: { flex: 1, paddingRight: 16 },
});
