/*
 * Plays whole visits to a multilingual conference room in real browser pages and checks what each
 * side sees, hears and can send. A page is signed in, led to a room through enter or enterOn, and
 * then used by its visible labels, while control brings about what happens on the server's side,
 * such as a host's request or a lost place. The default account takes part as ANH and the GUEST
 * account as BAO, so a request that names BAO reaches the page signed in as GUEST. Most steps end
 * in a wait, which also serves as the check, since it rejects when nothing appears in time. Reads
 * such as count() don't wait, so they have to follow a step that shows the page is ready.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys, type PhoneOptions, until } from './app.ts';
import { objectWith, openRoute } from './appObjects.ts';
import { connectionsOf, holdBackSound, isSeen, openDevicesOf, voiceOn } from './roomMedia.ts';
import { button } from './seen.ts';

const { openPhone, signIn, signInAnew, control, address } = journeys();

/**
 * Circle ids, passed to the route as circle_id. The room's own name is built from the same number,
 * so 8601 becomes conference-8601 in calls to control.
 */
const HALL = 8601;
const INTERPRETED = 8604;
const EXPERTS = 8605;
/**
 * Display names, which have to match the accounts: participants are addressed by name in control
 * and looked up by name on the page.
 */
const ANH = 'Nguyễn Minh Anh';
const BAO = 'Trần Quốc Bảo';
const GUEST = 'conference@zeva.test';
/**
 * Granted up front, so that no permission prompt stands between entering a room and switching
 * something on.
 */
const DEVICES = { permissions: ['camera', 'microphone'] };

/**
 * Takes the first match, because the same words may stand in several places and a strict locator
 * would reject that.
 */
const says = (page: Page, words: string | RegExp) => page.getByText(words).first().waitFor();
/**
 * Panels can lie over one another, and the last close button in the document is the one taken.
 */
const close = (page: Page) => button(page, 'Đóng').last().click();

/**
 * Returns once the button for the participants is there, the sign of being inside. Without that
 * wait the next step would race with joining.
 */
const enterOn = async (page: Page, room: number) => {
  await openRoute(page, 'ConferenceDetail', { circle_id: room, isMember: true });
  await button(page, 'Phòng hội thảo').click();
  await button(page, 'Người tham dự').waitFor();
};

const enter = async (room: number, email?: string, options: PhoneOptions = DEVICES) => {
  const page = await signIn(email, options);
  await enterOn(page, room);
  return page;
};

/**
 * Speaks to the hall alone. The name picks the participant, and what is the role or action wanted
 * of him: 'panelist', 'video', 'out' or 'hls-viewer'.
 */
const ask = (name: string, what: string) =>
  control('host-asks', { room: `conference-${HALL}`, name, what });

