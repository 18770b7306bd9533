import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Card, GroupRecord, KeyService } from '../../src/platform/encryption/records.ts';
import type { BriefTicket, SignedTicket, Ticket } from '../../src/platform/encryption/tickets.ts';
import '../appModules.ts';
import { addFormerKey, keyServiceOf, setChannelLookup } from './keyService.ts';
import { memoryStorage } from './memoryStorage.ts';

const { EThree } = await import('../../src/platform/encryption/EThree.ts');
const { encrypt, encryptSigned, fingerprintOf, newKey, publicKeyOf, seal, sign } = await import(
  '../../src/platform/encryption/cipher.ts'
);
const { makeTicket } = await import('../../src/platform/encryption/makeTicket.ts');
const { KeySharing } = await import('../../src/platform/encryption/KeySharing.ts');
const { readGroupKeys } = await import('../../src/platform/encryption/groupKeys.ts');
const { changesBetween } = await import('../../src/platform/encryption/members.ts');
const { briefParts } = await import('../../src/platform/encryption/tickets.ts');

const TEXT = 'Dị ứng penicillin';

const storages = new Map<string, ReturnType<typeof memoryStorage>>();

/** The same phone again, with what it has stored, before another service */
const restart = (identity: string, service: Partial<KeyService> = {}) => {
  const storage = storages.get(identity) ?? memoryStorage();
  storages.set(identity, storage);
  return EThree.open(identity, { ...keyServiceOf(identity), ...service }, storage);
};

/** Another phone of the same person, without any keys of groups */
const newPhone = async ({ identity, privateKey }: Phone, service: Partial<KeyService> = {}) => {
  const phone = await EThree.open(
    identity,
    { ...keyServiceOf(identity), ...service },
    memoryStorage(),
  );
  await phone.keys.setPrivateKey(privateKey);
  return phone;
};

type Phone = Awaited<ReturnType<typeof restart>>;

let members: string[] = [];
setChannelLookup(() => ({ members, hasMessages: true }));

let wards = 0;

/** A channel of three who have read the same text; the last one means harm. */
const openWard = async () => {
  wards += 1;
  const id = `group_messaging:${wards}`;
  members = ['anh', 'binh', 'harm'].map((name) => `${name} ${wards}`);
  const phones = await Promise.all(members.map((member) => restart(member)));
  for (const phone of phones) await phone.register();
  const [anh, binh, harm] = phones as [Phone, Phone, Phone];
  const group = await anh.createGroup(id, await anh.findUsers(members));
  const text = await group.encrypt(TEXT);
  const reads = async (phone: Phone, ciphertext = text, author = anh) =>
    (await phone.getGroup(id))?.decrypt(ciphertext, await binh.findUsers(author.identity));
  for (const phone of [binh, harm]) {
    await phone.loadGroup(id, await phone.findUsers(anh.identity));
    assert.equal(await reads(phone), TEXT);
  }
  return { id, anh, binh, harm, group, text, reads };
};

type Change = (ticket: Ticket) => Partial<Ticket>;

const keysIn = async (id: string, author: Phone) =>
  readGroupKeys(id, (await author.service.loadGroup(id, 1))?.tickets ?? [], author);

/** The next ticket of a group as its author likes it */
const forge = async (
  id: string,
  author: Phone,
  change: Change = () => ({}),
  { privateKey } = author,
): Promise<SignedTicket> => {
  const before = await keysIn(id, author);
  const { members: present = {}, signature: last } = before.at(-1) ?? {};
  const place = { group: id, number: before.length + 1, before };
  const honest: Ticket = JSON.parse(makeTicket(place, author, present).signed.ticket);
  const content = { ...honest, ...change(honest) };
  const ticket = JSON.stringify(content);
  const parts = briefParts(id, last, content, changesBetween(present, content.members));
  return {
    ticket,
    signature: sign(['ticket', ticket], privateKey),
    brief: sign(parts, privateKey),
  };
};

/** As a service hands it out that has checked nothing */
const handOut = ({ ticket, brief }: SignedTicket, reader: string, before = {}): BriefTicket => {
  const { group: _, members: present, sealed, ...open }: Ticket = JSON.parse(ticket);
  return { ...open, changes: changesBetween(before, present), brief, sealed: sealed[reader] };
};

