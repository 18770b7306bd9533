/*
 * A meeting link that reaches the app from outside while the screen asking for one is open must
 * appear on that screen.
 */
import { test } from 'node:test';
import { journeys } from '../e2e/app.ts';
import { phones } from './phones.ts';

const { address } = journeys();
const { signIn } = phones(address);

test('the screen that asks for a link to a room takes the one that the app is opened with', async () => {
  const phone = await signIn();
  phone.openRoute('QRCodeScreen');
  await phone.sees('Joining Link');
  phone.openLink('http://localhost:4000/streaming/meeting/first');
  await phone.sees('http://localhost:4000/streaming/meeting/first');
});
