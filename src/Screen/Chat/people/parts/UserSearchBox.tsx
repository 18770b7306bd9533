/*
 * Draws a search field whose text is held by the parent. Typing and the clearing button both
 * report through onChange, so the parent sees an emptied field as '' either way. The button is
 * there only while there is text.
 */
import { StyleSheet, TextInput, View } from 'react-native';
import { KitButton } from '../../../../chat-kit/composer/KitButton';
import { Icon } from '../../../../chat-kit/icons/Icon';
import { useTheme } from '../../../../chat-kit/root/theme';
import { FontPicker } from '../../../../Image/FontPicker';
import { useText } from '../../../../i18n/useText';

type Props = { text: string; onChange: (text: string) => void };

export const UserSearchBox = ({ text, onChange }: Props) => {
  const t = useText();
  const { colors } = useTheme().theme;
  return (
    <View style={[styles.box, { borderColor: colors.grey_whisper }]}>
      <Icon name="Search" pathFill={colors.grey} />
      <TextInput
        aria-label={t('common.search')}
        placeholder={t('common.search')}
        placeholderTextColor={colors.grey}
        value={text}
        onChangeText={onChange}
        style={[styles.input, { color: colors.black }]}
      />
      {text ? (
        <KitButton
          icon="CircleClose"
          label={t('common.delete')}
          color={colors.grey}
          onPress={() => onChange('')}
        />
      ) : null}
    </View>
  );
};

/**
 * The input's height of 44 is what the box of 46 leaves within its two borders of 1. With minWidth
 * 0 the input can shrink in a browser, where it would otherwise keep its own width and push the
 * button out. The outline of width 0 removes the browser's focus ring, so the box's border is the
 * only frame.
 */
const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    borderRadius: 22,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 8,
    height: 46,
    marginHorizontal: 16,
    marginVertical: 8,
    paddingLeft: 12,
  },
  input: {
    flex: 1,
    fontFamily: FontPicker.normal,
    fontSize: 14,
    height: 44,
    minWidth: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
