import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Card, KeyService } from '../../src/platform/encryption/records.ts';
import '../appModules.ts';
import { accountOf } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { testServer, until } from '../testServer.ts';
import { backupPassword } from './colleagues.ts';
import { keyServiceOf, setChannelLookup } from './keyService.ts';
import { memoryStorage } from './memoryStorage.ts';

const { EThree } = await import('../../src/platform/encryption/EThree.ts');

const { signIn, address } = testServer();

const PASSWORD = 'a password of the app';
const TEXT = 'Huyết áp 150/90, tăng liều từ hôm nay 💊';

/** Everything that clients have sent to the service. */
const sent: unknown[] = [];
const watched = (service: KeyService) =>
  new Proxy(service, {
    get: (target, name: keyof KeyService) => (value: never, more: never) => {
      sent.push([value, more]);
      return target[name](value, more);
    },
  });

const openPhone = (identity: string, storage = memoryStorage()) =>
  EThree.open(identity, watched(keyServiceOf(identity)), storage);

type EThree = Awaited<ReturnType<typeof openPhone>>;

const register = async <Name extends string>(...names: Name[]) => {
  const clients = {} as Record<Name, EThree>;
  for (const name of names) {
    clients[name] = await openPhone(name);
    await clients[name].register();
    await clients[name].backupPrivateKey(PASSWORD);
  }
  return clients;
};

const cardsOf = async <Name extends string>(client: EThree, ...names: Name[]) =>
  (await client.findUsers(names)) as Record<Name, Card>;

const named = (name: string) => (failure: Error) => failure.name === name;

test('two people read each other, and nobody can change or move a text unseen', async () => {
  const { anh, binh, chi } = await register('anh', 'binh', 'chi');
  const room = await anh.createGroup('room', await anh.findUsers(['binh', 'nobody']));
  const sameRoom = await binh.loadGroup('room', await binh.findUsers('anh'));
  const cards = await cardsOf(binh, 'anh', 'binh', 'chi');

  const text = await room.encrypt(TEXT);
  assert.match(text, /^[\w-]+$/);
  assert.equal(await sameRoom.decrypt(text, cards.anh), TEXT);
  assert.equal(await room.decrypt(await sameRoom.encrypt('Vâng'), cards.binh), 'Vâng');

  for (const [index, letter] of [...text].entries()) {
    if (index % 37) continue;
    const changed = text.slice(0, index) + (letter === 'A' ? 'B' : 'A') + text.slice(index + 1);
    await assert.rejects(sameRoom.decrypt(changed, cards.anh), `letter ${index}`);
  }
  const ofOtherRoom = await (await anh.createGroup('other room', cards)).encrypt(TEXT);
  for (const [foreign, sender] of [
    [text, cards.binh],
    [text, cards.chi],
    [ofOtherRoom, cards.anh],
    ['Không mã hóa', cards.anh],
    [await room.encrypt({ type: 'no text' } as never), cards.anh],
  ] as const)
    await assert.rejects(sameRoom.decrypt(foreign, sender));
  const requests = sent.length;
  await assert.rejects(sameRoom.decrypt(ofOtherRoom, cards.anh));
  assert.equal(sent.length, requests, 'an unknown key is asked for once');

  await assert.rejects(chi.loadGroup('room', cards.anh), named('GroupNotFoundError'));
  await assert.rejects(
    chi.createGroup('room', cards),
    (failure: Error & { initiator?: string }) =>
      named('GroupTicketAlreadyExistsError')(failure) && failure.initiator === 'anh',
  );

  const letter = await anh.authEncrypt(TEXT, [cards.binh]);
  assert.equal(await binh.authDecrypt(letter, cards.anh), TEXT);
  await assert.rejects(binh.authDecrypt(letter, cards.chi));
  await assert.rejects(chi.authDecrypt(letter, cards.anh));

  const all = JSON.stringify(sent);
  assert.ok(all.length > 1000);
  for (const secret of [TEXT, PASSWORD, anh.privateKey]) assert.ok(!all.includes(secret));
  assert.equal(JSON.stringify([anh, room]), '["anh","room"]');
});

