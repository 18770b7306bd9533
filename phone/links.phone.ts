import { test } from 'node:test';
import { journeys } from '../e2e/app.ts';
import { phones } from './phones.ts';

const { address } = journeys();
const { signIn } = phones(address);

test('a link to a conference room opens the app where rooms are joined', async () => {
  const phone = await signIn();
  await phone.close();
  phone.openLink('http://localhost:4000/streaming/meeting/first');
  await phone.sees('http://localhost:4000/streaming/meeting/first');

  await phone.goBack();
  await phone.sees('Xin chào');
  phone.openLink('http://localhost:4000/streaming/meeting/second');
  await phone.sees('http://localhost:4000/streaming/meeting/second');
});
