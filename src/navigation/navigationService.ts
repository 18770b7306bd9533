import {
  CommonActions,
  createNavigationContainerRef,
  StackActions,
} from '@react-navigation/native';
import { liveRooms } from './liveRooms';

export type AppParams = ReactNavigation.RootParamList;
export type RouteName = keyof AppParams;

/** A route's parameters may be left out when it has none. */
export type RouteArguments<Name extends RouteName> = undefined extends AppParams[Name]
  ? [params?: AppParams[Name]]
  : [params: AppParams[Name]];

/** Bound by the navigator; code outside screens opens routes through it. */
export const navigationRef = createNavigationContainerRef();

const dispatch = (action: Parameters<typeof navigationRef.dispatch>[0]) =>
  liveRooms.makeWay(() => {
    if (navigationRef.isReady()) navigationRef.dispatch(action);
  });

/** The tabs that are opened by their names. None has parameters. */
const tabs = {
  WorkspaceStack: undefined,
  MedicalReportStack: undefined,
  ChatStack: undefined,
  CareplanHomeStack: undefined,
  CircleStack: undefined,
  ConferenceStack: undefined,
};

export type TabParams = typeof tabs;

/**
 * A parameter that is a function means that the screen is a picker. Each caller then gets its own
 * one, so the answer reaches the form that asked.
 */
export const isQuestion = (params: object) =>
  Object.values(params).some((value) => typeof value === 'function');

const openAction = <Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) => {
  // Tabs can be opened only through the tab bar's own route.
  const [route, values] = name in tabs ? ['TabBar', { screen: name }] : [name, params ?? {}];
  return CommonActions.navigate(route, values, { pop: !isQuestion(values) });
};

/**
 * Opens a screen. If it is already open for the same record (see `about` in the routes), goes back
 * to it and updates its parameters; for another record it opens once more on top.
 */
export const navigate = <Name extends RouteName>(name: Name, ...params: RouteArguments<Name>) =>
  dispatch(openAction(name, ...params));

export const goBack = () => {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
};

/**
 * Replaces the current screen, or goes back to the new one if it is already open. From a tab it
 * opens on top, since tabs can't be replaced.
 */
export const replace = <Name extends RouteName>(name: Name, ...params: RouteArguments<Name>) =>
  dispatch(({ routeNames }) =>
    routeNames.includes(name) ? StackActions.popTo(name, ...params) : openAction(name, ...params),
  );