const without = <Value>(record: Record<string, Value>, { identity }: Phone) =>
  Object.fromEntries(Object.entries(record).filter(([name]) => name !== identity));

test('the service takes no ticket that shuts a member out, or everybody', async () => {
  const { id, anh, binh, harm, text } = await openWard();
  const stranger = await restart('stranger');
  await stranger.register();
  const strangersKey = publicKeyOf(stranger.privateKey);
  const attacks: Record<string, Change> = {
    // All phones would make a key to shut him out again, and soon the chat could take no more.
    'with a stranger': (ticket) => ({
      members: { ...ticket.members, stranger: strangersKey },
      sealed: { ...ticket.sealed, stranger: seal(newKey(), strangersKey) },
    }),
    'without a colleague': (ticket) => ({ members: without(ticket.members, anh) }),
    'without his copy': (ticket) => ({ sealed: without(ticket.sealed, anh) }),
    'with a key that is not his': ({ members: { [binh.identity]: key = '', ...others } }) => ({
      members: { ...others, [binh.identity]: key, [anh.identity]: key },
    }),
    'whose name another key has': () => ({ id: text.slice(0, 16) }),
    'whose name no text can carry': () => ({ id: 'a' }),
    'with endless copies': ({ sealed }) => ({ sealed: { ...sealed, x: 'x'.repeat(1_000_000) } }),
    'in the name of a colleague': () => ({ author: anh.identity }),
  };
  const refused = { name: 'NotAllowedError' };
  for (const [name, change] of Object.entries(attacks))
    await assert.rejects(harm.service.addTicket(id, await forge(id, harm, change)), refused, name);
  const falselySigned = await forge(id, harm, undefined, anh);
  await assert.rejects(harm.service.addTicket(id, falselySigned), refused);
  const { brief } = makeTicket({ group: id, number: 2, before: [] }, harm, {}).signed;
  await assert.rejects(harm.service.addTicket(id, { ...(await forge(id, harm)), brief }), refused);

  // Who has left may be left out.
  await assert.rejects(
    anh.getGroup(id).then((group) => group?.remove({ [harm.identity]: {} as never })),
    refused,
  );
  members = members.filter((member) => member !== harm.identity);
  await (await anh.getGroup(id))?.update();
  assert.equal((await anh.getGroup(id))?.isKnownTo([harm.identity]), false);
});

test('a card holds keys alone, for which others can seal, and not without end', async () => {
  const { binh, harm } = await openWard();
  const { key } = (await binh.findUsers(harm.identity)) as Card;
  const refused = { name: 'NotAllowedError' };
  const rubbish = ['A', 'x'].map((sign) => sign.repeat(43));
  for (const odd of [...rubbish, 'x'.repeat(1_000_000), [key], { length: 43 }])
    await assert.rejects(harm.service.replaceKey(odd as string), refused);
  const newcomer = keyServiceOf(`newcomer ${wards}`);
  for (const odd of rubbish) await assert.rejects(newcomer.register(odd), refused);
});

test('who makes the first key of a channel shuts nobody out', async () => {
  const { anh, binh, harm } = await openWard();
  const id = `group_messaging:new ${wards}`;
  const alone = await forge(id, harm);
  await assert.rejects(harm.service.addTicket(id, alone), { name: 'NotAllowedError' });

  const all = Object.fromEntries(
    [anh, binh, harm].map(({ identity, privateKey }) => [identity, publicKeyOf(privateKey)]),
  );
  const sealed = Object.fromEntries(
    Object.entries(all).map(([identity, key]) => [identity, seal(newKey(), key)]),
  );
  // The service can't see that each gets another key.
  const attacks: Record<string, Partial<Ticket>> = {
    useless: { members: all, sealed },
    unknown: { members: all, sealed, fingerprint: undefined },
  };
  for (const [name, attack] of Object.entries(attacks)) {
    const place = `${id} ${name}`;
    await harm.service.addTicket(place, await forge(place, harm, () => attack));
    const open = async (phone: Phone) => {
      const group = await phone.loadGroup(place, await phone.findUsers(harm.identity));
      await group.add(await phone.findUsers(members));
      return group;
    };
    const [ofAnh, ofBinh] = [await open(anh), await open(binh)];
    const text = await ofAnh.encrypt(TEXT);
    assert.equal(await ofBinh.decrypt(text, await binh.findUsers(anh.identity)), TEXT, name);
    assert.equal((await anh.service.loadGroup(place, 1))?.tickets.length, 2, name);
  }
});

