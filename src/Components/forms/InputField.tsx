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
import { FontPicker } from '../../Image/FontPicker';
import { type ColorName, Colors, getColor } from '../../utils/colors';
import { normalize } from '../../utils/normalize';

type Props = TextInputProps & {
  ref?: Ref<TextInputInstance>;
  label: string;
  icon?: ImageSourcePropType;
  focusColor?: ColorName;
  /** Stands at the end of the field. */
  children?: ReactNode;
};

/** A text field whose frame takes a colour while one types in it. */
export const InputField = ({
  label,
  icon,
  focusColor = 'main-color',
  children,
  onFocus,
  ...input
}: Props) => {
  const [isFocused, setFocused] = useState(false);
  return (
    <View style={[styles.frame, isFocused && { borderColor: getColor(focusColor) }]}>
      {icon ? <Image source={icon} style={styles.icon} /> : null}
      <TextInput
        aria-label={label}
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
  );
};

const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    borderColor: Colors.neutral_40,
    borderRadius: 10,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 8,
    height: 48,
    paddingHorizontal: 12,
  },
  icon: { height: 20, width: 20 },
  input: {
    color: Colors.neutral_90,
    flex: 1,
    fontFamily: FontPicker.normal,
    fontSize: normalize(16),
    height: '100%',
    minWidth: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
    padding: 0,
  },
});
