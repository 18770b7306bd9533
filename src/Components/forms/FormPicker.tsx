/*
 * Shows a value in a box that looks like a text field but only reacts to a press. It doesn't open
 * or choose anything itself: `onPress` leads to the choice, and the caller passes the result back
 * as `value`.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { Images } from '../../Image/Images';
import { normalize } from '../../utils/normalize';
import { Touchable } from '../buttons/Touchable';
import { FormField, formStyles, PLACEHOLDER_COLOR } from './FormField';

type Props = {
  title?: string;
  placeHolder?: string;
  /**
   * An empty string counts as no value: the placeholder then stands in the box, in its paler
   * colour. A screen reader hears the same, as in "Day: Choose" for a title "Day" and a
   * placeholder "Choose".
   */
  value?: string;
  onPress?: () => void;
  isActive?: boolean;
  /** Marks what the form can't do without. */
  require?: boolean;
};

/** A field whose value is chosen on a screen of its own. */
export const FormPicker = ({
  title,
  placeHolder,
  value,
  onPress,
  isActive = true,
  require: isRequired,
}: Props) => (
  <FormField title={title} isActive={isActive} isRequired={isRequired}>
    <Touchable
      aria-label={[title, value || placeHolder].filter(Boolean).join(': ')}
      disabled={!isActive}
      onPress={() => onPress?.()}
      style={[formStyles.box, styles.box]}
    >
      <Text style={[formStyles.text, styles.value, !value && styles.empty]}>
        {value || placeHolder}
      </Text>
      <Image source={Images.RIGHT_B} resizeMode="contain" style={styles.chevron} />
    </Touchable>
  </FormField>
);

/**
 * The box has a least height rather than a fixed one, so a value that wraps makes it taller.
 */
const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 16,
    minHeight: 56,
    marginBottom: 16,
    paddingVertical: 12,
  },
  value: { flex: 1, lineHeight: normalize(24) },
  empty: { color: PLACEHOLDER_COLOR },
  chevron: { height: 24, width: 24 },
});