test('the first key is also for colleagues who have all replaced theirs', async () => {
  const { anh, binh, harm } = await openWard();
  const id = `group_messaging:new ${wards}`;
  const former = { [anh.identity]: publicKeyOf(anh.privateKey) };
  for (const phone of [anh, binh]) await phone.rotatePrivateKey();
  const present = await harm.findUsers(members);
  const keys = Object.fromEntries(members.map((name) => [name, present[name]?.key ?? '']));
  const attacks = { alone: without(without(keys, anh), binh), useless: { ...keys, ...former } };
  for (const [name, list] of Object.entries(attacks)) {
    const { signed } = makeTicket({ group: id, number: 1, before: [] }, harm, list);
    await assert.rejects(harm.service.addTicket(id, signed), { name: 'NotAllowedError' }, name);
  }
  await harm.createGroup(id, present);
  assert.equal((await binh.loadGroup(id, await binh.findUsers(members))).isShutOut, false);
});

test('a first key that nobody else could be given binds nobody who has a card later', async () => {
  const [harm, anh, binh] = await Promise.all(
    ['harm', 'anh', 'binh'].map((name) => restart(`${name}, early`)),
  );
  assert.ok(harm && anh && binh);
  members = [harm, anh, binh].map(({ identity }) => identity);
  const id = 'group_messaging:early';
  await harm.register();
  const own = { [harm.identity]: publicKeyOf(harm.privateKey) };
  const lonely = await harm.createGroup(id, await harm.findUsers(members));
  const before = await lonely.encrypt(TEXT);
  const next = { group: id, number: 2, before: await keysIn(id, harm) };
  const accomplice = await restart('accomplice');
  await accomplice.register();
  for (const more of [{}, { [accomplice.identity]: publicKeyOf(accomplice.privateKey) }]) {
    const { signed } = makeTicket(next, harm, { ...own, ...more });
    await assert.rejects(harm.service.addTicket(id, signed), { name: 'NotAllowedError' });
  }

  for (const phone of [anh, binh]) await phone.register();
  const list = { ...own, [anh.identity]: publicKeyOf(anh.privateKey) };
  const { signed } = makeTicket(next, harm, list);
  await assert.rejects(harm.service.addTicket(id, signed), { name: 'NotAllowedError' });
  const open = async (phone: Phone) => {
    const group = await phone.loadGroup(id, await phone.findUsers(members));
    await group.add(await phone.findUsers(members));
    return group;
  };
  const [ofAnh, ofBinh] = [await open(anh), await open(binh)];
  const text = await ofAnh.encrypt('Chào');
  assert.equal(await ofBinh.decrypt(text, await binh.findUsers(anh.identity)), 'Chào');

  // If he means no harm, his phone hands over what he has written so far.
  await lonely.add(await harm.findUsers(members));
  await ofBinh.update();
  assert.equal(await ofBinh.decrypt(before, await binh.findUsers(harm.identity)), TEXT);
  assert.equal(await lonely.decrypt(text, await harm.findUsers(anh.identity)), 'Chào');
});

test('a phone keeps its keys whatever the service says, and reads on with what it could check', async () => {
  const { id, anh, binh, harm, group, reads } = await openWard();
  const { members: present } = (await keysIn(id, binh))[0] ?? {};
  const [alone, unsigned] = [
    await forge(id, harm, ({ members: all }) => ({ members: without(without(all, anh), binh) })),
    await forge(id, harm, undefined, anh),
  ].map((signed) => handOut(signed, binh.identity, present)) as [BriefTicket, BriefTicket];
  const asked = keyServiceOf(binh.identity);
  const later = await group.encrypt('Sau');
  const answers: Record<string, (record: GroupRecord) => GroupRecord | null> = {
    nothing: () => null,
    'no tickets': () => ({ tickets: [], left: [] }),
    'a member’s list of himself': ({ tickets }) => ({ tickets: [...tickets, alone], left: [] }),
    'a falsely signed ticket': ({ tickets }) => ({ tickets: [...tickets, unsigned], left: [] }),
    rubbish: () => ({ tickets: [{ id: 'rubbish' } as BriefTicket], left: [] }),
  };
  for (const [name, answer] of Object.entries(answers)) {
    const loadGroup: KeyService['loadGroup'] = async (...question) => {
      const record = await asked.loadGroup(...question);
      return record && answer(record);
    };
    const phone = await restart(binh.identity, { loadGroup });
    await (await phone.getGroup(id))?.update().catch(() => {});
    for (const one of [phone, await restart(binh.identity)]) {
      assert.equal(await reads(one), TEXT, name);
      assert.equal(await reads(one, later), 'Sau', name);
    }
  }
});

