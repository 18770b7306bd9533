import { type ReactNode, type Ref, useState } from 'react';
import {
  Image,
  type ImageSourcePropType,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  View,
} from 'react-native';
import type { TextKey } from '../../i18n/textKey';
import { useText } from '../../i18n/useText';
import { type ColorName, getColor } from '../../utils/colors';
import { FieldLabel } from './FieldLabel';
import { formStyles } from './FormField';

/** What the field is for: `tx` stands above it, `label` in it while it is empty. */
type Name = { tx: TextKey; label?: undefined } | { tx?: undefined; label: string };

export type InputFieldProps = TextInputProps &
  Name & {
    ref?: Ref<TextInputInstance>;
    icon?: ImageSourcePropType;
    focusColor?: ColorName;
    /** Stands at the end of the field. */
    children?: ReactNode;
  };

/**
 * A line of text with room for an icon or a button, as in the sign-in and the account; its frame takes
 * a colour while one types in it. Other forms take a `TextInputSingle`.
 */
export const InputField = ({
  tx,
  label,
  icon,
  focusColor = 'main-color',
  children,
  onFocus,
  ...input
}: InputFieldProps) => {
  const t = useText();
  const [isFocused, setFocused] = useState(false);
  return (
    <View>
      {tx ? <FieldLabel tx={tx} /> : null}
      <View style={[styles.frame, isFocused && { borderColor: getColor(focusColor) }]}>
        {icon ? <Image source={icon} style={styles.icon} /> : null}
        <TextInput
          aria-label={tx ? t(tx) : label}
          placeholder={label}
          placeholderTextColor={getColor('gray-text')}
          {...input}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={() => setFocused(false)}
          style={styles.input}
        />
        {children}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    ...formStyles.box,
    flexDirection: 'row',
    gap: 8,
    height: 56,
  },
  icon: { height: 20, width: 20 },
  input: {
    ...formStyles.text,
    flex: 1,
    height: '100%',
    padding: 0,
  },
});