test('a guest follows a full hall, writes to it and leaves', async () => {
  const page = await enter(HALL, GUEST);
  await isSeen(page, 'Kiều Khánh Vân');
  // count() looks once and doesn't wait, so a picture has to have been seen before the videos are
  // counted.
  assert.equal(await page.locator('video').count(), 3);
  assert.ok((await connectionsOf(page)) <= 4, 'listeners need no connection');

  await page.getByRole('switch', { name: 'Giơ tay' }).click();
  await page.getByRole('switch', { name: 'Giơ tay', checked: true }).waitFor();
  await button(page, 'Người tham dự').click();
  // His own entry carries the suffix, as in "Trần Quốc Bảo (Bạn)", which tells it from other rows.
  const self = page.getByRole('listitem').filter({ hasText: `${BAO} (Bạn)` });
  await self.getByLabel('Đang giơ tay').first().waitFor();
  await page.getByRole('textbox', { name: 'Tìm kiếm' }).fill('my linh');
  await says(page, 'Tiếng Anh - Tiếng Việt');
  await close(page);

  await button(page, /^Bình luận \(1\)/).click();
  await says(page, 'Chào mừng quý đồng nghiệp.');
  const question = 'Liều khởi đầu ở người cao tuổi là bao nhiêu?';
  const field = page.getByRole('textbox', { name: 'Nội dung tin nhắn' });
  // Sixty lines, far taller than a phone's screen. It serves twice: as the pinned notice, and
  // later as a message long enough to make the log scroll.
  const programme = 'Khai mạc\n'.repeat(60);
  const note = { name: 'pinnedMessage', value: programme };
  await control('room-note', { room: `conference-${HALL}`, ...note });
  await says(page, 'Khai mạc');
  // Without a box the field counts as being at 999, which fails the test of 800, so a field that
  // isn't laid out is never taken for one in reach.
  const isInReach = async () => ((await field.boundingBox())?.y ?? 999) < 800;
  assert.ok(await until(isInReach), 'a long notice leaves room to write');
  await field.fill('Liều');
  await button(page, 'Xoá').click();
  assert.equal(await field.inputValue(), '');
  await field.fill(question);
  // The page loses its network and the room drops his place, so the message can't get through. The
  // chat is closed right after sending, which makes the failure show outside it first; on
  // reopening, the alert and the unsent text must both still be there.
  await page.context().setOffline(true);
  await control('lose-place', { room: `conference-${HALL}`, name: BAO });
  await button(page, 'Gửi').click();
  await close(page);
  await says(page, 'Chưa gửi được tin nhắn');
  await button(page, 'Bình luận').click();
  await page.getByRole('alert').filter({ hasText: 'Chưa gửi được' }).waitFor();
  assert.equal(await field.inputValue(), question);
  await page.context().setOffline(false);
  // Coming back takes a while, so sending is tried again and again. A click that finds no usable
  // button gives up after a second and its error is dropped. The emptied field is the sign of
  // success, as a failed attempt leaves the text in place.
  await until(async () => {
    await button(page, 'Gửi')
      .click({ timeout: 1000 })
      .catch(() => {});
    return (await field.inputValue()) === '';
  });
  const log = page.getByRole('log');
  await log.getByText(question).waitFor();
  await field.fill(programme);
  await button(page, 'Gửi').click();
  const placeOfProgramme = async () => (await log.getByText('Khai mạc').boundingBox())?.y;
  await log.getByText('Khai mạc').waitFor();
  // The wheel scrolls what lies under the pointer, so the pointer has to be over the log first.
  await log.hover();
  // Taken before the wheel turns. Once the long message stands at another height, the log has
  // really left its end, and the next message is written from a scrolled position.
  const atEnd = await placeOfProgramme();
  await page.mouse.wheel(0, -500);
  await until(async () => (await placeOfProgramme()) !== atEnd);
  await field.fill('Cảm ơn');
  await button(page, 'Gửi').click();
  const thanks = log.getByText('Cảm ơn', { exact: true });
  const isInSight = async () => ((await thanks.boundingBox())?.y ?? 999) < 800;
  assert.ok(await until(isInSight), 'who scrolls back and writes sees what he has written');

  // Left unsent, so that it can be found again when the wider window turns the chat from a dialog
  // into a region beside the stage.
  await field.fill('Xin hỏi');
  await page.setViewportSize({ width: 1366, height: 768 });
  await page.getByRole('region', { name: 'Bình luận' }).waitFor();
  assert.equal(await field.inputValue(), 'Xin hỏi', 'a computer shows the chat beside the stage');
  await isSeen(page, 'Kiều Khánh Vân');
  await button(page, 'Người tham dự').click();
  await close(page);
  const comments = button(page, /^Bình luận/);
  // On the wide window the chat starts open, so the first Enter must close it and the second open
  // it again.
  for (const isOpen of [false, true]) {
    await comments.press('Enter');
    await page.getByRole('button', { name: /^Bình luận/, expanded: isOpen }).waitFor();
  }
  await button(page, 'Đóng').press('Enter');
  // Matches only if closing the chat has given the focus back to this button. The Enter then
  // reopens the chat, which the narrow window must show as a dialog.
  await comments.and(page.locator(':focus')).press('Enter');
  await page.setViewportSize({ width: 390, height: 844 });
  await page.getByRole('dialog', { name: 'Bình luận' }).waitFor();
  await close(page);

  await button(page, 'Rời hội thảo').click();
  // Cancelling has to leave him in the room, or the next click would find no button to leave by.
  await button(page, 'Hủy').click();
  await button(page, 'Rời hội thảo').click();
  // The question's button has the same label as the one in the room, hence the last of them.
  await button(page, 'Rời hội thảo').last().click();
  await button(page, 'Phòng hội thảo').waitFor();
  // Waited for rather than read once, as the entry may be cleared after the screen has changed. A
  // missing and an empty entry both pass.
  await page.waitForFunction(() => !localStorage.getItem('VIDEO_CONFERENCE_ROOM'));
});