test('a false ticket that a careless service has stored shuts nobody out', async () => {
  const { id, anh, binh, harm, reads } = await openWard();
  const newcomer = `chi ${wards}`;
  const { members: present } = (await keysIn(id, anh))[0] ?? {};
  const stored = (await anh.service.loadGroup(id, 1))?.tickets ?? [];
  const unsigned = handOut(await forge(id, harm, undefined, anh), newcomer, present);
  stored.push(unsigned, { id: 'rubbish' } as BriefTicket);
  const careless: Partial<KeyService> = {
    loadGroup: async () => ({ tickets: [...stored], left: [] }),
    addTicket: async (_, signed) => {
      if (JSON.parse(signed.ticket).number <= stored.length)
        throw Object.assign(new Error(), { name: 'GroupTicketAlreadyExistsError' });
      stored.push(handOut(signed, newcomer, present));
    },
  };
  const chi = await restart(newcomer, careless);
  await chi.register();
  const phone = await restart(binh.identity, careless);
  await (await phone.getGroup(id))?.add(await phone.findUsers([chi.identity]));
  await chi.loadGroup(id, await chi.findUsers(anh.identity));
  assert.equal(await reads(chi), TEXT);
});

test('who seals rubbish for a colleague, or hides the history, is undone by the next one', async () => {
  const { id, anh, binh, harm, reads } = await openWard();
  const key = newKey();
  const rubbish = await forge(id, harm, ({ members: all, sealed }) => ({
    fingerprint: fingerprintOf(key),
    previous: encrypt(newKey(), key),
    sealed: {
      ...Object.fromEntries(Object.keys(sealed).map((one) => [one, seal(key, all[one] ?? '')])),
      [binh.identity]: seal(newKey(), all[binh.identity] ?? ''),
    },
  }));
  await harm.service.addTicket(id, rubbish);
  const group = await binh.getGroup(id);
  await group?.update();
  assert.equal(await reads(binh), TEXT);

  const chi = await restart(`chi ${wards}`);
  await chi.register();
  members.push(chi.identity);
  await group?.add(await binh.findUsers([chi.identity]));
  const text = (await group?.encrypt('Mới')) ?? '';
  for (const phone of [anh, chi, await newPhone(anh)]) {
    if (!(await phone.getGroup(id)))
      await phone.loadGroup(id, await phone.findUsers(binh.identity));
    assert.equal(await reads(phone, text, binh), 'Mới');
    assert.equal(await reads(phone), TEXT);
  }

  const tickets: unknown[] = [];
  for (const phone of [anh, binh, chi, anh, binh, chi, anh]) {
    await (await phone.getGroup(id))?.add(await phone.findUsers(members));
    tickets.push((await anh.service.loadGroup(id, 1))?.tickets.length);
  }
  // One of them has yet to hand over the key that the first couldn't open; then all is whole.
  assert.deepEqual([...new Set(tickets)], [4]);
});

test('what is written with a key that one colleague was given wrongly comes to him with the next', async () => {
  const { id, anh, binh, harm, group, reads } = await openWard();
  const cards = await anh.findUsers(members);
  const toSome = await forge(id, harm, ({ members: all, sealed }) => ({
    sealed: { ...sealed, [binh.identity]: seal(newKey(), all[binh.identity] ?? '') },
  }));
  await harm.service.addTicket(id, toSome);
  await group.update();
  const order = await group.encrypt('5 mg');
  const ofBinh = await binh.getGroup(id);
  for (const one of [ofBinh, group, ofBinh]) {
    await one?.update();
    await one?.add(cards);
  }
  assert.equal(await reads(binh, order), '5 mg');
});

