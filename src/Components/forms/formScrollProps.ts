import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type FormScrollProps = { children: ReactNode; contentStyle?: StyleProp<ViewStyle> };
