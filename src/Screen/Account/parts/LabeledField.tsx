/*
 * Draws a translated label above an input and hands the input the same words as its `label`, which
 * callers can't set themselves; their other props go on to the input.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { FieldLabel } from '../../../Components/forms/FieldLabel';
import { InputField } from '../../../Components/forms/InputField';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';

type Props = Omit<ComponentProps<typeof InputField>, 'label'> & { tx: TextKey };

export const LabeledField = ({ tx, ...field }: Props) => {
  const t = useText();
  return (
    <View>
      <FieldLabel tx={tx} />
      <InputField label={t(tx)} {...field} />
    </View>
  );
};
