import {
  CommonActions,
  createNavigationContainerRef,
  StackActions,
} from '@react-navigation/native';
import { liveRooms } from './liveRooms';
import type { AppParams } from './routes';

type RouteName = keyof AppParams;

/** A route's parameters may be left out when it has none. */
type RouteArguments<Name extends RouteName> = undefined extends AppParams[Name]
  ? [params?: AppParams[Name]]
  : [params: AppParams[Name]];

/** Bound by the navigator; code outside screens opens routes through it. */
export const navigationRef = createNavigationContainerRef<AppParams>();

const dispatch = (action: Parameters<typeof navigationRef.dispatch>[0]) =>
  liveRooms.makeWay(() => {
    if (navigationRef.isReady()) navigationRef.dispatch(action);
  });

const tabs: readonly RouteName[] = [
  'WorkspaceStack',
  'MedicalReportStack',
  'ChatStack',
  'CareplanHomeStack',
  'CircleStack',
  'ConferenceStack',
];

/** Goes back to the route where it is open already, with the new parameters. */
export const navigate = <Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) => {
  // A screen above the tabs reaches them only through their bar.
  const [route, values] = tabs.includes(name) ? ['TabBar', { screen: name }] : [name, params ?? {}];
  dispatch(CommonActions.navigate(route, values, { pop: true }));
};

export const goBack = () => {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
};

/** Opens a new screen also when one of the same route is on top. */
export const push = <Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) =>
  dispatch(StackActions.push(name, params));

/** Takes the place of the top screen. From a tab, a new screen opens: the tabs themselves stay. */
export const replace = <Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) =>
  dispatch(({ routeNames }) =>
    routeNames.includes(name)
      ? StackActions.replace(name, params)
      : StackActions.push(name, params),
  );
