/*
 * Describes a scrolling form's props; of `ScrollView`'s own it takes only `refreshControl`.
 */
import type { ReactNode } from 'react';
import type { ScrollViewProps, StyleProp, ViewStyle } from 'react-native';

export type FormScrollProps = Pick<ScrollViewProps, 'refreshControl'> & {
  children: ReactNode;
  contentStyle?: StyleProp<ViewStyle>;
};