test('an interpreter is heard by who chooses him, until he goes', async () => {
  const [interpreter, guest] = await Promise.all([enter(INTERPRETED), enter(INTERPRETED, GUEST)]);
  await interpreter.getByRole('switch', { name: 'Micro' }).click();
  await interpreter.getByRole('switch', { name: 'Micro', checked: true }).waitFor();
  assert.equal(await interpreter.getByRole('switch', { name: 'Camera' }).count(), 0);
  // The guest has picked no language so far, and must hold no connection until he does.
  assert.equal(await connectionsOf(guest), 0);

  await button(guest, 'Chọn ngôn ngữ phiên dịch').click();
  assert.ok(await guest.getByRole('radio', { name: /^Tiếng Pháp/ }).isDisabled());
  await holdBackSound(guest);
  await guest.getByRole('radio', { name: /^Tiếng Anh/ }).click();
  const isHeard = async () => {
    // A browser may keep sound from starting until the user has acted on the page, so each round
    // clicks before it measures. A level of 0.0001 or less counts as silence.
    await guest.mouse.click(195, 400);
    return (await voiceOn(guest)) > 0.0001;
  };
  assert.ok(await until(isHeard), 'the interpreter is heard');

  await interpreter.goBack();
  await interpreter.getByRole('button', { name: 'Rời hội thảo' }).last().click();
  await says(guest, 'Phiên dịch đã kết thúc');
  // Polled, because the microphone may be released a moment after the screen is left.
  assert.ok(await until(async () => (await openDevicesOf(interpreter)) === 0));

  // Nobody sees or hears him, so nothing is asked.
  await guest.goBack();
  await button(guest, 'Phòng hội thảo').waitFor();
});

test('what is switched on or written while a line is dead reaches the others once it is back', async () => {
  // Signed in without entering: the socket route has to be in place before the room opens its
  // connection.
  const speaker = await signIn(undefined, DEVICES);
  // Shared by all the sockets of this page, whereas isLost below belongs to a single connection.
  let isDead = false;
  await speaker.routeWebSocket(/socket\.io/, (line) => {
    const server = line.connectToServer();
    // The connection stays open, but what either end sends is lost, also after the network is back.
    let isLost = false;
    // Makes the handler for one direction. Both directions of a connection share isLost, so a loss
    // in one silences the other too.
    const passTo = (end: typeof line) => (data: string | Buffer) => {
      // The first message during the dead time marks this connection as lost for good. Setting
      // isDead back to false doesn't revive it; a connection opened afterwards starts with its own
      // isLost and passes messages on.
      isLost ||= isDead;
      if (!isLost) end.send(data);
    };
    // With a handler set, Playwright no longer forwards messages by itself, so both directions
    // need one that sends them on.
    line.onMessage(passTo(server));
    server.onMessage(passTo(line));
  });
  await enterOn(speaker, EXPERTS);
  const guest = await enter(EXPERTS, GUEST);
  // Waits for the message in the writer's own log before closing, so that the chat isn't shut
  // while the message is still on its way.
  const write = async (page: Page, message: string) => {
    await button(page, /^Bình luận/).click();
    await page.getByRole('textbox', { name: 'Nội dung tin nhắn' }).fill(message);
    await button(page, 'Gửi').click();
    await page.getByRole('log').getByText(message).waitFor();
    await close(page);
  };
  await write(guest, 'Xin chào');
  // Shows that the line still carries messages before it goes dead. The count then has to go from
  // 1 to 2 for the message written in the dead time.
  await button(speaker, /^Bình luận \(1\)/).waitFor();

  // The camera tests what the speaker sends and the guest's message what he receives. Both happen
  // before the flag is cleared, so neither can pass over the old connection.
  isDead = true;
  await speaker.getByRole('switch', { name: 'Camera' }).click();
  await speaker.getByRole('switch', { name: 'Camera', checked: true }).waitFor();
  await write(guest, 'Nghe rõ không ạ?');
  isDead = false;
  await isSeen(guest, ANH);
  await button(speaker, /^Bình luận \(2\)/).click();
  await says(speaker, 'Nghe rõ không ạ?');
});

