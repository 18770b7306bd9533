import { ScrollView } from 'react-native';
import type { FormScrollProps } from './formScrollProps';

/** A browser scrolls to the field by itself. */
export const FormScroll = ({ children, contentStyle, ...rest }: FormScrollProps) => (
  <ScrollView {...rest} keyboardShouldPersistTaps="handled" contentContainerStyle={contentStyle}>
    {children}
  </ScrollView>
);
