/*
 * Opens an order with faked requests and checks what the doctor is told. `getEcomOrderDetail`
 * plays the server's record: the tests change its answer, then press a button or refetch, and look
 * at the screen, the toasts and the alerts. `Alert.alert` confirms by pressing its last button, so
 * one press on 'Cancel order' goes right through to the request.
 */
import { act, screen } from '@testing-library/react-native';
import { Alert, Linking } from 'react-native';
import type { EcomOrder } from '../../../api/records/market';
import { changeLanguage } from '../../../i18n/i18n';
import { otherTabs } from '../../../platform/tabs/otherTabs';
import { openScreen } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import { NETWORK_ERROR } from '../../../utils/isNetworkFailure';
import { queryClient } from '../../../utils/queryClient';
import { tell } from '../../../utils/tell';
import { payments } from '../payment/payments';
import OrderDetail from './OrderDetail';

jest.mock('../../../utils/tell', () => ({ tell: jest.fn() }));
// Says yes to the question.
jest.spyOn(Alert, 'alert').mockImplementation((_, __, buttons) => buttons?.at(-1)?.onPress?.());

/**
 * The texts of the toasts so far. They add up over the presses in a test, so `not.toContain` means
 * that the text hasn't come up to that point.
 */
const told = () => jest.mocked(tell).mock.calls.map(([text]) => text);

it('never says that an order wasn’t cancelled while nobody knows', async () => {
  await changeLanguage('en');
  const order = { id: 6001, order_code: 'DH6001', status: 1 } as EcomOrder;
  const answer = (status: number) => ({ status: 200, data: { ...order, status } });
  const lost = { message: NETWORK_ERROR };
  // Unless told otherwise, reading the order succeeds with status 1 and cancelling it fails for
  // want of a network.
  const getEcomOrderDetail = jest.fn().mockResolvedValue(answer(1));
  const deleteEcomOrder = jest.fn().mockRejectedValue(lost);
  const requests = { getEcomOrderDetail, deleteEcomOrder };
  await openScreen(OrderDetail, requests, { orderId: 6001, orderCode: 'DH6001' });

  // For one read the network is gone as well, so neither the cancelling nor the order's state is
  // known, and no failure may be claimed.
  getEcomOrderDetail.mockRejectedValueOnce(lost);
  await press('button', 'Cancel order');
  expect(deleteEcomOrder).toHaveBeenCalledTimes(1);
  expect(told()).not.toContain('Order cancellation failed');

  // Now the order can be read and still has status 1, so the failure is certain and may be told.
  await press('button', 'Cancel order');
  expect(told()).toContain('Order cancellation failed');

  // The request succeeds, but the order still reads as status 1: the answer to the request alone
  // isn't enough to announce success.
  deleteEcomOrder.mockResolvedValueOnce({ status: 200, data: null });
  await press('button', 'Cancel order');
  expect(told()).not.toContain('Cancel order successfully');

  // The order itself now reads as status 100, which brings the message of success and takes the
  // button away.
  getEcomOrderDetail.mockResolvedValue(answer(100));
  await press('button', 'Cancel order');
  expect(told()).toContain('Cancel order successfully');
  expect(screen.queryByRole('button', { name: 'Cancel order' })).toBeNull();
});

it('says whom to call for money that came for a cancelled order', async () => {
  await changeLanguage('en');
  const order = { id: 6001, order_code: 'DH6001', status: 100, payment_method: 2 };
  const answer = (change: object) => ({ status: 200, data: { ...order, ...change } });
  // Cancelled and not paid: no number to call is offered yet.
  const getEcomOrderDetail = jest.fn().mockResolvedValue(answer({ payment_status: 1 }));
  await openScreen(OrderDetail, { getEcomOrderDetail }, { orderId: 6001, orderCode: 'DH6001' });
  expect(screen.queryByRole('button', { name: 'Hotline' })).toBeNull();

  // `begin` marks a payment for this order as under way and hands back the function that ends it.
  // Meanwhile the text speaks of a charge as something that may have happened.
  const takeBack = await act(() => payments.begin(6001));
  await screen.findByText(/If your account has been charged all the same, please call 19000000/);
  await act(async () => takeBack?.());

  // Clearing forgets earlier alerts but keeps the mock's answer, so the comparison below proves
  // that exactly one alert came with the refetch.
  const shown = jest.mocked(Alert.alert).mockClear();
  getEcomOrderDetail.mockResolvedValue(answer({ payment_status: 2 }));
  await act(() => queryClient.refetchQueries());
  // One pattern for both places: the words must stand on the screen and in the alert.
  const words = /you have paid for it.* please call 19000000/;
  screen.getByText(words);
  expect(shown.mock.calls.map(([, text]) => text)).toEqual([expect.stringMatching(words)]);
  // Replaced so that the test can see the number without a dialler being opened.
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await press('button', 'Hotline');
  expect(open).toHaveBeenCalledWith('tel:19000000');

  // The payment status is still 2, but with payment method 3 the button goes away.
  getEcomOrderDetail.mockResolvedValue(answer({ payment_status: 2, payment_method: 3 }));
  await act(() => queryClient.refetchQueries());
  expect(screen.queryByRole('button', { name: 'Hotline' })).toBeNull();
});

it('tells the doctor’s other tabs that an order is paid now', async () => {
  const tellTabs = jest.spyOn(otherTabs, 'tell');
  const answer = (payment_status: 1 | 2) => ({
    status: 200,
    data: { id: 6001, order_code: 'DH6001', status: 1, payment_status },
  });
  const getEcomOrderDetail = jest.fn().mockResolvedValue(answer(1));
  await openScreen(OrderDetail, { getEcomOrderDetail }, { orderId: 6001, orderCode: 'DH6001' });
  // Forgets what opening the screen has told the tabs, so the call below must come from the change
  // from 1 to 2.
  tellTabs.mockClear();
  getEcomOrderDetail.mockResolvedValue(answer(2));
  await act(() => queryClient.refetchQueries());
  // Other keys may be named as well; the list of orders has to be among them.
  const changed = expect.arrayContaining([['get_List_Ecom_Order']]);
  expect(tellTabs).toHaveBeenCalledWith({ changed });
});
