import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '../../../chat-kit/icons/Icon';
import { useTheme } from '../../../chat-kit/root/theme';
import { FontPicker } from '../../../Image/FontPicker';
import { useText } from '../../../i18n/useText';
import { goBack } from '../../../navigation/navigationService';

const HEIGHT = 55;

type Props = {
  titleText?: string;
  subtitleText?: string;
  /** In place of the title */
  Title?: ReactNode;
  /** In place of the way back; null leaves it out. */
  LeftContent?: ReactNode;
  RightContent?: ReactNode;
  /** After the screen has been left */
  onBack?: () => void;
  /** The header lies below the phone's status bar already. */
  inSafeArea?: boolean;
  style?: StyleProp<ViewStyle>;
};

const BackButton = ({ onBack }: Pick<Props, 'onBack'>) => {
  const t = useText();
  const press = () => {
    goBack();
    onBack?.();
  };
  return (
    <Pressable role="button" aria-label={t('common.back')} onPress={press} style={styles.back}>
      <Icon name="GoBack" />
    </Pressable>
  );
};

/** The bar over the screens around a chat */
export const ScreenHeader = ({
  titleText = 'Zeva Chat',
  subtitleText,
  Title,
  LeftContent,
  RightContent,
  onBack,
  inSafeArea,
  style,
}: Props) => {
  const { colors } = useTheme().theme;
  const { top } = useSafeAreaInsets();
  const inset = inSafeArea ? 0 : top;
  return (
    <View
      style={[
        styles.bar,
        { backgroundColor: colors.white, borderBottomColor: colors.border },
        { height: HEIGHT + inset, paddingTop: inset },
        style,
      ]}
    >
      <View style={styles.side}>
        {LeftContent === undefined ? <BackButton onBack={onBack} /> : LeftContent}
      </View>
      <View style={styles.middle}>
        {Title ??
          (titleText ? (
            <Text role="heading" numberOfLines={1} style={[styles.title, { color: colors.black }]}>
              {titleText}
            </Text>
          ) : null)}
        {subtitleText ? (
          <Text numberOfLines={1} style={[styles.subtitle, { color: colors.grey }]}>
            {subtitleText}
          </Text>
        ) : null}
      </View>
      <View style={[styles.side, styles.right]}>{RightContent}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: { alignItems: 'center', borderBottomWidth: 1, flexDirection: 'row', paddingHorizontal: 8 },
  side: { width: 70 },
  right: { alignItems: 'flex-end' },
  middle: { alignItems: 'center', flex: 1, gap: 3 },
  back: { alignItems: 'center', height: 44, justifyContent: 'center', width: 44 },
  title: { fontFamily: FontPicker.Inter.bold, fontSize: 16 },
  subtitle: { fontFamily: FontPicker.normal, fontSize: 12 },
});
