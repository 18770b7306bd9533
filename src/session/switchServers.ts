import {
  SetAMPKeyAction,
  SetAwsAction,
  SetBaseURLAction,
  SetCCConfigAction,
  SetEchoAction,
  SetWebUrlAction,
} from '../store/actions';
import { store } from '../store/store';
import type { ServerSet } from '../utils/settings';

/** Points the app to another set of servers, over restarts too. */
export const switchServers = (servers: ServerSet) => {
  store.dispatch(SetBaseURLAction(servers.baseURL));
  store.dispatch(SetEchoAction(servers.echoURL));
  store.dispatch(SetWebUrlAction(servers.webURL));
  store.dispatch(SetAMPKeyAction(servers.AMPKey));
  store.dispatch(SetAwsAction(servers.awsURL));
  store.dispatch(SetCCConfigAction(servers.CCconfig));
};
