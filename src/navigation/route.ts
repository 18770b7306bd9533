import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';

export type RouteEntry = {
  /** Loads the screen when it is first opened; absent while nobody has built it. */
  load?: () => Promise<{ default: ComponentType }>;
  options?: NativeStackNavigationOptions;
  /** The parameter that names the record shown: another record opens above it, not in its place. */
  recordId?: string;
};

/** The routes of an area: a name, its parameters (from `Params`) and its screen. */
export type AreaRoutes<Params> = { [Name in keyof Params]: RouteEntry };

/** Parameters that the area's screens will settle. */
export type OpenParams = Record<string, unknown> | undefined;
