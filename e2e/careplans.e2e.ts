/*
 * Searches the list of care plans by a patient's name, opens the plan found and checks what
 * becomes of the search. The narrowed list has to survive the way back from a plan, but not a
 * change to another tab.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { journeys } from './app.ts';
import { opens } from './openScreen.ts';

const { signIn } = journeys();

test('a doctor finds a care plan by the name of the patient', async () => {
  const page = await signIn();
  const tab = (name: string) => page.getByRole('tab', { name });
  const plan = (name: string) => page.getByRole('button', { name });

  await tab('HSSK').click();
  await plan('Võ Văn Tài').waitFor();
  await page.getByRole('button', { name: 'Tìm kiếm' }).click();
  await page.getByRole('textbox', { name: 'Tìm kiếm' }).fill('liên');
  // Waiting for another patient's row to vanish proves that the search has narrowed the list.
  await plan('Võ Văn Tài').waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Đóng' }).click();
  await plan('Phan Thị Bích Liên').click();
  const params = await opens(page, 'CareplanParticipatingDetail');
  assert.ok(params.person_diseases_id && params.person_id);

  await page.goBack();
  await plan('Phan Thị Bích Liên').waitFor();
  // The count is taken only after the found row is back; on a list still empty it would be zero
  // for the wrong reason.
  assert.equal(await plan('Võ Văn Tài').count(), 0, 'the list is still narrowed');
  await tab('Chat').click();
  await tab('HSSK').click();
  await plan('Võ Văn Tài').waitFor();
});
