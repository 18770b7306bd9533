import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';

/** A screen, loaded when it is first opened */
export type ScreenEntry = {
  load: () => Promise<{ default: ComponentType }>;
  options?: NativeStackNavigationOptions;
  /** On a computer it fills the window: a room or a document, where each pixel counts. */
  isWide?: true;
  /**
   * It belongs to the workspace that its `clinic_id` names, or in which it was opened, also once the doctor
   * has chosen another.
   */
  isOfWorkspace?: true;
};

type Name = string | number | boolean | null | undefined;

/**
 * The id of the record that a screen shows, from its parameters. Navigating to the same record goes
 * back to the open screen; another record gets a screen of its own.
 */
export type About<Params> = (params: Params) => Name | readonly Name[];

/** For pickers, which belong to the screen that opened them: always a new screen. */
export const FOR_ASKER = 'for whoever asks';

export type RouteEntry<Params> = ScreenEntry &
  ([Params] extends [undefined]
    ? { about?: undefined }
    : { about: About<Exclude<Params, undefined>> | typeof FOR_ASKER });

/** The routes of an area: a name, its parameters (from `Params`) and its screen. */
export type AreaRoutes<Params> = { [Name in keyof Params]: RouteEntry<Params[Name]> };

/** For the navigator's `getId`, by which it tells screens of one route apart */
export const idOf = ({ about }: { about?: About<never> | typeof FOR_ASKER }) =>
  typeof about === 'function'
    ? ({ params = {} }: { params?: object }) => String(about(params as never))
    : undefined;
