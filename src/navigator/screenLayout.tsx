/*
 * Wraps a screen so that it fills its space and its frame knows whether it is in front, while the
 * screens that may follow it are loaded ahead.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Appearing } from '../Components/frame/Appearing';
import { useLoadedAhead } from '../Components/frame/useLoadedAhead';
import { useIsFocusedScreen } from '../navigation/useIsFocusedScreen';
import { nextScreensFrom } from './nextScreensFrom';

type Props = { route: { name: string }; children: ReactNode };

/**
 * A component of its own, because screenLayout can be called as a plain function and hooks need a
 * component to belong to.
 */
const Place = ({ route, children }: Props) => {
  useLoadedAhead(nextScreensFrom(route.name));
  return (
    <Appearing isSeen={useIsFocusedScreen()} style={styles.screen}>
      {children}
    </Appearing>
  );
};

/** Around each screen of a stack */
export const screenLayout = ({ route, children }: Props) => <Place route={route}>{children}</Place>;

const styles = StyleSheet.create({ screen: { flex: 1 } });
