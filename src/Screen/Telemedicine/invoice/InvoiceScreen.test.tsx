import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Alert, Text } from 'react-native';
import type { Invoice } from '../../../api/records/appointments';
import { changeLanguage } from '../../../i18n/i18n';
import { SetWorkspaceAction } from '../../../store/actions';
import { store } from '../../../store/store';
import { envelope, openScreen, refusal } from '../../../testing/openScreen';
import { useAppointment } from '../queries';
import InvoiceScreen from './InvoiceScreen';

jest.mock('../../../Components/pictures/PictureViewer', () => ({ PictureViewer: () => null }));
/**
 * Keeps dialogs from opening and records their title and text, which the refusal tests read.
 */
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});

/**
 * Has neither a visit nor a photo, so a test that needs one of them adds it through the changes.
 */
const unpaid: Partial<Invoice> = { id: 6501, code: 'HD1', price: 150_000, status: 1 };
const acceptTransaction = jest.fn();
const getBankAccount = jest.fn();

const open = (changes: Partial<Invoice> = {}) =>
  openScreen(
    InvoiceScreen,
    {
      getInvoice: async () => envelope({ ...unpaid, ...changes }),
      getBankAccount,
      acceptTransaction,
    },
    { id: 6501, token: 'secret' },
  );

const button = (name: string) => screen.getByRole('button', { name });
/**
 * Awaiting act lets the promises that the press starts settle before the test looks at the screen.
 */
const confirm = () => act(async () => void fireEvent.press(button('Confirm payment')));

// An empty list stands for a clinic without an account. The labels below are English, hence the
// language.
beforeEach(async () => {
  getBankAccount.mockResolvedValue(envelope({ data: [] }));
  await changeLanguage('en');
});

it.each([
  [1, null, '150.000 VNĐ', ['Remind', 'Confirm payment']],
  [2, 'transfer.png', 'Chưa thanh toán', ['Check', 'Confirm payment']],
  [3, 'transfer.png', 'Đã thanh toán', ['Check']],
] as const)(
  'with status %s and photo %s it reads %s',
  async (status, verify_photo, line, enabled) => {
    // With status 1 the price stands both in the summary and in the payment line, so getByText
    // would throw on the two matches; getAllByText accepts them.
    await open({ status, verify_photo });
    expect(screen.getAllByText(line).length).toBeGreaterThan(0);
    const names = ['Remind', 'Check', 'Confirm payment'];
    const isEnabled = (name: string) => screen.queryByRole('button', { name, disabled: false });
    // A disabled button gives null in the query and drops out of the list, so status 3 leaves only
    // "Check".
    expect(names.filter(isEnabled)).toEqual(enabled);
  },
);

it.each([
  ['the visit’s clinic, whatever workspace the doctor looks at', { clinic_id: 302 }, 302],
  ['the workspace, where the invoice names no clinic', {}, 301],
])('names the account of %s', async (_, appt, clinic_id) => {
  store.dispatch(SetWorkspaceAction(301));
  // The first read fails and the second one succeeds. A failed read must not look like a clinic
  // without an account.
  getBankAccount.mockRejectedValueOnce(refusal(500));
  getBankAccount.mockResolvedValue(envelope({ data: [{ bank_name: 'Sông Tiền' }] }));
  await open({ appt: appt as Invoice['appt'] });
  expect(screen.queryByText('No bank info')).toBeNull();
  await act(async () => fireEvent.press(button('Reload')));
  expect(screen.getByText('Bank: Sông Tiền')).toBeOnTheScreen();
  // Exactly two requests, both for the same clinic: reloading must not fall back to the workspace,
  // 301, when the visit names 302.
  expect(getBankAccount.mock.calls).toEqual([[{ clinic_id }], [{ clinic_id }]]);
});

