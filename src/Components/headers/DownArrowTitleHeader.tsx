/*
 * Draws a white bar with an arrow at the left and a centred title, below which a patient's name
 * may stand. The arrow calls `goBack` of the own screen, so the caller passes texts and no
 * handler. The title is also what `usePageTitle` gets.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { usePageTitle } from '../../navigation/usePageTitle';
import { Colors } from '../../utils/colors';
import { taps } from '../../utils/taps';
import { IconButton } from '../buttons/IconButton';
import { PatientName } from '../texts/PatientName';
import { textStyles } from '../texts/textStyles';

/**
 * Without a title the heading and the page title are an empty string; an empty `subTitle` draws no
 * second line.
 */
type Props = { title?: string; subTitle?: string };

/** The slim header of what lies over another screen; its arrow puts it away. */
export const DownArrowTitleHeader = ({ title = '', subTitle }: Props) => {
  const t = useText();
  const { goBack } = useOwnScreen();
  usePageTitle(title);
  return (
    <View style={styles.bar}>
      <IconButton
        ref={taps.mayRepeat}
        icon={Images.ARROW_DOWN}
        label={t('common.back')}
        onPress={goBack}
        style={styles.button}
      />
      <View style={styles.titles}>
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {subTitle ? (
          <PatientName numberOfLines={1} style={styles.subTitle}>
            {subTitle}
          </PatientName>
        ) : null}
      </View>
    </View>
  );
};

/**
 * Serves as the button's side and as the right margin of the titles; both must stay equal for the
 * title to be centred in the whole bar. At a width of 360 the titles run from 48 to 312, whose
 * middle is 180.
 */
const BUTTON = 48;

const styles = StyleSheet.create({
  bar: { alignItems: 'center', backgroundColor: Colors.white, flexDirection: 'row' },
  button: { height: BUTTON, width: BUTTON },
  titles: { flex: 1, marginRight: BUTTON },
  title: { ...textStyles.heading, textAlign: 'center' },
  subTitle: { ...textStyles.strong, color: Colors.gray_500, textAlign: 'center' },
});
