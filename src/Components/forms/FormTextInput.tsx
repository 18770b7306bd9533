import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
} from 'react-native';
import { normalize } from '../../utils/normalize';
import { growing } from '../texts/growing';
import { FormField, formStyles, PLACEHOLDER_COLOR } from './FormField';

type Props = Pick<TextInputProps, 'autoFocus' | 'keyboardType' | 'maxLength' | 'value'> & {
  title?: string;
  placeHolder?: string;
  onTextChange?: (text: string) => void;
  isActive?: boolean;
};

type SingleProps = Props & {
  /** Marks what the form can't do without. */
  require?: boolean;
  /** The keyboard's own button, where nothing else has to be filled in */
  onSubmit?: () => unknown;
};

/** The field of most forms for a line of text; with an icon or a button in it, see `InputField`. */
export const TextInputSingle = ({ require: isRequired, ...field }: SingleProps) => (
  <FormTextInput {...field} isRequired={isRequired} style={styles.single} />
);

type MultilineProps = Props & { minHeight?: number };

/** For more than a line. Grows with its text, so that only the form itself scrolls. */
export const TextInputMultiline = ({ minHeight = 128, ...field }: MultilineProps) => (
  <FormTextInput {...field} isMultiline style={[styles.multiline, { minHeight }]} />
);

type InputProps = Props & {
  isRequired?: boolean;
  isMultiline?: boolean;
  onSubmit?: () => unknown;
  style: StyleProp<TextStyle>;
};

const FormTextInput = ({
  title,
  placeHolder,
  value = '',
  onTextChange,
  isActive = true,
  isRequired,
  isMultiline,
  onSubmit,
  style,
  ...input
}: InputProps) => (
  <FormField title={title} isActive={isActive} isRequired={isRequired}>
    <TextInput
      {...input}
      // Without `onTextChange` nobody holds the value, so the field is left uncontrolled.
      {...(onTextChange ? { value, onChangeText: onTextChange } : { defaultValue: value })}
      aria-label={title || placeHolder}
      placeholder={placeHolder}
      placeholderTextColor={PLACEHOLDER_COLOR}
      editable={isActive}
      onSubmitEditing={onSubmit}
      multiline={isMultiline}
      scrollEnabled={!isMultiline}
      style={[formStyles.box, formStyles.text, styles.input, style]}
    />
  </FormField>
);

const styles = StyleSheet.create({
  input: { marginBottom: 24, paddingBottom: 14, paddingTop: 16 },
  single: { height: 56 },
  multiline: { ...growing, lineHeight: normalize(24), textAlignVertical: 'top' },
});
