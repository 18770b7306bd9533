/*
 * Plays through the life of an encrypted group, from registering its members to removing them. The
 * caller supplies the clients through openClient and receives progress through reportStep, so this
 * code knows neither screen nor storage. The order matters: users have to be registered before
 * their cards can be found, the group must exist before others load it, and each message is
 * decrypted with the card of its sender.
 */
import type { EThree } from '../../../platform/encryption/EThree';
import type { Card, Cards } from '../../../platform/encryption/records';

/** Somebody who exists only for this demonstration */
export type DemoIdentity = { label: string; token: string; password: string };

type OpenClient = (token: string) => Promise<EThree>;

const TEXT_OF_THIRD = 'The patient is doing well now.';
const TEXT_OF_SECOND = 'OKOKOKOKOKOKOKOKOKOKOKOKKOKKOKKOOKOK!';

/**
 * slice(2) drops the leading '0.' of the fraction: 0.5 is '0.i' in base 36 and leaves 'i'. A fresh
 * id keeps a run from meeting the group of an earlier one.
 */
const newGroupId = () => `zeva-encryption-demo-room${Math.random().toString(36).slice(2)}`;

/**
 * Found cards are keyed by identity. A missing one stops the run here, with the identity in the
 * message, instead of reaching the group calls as undefined.
 */
const cardIn = (cards: Cards, { identity }: EThree): Card => {
  const card = cards[identity];
  if (!card) throw new Error(`No card of ${identity}`);
  return card;
};

/**
 * Three people register, talk in a group and leave again. Each step is reported before it begins; a
 * step that fails ends the run.
 */
export const runDemo = async (
  identities: [DemoIdentity, DemoIdentity, DemoIdentity],
  openClient: OpenClient,
  reportStep: (step: string) => void,
) => {
  reportStep('Initializing...');
  const [one, two, three] = identities.map(({ label }) => label);
  // Clients open in parallel, but Promise.all keeps the order of its input, so clients[1] belongs
  // to identities[1]. The loop below relies on that when it pairs them by index.
  const clients = await Promise.all(identities.map(({ token }) => openClient(token)));
  const [first, second, third] = clients as [EThree, EThree, EThree];

  // One person after the other, so that the reported steps don't mix.
  for (const [index, client] of clients.entries()) {
    const { label, password } = identities[index] as DemoIdentity;
    reportStep(`${label} registers...`);
    await client.register();
    reportStep(`${label} creates private key backup...`);
    await client.backupPrivateKey(password);
  }

  reportStep(`${three} is going to create a group with ${two}, ${one}...`);
  const id = newGroupId();
  // The creator looks up only the two others and is not in the list.
  const group = await third.createGroup(
    id,
    await third.findUsers([second.identity, first.identity]),
  );
  reportStep(`${three} encrypts message for the group...`);
  const fromThird = await group.encrypt(TEXT_OF_THIRD);

  reportStep(`${two} loads the group by ID from the Cloud...`);
  // This card serves twice: it names the group's creator when loading, and the sender when
  // decrypting.
  const cardOfThird = cardIn(await second.findUsers([third.identity]), third);
  const groupOfSecond = await second.loadGroup(id, cardOfThird);
  const heardBySecond = await groupOfSecond.decrypt(fromThird, cardOfThird);
  reportStep(`${two} decrypts the group message... ${heardBySecond}`);

  const fromSecond = await groupOfSecond.encrypt(TEXT_OF_SECOND);
  const groupOfFirst = await first.loadGroup(id, cardOfThird);
  const heardFromThird = await groupOfFirst.decrypt(fromThird, cardOfThird);
  // The second message has another sender, so the creator's card won't do for it.
  const cardOfSecond = cardIn(await first.findUsers([second.identity]), second);
  const heardFromSecond = await groupOfFirst.decrypt(fromSecond, cardOfSecond);
  reportStep(`${one} nghe ${three}...: ${heardFromThird}`);
  reportStep(`${one} nghe ${two} ...: ${heardFromSecond}`);

  reportStep(`${one} deletes group...`);
  await third.deleteGroup(id);
  // Takes back what the registration loop did, backup first and then the account. `as const` keeps
  // each pair a tuple, so that label and client have their own types.
  for (const [label, client] of [
    [three, third],
    [two, second],
    [one, first],
  ] as const) {
    reportStep(`${label} deletes private key backup...`);
    await client.resetPrivateKeyBackup();
    reportStep(`${label} unregisters...`);
    await client.unregister();
  }
  reportStep('Success!');
};
