/*
 * Switches the top of a member list between a header with a search button and a field for typing a
 * name. The caller owns the text: each change goes out through `onSearch` and returns as `search`.
 * Two flags are kept here, one for which bar is shown and one for the look of the field.
 */
import { useState } from 'react';
import { Image, Pressable, StyleSheet, TextInput, View } from 'react-native';
import { IconButton } from '../../../Components/buttons/IconButton';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors, getColor } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';

type Props = { search: string; onSearch: (text: string) => void };

/** The title, or a search field in its place. Closing the field keeps the rows that it has found. */
export const MemberSearchBar = ({ search, onSearch }: Props) => {
  const t = useText();
  // Starts closed, so the title is seen first. Closing resets nothing but this flag, and the text
  // is still there on reopening.
  const [isOpen, setOpen] = useState(false);
  // Serves only the border colour of the field; the search doesn't depend on it.
  const [isFocused, setFocused] = useState(false);

  // This return has to stay below all the hooks, because React needs the same hooks in the same
  // order in each render.
  if (!isOpen)
    return (
      <HeaderCustom
        showBack
        showBorder={false}
        title={t('common.participant')}
        RightComponents={
          <IconButton
            icon={Images.GRAY_SEARCH}
            label={t('common.search')}
            onPress={() => setOpen(true)}
          />
        }
      />
    );

  // The field is mounted anew at each opening, which is why `autoFocus` works every time. The two
  // buttons differ: the cancel icon empties the text and leaves the field open, while the close
  // button hides the field and leaves the text. The placeholder vanishes once something is typed,
  // so the same words are also set as the label.
  return (
    <View style={styles.bar}>
      <View style={[styles.field, isFocused && styles.focusedField]}>
        <Image source={Images.GRAY_SEARCH} style={styles.icon} />
        <TextInput
          autoFocus
          aria-label={t('WorkspaceMemberList.namePlaceholder')}
          placeholder={t('WorkspaceMemberList.namePlaceholder')}
          placeholderTextColor={getColor('blur-gray')}
          value={search}
          onChangeText={onSearch}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          style={styles.input}
        />
        <IconButton
          icon={Images.CANCEL_IMAGE}
          label={t('common.delete')}
          onPress={() => onSearch('')}
          size={18}
        />
      </View>
      <Pressable role="button" onPress={() => setOpen(false)} style={styles.close}>
        <TranslatedText tx="common.close" style={styles.closeText} />
      </Pressable>
    </View>
  );
};

/**
 * `focusedField` only overrides the border colour and has to come after `field` in the style
 * array. In a browser, the outline width of 0 removes the input's own focus ring, for which the
 * coloured border stands in, and `minWidth: 0` lets the input shrink in a narrow row instead of
 * pushing the cancel icon out.
 */
const styles = StyleSheet.create({
  bar: { alignItems: 'center', flexDirection: 'row', height: 60, paddingLeft: 12 },
  field: {
    alignItems: 'center',
    borderColor: '#C3CAE7',
    borderRadius: 10,
    borderWidth: 1,
    flex: 1,
    flexDirection: 'row',
    gap: 8,
    paddingHorizontal: 10,
  },
  focusedField: { borderColor: Colors.blue_primary },
  icon: { height: 20, width: 20 },
  input: {
    color: Colors.neutral_90,
    flex: 1,
    fontFamily: FontPicker.normal,
    fontSize: normalize(15),
    height: 44,
    minWidth: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  close: { paddingHorizontal: 12, paddingVertical: 12 },
  closeText: { fontFamily: FontPicker.normal, fontSize: normalize(15) },
});
