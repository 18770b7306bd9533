/*
 * Opens every route that `routeParams` lists, on both platforms, and gathers the faults by screen,
 * so that one broken screen doesn't hide the others.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { journeys } from '../e2e/app.ts';
import { routeParams } from '../e2e/routeParams.ts';
import { phones } from './phones.ts';

const { address } = journeys();
const { signIn } = phones(address);

/** How screens say that something went wrong */
const FAILURE = /Có lỗi xảy ra|Không tìm thấy/;

for (const platform of ['android', 'ios'] as const)
  test(`${platform}: every screen opens and closes without a fault`, async () => {
    const phone = await signIn('doctor@zeva.test', platform);
    const broken: Record<string, string> = {};
    for (const [name, params] of Object.entries(await routeParams(address()))) {
      phone.openRoute(name, params);
      try {
        await phone.settles();
        assert.doesNotMatch(phone.text, FAILURE);
        phone.check();
      } catch (fault) {
        broken[name] = String(fault);
      }
      // A dialog left open would cover the next screen. Going back to the tabs gives each screen
      // the same start.
      phone.closeDialogs();
      phone.openRoute('TabBar');
    }
    assert.deepEqual(broken, {});
  });
