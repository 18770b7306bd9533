import axios, { AxiosError } from 'axios';
import { NETWORK_ERROR } from '../utils/isNetworkFailure';

/** A web page, or an answer that breaks off: a whole one would no longer be a text here. */
const UNREADABLE = /^\s*(<!|<html|[{[])/i;

/**
 * A proxy, or the sign-in page of a hospital's Wi-Fi, may answer in a server's place, and say 200. As
 * after a lost connection, nobody knows whether the server has done what was asked.
 */
const refuseUnreadable = (data: unknown, _: unknown, status = 200) => {
  if (status < 300 && typeof data === 'string' && UNREADABLE.test(data))
    throw new AxiosError(NETWORK_ERROR, AxiosError.ERR_NETWORK);
  return data;
};

axios.defaults.transformResponse = [
  axios.defaults.transformResponse ?? [],
  refuseUnreadable,
].flat();
