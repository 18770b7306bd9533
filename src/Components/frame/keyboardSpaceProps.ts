/*
 * Types what a component takes that wraps children and may be styled.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type KeyboardSpaceProps = { children: ReactNode; style?: StyleProp<ViewStyle> };
