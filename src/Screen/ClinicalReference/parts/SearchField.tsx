/*
 * A search box that keeps no text of its own. Each change goes out through onChange and shows only
 * once the parent passes it back as text. The clear button takes the same way with an empty
 * string, so the parent has a single place to handle.
 */
import { Image, StyleSheet, TextInput, View } from 'react-native';
import { IconButton } from '../../../Components/buttons/IconButton';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';

type Props = { text: string; onChange: (text: string) => void };

/**
 * The field takes the focus as soon as it is mounted. An empty text also removes the clear button,
 * so pressing it makes it disappear once the parent has followed.
 */
export const SearchField = ({ text, onChange }: Props) => {
  const t = useText();
  return (
    <View style={styles.box}>
      <Image source={Images.GRAY_SEARCH} style={styles.icon} />
      <TextInput
        autoFocus
        autoCorrect={false}
        aria-label={t('common.enterKeyword')}
        placeholder={t('common.enterKeyword')}
        placeholderTextColor={Colors.gray_500}
        value={text}
        onChangeText={onChange}
        style={styles.input}
      />
      {text ? (
        <IconButton
          icon={Images.CLEAR_INPUT}
          label={t('common.delete')}
          size={16}
          onPress={() => onChange('')}
        />
      ) : null}
    </View>
  );
};

/**
 * In a browser an input has a width of its own below which it won't shrink in a row; minWidth 0
 * lifts that, so the clear button keeps its place in a narrow box.
 */
const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    borderColor: Colors.gray_350,
    borderRadius: 10,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 8,
    marginHorizontal: 16,
    marginVertical: 12,
    paddingHorizontal: 12,
  },
  icon: { height: 20, width: 20 },
  input: {
    color: Colors.black,
    flex: 1,
    fontFamily: FontPicker.normal,
    fontSize: normalize(16),
    height: 46,
    minWidth: 0,
    // The box around it has the frame.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