it('says that the visit was cancelled, and reminds nobody to pay for it', async () => {
  await openScreen(
    InvoiceScreen,
    {
      // The visit's id is what makes the screen ask for the appointment at all; without it,
      // nothing counts as cancelled.
      getInvoice: async () => envelope({ ...unpaid, appt: { id: 6001 } }),
      getAppointmentDetail: () => Promise.reject(refusal(404)),
      getBankAccount,
    },
    { id: 6501, token: 'secret' },
  );
  expect(screen.getByText('This appointment no longer exists.')).toBeOnTheScreen();
  expect(button('Remind')).toBeDisabled();
  // Cancelling blocks the reminder only, as money may still have come in for the visit.
  expect(button('Confirm payment')).toBeEnabled();
});

it('says so when a confirmation is refused', async () => {
  // The invoice still has status 2 when it is read again after the refusal, so the failure stands
  // and is told once.
  acceptTransaction.mockRejectedValue(refusal(500));
  await open({ status: 2 });
  await confirm();
  expect(alert).toHaveBeenCalledTimes(1);
});

it('doesn’t call it a failure when the payment stands confirmed, by a colleague or all the same', async () => {
  const getInvoice = jest.fn(async () => envelope({ ...unpaid, status: 2 }));
  await openScreen(
    InvoiceScreen,
    { getInvoice, getBankAccount, acceptTransaction },
    { id: 6501, token: 'secret' },
  );
  acceptTransaction.mockRejectedValue(refusal(422));
  // Set only after the screen has opened with status 2, so that the read following the refusal is
  // the first to find the invoice paid.
  getInvoice.mockResolvedValue(envelope({ ...unpaid, status: 3 }));
  await confirm();
  expect(screen.getByText('Đã thanh toán')).toBeOnTheScreen();
  expect(alert).not.toHaveBeenCalled();
});

it('names the patient of a refused confirmation when the doctor has left his invoice', async () => {
  let refuse = (_: unknown) => {};
  // The promise stays open until the test calls refuse, which leaves time to go back while the
  // confirmation is under way.
  acceptTransaction.mockReturnValue(new Promise((_, reject) => (refuse = reject)));
  const { goBack } = await open({
    status: 2,
    appt: { person: { name: 'Hoa' } } as Invoice['appt'],
  });
  expect(screen.getByText('Hoa')).toBeOnTheScreen();
  await confirm();
  await goBack();
  await act(async () => refuse(refusal(500)));
  expect(alert.mock.calls).toEqual([['Confirm payment: Hoa', expect.any(String)]]);
});

const Payment = () => <Text>{`status ${useAppointment(6001).data?.invoice?.status}`}</Text>;
const steps = [Payment, InvoiceScreen];
/**
 * Each mount takes the next step and keeps it in state, so a new render doesn't move on: first the
 * appointment, then the invoice on top of it.
 */
const NextStep = () => {
  const [Screen = Payment] = useState(() => steps.shift());
  return <Screen />;
};

it('the appointment doesn’t show the former payment once that is confirmed', async () => {
  const invoice = { ...unpaid, status: 2 };
  const getAppointmentDetail = jest.fn(async () => envelope({ id: 6001, invoice }));
  acceptTransaction.mockResolvedValue(envelope(null));
  const getInvoice = async () => envelope(invoice);
  const { openAnew, goBack } = await openScreen(
    NextStep,
    { getAppointmentDetail, getInvoice, getBankAccount, acceptTransaction },
    { id: 6501, token: 'secret' },
  );
  screen.getByText('status 2');
  await openAnew();
  // From here on the server knows of the payment, so a read of the appointment that the
  // confirmation sets off gets status 3.
  getAppointmentDetail.mockResolvedValue(envelope({ id: 6001, invoice: { status: 3 } }));
  await confirm();
  // Back on the appointment, no answer comes any more.
  getAppointmentDetail.mockReturnValue(new Promise(() => {}));
  // With no further answer to come, the former status could only show up here from data that was
  // kept.
  await goBack();
  expect(screen.queryByText('status 2')).toBeNull();
});