test('slides that a speaker shares come before who watches, and go with him', async () => {
  // The guest is already watching another picture when the slides arrive, so they have to take the
  // front place from it.
  const page = await enter(HALL, GUEST);
  await isSeen(page, 'Kiều Khánh Vân');
  // The second participant enters through the sandbox's own page, where name and role come from
  // the query.
  const path = `sandbox/rooms/conference-${HALL}?name=Vinh&role=presenter`;
  const speaker = await openPhone({ ...DEVICES, path });
  await speaker.getByText('Inside as Vinh').waitFor();
  await speaker.evaluate(() => {
    // The real call opens the browser's picker, which the test can't answer. It has to be replaced
    // before the share button is pressed.
    navigator.mediaDevices.getDisplayMedia = async () => {
      const slide = document.createElement('canvas');
      const brush = slide.getContext('2d');
      // A captured canvas yields a new frame only when it is painted, so it is redrawn ten times a
      // second to keep the stream going.
      setInterval(() => brush?.fillRect(0, 0, slide.width, slide.height), 100);
      return slide.captureStream();
    };
  });
  const share = speaker.getByRole('button', { name: 'Share the screen' });
  await share.click();
  const slides = page.getByText("Vinh's screen");
  // Being in the document isn't enough: the whole label has to lie within the window's width, not
  // on a part scrolled off to the side.
  const isInSight = () =>
    slides.evaluate((element) => {
      const { left, right } = element.getBoundingClientRect();
      return left >= 0 && right <= innerWidth;
    });
  assert.ok(await until(isInSight), 'the slides are in sight');
  await share.click();
  await speaker.getByRole('button', { name: 'Leave' }).click();
  await slides.waitFor({ state: 'detached' });
  await isSeen(page, 'Kiều Khánh Vân');
});

test('a host brings a guest onto the stage, and whoever is put out is told why', async () => {
  // The raised hand and the chosen language are set up first, because both have to be gone once he
  // is on the stage.
  const page = await enter(HALL, GUEST);
  await page.getByRole('switch', { name: 'Giơ tay' }).click();
  await button(page, 'Chọn ngôn ngữ phiên dịch').click();
  await page.getByRole('radio', { name: /^Tiếng Anh/ }).click();
  const silence = page.getByText('Phiên dịch đang tắt micro');
  await silence.waitFor();

  // A host's request waits until the chat is closed, and no typed key answers it.
  await button(page, /^Bình luận/).click();
  const field = page.getByRole('textbox', { name: 'Nội dung tin nhắn' });
  await field.fill('Thưa');
  await ask(BAO, 'panelist');
  await says(page, /muốn phân quyền bạn thành Tham luận viên/);
  // Typed to whatever has the focus. "Thưa" becomes "Thưa quý vị" only if the request has left the
  // focus in the field.
  await page.keyboard.type(' quý vị');
  assert.equal(await field.inputValue(), 'Thưa quý vị');
  await close(page);
  await page.getByRole('alertdialog').waitFor();
  await page.waitForTimeout(500);
  // The question must outlast this key, even half a second after it appeared: the click that
  // follows needs its button.
  await page.keyboard.press('Enter');
  await button(page, 'Chấp nhận').click();

  await page.getByRole('img', { name: BAO }).waitFor();
  await silence.waitFor({ state: 'detached' });
  await button(page, 'Người tham dự').click();
  const self = page.getByRole('listitem').filter({ hasText: `${BAO} (Bạn)` });
  await self.getByText('Tham luận viên').waitFor();
  await self.getByLabel('Đang giơ tay').waitFor({ state: 'detached' });
  await close(page);
  await ask(BAO, 'video');
  await says(page, /yêu cầu bạn bật camera của bạn/);
  await button(page, 'Chấp nhận').click();
  await isSeen(page, BAO);

  // The same account enters a second time, now without camera and microphone. That puts the first
  // page out, and from here on BAO means the new page.
  const other = await enter(HALL, GUEST, {});
  await says(page, 'Bạn đã vào phòng hội thảo này trên thiết bị hoặc tab khác');
  assert.ok(await until(async () => (await openDevicesOf(page)) === 0), 'the camera is given back');

  await button(other, 'Người tham dự').click();
  await ask(BAO, 'out');
  await says(other, 'Bạn đã được mời ra khỏi phòng hội thảo');
  await button(other, 'Rời hội thảo').click();
  await button(other, 'Phòng hội thảo').waitFor();
});

