/*
 * Lays out a bar in three parts: the way back or the caller's own content, the title with an
 * optional subtitle, and optional content on the right. Whether there is content on the right
 * decides the width of both sides.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { chatTexts } from '../../../chat-kit/base/chatTexts';
import { colors } from '../../../chat-kit/base/theme';
import { Icon } from '../../../chat-kit/icons/Icon';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { usePageTitle } from '../../../navigation/usePageTitle';
import { taps } from '../../../utils/taps';

type Props = {
  titleText?: string;
  subtitleText?: string;
  /** In place of the title, which still names the browser's page */
  Title?: ReactNode;
  /** In place of the way back; null leaves it out. */
  LeftContent?: ReactNode;
  /**
   * Any element given here widens both sides from 44 to 70, so a caller with nothing to show
   * should pass null.
   */
  RightContent?: ReactNode;
};

/**
 * A component of its own, so that the navigation is asked for only where the button is really
 * shown.
 */
const BackButton = () => {
  const { goBack } = useOwnScreen();
  const t = useText();
  return (
    <Pressable
      ref={taps.mayRepeat}
      role="button"
      aria-label={t('common.back')}
      onPress={goBack}
      style={styles.back}
    >
      <Icon name="GoBack" />
    </Pressable>
  );
};

/** The bar over the screens around a chat */
export const ScreenHeader = ({
  titleText,
  subtitleText,
  Title,
  LeftContent,
  RightContent,
}: Props) => {
  usePageTitle(titleText);
  // LeftContent is compared with undefined because null has a meaning of its own there; with ?? a
  // null would bring the back button in again. For Title the two are alike, and both fall back to
  // titleText.
  return (
    <View style={[styles.bar, { backgroundColor: colors.white, borderBottomColor: colors.border }]}>
      <View style={RightContent ? styles.wide : styles.side}>
        {LeftContent === undefined ? <BackButton /> : LeftContent}
      </View>
      <View style={styles.middle}>
        {Title ??
          (titleText ? (
            <Text role="heading" numberOfLines={2} style={styles.title}>
              {titleText}
            </Text>
          ) : null)}
        {subtitleText ? (
          <Text numberOfLines={1} style={chatTexts.caption}>
            {subtitleText}
          </Text>
        ) : null}
      </View>
      <View style={[RightContent ? styles.wide : styles.side, styles.right]}>{RightContent}</View>
    </View>
  );
};

/**
 * On a screen 360 wide, the padding takes 16 and the sides 88, which leaves 256 for the title.
 * With content on the right the sides take 140 and the title gets 204.
 */
const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    borderBottomWidth: 1,
    flexDirection: 'row',
    minHeight: 55,
    paddingHorizontal: 8,
  },
  // Both are alike, so that the title stands in the middle.
  side: { width: 44 },
  wide: { width: 70 },
  right: { alignItems: 'flex-end' },
  middle: { alignItems: 'center', flex: 1, gap: 3 },
  title: { ...chatTexts.heading, textAlign: 'center' },
  back: { alignItems: 'center', height: 44, justifyContent: 'center', width: 44 },
});