test('a newcomer reads the whole history, who has left reads nothing new', async () => {
  const { dung, em, giang, ha } = await register('dung', 'em', 'giang', 'ha');
  const cards = await cardsOf(dung, 'dung', 'em', 'giang', 'ha');
  const group = await dung.createGroup('ward', { em: cards.em });
  const groupOfEm = await em.loadGroup('ward', cards.dung);
  const before = await group.encrypt('Trước');

  // Both at once, from two phones.
  await Promise.all([group.add({ giang: cards.giang }), groupOfEm.add({ ha: cards.ha })]);
  const groupOfGiang = await giang.loadGroup('ward', cards.dung);
  assert.equal(await groupOfGiang.decrypt(before, cards.dung), 'Trước');
  const groupOfHa = await ha.loadGroup('ward', cards.dung);
  assert.equal(await groupOfHa.decrypt(before, cards.dung), 'Trước');

  const requests = sent.length;
  await groupOfHa.add(cards);
  assert.equal(sent.length, requests, 'everybody has the keys already');

  await group.remove({ em: cards.em });
  const after = await group.encrypt('Sau');
  assert.equal(await groupOfHa.decrypt(after, cards.dung), 'Sau', 'hears of the new key by itself');
  await assert.rejects(groupOfEm.decrypt(after, cards.dung));
  await assert.rejects(em.loadGroup('ward', cards.dung));
});

test('a phone that lets somebody in for two reasons at once makes one key', async () => {
  const { uyen, vy } = await register('uyen', 'vy');
  const group = await uyen.createGroup('door', await uyen.findUsers(['uyen']));
  const newcomer = { vy: await uyen.findUsers('vy') };
  const { findCards } = uyen.service;
  const adding: Promise<void>[] = [];
  let asked = 0;
  const askLate: KeyService['findCards'] = async (identities) => {
    asked += 1;
    if (asked === 2) await adding[0];
    return findCards(identities);
  };
  Object.assign(uyen, { service: { ...keyServiceOf('uyen'), findCards: askLate } });
  adding.push(group.add(newcomer), group.add(newcomer));
  await Promise.all(adding);
  assert.equal((await vy.service.loadGroup('door', 1))?.tickets.length, 2);
});

test('a key whose own confirmation comes late takes nothing from what the phone has heard since', async () => {
  const { xuan, yen } = await register('xuan', 'yen', 'zung');
  const cards = await cardsOf(xuan, 'xuan', 'yen', 'zung');
  const group = await xuan.createGroup('late', { xuan: cards.xuan });
  const service = keyServiceOf('xuan');
  const addTicket: KeyService['addTicket'] = async (...ticket) => {
    await service.addTicket(...ticket);
    await (await yen.loadGroup('late', cards.xuan)).add({ zung: cards.zung });
    await group.update();
  };
  Object.assign(xuan, { service: { ...service, addTicket } });
  await group.add({ yen: cards.yen });
  assert.ok(group.isKnownTo(['xuan', 'yen', 'zung']));
});

test('an answer on its way that is older than a text does not leave it unreadable', async () => {
  const { khanh } = await register('khanh', 'linh', 'minh', 'nga');
  const { minh, nga, ...cards } = await cardsOf(khanh, 'khanh', 'linh', 'minh', 'nga');
  const group = await khanh.createGroup('night', cards);
  const service = keyServiceOf('linh');
  const answers: (() => void)[] = [];
  const slow: KeyService['loadGroup'] = async (...question) => {
    const record = await service.loadGroup(...question);
    await new Promise<void>((resolve) => answers.push(resolve));
    return record;
  };
  const phone = await EThree.open('linh', { ...service, loadGroup: slow }, memoryStorage());
  await phone.restorePrivateKey(PASSWORD);
  const loading = phone.loadGroup('night', cards.khanh);
  await until(() => answers.length > 0);
  answers.shift()?.();
  const sameGroup = await loading;

  await group.add({ minh });
  const first = sameGroup.decrypt(await group.encrypt('Một'), cards.khanh);
  await until(() => answers.length > 0);
  await group.add({ nga });
  const second = sameGroup.decrypt(await group.encrypt('Gấp'), cards.khanh);
  answers.shift()?.();
  assert.equal(await first, 'Một');
  await until(() => answers.length > 0);
  answers.shift()?.();
  assert.equal(await second, 'Gấp');
});

