import AsyncStorage from '@react-native-async-storage/async-storage';
import { notifyManager, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, screen, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Alert } from 'react-native';
import type { Workspace } from '../../api/records/workspaces';
import { SendbirdAPI } from '../../platform/hospitalChat/SendbirdAPI';
import {
  SetWorkspaceAction,
  setAuthStack,
  setEcomSupplier,
  setSendBirdToken,
} from '../../store/actions';
import type { Session } from '../../store/records';
import { store } from '../../store/store';
import { queryClient } from '../../utils/queryClient';
import { useSwitchWorkspace } from './queries';

// So that `act` waits for what an answer changes.
notifyManager.setScheduler(queueMicrotask);

// What has failed is asked for again without a pause.
queryClient.setDefaultOptions({
  queries: { ...queryClient.getDefaultOptions().queries, retryDelay: 0 },
});

jest.mock('../../platform/hospitalChat/SendbirdAPI', () => ({
  SendbirdAPI: { updateMetadata: jest.fn() },
}));
const updateMetadata = jest.mocked(SendbirdAPI.updateMetadata);

const workspace = (id: number, settings: string | null = null): Workspace => ({
  id,
  settings,
  org_id: id + 100,
  name: `Workspace ${id}`,
  avatar: null,
  desc_full: null,
});
const supplier = (id: number) => ({ id, org_id: id, scope: 'organization', scope_id: id });
const envelope = (data: unknown) => ({ code: 200, status: 'success', data });
const reply = (data: unknown, status = 200) => ({ status, headers: {}, data });

const withMarket = {
  getWSServices: async (): Promise<unknown> => envelope({ ecomMk: '1' }),
  getClinicInfor: async (id: number): Promise<unknown> =>
    envelope({ ...workspace(id), organization: { id: id + 200 } }),
  getEcomSupplier: async (org: number): Promise<unknown> => reply(supplier(org)),
};

const switchHook = (endpoints: Partial<typeof withMarket>) => {
  globalThis.$rf = { getRequest: () => ({ ...withMarket, ...endpoints }) } as never;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
  );
  return renderHook(useSwitchWorkspace, { wrapper }).result;
};

const state = () => {
  const { WorkspaceReducer, authStackReducer } = store.getState();
  const { wsID, org_id, ehc_config } = WorkspaceReducer;
  return { wsID, org_id, ehc_config, supplier: authStackReducer.ecom_supplier?.id };
};

beforeEach(async () => {
  queryClient.clear();
  store.dispatch(setAuthStack({ userID: 1001 } as Session));
  store.dispatch(setSendBirdToken({ sendBirdToken: 'own', sendBirdTokenExpiresAt: 1 }));
  store.dispatch(SetWorkspaceAction(7));
  store.dispatch(setEcomSupplier(supplier(9)));
  await AsyncStorage.setItem('selectedItemsCR/1001', '[901]');
});

it('takes settings, web chat, rooms and market along', async () => {
  const hospital = workspace(1, '{"ehc_config":1}');
  const organization = { id: 201 };
  const hook = switchHook({
    getClinicInfor: async () => envelope({ ...hospital, organization }),
  });
  await act(() => hook.current.mutateAsync(hospital));
  expect(state()).toEqual({ wsID: 1, org_id: 101, ehc_config: true, supplier: 201 });
  expect(updateMetadata).toHaveBeenCalledWith({ id: 1001, key: 'own' }, 1);
  expect(await AsyncStorage.getItem('selectedItemsCR/1001')).toBeNull();
});

const refuse = async () => {
  throw new Error('refused');
};

it.each<[string, Partial<typeof withMarket>, isComplete: boolean]>([
  ['is switched off', { getWSServices: async () => envelope({}) }, true],
  ['is unknown to the server', { getWSServices: async () => reply({}) }, true],
  ['cannot be asked for', { getWSServices: refuse }, false],
  ['has no workspace', { getClinicInfor: async () => reply({}) }, false],
  ['has an empty supplier', { getEcomSupplier: async () => reply('') }, false],
])(
  'never keeps the shop of the former one when its market %s',
  async (_, endpoints, isComplete) => {
    const hook = switchHook(endpoints);
    const isDone = await act(() =>
      hook.current.mutateAsync(workspace(1)).then(
        () => true,
        () => false,
      ),
    );
    expect(isDone).toBe(isComplete);
    expect(state()).toEqual({ wsID: 1, org_id: 101, ehc_config: false, supplier: undefined });
  },
);

it('says that the market is missing also when the doctor has left the list', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  const hook = switchHook({ getWSServices: () => Promise.reject({ response: { status: 500 } }) });
  await act(async () => hook.current.mutate(workspace(1)));
  screen.unmount();
  await waitFor(() => expect(alert).toHaveBeenCalledTimes(1));
});

it('keeps its shop when the current workspace is tapped again without a network', async () => {
  const hook = switchHook({ getWSServices: refuse });
  await act(() => expect(hook.current.mutateAsync(workspace(7))).rejects.toThrow());
  expect(state()).toMatchObject({ wsID: 7, supplier: 9 });
});

it('stays where it is when the settings cannot be read', async () => {
  const before = state();
  const hook = switchHook({});
  await act(() => expect(hook.current.mutateAsync(workspace(1, '{'))).rejects.toThrow());
  expect(state()).toEqual(before);
});

it('ends with the workspace and the market of the last of several quick taps', async () => {
  const answers: Record<number, () => void> = {};
  const hook = switchHook({
    getEcomSupplier: (org) =>
      new Promise((resolve) => {
        answers[org] = () => resolve(reply(supplier(org)));
      }),
  });
  await act(async () => hook.current.mutate(workspace(1)));
  await waitFor(() => expect(answers).toHaveProperty('201'));
  await act(async () => {
    for (const id of [2, 3]) hook.current.mutate(workspace(id));
  });
  await waitFor(() => expect(state()).toMatchObject({ wsID: 3, org_id: 103 }));
  expect(await AsyncStorage.getItem('selectedItemsCR/1001')).toBeNull();
  await AsyncStorage.setItem('selectedItemsCR/1001', '[903]');

  await act(async () => answers[201]?.());
  await waitFor(() => expect(answers).toHaveProperty('203'));
  await act(async () => answers[203]?.());
  await waitFor(() => expect(state().supplier).toBe(203));
  expect(await AsyncStorage.getItem('selectedItemsCR/1001')).toBe('[903]');
  expect(Object.keys(answers)).toEqual(['201', '203']);
  expect(updateMetadata.mock.calls.map(([, id]) => id)).toEqual([1, 3]);
});
