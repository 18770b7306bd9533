import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';

/** A screen, loaded when it is first opened */
export type ScreenEntry = {
  load: () => Promise<{ default: ComponentType }>;
  options?: NativeStackNavigationOptions;
};

type Name = string | number | boolean | null | undefined;

/**
 * What a screen is about: the patient, plan, order or file that its parameters name. For the same
 * one the open screen comes back; another one is another screen, with a way back of its own.
 */
export type About<Params> = (params: Params) => Name | readonly Name[];

/** A choice that the screen below asks for; each time it is asked anew. */
export const FOR_ASKER = 'for whoever asks';

export type RouteEntry<Params> = ScreenEntry &
  ([Params] extends [undefined]
    ? { about?: undefined }
    : { about: About<Exclude<Params, undefined>> | typeof FOR_ASKER });

/** The routes of an area: a name, its parameters (from `Params`) and its screen. */
export type AreaRoutes<Params> = { [Name in keyof Params]: RouteEntry<Params[Name]> };

/** By this the navigator tells screens of one route apart. */
export const idOf = ({ about }: { about?: About<never> | typeof FOR_ASKER }) =>
  typeof about === 'function'
    ? ({ params = {} }: { params?: object }) => String(about(params as never))
    : undefined;