test('who only watches has a player with its controls, and reads who reacts', async () => {
  const room = `conference-${HALL}`;
  const page = await enter(HALL, GUEST);
  await ask(BAO, 'hls-viewer');
  await button(page, 'Chấp nhận').click();
  await says(page, 'Waiting for the Streaming to start...');
  await control('stream-room', { room, on: true });
  const player = page.locator('video[controls]');
  await player.waitFor();
  // A player can be present and stand still, so the check is that its time moves beyond zero.
  const isRunning = () => player.evaluate((video: HTMLVideoElement) => video.currentTime > 0);
  assert.ok(await until(isRunning), 'the stream runs');
  await control('react', { room, name: 'Kiều Khánh Vân', emoji: 'clap' });
  await says(page, 'Kiều Khánh Vân 👏');
  // Without on the stream ends, and the viewer falls back to the waiting text instead of keeping a
  // dead player.
  await control('stream-room', { room });
  await says(page, 'Waiting for the Streaming to start...');
});

test('what is written to one person is read by him alone, and both see that it is private', async () => {
  // On the phone that he used before, the room that is over might be found.
  const host = await signInAnew(undefined, DEVICES);
  // enterOn returns nothing, so only the guest's page is taken from the pair.
  const [guest] = await Promise.all([enter(HALL, GUEST), enterOn(host, HALL)]);
  // No button leads there yet.
  const room = await objectWith<{ setOpenPart(part: string): void }>(host, 'setOpenPart');
  await room.evaluate((found) => found?.setOpenPart('chatFilter'));
  await button(host, 'Send to: Everyone').click();
  await host.getByRole('radio', { name: BAO }).click();
  const text = 'Mời bạn lên sân khấu';
  await host.getByRole('textbox', { name: 'Nội dung tin nhắn' }).fill(text);
  await button(host, 'Gửi').click();
  // The label shows the name in capitals, here "TRẦN QUỐC BẢO", while the receiver reads "TO YOU".
  await says(host, `TO ${BAO.toUpperCase()} | PRIVATE`);

  await button(guest, /^Bình luận/).click();
  await says(guest, 'TO YOU | PRIVATE');
  await says(guest, text);

  await room.evaluate((found) => found?.setOpenPart('picture'));
  await host.getByRole('textbox').waitFor({ state: 'detached' });
  await host.getByRole('img').filter({ visible: true }).waitFor();
  // The way back asks, as everywhere in the room.
  await host.goBack();
  await host.getByRole('alertdialog', { name: 'Rời hội thảo' }).waitFor();
});

test('a host streams his room to viewers, and records it', async () => {
  const host = await signInAnew(undefined, DEVICES);
  const [viewer] = await Promise.all([enter(HALL, GUEST), enterOn(host, HALL)]);
  await ask(BAO, 'hls-viewer');
  await button(viewer, 'Chấp nhận').click();
  await says(viewer, 'Waiting for the Streaming to start...');

  // No button leads to the tools of a host yet.
  const room = await objectWith<{ setOpenPart(part: object): void }>(host, 'setOpenPart');
  // The tool is handed over as an argument, because the function runs in the page and can't see
  // the test's variables. open('recording') ends up as setOpenPart({ tool: 'recording' }).
  const open = (tool: string) => room.evaluate((found, tool) => found?.setOpenPart({ tool }), tool);
  await open('hlsStreaming');
  await button(host, 'Start').click();
  await viewer.locator('video[controls]').waitFor();
  await open('recording');
  await host.getByRole('switch', { name: 'Record' }).click();
  await button(host, 'Start').click();
  const list = async () => (await fetch(`${address()}/sandbox/rooms`)).text();
  // The dot in the pattern doesn't cross a line break, so both marks have to stand on one line of
  // the list, the streaming first.
  assert.ok(await until(async () => /streamed since .+, recorded since/.test(await list())));
  await says(host, 'Đang ghi hình · Đang phát trực tiếp');

  await open('endHlsStreaming');
  await button(host, 'End Stream').click();
  await says(viewer, 'Waiting for the Streaming to start...');
});

