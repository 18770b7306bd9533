import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { FieldLabel } from '../../../../Components/forms/FieldLabel';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import type { TextKey } from '../../../../i18n/textKey';
import { useText } from '../../../../i18n/useText';

type Props = { tx: TextKey; value?: string; onPress: () => void };

/** A field whose value is chosen in a dialog. */
export const ChoiceField = ({ tx, value = '', onPress }: Props) => {
  const t = useText();
  return (
    <View>
      <FieldLabel tx={tx} />
      <Pressable
        role="button"
        aria-label={`${t(tx)}: ${value}`}
        onPress={onPress}
        style={styles.box}
      >
        <Text style={styles.value}>{value}</Text>
        <Image source={Images.ARROW_DOWN} resizeMode="contain" style={styles.arrow} />
      </Pressable>
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    borderColor: '#d2dde8',
    borderRadius: 10,
    borderWidth: 1,
    flexDirection: 'row',
    minHeight: 48,
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  value: { ...textStyles.text, flex: 1 },
  arrow: { height: 20, width: 20 },
});
