/*
 * Draws a bar with a back button, a centred title with an optional second line, and room for a
 * plus at the right. The screen passes what going back does, whereas the plus navigates from here.
 * The title also goes to `usePageTitle`, and the note about old content sits in the middle column,
 * so its press area covers the titles and not the buttons.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { usePageTitle } from '../../navigation/usePageTitle';
import { Colors, getColor } from '../../utils/colors';
import { LayoutConstants } from '../../utils/LayoutConstants';
import { taps } from '../../utils/taps';
import { windowWidth } from '../../utils/window';
import { IconButton } from '../buttons/IconButton';
import { PatientName } from '../texts/PatientName';
import { whiteTexts } from '../texts/whiteTexts';
import { OldNoteLine } from './OldNoteLine';

type Props = {
  /**
   * Handed to the back button as it is; the header has no way back of its own.
   */
  goback?: () => void;
  title?: string;
  /** What a screen reader says where no title is shown */
  unseenTitle?: string;
  /**
   * Drawn as a `PatientName`; an empty string leaves the line out.
   */
  subTitle?: string;
  iconRight?: boolean;
};

/** The older, blue header. Its plus opens the joining of a workspace. */
export const BackHeader = ({ goback, title, unseenTitle, subTitle, iconRight }: Props) => {
  const t = useText();
  // `||` and not `??`, so that an empty title gives way to `unseenTitle` too.
  usePageTitle(title || unseenTitle);
  const { navigate } = useOwnScreen();
  return (
    <View style={styles.bar}>
      <IconButton
        ref={taps.mayRepeat}
        icon={Images.BACKICON}
        label={t('common.back')}
        onPress={goback}
        size={windowWidth * 0.08}
        style={styles.back}
      />
      <View style={styles.titles}>
        <Text
          role="heading"
          aria-label={title ? undefined : unseenTitle}
          numberOfLines={1}
          style={styles.title}
        >
          {title}
        </Text>
        {subTitle ? (
          <PatientName numberOfLines={1} style={styles.subTitle}>
            {subTitle}
          </PatientName>
        ) : null}
        <OldNoteLine isCentred color={Colors.white} />
      </View>
      <View style={styles.end}>
        {iconRight ? (
          <IconButton
            icon={Images.CIRCLE_PLUS}
            label={t('common.add')}
            onPress={() => navigate('WorkspaceAttendScreen')}
            size={30}
          />
        ) : null}
      </View>
    </View>
  );
};

/**
 * The `end` column keeps its width without a plus, so the title stays in the same place with or
 * without it. In a bar 400 wide, with `windowWidth` 400 as well, the back button takes 68, `end`
 * 52 and the titles 280. The sheet is made once, when the module loads, so these widths don't
 * follow a later change of the window.
 */
const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    backgroundColor: getColor('main-color'),
    flexDirection: 'row',
    height: LayoutConstants.HEADER_SCREEN_HEIGHT,
    width: '100%',
  },
  back: { width: windowWidth * 0.17 },
  titles: { flex: 1 },
  end: { alignItems: 'flex-start', width: windowWidth * 0.13 },
  title: { ...whiteTexts.reading, textAlign: 'center' },
  subTitle: { ...whiteTexts.quiet, textAlign: 'center' },
});
