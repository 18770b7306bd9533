/*
 * Lays out a header row in which the title takes the spare width and the close button keeps its
 * fixed size. The title comes as a text key or as a finished string, and both are passed on to
 * TranslatedText.
 */
import { StyleSheet, View } from 'react-native';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../../Image/FontPicker';
import { Images } from '../../../../Image/Images';
import type { TextKey } from '../../../../i18n/textKey';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { normalize } from '../../../../utils/normalize';

/**
 * The caller should give tx or title: both are optional, so a header with neither compiles too.
 */
type Props = { tx?: TextKey; title?: string; onClose: () => void };

export const TitleCloseHeader = ({ tx, title, onClose }: Props) => {
  const t = useText();
  return (
    <View style={styles.bar}>
      <TranslatedText role="heading" tx={tx} text={title} numberOfLines={1} style={styles.title} />
      <IconButton
        icon={Images.CLOSE_BLACK}
        label={t('common.close')}
        onPress={onClose}
        style={styles.close}
      />
    </View>
  );
};

/**
 * The title has flex 1 and a single line, so a long one is cut off instead of pushing the button
 * out.
 */
const styles = StyleSheet.create({
  bar: { alignItems: 'center', flexDirection: 'row', minHeight: 60, paddingLeft: 16 },
  title: {
    color: Colors.neutral_90,
    flex: 1,
    fontFamily: FontPicker.Inter.bold,
    fontSize: normalize(20),
  },
  close: { height: 44, marginRight: 6, width: 44 },
});
