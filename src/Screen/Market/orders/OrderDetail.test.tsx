import { act, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import type { EcomOrder } from '../../../api/records/market';
import { changeLanguage } from '../../../i18n/i18n';
import { otherTabs } from '../../../platform/tabs/otherTabs';
import { openScreen } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import { NETWORK_ERROR } from '../../../utils/isNetworkFailure';
import { queryClient } from '../../../utils/queryClient';
import { tell } from '../../../utils/tell';
import OrderDetail from './OrderDetail';

jest.mock('../../../utils/tell', () => ({ tell: jest.fn() }));
// Says yes to the question.
jest.spyOn(Alert, 'alert').mockImplementation((_, __, buttons) => buttons?.at(-1)?.onPress?.());

const told = () => jest.mocked(tell).mock.calls.map(([text]) => text);

it('never says that an order wasn’t cancelled while nobody knows', async () => {
  await changeLanguage('en');
  const order = { id: 6001, order_code: 'DH6001', status: 1 } as EcomOrder;
  const answer = (status: number) => ({ status: 200, data: { ...order, status } });
  const lost = { message: NETWORK_ERROR };
  const getEcomOrderDetail = jest.fn().mockResolvedValue(answer(1));
  const deleteEcomOrder = jest.fn().mockRejectedValue(lost);
  const requests = { getEcomOrderDetail, deleteEcomOrder };
  await openScreen(OrderDetail, requests, { orderId: 6001, orderCode: 'DH6001' });

  getEcomOrderDetail.mockRejectedValueOnce(lost);
  await press('button', 'Cancel order');
  expect(deleteEcomOrder).toHaveBeenCalledTimes(1);
  expect(told()).not.toContain('Order cancellation failed');

  await press('button', 'Cancel order');
  expect(told()).toContain('Order cancellation failed');

  deleteEcomOrder.mockResolvedValueOnce({ status: 200, data: null });
  await press('button', 'Cancel order');
  expect(told()).not.toContain('Cancel order successfully');

  getEcomOrderDetail.mockResolvedValue(answer(100));
  await press('button', 'Cancel order');
  expect(told()).toContain('Cancel order successfully');
  expect(screen.queryByRole('button', { name: 'Cancel order' })).toBeNull();
});

it('tells the doctor’s other tabs that an order is paid now', async () => {
  const tellTabs = jest.spyOn(otherTabs, 'tell');
  const answer = (payment_status: 1 | 2) => ({
    status: 200,
    data: { id: 6001, order_code: 'DH6001', status: 1, payment_status },
  });
  const getEcomOrderDetail = jest.fn().mockResolvedValue(answer(1));
  await openScreen(OrderDetail, { getEcomOrderDetail }, { orderId: 6001, orderCode: 'DH6001' });
  tellTabs.mockClear();
  getEcomOrderDetail.mockResolvedValue(answer(2));
  await act(() => queryClient.refetchQueries());
  const changed = expect.arrayContaining([['get_List_Ecom_Order']]);
  expect(tellTabs).toHaveBeenCalledWith({ changed });
});
