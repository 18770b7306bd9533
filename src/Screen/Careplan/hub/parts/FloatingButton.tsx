import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconTextButton } from './IconTextButton';

/** Lies over the end of a list, which leaves room for it with `underButton`. */
export const FloatingButton = (props: Omit<ComponentProps<typeof IconTextButton>, 'style'>) => {
  const { bottom } = useSafeAreaInsets();
  return <IconTextButton {...props} style={[styles.button, { bottom: 16 + bottom }]} />;
};

export const underButton = { paddingBottom: 96 };

const styles = StyleSheet.create({
  button: { boxShadow: '0 4px 12px rgba(16, 24, 40, 0.2)', position: 'absolute', right: 16 },
});
