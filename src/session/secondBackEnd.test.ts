import axios from 'axios';
import { setAwsToken } from '../store/actions';
import { store } from '../store/store';
import { renewSecondBackEnd } from './secondBackEnd';

const held = { accessToken: 'old', refreshToken: 'old' };
const renewed = { accessToken: 'new', refreshToken: 'new' };

test.each([
  ['both tokens', { data: renewed }, renewed],
  ['one token', { data: { accessToken: 'new' } }, held],
  ['a refusal', { code: 4001, message: 'No' }, held],
])('a renewal that brings %s', async (_, data, expected) => {
  store.dispatch(setAwsToken(held));
  const post = jest.spyOn(axios, 'post').mockResolvedValue({ status: 200, data });
  renewSecondBackEnd();
  await new Promise(setImmediate);
  expect(post.mock.lastCall?.[1]).toEqual({ refresh_token: 'old' });
  expect(store.getState().authStackReducer.aws_token).toEqual(expected);
});

test('a renewal does not bring back the tokens of a doctor who has left', async () => {
  store.dispatch(setAwsToken(held));
  jest.spyOn(axios, 'post').mockResolvedValue({ status: 200, data: { data: renewed } });
  renewSecondBackEnd();
  store.dispatch(setAwsToken(null));
  await new Promise(setImmediate);
  expect(store.getState().authStackReducer.aws_token).toBeNull();
});
