import {
  CommonActions,
  createNavigationContainerRef,
  StackActions,
} from '@react-navigation/native';
import type { AppParams } from './routes';

type RouteName = keyof AppParams;

/** A route's parameters may be left out when it has none. */
type RouteArguments<Name extends RouteName> = undefined extends AppParams[Name]
  ? [params?: AppParams[Name]]
  : [params: AppParams[Name]];

/** Bound by the navigator; code outside screens opens routes through it. */
export const navigationRef = createNavigationContainerRef<AppParams>();

const dispatch = (action: Parameters<typeof navigationRef.dispatch>[0]) => {
  if (navigationRef.isReady()) navigationRef.dispatch(action);
};

export const navigate = <Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) =>
  dispatch(CommonActions.navigate(name, params ?? {}));

export const goBack = () => {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
};

/** Opens a new screen also when one of the same route is on top. */
export const push = <Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) =>
  dispatch(StackActions.push(name, params));

export const replace = <Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) =>
  dispatch(StackActions.replace(name, params));