test('nobody keeps a colleague from reading the others by giving her wrong keys again and again', async () => {
  const { id, anh, binh, harm, group, reads } = await openWard();
  const ofBinh = await binh.getGroup(id);
  const cards = await binh.findUsers(members);
  const cutOff = async (change: Partial<Ticket> = {}) => {
    const toSome = await forge(id, harm, ({ members: all, sealed }) => ({
      ...change,
      sealed: { ...sealed, [binh.identity]: seal(newKey(), all[binh.identity] ?? '') },
    }));
    await harm.service.addTicket(id, toSome);
    await group.update();
  };
  const authors = async () =>
    ((await anh.service.loadGroup(id, 1))?.tickets ?? []).map(({ author }) => author);

  await cutOff();
  assert.equal(await reads(binh, await group.encrypt('5 mg')), '5 mg');
  await ofBinh?.add(cards);
  assert.equal((await authors()).length, 2, 'what nobody needs is left alone');

  // He says that he lacks the one before. That could be true: so each writes with his own.
  members.push(`chi ${wards}`);
  const chi = await restart(`chi ${wards}`);
  await chi.register();
  await (await harm.getGroup(id))?.add(await harm.findUsers(members));
  for (const order of ['10 mg', '15 mg', '20 mg']) {
    await cutOff({ previous: undefined });
    await ofBinh?.add(cards);
    await cutOff({ previous: undefined });
    assert.equal(await reads(binh, await group.encrypt(order)), order);
  }
  const honest = (await authors()).filter((author) => author !== harm.identity);
  assert.deepEqual(honest, [anh.identity, anh.identity], 'one key of his own is enough');
});

test('who gets a wrong key with a newcomer reads all once a colleague has opened the chat, or answered', async () => {
  const repeats = ['never', 'before she asks', 'after she has asked'];
  for (const [isAnswered, repeated] of repeats.flatMap((one) =>
    [false, true].map((is) => [is, one]),
  )) {
    const { id, anh, binh, harm, group, reads } = await openWard();
    const chi = await restart(`chi ${wards}`);
    await chi.register();
    members.push(chi.identity);
    const cards = await harm.findUsers(members);
    const keys = Object.fromEntries(members.map((name) => [name, cards[name]?.key ?? '']));
    const toSome = await forge(id, harm, ({ sealed }) => ({
      members: keys,
      sealed: {
        ...sealed,
        [chi.identity]: seal(newKey(), keys[chi.identity] ?? ''),
        [binh.identity]: seal(newKey(), keys[binh.identity] ?? ''),
      },
    }));
    await harm.service.addTicket(id, toSome);
    await group.update();
    const order = await group.encrypt('5 mg');
    const repeat = async () => {
      const again = await forge(id, harm, ({ sealed }) => ({
        sealed: { ...sealed, [binh.identity]: seal(newKey(), keys[binh.identity] ?? '') },
      }));
      await harm.service.addTicket(id, again);
    };
    if (repeated === 'before she asks') await repeat();
    const ofBinh = await binh.getGroup(id);
    await assert.rejects(reads(binh, order));
    if (repeated === 'after she has asked') await repeat();
    if (isAnswered) {
      const question = (await ofBinh?.encrypt('?')) ?? '';
      assert.equal(await reads(anh, question, binh), '?');
      assert.equal(await reads(binh, await group.encrypt('Đợi')), 'Đợi');
    } else {
      const channel = {
        cid: id.slice('group_'.length),
        state: { members: Object.fromEntries(members.map((member) => [member, {}])) },
      };
      await new KeySharing(anh, { groupOf: async () => group }).share(channel, () => {});
    }
    assert.equal(await reads(await restart(binh.identity), order), '5 mg');
  }
});

test('nobody keeps a colleague from writing by making keys faster than her phone can', async (t) => {
  const { id, anh, binh, harm, reads } = await openWard();
  const hide = async () => {
    const toSome = await forge(id, harm, ({ members: all, sealed }) => ({
      previous: undefined,
      sealed: { ...sealed, [anh.identity]: seal(newKey(), all[anh.identity] ?? '') },
    }));
    await harm.service.addTicket(id, toSome);
  };
  await hide();
  t.mock.timers.enable({ apis: ['Date', 'setTimeout'], now: Date.now() });
  let tries = 0;
  const service = keyServiceOf(binh.identity);
  const slow = await restart(binh.identity, {
    addTicket: async (...ticket) => {
      tries += 1;
      if (tries < 20) await hide();
      t.mock.timers.tick(1000);
      await service.addTicket(...ticket);
    },
  });
  const group = await slow.getGroup(id);
  await group?.update();
  const order = (await group?.encrypt('Ngưng heparin')) ?? '';
  assert.ok(tries < 10, `${tries}`);
  assert.equal(await reads(anh, order, binh), 'Ngưng heparin');
});

