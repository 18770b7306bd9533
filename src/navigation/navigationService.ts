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

const tabs: readonly RouteName[] = [
  'WorkspaceStack',
  'MedicalReportStack',
  'ChatStack',
  'CareplanHomeStack',
  'CircleStack',
  'ConferenceStack',
];

/** Whoever hands over a way to answer asks something, and the answer belongs to his own screen. */
const isQuestion = (params: object) =>
  Object.values(params).some((value) => typeof value === 'function');

const openAction = <Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) => {
  // A screen above the tabs reaches them only through their bar.
  const [route, values] = tabs.includes(name) ? ['TabBar', { screen: name }] : [name, params ?? {}];
  return CommonActions.navigate(route, values, { pop: !isQuestion(values) });
};

/**
 * Opens a screen. One that is open already for the same patient, plan or order comes back, with the
 * new parameters; for another one it is another screen, above the one in front.
 */
export const navigate = <Name extends RouteName>(name: Name, ...params: RouteArguments<Name>) =>
  dispatch(openAction(name, ...params));

export const goBack = () => {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
};

/**
 * Opens a screen in the place of the one in front; one that is open already comes back. From a tab,
 * a new screen opens: the tabs themselves stay.
 */
export const replace = <Name extends RouteName>(name: Name, ...params: RouteArguments<Name>) =>
  dispatch(({ routeNames }) =>
    routeNames.includes(name) ? StackActions.popTo(name, ...params) : openAction(name, ...params),
  );