test('keys count only when somebody of the conversation has signed them', async () => {
  const { rong, son, tuan } = await register('rong', 'son', 'tuan');
  const cards = await cardsOf(tuan, 'rong', 'son', 'tuan');
  await rong.createGroup('trap', cards);
  const { rong: _stranger, ...members } = cards;
  await assert.rejects(tuan.loadGroup('trap', members), /strangers/);
  // Who has made the keys may have left since: a colleague vouches for them.
  const group = await son.loadGroup('trap', cards.rong);
  await group.remove({ rong: cards.rong });
  await tuan.loadGroup('trap', members);
});

test('who leaves the channel leaves its group with the next refresh', async () => {
  const { khoa, lan, mai } = await register('khoa', 'lan', 'mai');
  const members = ['khoa', 'lan', 'mai'];
  let hasMessages = false;
  setChannelLookup((cid) =>
    cid === 'messaging:1' ? { members, owner: 'lan', hasMessages } : undefined,
  );
  const id = 'group_messaging:1';
  const cards = await cardsOf(khoa, 'khoa', 'lan', 'mai');
  const group = await khoa.createGroup(id, cards);
  const groupOfMai = await mai.loadGroup(id, cards.khoa);
  const before = await group.encrypt('Trước');

  members.pop();
  await group.update();
  await assert.rejects(groupOfMai.decrypt(await group.encrypt('Sau'), cards.khoa));
  assert.equal(groupOfMai.isShutOut, true);
  assert.equal(await groupOfMai.decrypt(before, cards.khoa), 'Trước');

  await assert.rejects(mai.deleteGroup(id), named('NotAllowedError'));
  hasMessages = true;
  await assert.rejects(lan.deleteGroup(id), named('NotAllowedError'));
  hasMessages = false;
  await assert.rejects(lan.deleteGroup(id), named('NotAllowedError'), 'Khoa may be writing');
  const deleteWithoutOthers = async () => {
    const present = members.splice(0, members.length, 'lan');
    await lan.deleteGroup(id);
    members.splice(0, 1, ...present);
  };
  await deleteWithoutOthers();
  await lan.deleteGroup(id);

  // Made anew by another member: the copy on the first phone follows.
  const remade = await lan.createGroup(id, await cardsOf(lan, 'khoa', 'lan'));
  assert.equal(await group.decrypt(await remade.encrypt('Mới'), cards.lan), 'Mới');

  // Made anew by a newcomer: it is loaded as his, and takes nothing away.
  const { ngoc } = await register('ngoc');
  members.push('ngoc');
  await deleteWithoutOthers();
  const ofNewcomer = await ngoc.createGroup(id, await cardsOf(ngoc, 'khoa', 'lan'));
  await assert.rejects(group.update(), /strangers/);
  assert.equal(group.isShutOut, true);
  const loaded = await khoa.loadGroup(id, await khoa.findUsers('ngoc'));
  const me = await khoa.findUsers('khoa');
  assert.equal(await ofNewcomer.decrypt(await loaded.encrypt('Chào'), me), 'Chào');
  assert.equal(await loaded.decrypt(before, me), 'Trước');
  assert.equal(loaded.initiator, 'ngoc');
});

