import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconTextButton } from './IconTextButton';

type Props = ComponentProps<typeof IconTextButton> & {
  /** The tab bar keeps clear of the screen's lower edge already. */
  isAboveTabs?: boolean;
};

/** Lies over the end of a list, which leaves room for it with `underButton`. */
export const FloatingButton = ({ isAboveTabs, style, ...button }: Props) => {
  const { bottom } = useSafeAreaInsets();
  const edge = isAboveTabs ? 0 : bottom;
  return <IconTextButton {...button} style={[styles.button, { bottom: 16 + edge }, style]} />;
};

export const underButton = { paddingBottom: 96 };

const styles = StyleSheet.create({
  button: { boxShadow: '0 4px 12px rgba(16, 24, 40, 0.2)', position: 'absolute', right: 16 },
});
