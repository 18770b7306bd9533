/*
 * Fills the chat store in the page with 100000 messages, then prints how long common reads and
 * writes take on a slowed processor. It asserts nothing about the times; the figures go to the
 * console.
 */
import { test } from 'node:test';
import { journeys } from './app.ts';
import { onObjects } from './appObjects.ts';
const { signIn } = journeys();
test('times', async () => {
  const page = await signIn();
  await page.getByRole('tab', { name: /^Chat/ }).click();
  // The chat row shows that the list has come up before the store is looked for.
  await page.getByRole('button', { name: /Trương Bích Ngọc: Giường 11/ }).waitFor();
  await page.waitForTimeout(1500);
  // The code is pasted into a function run in the page, where it can use store, session, client
  // and time. The wanted object is known by its own follow and forget.
  const run = (code: string) => onObjects<string>(page, 'Object.prototype', `async function () {
      const opened = this.find((part) => Object.hasOwn(part, 'follow') && Object.hasOwn(part, 'forget'));
      const { store } = opened.getState(); const { session } = store; const { client } = session;
      const time = async (n, f) => { const t = performance.now(); const v = await f(); return n + ' ' + Math.round(performance.now() - t) + ' ms ' + (v ?? ''); };
      ${code} }`);
  // 200 batches of 500 run from m0 to m99999, one minute apart, by 40 senders in turn.
  console.log(await run(`
     const cid = 'messaging:toan-vien'; const text = 'x'.repeat(300);
     const out = [];
     out.push(await time('write 100000', async () => { for (let i = 0; i < 200; i++) await session.write((w) => w.upsertMessages(Array.from({length: 500}, (_, k) => { const n = i*500+k; const t = new Date(Date.UTC(2020,0,1) + n*60000).toISOString();
       return { id: 'm' + n, cid, type: 'regular', text, user: { id: String(1000 + n % 40), name: 'N' + n % 40 }, created_at: t, updated_at: t, attachments: [], latest_reactions: [], reaction_counts: {} }; }))); }));
     return out.join('\\n');`));
  const debug = await page.context().newCDPSession(page);
  // Slows the processor fourfold, after the filling, which thus runs at full speed.
  await debug.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  // Each older page starts before the first message held, so the messages must be in order of age,
  // oldest first.
  const again = `
     const channel = client.channel('messaging', 'toan-vien');
     const out = [];
     out.push(await time('page of it', () => store.loadMessages(channel)));
     for (let i = 0; i < 3; i++) out.push(await time('older page', () => store.loadMessages(channel, { id_lt: channel.state.messages[0].id })));
     out.push(await time('list', async () => (await session.reads.getChannels(await session.reads.getAllChannelIds(), 1)).length));
     out.push(await time('events', async () => session.write((w) => w.upsertMessages(channel.state.messages.slice(0, 25)))));
     out.push(await time('one message', async () => session.write((w) => w.upsertMessages(channel.state.messages.slice(0, 1)))));
     return out.join('\\n');`;
  console.log(await run(again)); console.log(await run(again));
});