test('two members don’t make a colleague’s phone ask on and on for keys that she lacks', async () => {
  const { id, anh, binh, harm, reads } = await openWard();
  for (let round = 0; round < 20; round += 1) {
    const toSome = await forge(id, harm, ({ members: all, sealed }) => ({
      sealed: { ...sealed, [binh.identity]: seal(newKey(), all[binh.identity] ?? '') },
    }));
    await harm.service.addTicket(id, toSome);
    const { id: newest = '', key = '' } = (await keysIn(id, anh)).at(-1) ?? {};
    const parts = ['text', id, newest, anh.identity];
    const text = newest + encryptSigned(TEXT, parts, anh.privateKey, key);
    await assert.rejects(reads(binh, text));
  }
  const authors = (await keysIn(id, anh)).map(({ author }) => author);
  assert.equal(authors.filter((author) => author === binh.identity).length, 1);
});

test('a silent service holds up one text, where somebody says that he lacks a key, and not the next ones', async (t) => {
  const { id, anh, binh, harm, reads } = await openWard();
  await harm.service.addTicket(id, await forge(id, harm, () => ({ previous: undefined })));
  await (await binh.getGroup(id))?.update();
  const phone = await restart(binh.identity, { loadGroup: () => new Promise(() => {}) });
  const group = await phone.getGroup(id);
  t.mock.timers.enable({ apis: ['Date', 'setTimeout'], now: Date.now() });
  const first = group?.encrypt('Ngưng heparin');
  t.mock.timers.tick(5000);
  assert.equal(await reads(anh, await first, binh), 'Ngưng heparin');
  assert.equal(await reads(anh, await group?.encrypt('Ngay'), binh), 'Ngay');
});

test('who is let in later reads all, whatever a member calls his key', async () => {
  const { id, anh, binh, harm, group, reads } = await openWard();
  await harm.service.addTicket(id, await forge(id, harm, () => ({ id: '__defineGetter__' })));
  await group.update();
  const order = await group.encrypt('5 mg');
  const chi = await restart(`chi ${wards}`);
  await chi.register();
  members.push(chi.identity);
  await group.add(await anh.findUsers([chi.identity]));
  await chi.loadGroup(id, await chi.findUsers(anh.identity));
  for (const phone of [binh, chi]) {
    assert.equal(await reads(phone), TEXT);
    assert.equal(await reads(phone, order), '5 mg');
  }
});

test('who hides the history again and again doesn’t fill the chat with the keys that undo it', async () => {
  const { id, anh, binh, harm, group, reads } = await openWard();
  const cards = await anh.findUsers(members);
  const ofBinh = await binh.getGroup(id);
  const rounds = 20;
  for (let round = 0; round < rounds; round += 1) {
    await harm.service.addTicket(id, await forge(id, harm, () => ({ previous: undefined })));
    for (const one of [group, ofBinh]) {
      await one?.update();
      await one?.add(cards);
    }
  }
  const count = async () => (await anh.service.loadGroup(id, 1))?.tickets.length;
  // The first one, and Bình's
  assert.equal(await count(), rounds + 2);

  const phone = await newPhone(binh);
  await phone.loadGroup(id, await phone.findUsers(anh.identity));
  assert.equal(await reads(phone), TEXT);
  const sizes: number[] = [];
  for (const name of ['chi', 'dung']) {
    const newcomer = await restart(`${name} ${wards}`);
    await newcomer.register();
    members.push(newcomer.identity);
    await ofBinh?.add(await binh.findUsers([newcomer.identity]));
    await newcomer.loadGroup(id, await newcomer.findUsers(anh.identity));
    assert.equal(await reads(newcomer), TEXT);
    const { tickets = [] } = (await binh.service.loadGroup(id, 1)) ?? {};
    sizes.push(JSON.stringify(tickets.at(-1)).length);
  }
  assert.ok((sizes[1] ?? 0) < 1000, `${sizes}`);
});

