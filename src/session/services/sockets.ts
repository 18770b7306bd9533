import { ic_socket } from '../../platform/sockets/ic_socket';
import { lineHost } from '../../platform/sockets/watchLine';
import { store } from '../../store/store';
import { tellLineIsOpen } from '../../utils/tellLineIsOpen';
import type { Service } from '../Service';

/** The channels of case meetings and payments, and what all sockets tell of the network. */
export const sockets: Service = {
  name: 'sockets',
  isLocal: true,
  setUp() {
    lineHost.onOpen = tellLineIsOpen;
  },
  follows: ({ APIReducer }) => [APIReducer.echoURL],
  start: (session) => ic_socket.initMDT(session, store.getState().APIReducer.echoURL),
  forget: () => ic_socket.initMDT(null, ''),
};
