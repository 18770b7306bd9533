import assert from 'node:assert/strict';
import { test } from 'node:test';
import { journeys } from '../e2e/app.ts';
import { phones } from './phones.ts';
import { type Ask, routeParams } from './routeParams.ts';

const { address } = journeys();
const { signIn } = phones(address);

const signInToServer = async () => {
  const reply = await fetch(`${address()}/api/auth/login`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ username: 'doctor@zeva.test', password: 'zeva-sandbox' }),
  });
  const { data } = await reply.json();
  const headers = { Authorization: `Bearer ${data.access_token}` };
  const ask: Ask = async (path) => {
    const answer = await fetch(`${address()}/${path}`, { headers });
    assert.ok(answer.ok, `${path} is answered`);
    const body = await answer.json();
    let found = body.data ?? body;
    if (Array.isArray(found?.data)) found = found.data;
    return Array.isArray(found) ? found[0] : found;
  };
  return ask;
};

/** How screens say that something went wrong */
const FAILURE = /Có lỗi xảy ra|Không tìm thấy/;

for (const platform of ['android', 'ios'] as const)
  test(`${platform}: every screen opens and closes without a fault`, async () => {
    const [phone, ask] = await Promise.all([
      signIn('doctor@zeva.test', platform),
      signInToServer(),
    ]);
    const broken: Record<string, string> = {};
    for (const [name, params] of Object.entries(await routeParams(ask))) {
      phone.openRoute(name, params);
      try {
        await phone.settles();
        assert.doesNotMatch(phone.text, FAILURE);
        phone.check();
      } catch (fault) {
        broken[name] = String(fault);
      }
      phone.closeDialogs();
      phone.openRoute('TabBar');
    }
    assert.deepEqual(broken, {});
  });
