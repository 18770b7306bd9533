/*
 * Runs the real client against the real service code in one process, with a random but repeatable
 * order of acts, events and answers, and checks that both end up with the same chat. The service's
 * events queue up in told and are heard in order. Requests and answers lie in waiting and are
 * picked in any order. After the random steps both queues are emptied, and what the client holds
 * is compared with a fresh answer of the service.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setImmediate as soon } from 'node:timers/promises';
import type {
  ChannelQueryResult,
  ChatEvent,
  MessagePaging,
  Time,
} from '../../src/platform/chat/records.ts';
import { change, empty, join, leave } from './channelActs.ts';
import { addChannel } from './channels.ts';
import { edit, react, read, remove, write } from './messageActs.ts';
import { pageOf } from './queries.ts';
import { chatService, startWatching } from './service.ts';
import { idOf } from './testPhones.ts';
import { resultView } from './views.ts';

const { ChatClient } = await import('../../src/platform/chat/ChatClient.ts');

const RUNS = 100;
const STEPS = 100;

const as = (user: string) => ({ id: Number(idOf(user)), host: '' });
const [ME, LAN, PARTNER] = [as('doctor'), as('lan.pham'), as('partner')];
const PHONE = 'phone';

/** Events that are on their way to the phone, which come in order */
let told: ChatEvent[] = [];
/**
 * Stands in for the phone's socket. The callback looks up told at each event, so it also works
 * after passTunnel has put a new array there.
 */
const line = { data: { ...ME, client: PHONE }, emit: (_: 'event', e: ChatEvent) => told.push(e) };
chatService({ of: () => ({ use() {}, on() {}, sockets: new Map([[PHONE, line]]) }) } as never);

/** The same numbers from 0 to 1 for the same seed */
const numbersFrom = (seed: number) => () => {
  // The product stays far below 2^53, so it is exact. A seed of 0 would give 0 for ever, which is
  // why the runs count from 1. The result never reaches 1, so pick stays within its array.
  seed = (seed * 48_271) % 2_147_483_647;
  return seed / 2_147_483_647;
};

/** What a doctor sees of a chat */
const seen = ({ channel, members = [], messages = [], read = [] }: ChannelQueryResult) => {
  // The two sides may hold different numbers of older messages, so just the last ten are compared.
  const last = messages.slice(-10);
  // Counts how many of the last ten lie at or before the read mark, so marks that differ in time
  // but cover the same messages are equal. Without a mark the count is 0.
  const hasRead = (time?: Time) =>
    last.filter(({ created_at }) => new Date(created_at) <= new Date(time ?? 0)).length;
  return {
    name: channel.name,
    members: members.map(({ user_id }) => user_id).sort(),
    messages: last.map(({ text, type, reply_count, reaction_counts, quoted_message }) => ({
      ...{ text, type, reply_count, reaction_counts },
      quoted: quoted_message?.text,
    })),
    read: Object.fromEntries(read.map(({ user, last_read }) => [user.id, hasRead(last_read)])),
    unread: read.find(({ user }) => user.id === `${ME.id}`)?.unread_messages,
  };
};

const run = async (seed: number) => {
  const random = numbersFrom(seed);
  const pick = <Value>(values: Value[]) => values[Math.floor(random() * values.length)] as Value;

  const members = [ME, LAN, PARTNER].map(({ id }) => id);
  const group = addChannel({ id: `late-${seed}`, created_by: LAN.id, members });
  startWatching(group, ME.id, PHONE);
  // Cloned, so that later acts in the group can't change an answer that is already on its way.
  const truth = (paging?: MessagePaging): ChannelQueryResult =>
    structuredClone(resultView(group, pageOf(group, paging), [], ME));

  /** Requests that are on their way, and answers on theirs, which come in any order */
  let waiting: (() => void)[] = [];
  const client = new ChatClient(() => '');
  client.signIn({ id: `${ME.id}` }, '');
  client.rest.request = <Reply>(_: string, path: string, body?: { messages?: MessagePaging }) =>
    new Promise<Reply>((resolve) => {
      // A request takes two turns: the first fixes the answer as the group is then, the second
      // delivers it. Acts and events in between make the answer late, which is the case under
      // test.
      waiting.push(() => {
        const result = truth(body?.messages);
        const reply = path === 'channels/query' ? { channels: [result] } : result;
        waiting.push(() => resolve(reply as Reply));
      });
    });
  const channel = client.channel('messaging', group.id);

  let number = 0;
  const next = () => {
    number += 1;
    return `${number}`;
  };
  const anyone = () => pick([ME, LAN, PARTNER]);
  const any = () => pick(pageOf(group)).id;
  const say = (more = {}) => write(group, { text: next(), ...more }, anyone());
  // Even seeds start with an empty chat, where any() throws until something is said; happen
  // swallows that.
  if (seed % 2) say();
  const acts = [
    say,
    say,
    () => say({ parent_id: any() }),
    () => say({ quoted_message_id: any() }),
    () => edit(any(), { text: next() }, LAN),
    () => react(any(), pick(['like', 'love']), random() < 0.5, anyone()),
    () => remove(any(), LAN),
    () => read(group, anyone().id),
    () => change(group, { name: next() }),
    () => random() < 0.3 && empty(group),
    () => (group.members.has(PARTNER.id) ? leave : join)(group, PARTNER.id),
  ];
  const happen = () => {
    try {
      pick<() => unknown>(acts)();
    } catch {
      // Not everything is allowed, such as changing a deleted message.
    }
  };

  const hear = () => {
    const event = told.shift();
    if (event) client.dispatch(event);
  };
  const arrive = () => {
    const one = pick(waiting);
    waiting = waiting.filter((other) => other !== one);
    one?.();
  };
  const list = () => void client.queryChannels({});
  const openChat = () => void channel.watch();
  // Everything on its way is lost, events and answers alike. The list is asked for last, as its
  // request would otherwise be thrown away with the rest.
  const passTunnel = () => {
    client.closeConnection();
    for (let acts = 0; acts < 5; acts += 1) happen();
    [told, waiting] = [[], []];
    list();
  };

  list();
  const steps = [happen, happen, happen, hear, hear, hear, arrive, arrive, list, openChat];
  for (let step = 0; step < STEPS; step += 1) {
    // About two steps in a hundred are a tunnel; otherwise acts and events have three chances in
    // ten each, and arrivals two.
    pick(random() < 0.02 ? [passTunnel] : steps)();
    // Lets the client's promise callbacks run before the next step.
    await soon();
  }
  // An arriving request puts its answer into waiting, so this goes on until both queues are empty.
  // That also leaves told empty for the next run.
  while (waiting.length + told.length > 0) {
    arrive();
    hear();
    await soon();
  }

  const { data, state } = channel;
  const held = {
    channel: data,
    members: Object.values(state.members),
    messages: state.messages,
    read: Object.values(state.read),
  };
  // The seed is part of both sides, so a failure names the run to repeat.
  assert.deepEqual({ seed, ...seen(held) }, { seed, ...seen(truth()) });
};

test('in whatever order news and answers come, a chat ends up as the service has it', async () => {
  for (let seed = 1; seed <= RUNS; seed += 1) await run(seed);
});
