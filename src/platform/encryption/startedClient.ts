import { store } from '../../store/store';

export const storedClient = () => store.getState().EThreeReducer.ethree;

export const startedClient = () => {
  const client = storedClient();
  if (!client) throw new Error('The encryption has not started');
  return client;
};
