import { navigate, type RouteArguments, type RouteName } from './navigationService';

/** Opens a screen above its list, to which the way back leads. */
export const navigateVia = <Name extends RouteName>(
  list: 'ChatStack' | 'ListTopic',
  name: Name,
  ...params: RouteArguments<Name>
) => {
  navigate(list);
  navigate(name, ...params);
};
