/*
 * Adapts `FormScreen` to full-width sections by passing on its props with its own content and
 * button styles. These come after the caller's, so they win.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { FormScreen } from '../../../../Components/forms/FormScreen';
import { windowHeight, windowWidth } from '../../../../utils/window';

/** A form of sections, each as wide as the screen. */
export const PlanFormScreen = ({ button, ...form }: ComponentProps<typeof FormScreen>) => (
  <FormScreen
    {...form}
    button={button && { ...button, customStyle: styles.button }}
    contentStyle={styles.sections}
  />
);

/**
 * Sections bring their own padding, so gap and padding are zero here; the specific `paddingBottom`
 * still wins over `padding`.
 */
const styles = StyleSheet.create({
  sections: { gap: 0, padding: 0, paddingBottom: windowHeight * 0.05 },
  button: { alignSelf: 'center', width: windowWidth - 50 },
});