test('a service that invents an earlier key, or takes a former member back, gains nothing by it', async () => {
  const { id, anh, binh, harm, group } = await openWard();
  const held = await keysIn(id, harm);
  const tickets = (await binh.service.loadGroup(id, 1))?.tickets ?? [];
  const invented = newKey();
  addFormerKey(anh.identity, publicKeyOf(invented));
  const card = await binh.findUsers(anh.identity);
  assert.equal(card.changed, true);
  assert.equal((await binh.findUsers(anh.identity)).changed, true, 'until the doctor is told');
  const person = { identity: anh.identity, privateKey: invented };
  const list = {
    [anh.identity]: publicKeyOf(invented),
    [binh.identity]: publicKeyOf(binh.privateKey),
  };
  const { signed } = makeTicket({ group: 'group_new', number: 1, before: [] }, person, list);
  const ticket = handOut(signed, binh.identity);
  const dishonest = { loadGroup: async () => ({ tickets: [ticket], left: [] }) };
  const phone = await restart(binh.identity, dishonest);
  await assert.rejects(phone.loadGroup('group_new', card), /strangers/);
  await binh.keys.know({ [anh.identity]: card.key });
  assert.equal((await binh.findUsers(anh.identity)).changed, undefined);

  members = members.filter((member) => member !== harm.identity);
  await group.update();
  await (await binh.getGroup(id))?.update();
  const former = held[0]?.members ?? {};
  const fork = makeTicket({ group: id, number: 2, before: held }, harm, former);
  const anew = makeTicket({ group: id, number: 1, before: [] }, harm, former);
  const deceive = async (forged: BriefTicket[]) => {
    const loadGroup = async () => ({ tickets: forged, left: [] });
    return (await restart(binh.identity, { loadGroup })).getGroup(id);
  };
  for (const forged of [
    [...tickets, handOut(fork.signed, binh.identity, former)],
    [handOut(anew.signed, binh.identity)],
  ]) {
    const kept = await deceive(forged);
    await assert.rejects(async () => kept?.update());
    assert.equal(kept?.isKnownTo([harm.identity]), false);
  }

  const present = await keysIn(id, binh);
  const inHisName = makeTicket({ group: id, number: 3, before: present }, person, former);
  const stored = (await binh.service.loadGroup(id, 1))?.tickets ?? [];
  const next = handOut(inHisName.signed, binh.identity, present.at(-1)?.members);
  const kept = await deceive([...stored, next]);
  await kept?.update();
  assert.equal(kept?.isKnownTo([harm.identity]), false);
});

test('a service that hides who has left gives him no new keys', async () => {
  const { id, anh, binh, harm } = await openWard();
  const silent = await restart(binh.identity, {
    loadGroup: async (...question) => {
      const record = await keyServiceOf(binh.identity).loadGroup(...question);
      return record && { ...record, left: [] };
    },
  });
  const group = await silent.getGroup(id);
  const share = () => {
    const state = { members: { [anh.identity]: {}, [binh.identity]: {} } };
    const texts = { groupOf: async () => group ?? undefined };
    return new KeySharing(silent, texts).share({ cid: id, state }, () => {});
  };
  // His phone only has yet to hear that a third one is there.
  await share();
  assert.equal(group?.isKnownTo([harm.identity]), true);
  members = members.filter((member) => member !== harm.identity);
  await share();
  assert.equal(group?.isKnownTo([harm.identity]), false);
});

test('a group that grew one by one comes in one small answer, and then only what is new', async () => {
  const { id, anh, group, reads } = await openWard();
  for (let number = 0; number < 24; number += 1) {
    const phone = await restart(`${number} ${wards}`);
    await phone.register();
    members.push(phone.identity);
    await group.add(await anh.findUsers([phone.identity]));
  }
  const sizes: number[] = [];
  const service = keyServiceOf(members[12] ?? '');
  const phone = await newPhone(await restart(members[12] ?? ''), {
    loadGroup: async (...question) => {
      const record = await service.loadGroup(...question);
      sizes.push(JSON.stringify(record).length);
      return record;
    },
  });
  const loaded = await phone.loadGroup(id, await phone.findUsers(anh.identity));
  assert.equal(await reads(phone), TEXT);
  await loaded.update();
  const [first = 0, second = 0, ...more] = sizes;
  assert.deepEqual([first < 16_000, second < 1000, more], [true, true, []], `${sizes}`);
});
