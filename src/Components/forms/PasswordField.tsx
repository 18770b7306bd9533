/*
 * Wraps `InputField` with an eye button that switches between hidden and readable text. The
 * parent's props are spread before `secureTextEntry`, so they can change the capitalization but
 * not whether the text is hidden.
 */
import { useState } from 'react';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { IconButton } from '../buttons/IconButton';
import { InputField, type InputFieldProps } from './InputField';

/** Hides what is typed in it until the doctor asks to see it. */
export const PasswordField = (field: InputFieldProps) => {
  const t = useText();
  // Kept per mounted field, so a newly opened one starts hidden.
  const [isShown, setShown] = useState(false);
  return (
    <InputField autoCapitalize="none" autoCorrect={false} {...field} secureTextEntry={!isShown}>
      <IconButton
        icon={isShown ? Images.EYE : Images.BLIND}
        label={t(isShown ? 'common.hidePassword' : 'common.showPassword')}
        onPress={() => setShown(!isShown)}
      />
    </InputField>
  );
};
