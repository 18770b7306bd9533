import { ScrollView } from 'react-native';
import { useAppWidth } from '../../utils/useAppWidth';
import type { FormScrollProps } from './formScrollProps';

/**
 * A browser scrolls to the field by itself. Its scroll bar lies in the form's margin, so that the
 * fields end where the button below does.
 */
export const FormScroll = ({ children, contentStyle, ...rest }: FormScrollProps) => (
  <ScrollView
    {...rest}
    keyboardShouldPersistTaps="handled"
    contentContainerStyle={[{ width: useAppWidth() }, contentStyle]}
  >
    {children}
  </ScrollView>
);