test('who is refused gets another chance', async () => {
  const page = await signIn(GUEST, DEVICES);
  const path = '**/livestream/token/generate';
  // The token request itself succeeds; it is the room that must turn this token down.
  await page.route(path, (route) => route.fulfill({ json: { token: 'outdated' } }));
  await openRoute(page, 'ConferenceDetail', { circle_id: HALL, isMember: true });
  await button(page, 'Phòng hội thảo').click();
  await says(page, 'Tham gia phòng thất bại');
  // Lifted before the retry, which has to ask for a new token: trying again with the old one would
  // be refused once more.
  await page.unroute(path);
  await button(page, 'Thử lại').click();
  await isSeen(page, 'Kiều Khánh Vân');
});

test('a speaker whose phone rings is away for the hall, and hears nothing of it', async () => {
  const page = await enter(HALL);
  // Finds the switch by its state, so micro(false).click() can only turn it on, and waiting for
  // micro(true) checks the change.
  const micro = (isOn: boolean) => page.getByRole('switch', { name: 'Micro', checked: isOn });
  await micro(false).click();
  await micro(true).waitFor();
  const caller = 'Trần Văn Minh';
  await control('voice-manner', { name: caller, manner: 'talks' });
  await control('voice-call', { caller, email: 'doctor@zeva.test' });
  await button(page, 'Nghe').click();
  await says(page, 'Phòng hội thảo tạm tắt tiếng');
  await micro(false).waitFor();
  await control('voice-hang-up', { name: caller });
  // Nobody touches the switch after the call; the microphone has to come back by itself.
  await micro(true).waitFor();
  await page.getByRole('img', { name: ANH }).waitFor();
});

test('above a room that is over, another one opens, and the same one is entered anew', async () => {
  const page = await enter(HALL);
  await ask(ANH, 'out');
  await says(page, 'Bạn đã được mời ra khỏi phòng hội thảo');
  // Opened without leaving the room he was put out of, so what is left of that room must not get
  // in the way.
  await openRoute(page, 'CircleDetail', { circle_id: 8503, isMember: true });
  await button(page, 'Phòng hội thảo').click();
  await says(page, 'Bạn là người đầu tiên tham gia');
  await button(page, 'Rời hội thảo').click();
  await button(page, 'Rời hội thảo').last().click();
  await button(page, 'Phòng hội thảo').waitFor();

  await openRoute(page, 'ConferenceList', { conferenceId: 31 });
  await button(page, 'Tìm kiếm').click();
  await page.getByRole('textbox', { name: 'Tìm kiếm' }).fill('hba1c');
  await button(page, /^Đang diễn ra.*Mục tiêu HbA1c/).click();
  await button(page, 'Xem trực tiếp').click();
  await page.getByRole('img', { name: 'Kiều Khánh Vân' }).waitFor();
});

test('why a room can’t be entered is told once, and in the right words', async () => {
  const page = await signIn(undefined, DEVICES);
  const network = 'Kết nối của bạn không ổn định';
  const path = '**/livestream/token/generate';
  const tries = async (circle: number, name: string) => {
    await openRoute(page, 'CircleDetail', { circle_id: circle, isMember: true });
    // Screens opened earlier may still be in the page, so only a visible button counts.
    const way = page.getByRole('button', { name, exact: true }).filter({ visible: true });
    await way.waitFor();
    // Every token request now breaks off as a lost connection would, without an answer or a
    // status.
    await page.route(path, (route) => route.abort());
    await way.click();
    await says(page, network);
    // Gives a second message time to turn up, as the counts that follow look only once.
    await page.waitForTimeout(500);
    assert.equal(await page.getByRole('alertdialog').count(), 0);
    assert.equal(await page.getByText(/thất bại|Ruzire/).count(), 0);
    await page.unroute(path);
  };
  await tries(8502, 'Trực tiếp');
  await tries(8503, 'Phòng hội thảo');

  await control('expire-session', { email: 'doctor@zeva.test' });
  // The route is lifted by now, so this request meets the expired session. That message has to
  // appear alone, with no word of a failed entry.
  await button(page, 'Phòng hội thảo').click();
  await page.getByRole('alertdialog').filter({ hasText: 'Hết phiên làm việc' }).waitFor();
  assert.equal(await page.getByText('thất bại').count(), 0);
});
