/*
 * A search field with a button beside it, focused as soon as it appears. The text lives in the
 * parent: typing goes out through `onTextChange` and comes back as `keyword`, and the button calls
 * `onPress` without arguments, so the parent searches for the keyword it holds.
 */
import { Image, StyleSheet, TextInput, View } from 'react-native';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';

type Props = {
  keyword: string;
  onTextChange: (text: string) => void;
  onPress: () => void;
  placeholder: string;
};

/**
 * An empty keyword disables the button and greys it. A single space counts as text here, so the
 * button is enabled then. The placeholder doubles as the field's accessible name, because it
 * vanishes from view once something is typed.
 */
export const SearchBarInput = ({ keyword, onTextChange, onPress, placeholder }: Props) => {
  const t = useText();
  return (
    <View style={styles.bar}>
      <TextInput
        autoFocus
        aria-label={placeholder}
        placeholder={placeholder}
        placeholderTextColor={Colors.gray_400}
        value={keyword}
        onChangeText={onTextChange}
        style={styles.input}
      />
      <Touchable
        aria-label={t('common.search')}
        disabled={!keyword}
        onPress={onPress}
        style={[styles.button, !keyword && styles.grey]}
      >
        <Image source={Images.GRAY_SEARCH} tintColor={Colors.white} style={styles.icon} />
      </Touchable>
    </View>
  );
};

/**
 * Field and button are both 48 high, so they line up in the row.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: 8, padding: 16 },
  input: {
    ...textStyles.text,
    borderColor: Colors.gray_350,
    borderRadius: 10,
    borderWidth: 1,
    flex: 1,
    height: 48,
    paddingHorizontal: 12,
  },
  button: {
    alignItems: 'center',
    backgroundColor: Colors.blue_5,
    borderRadius: 10,
    height: 48,
    justifyContent: 'center',
    width: 48,
  },
  grey: { backgroundColor: Colors.gray_395 },
  icon: { height: 24, width: 24 },
});