test('a second phone gets the key from the backup, with the right password only', async () => {
  const { nam, oanh } = await register('nam', 'oanh');
  const cards = await cardsOf(nam, 'nam', 'oanh');
  const text = await (await nam.createGroup('duo', cards)).encrypt(TEXT);

  const storage = memoryStorage();
  const second = await openPhone('oanh', storage);
  assert.equal(await second.hasLocalPrivateKey(), false);
  await assert.rejects(second.register(), named('IdentityAlreadyExistsError'));
  await assert.rejects(second.restorePrivateKey('a guess'), named('WrongPasswordError'));
  assert.equal(await second.hasLocalPrivateKey(), false);
  await oanh.changePassword(PASSWORD, 'a new one');
  await second.restorePrivateKey('a new one');
  assert.equal(await second.hasLocalPrivateKey(), true);
  const group = await second.loadGroup('duo', cards.nam);
  assert.equal(await group.decrypt(text, cards.nam), TEXT);

  const restarted = await openPhone('oanh', storage);
  const requests = sent.length;
  const held = await restarted.getGroup('duo');
  assert.equal(await held?.decrypt(text, cards.nam), TEXT);
  assert.equal(sent.length, requests, 'all from the phone');

  await restarted.cleanup();
  assert.equal(storage.values.size, 0);
  await oanh.resetPrivateKeyBackup();
  await assert.rejects(restarted.restorePrivateKey(PASSWORD), named('PrivateKeyNoBackupError'));
});

test('a replaced key shows, and any member brings the old texts back', async () => {
  const { phuc, quan } = await register('phuc', 'quan');
  const cards = await cardsOf(phuc, 'phuc', 'quan');
  const group = await phuc.createGroup('pair', cards);
  const old = await (await quan.loadGroup('pair', cards.phuc)).encrypt('Cũ');

  const newPhone = await openPhone('quan');
  await newPhone.rotatePrivateKey();
  assert.equal(await quan.hasLocalPrivateKey(), false);
  await newPhone.backupPrivateKey(PASSWORD);
  await assert.rejects(quan.backupPrivateKey(PASSWORD), named('NotAllowedError'));
  // The old phone, before it has heard of that
  await assert.rejects(
    quan.createGroup('lost', await cardsOf(quan, 'phuc', 'quan')),
    /another key/,
  );
  const held = await quan.getGroup('pair');
  await assert.rejects(async () => held?.remove({ phuc: cards.phuc }), /another key/);
  await assert.rejects(newPhone.loadGroup('pair', cards.phuc));
  const changed = await phuc.findUsers('quan');
  assert.equal(changed.changed, true);
  assert.equal(await group.decrypt(old, changed), 'Cũ');

  await group.add({ quan: changed });
  assert.equal((await phuc.findUsers('quan')).changed, undefined);
  const groupAgain = await newPhone.loadGroup('pair', cards.phuc);
  assert.equal(await groupAgain.decrypt(old, changed), 'Cũ');
  assert.equal(await group.decrypt(await groupAgain.encrypt('Mới'), changed), 'Mới');
});

test('a doctor finds colleagues who have never signed in, and they find their keys later', async () => {
  const openDoctor = async (user: string) => {
    const { get } = await signIn(user);
    const getToken = async () => (await get('api/go/virgilSecurity/generateToken')).body.token;
    return EThree.initialize(getToken, { storage: memoryStorage(), address: `${address()}/` });
  };
  const colleague = String(accountOf(doctors.lan).id);
  const doctor = await openDoctor('doctor');
  assert.equal(doctor.identity, String(accountOf(doctors.anh).id));
  await doctor.register();
  const group = await doctor.createGroup('a room of two', await doctor.findUsers([colleague]));
  const text = await group.encrypt(TEXT);

  const lan = await openDoctor('lan.pham');
  await assert.rejects(lan.register(), named('IdentityAlreadyExistsError'));
  await lan.restorePrivateKey(backupPassword);
  const card = await lan.findUsers(doctor.identity);
  const sameGroup = await lan.loadGroup('a room of two', card);
  assert.equal(await sameGroup.decrypt(text, card), TEXT);
  await assert.rejects(
    EThree.initialize(async () => '', { storage: memoryStorage(), address: address() }),
  );
});
