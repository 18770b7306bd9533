import { ic_socket } from '../../platform/sockets/ic_socket';
import { store } from '../../store/store';
import type { Service } from '../Service';

/** The channels of case meetings and payments. */
export const sockets: Service = {
  name: 'sockets',
  isLocal: true,
  follows: ({ APIReducer }) => [APIReducer.echoURL],
  start: (session) => ic_socket.initMDT(session, store.getState().APIReducer.echoURL),
  forget: () => ic_socket.initMDT(null, ''),
};
