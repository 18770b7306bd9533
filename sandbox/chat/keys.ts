import type { Card, Cards } from '../../src/platform/encryption/records.ts';
import {
  clientOf,
  isColleague,
  registerColleagues,
  replacePhone,
  writerOf,
} from '../encryption/colleagues.ts';
import {
  initiatorOf,
  isInGroup,
  isRegistered,
  setChannelLookup,
} from '../encryption/keyService.ts';
import { setDoorkeeper } from '../encryption/requests.ts';
import { type Channel, channels } from './channels.ts';
import type { Message } from './messages.ts';

export const groupOf = ({ cid }: Pick<Channel, 'cid'>) => `group_${cid}`;
const identitiesOf = ({ members }: Channel) => [...members.keys()].map(String);

type Client = Awaited<ReturnType<typeof clientOf>>;

const cardOf = async ({ identity, privateKey }: Client): Promise<Card> => {
  const { publicKeyOf } = await import('../../src/platform/encryption/cipher.ts');
  return { identity, key: publicKeyOf(privateKey), earlier: [] };
};

const writeOne = async (channel: Channel, message: Message) => {
  if (!message.plain || message.text) return;
  const writer = await writerOf(String(message.author));
  const text = await (await writer.getGroup(groupOf(channel)))?.encrypt(message.plain);
  message.text ??= text;
};

const MANY = 1000;

/** The group that the sample talk of a channel was written in, by the phones of that time */
const makeSampleGroup = async (channel: Channel) => {
  const id = groupOf(channel);
  const writers = await Promise.all(identitiesOf(channel).map(writerOf));
  const cards = await Promise.all(writers.map(cardOf));
  const [owner, card] = [writers[0], cards[0]];
  if (!owner || !card) return;
  await owner.createGroup(id, Object.fromEntries(cards.map((one) => [one.identity, one])));
  // Before others come with new keys, which shut these phones out.
  await Promise.all(writers.slice(1).map((writer) => writer.loadGroup(id, card)));
  const { history, replies } = channel;
  if (history.length > MANY) return;
  for (const message of [...history.slice(0, MANY), ...replies.values()])
    await writeOne(channel, message);
};

const sampleGroups = new Map<Channel, Promise<void>>();

const sampleGroup = (channel: Channel) => {
  if (!channel.isSample) return;
  const made = sampleGroups.get(channel) ?? makeSampleGroup(channel);
  sampleGroups.set(channel, made);
  made.catch(() => sampleGroups.delete(channel));
  return made;
};

/** The group as a colleague opens it on his present phone */
const openGroup = async (channel: Channel, account: number) => {
  await sampleGroup(channel);
  const client = await clientOf(String(account));
  const id = groupOf(channel);
  const held = await client.getGroup(id);
  if (held) return held;
  await letIn(channel, String(account));
  const initiator = initiatorOf(id);
  if (initiator) return client.loadGroup(id, await client.findUsers(initiator));
  await registerColleagues(identitiesOf(channel));
  return client.createGroup(id, await client.findUsers(identitiesOf(channel)));
};

/** With the members of this moment */
export const groupForWriting = async (channel: Channel, account: number) => {
  const group = await openGroup(channel, account);
  await group.update();
  return group;
};

/** What a colleague writes now */
export const encrypt = async (channel: Channel, account: number, text: string) =>
  (await groupForWriting(channel, account)).encrypt(text);

/** What a colleague reads of a message */
export const decrypt = async (channel: Channel, account: number, { text, author }: Message) => {
  if (!text) return '';
  const group = await openGroup(channel, account);
  const client = await clientOf(String(account));
  return group.decrypt(text, await client.findUsers(String(author)));
};

/** Nothing of the sample talk is shown before its authors have encrypted it. */
export const encryptSamples = async (messages: (Message | undefined)[]) => {
  for (const message of messages) {
    const channel = channels.get(message?.cid ?? '');
    if (!message || !channel) continue;
    await sampleGroup(channel);
    await writeOne(channel, message);
    if (message.quoted) await writeOne(channel, message.quoted);
  }
};

const isKeeper = (groupId: string, member: string) =>
  isColleague(member) && isInGroup(groupId, member);

/** A colleague of the channel does it, or else the newcomer's own former phone. */
const handOver = async (channel: Channel, identity: string) => {
  const id = groupOf(channel);
  const keeper = identitiesOf(channel).find((member) => isKeeper(id, member));
  if (!keeper && !channel.isSample) return;
  const client = await (keeper ? clientOf(keeper) : writerOf(identity));
  const group = keeper ? await openGroup(channel, Number(keeper)) : await client.getGroup(id);
  await group?.add({ [identity]: await client.findUsers(identity) } satisfies Cards);
};

/** Gives the keys to whoever has joined the channel, or has a new phone. */
const letIn = async (channel: Channel, identity: string) => {
  const id = groupOf(channel);
  if (!channel.members.has(Number(identity)) || !isRegistered(identity)) return;
  await sampleGroup(channel);
  if (!initiatorOf(id) || isInGroup(id, identity)) return;
  await handOver(channel, identity).catch((failure: Error) =>
    console.warn(`Nobody lets ${identity} into ${id}:`, failure.message),
  );
};

setDoorkeeper(async (groupId, identity) => {
  const channel = channels.get(groupId.replace(/^group_/, ''));
  if (channel) await letIn(channel, identity);
});

setChannelLookup((cid) => {
  const channel = channels.get(cid);
  return (
    channel && {
      members: identitiesOf(channel),
      owner: String(channel.created_by),
      hasMessages: channel.history.length > 0,
    }
  );
});

/** His old phone has opened all groups, to write what is still to come of his sample talk. */
export const loseKey = async (account: number) => {
  for (const channel of channels.values())
    if (channel.members.has(account)) await sampleGroup(channel);
  await replacePhone(String(account));
};
