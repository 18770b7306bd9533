/*
 * Tests the meeting and payment channels without a server. `connect` does nothing, so no socket
 * ever exists, and `whisper` only records its calls. Events are fed in by hand through `hear`, and
 * fake timers stand in for the wait before the greeting.
 */
import { BroadcastClient } from './BroadcastClient';
import { SocketChannelClient } from './ic_socket';

const session = { jwtToken: 'a', userID: 1001, doctorID: 501, name: 'Bình' };

const whisper = jest.spyOn(BroadcastClient.prototype, 'whisper').mockImplementation();
// `join` calls this whenever no socket is connected; `as never` gets past its being private.
jest.spyOn(BroadcastClient.prototype, 'connect' as never).mockImplementation();

const signedIn = () => {
  const sockets = new SocketChannelClient();
  sockets.initMDT(session, 'http://localhost');
  return sockets;
};

beforeEach(() => jest.useFakeTimers());

test('a doctor greets the room he is in after a second, not the one he has left', async () => {
  const sockets = signedIn();
  const onReady = jest.fn();
  await sockets.initMDTSocketEvent('phong-1', onReady);
  sockets.unbindEchoEvent();
  await sockets.initMDTSocketEvent('phong-2', onReady);
  // Both rooms' timers run out here, but the first finds that `sockets.room` is no longer its own
  // and stays silent.
  jest.advanceTimersByTime(1000);
  const greeting = { doctor_id: 501, id: 1001, name: 'Bình' };
  expect(whisper.mock.calls).toEqual([['twl_room.phong-2', 'joinRoom', greeting]]);
  expect(onReady).toHaveBeenCalledTimes(2);
});

test('nobody joins without a session or a room', async () => {
  const sockets = signedIn();
  await expect(sockets.initMDTSocketEvent('')).rejects.toThrow('Missing data');
  sockets.initMDT(null, 'http://localhost');
  await expect(sockets.initMDTSocketEvent('phong-1')).rejects.toThrow('Missing data');
  expect(sockets.room).toBeUndefined();
});

test('an order hears of its own payments, also beside a meeting, another order and after a new token', async () => {
  const sockets = signedIn();
  const onPaid = jest.fn();
  const payment = await sockets.initEcomPaymentSocketEvent(201, '1234', onPaid);
  const another = await sockets.initEcomPaymentSocketEvent(201, '5678', jest.fn());
  // Both orders share the channel name of organisation 201, so this must remove just the one
  // listener object.
  another.unbind();
  await sockets.initMDTSocketEvent('phong-1');
  sockets.unbindEchoEvent();
  // A new token makes a new `BroadcastClient`; `payment` stays with the old one.
  sockets.initMDT({ ...session, jwtToken: 'b' }, 'http://localhost');
  // Order numbers are compared whole and as text: 1234 and '1234' match, '12345' and `undefined`
  // don't, which makes two calls.
  for (const vpc_OrderInfo of [1234, '1234', '12345', undefined])
    payment.hear('EcomOPEvents', { data: { MetaData: { vpc_OrderInfo } } });
  payment.hear('EcomOPEvents', undefined);
  expect(onPaid).toHaveBeenCalledTimes(2);
});
