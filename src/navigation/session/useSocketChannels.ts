import { useEffect } from 'react';
import { ic_socket } from '../../platform/sockets/ic_socket';
import { useAppSelector } from '../../store/store';

/** The channels of case meetings and payments go over the session's own socket. */
export const useSocketChannels = () => {
  const session = useAppSelector((state) => state.authStackReducer.auth_stack);
  const echoURL = useAppSelector((state) => state.APIReducer.echoURL);
  useEffect(() => ic_socket.initMDT(session, echoURL), [session, echoURL]);
};
