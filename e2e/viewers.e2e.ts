/*
 * Opens documents, pictures and web pages in the app's viewers and checks what is drawn, what is
 * saved and what is refused. Some files come from the sample care plan; others are built in the
 * test and served by intercepting their address, which allows extreme cases such as very long,
 * locked or endlessly slow documents. Drawing is judged by the share of dark pixels, saving by the
 * name or bytes of the download. Listeners for downloads and new tabs are in place before the
 * press that causes them.
 */
import assert from 'node:assert/strict';
import { readFile } from 'node:fs/promises';
import { buffer } from 'node:stream/consumers';
import { test } from 'node:test';
import PDFDocument from 'pdfkit';
import type { Page } from 'playwright-core';
import type { CoreDocument } from '../src/api/records/carePlans.ts';
import { emptyFile, journeys } from './app.ts';
import { openRoute } from './appObjects.ts';
import { button, goBack, text } from './seen.ts';

const { signIn, signInAnew, closePhone, control, ask, address } = journeys();

/** The documents of the sample patient's care plan. */
const openFolder = async (signingIn = signIn()) => {
  const page = await signingIn;
  await openRoute(page, 'SubDocumentScreen', { title: 'Tài liệu', id: 0, personDiseaseId: 7001 });
  return page;
};

/** The share of a drawn page that is ink. */
const inkOn = (page: Page, number: number) =>
  page
    .getByRole('img', { name: new RegExp(`^Trang ${number}/`) })
    .locator('canvas')
    .evaluate((canvas: HTMLCanvasElement) => {
      const context = canvas.getContext('2d');
      // Without a context the data is empty and the result is 0/0, which is NaN. Comparisons with
      // NaN are false, so the caller's assertion fails instead of passing by accident.
      const { data } = context?.getImageData(0, 0, canvas.width, canvas.height) ?? { data: [] };
      let ink = 0;
      // A pixel takes four bytes, and looking at the first of them, red, is enough for dark print
      // on light paper.
      for (let place = 0; place < data.length; place += 4) if ((data[place] ?? 255) < 128) ink += 1;
      // The length counts bytes, hence the factor 4: on 100 by 100 pixels there are 40,000 bytes,
      // and 20 dark pixels give 80 / 40,000 = 0.002.
      return (ink * 4) / data.length;
    });

test('a doctor walks through the folders of a care plan', async () => {
  const page = await openFolder();
  await text(page, 'Nguyễn Thị Hoa').waitFor();
  await button(page, /^Giấy tờ bảo hiểm/).click();
  await page.getByText('Danh sách trống').waitFor();
  await goBack(page);

  await button(page, /^Xét nghiệm năm trước/).click();
  await button(page, /^Sáu tháng đầu năm/).click();
  await button(page, /^Phiếu xét nghiệm tháng 3\.pdf/).click();
  await page.getByRole('heading', { name: 'Phiếu xét nghiệm tháng 3.pdf' }).waitFor();
  await text(page, 'Nguyễn Thị Hoa').waitFor();
  assert.ok((await inkOn(page, 1)) > 0.001);
  // One step back for each level that was opened; the names are there for the reader only.
  for (const _ of ['document', 'inner folder', 'folder']) await goBack(page);
  await button(page, /^Hình ảnh/).waitFor();
});

test('a long document is drawn page by page, closer on a double click, and saved', async () => {
  const page = await openFolder();
  await button(page, /^Nhật ký đường huyết\.pdf/).click();
  assert.ok((await inkOn(page, 1)) > 0.001);
  const pages = page.getByRole('img', { name: /^Trang/ });
  const last = await pages.count();
  assert.ok(last > 3);
  // Every page has its place in the list, but only some have a canvas, so memory doesn't grow with
  // the length.
  assert.ok((await page.locator('canvas').count()) < last, 'pages far away take no memory');
  // Scrolling to the last page is what gets it drawn.
  await pages.last().scrollIntoViewIfNeeded();
  assert.ok((await inkOn(page, last)) > 0.0001);

  const width = async () => (await pages.last().boundingBox())?.width ?? 0;
  const before = await width();
  await pages.last().dblclick({ position: { x: 100, y: 100 } });
  // Exactly twice the width: the double click has one fixed step.
  assert.equal(await width(), before * 2);

  const saved = page.waitForEvent('download');
  await button(page, 'Tải xuống').click();
  const file = await saved;
  assert.equal(file.suggestedFilename(), 'TaiLieu.pdf');
  // A PDF begins with these five characters, so an error page saved under the right name would be
  // noticed.
  assert.equal((await readFile(await file.path())).subarray(0, 5).toString(), '%PDF-');
  await button(page, /^Hình ảnh/).waitFor();
});

test('a document of thousands of pages opens at once, and can be read on to its end', async () => {
  const page = await signIn();
  const paper = new PDFDocument();
  // The document starts out with one page, so 1,100 more make 1,101.
  for (let number = 0; number < 1100; number += 1) paper.addPage();
  paper.end();
  const body = await buffer(paper);
  const url = `${address()}/storage/day.pdf`;
  await page.route(url, (route) => route.fulfill({ body, contentType: 'application/pdf' }));
  await openRoute(page, 'PDFScreen', { url });
  const pages = page.getByRole('img', { name: /^Trang/ });
  await pages.first().waitFor();
  // Places are made for 500 pages at first, not for the whole document.
  assert.equal(await pages.count(), 500);
  // Reaching the end of one batch brings the next: page 500 leads on to 1,000, and page 1,000 to
  // the rest.
  for (const last of [500, 1000])
    await page.getByRole('img', { name: `Trang ${last}/1101` }).scrollIntoViewIfNeeded();
  await page.getByRole('img', { name: 'Trang 1101/1101' }).waitFor();
});

test('a document opens also in a browser from before 2024, as on an iPhone 8', async () => {
  const page = await openFolder(signInAnew());
  const forget = 'delete Promise.withResolvers;';
  await page.evaluate(forget);
  // Workers have globals of their own, which the change to the page doesn't reach. The same
  // statement is therefore put in front of their scripts.
  await page.route(/\/(worker|painter)-\w+\.js/, async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, body: forget + (await response.text()) });
  });
  await button(page, /^Nhật ký đường huyết\.pdf/).click();
  assert.ok((await inkOn(page, 1)) > 0.001);
  // The page has lost a built-in function and must not serve another test.
  await closePhone(page);
});

test('a document whose patterns take hours to draw can be left at once', async () => {
  const page = await signIn();
  const paper = new PDFDocument();
  const tile = { Type: 'Pattern', PatternType: 1, PaintType: 1, TilingType: 1, XStep: 9, YStep: 9 };
  // Each is painted with the one before, a hundred times.
  for (let level = 0; level < 5; level += 1) {
    // Copied before the new pattern is stored under P below, so each level refers to the one
    // before it and not to itself.
    const Resources = { Pattern: { ...paper.page.patterns } };
    const pattern = paper.ref({ ...tile, BBox: [0, 0, 9, 9], Resources });
    // Level 0 is a plain fill and each of the four above it fills 100 times with the one below:
    // 100 to the fourth power, or 100 million fills for one cell of the top pattern.
    pattern.end(level ? `/Pattern cs ${'/P scn 0 0 9 9 re f '.repeat(100)}` : '0 0 9 9 re f');
    paper.page.patterns.P = pattern;
  }
  paper.addContent('/Pattern cs /P scn 0 0 500 500 re f').end();
  const body = await buffer(paper);
  const url = `${address()}/storage/patterns.pdf`;
  await page.route(url, (route) => route.fulfill({ body, contentType: 'application/pdf' }));
  const painter = '**/painter-*.js';
  // Blocked at first, so that the app has to do without the script that draws.
  await page.route(painter, (route) => route.abort());
  await openRoute(page, 'PDFScreen', { url });
  // Without what draws it beside the page, it isn't drawn at all.
  await button(page, 'Thử lại').waitFor();
  await page.unroute(painter);
  await button(page, 'Thử lại').click();
  const sheet = page.getByRole('img', { name: 'Trang 1/1' });
  await sheet.waitFor();
  // Until it is being drawn
  await page.waitForTimeout(1000);
  // Drawing is still under way here, and going back has to work without waiting for it.
  await goBack(page);
  await sheet.waitFor({ state: 'detached' });
});

test('a photo that the browser can’t show, as an iPhone’s, can be saved', async () => {
  const page = await signIn();
  // Only a few bytes and no real picture, so the browser can't show it.
  const body = Buffer.from('ftypheic');
  const url = `${address()}/storage/don-thuoc.HEIC`;
  await page.route(url, (route) => route.fulfill({ body, contentType: 'image/heic' }));
  await openRoute(page, 'ImageViewer', { title: 'Đơn thuốc', url });
  const saved = page.waitForEvent('download');
  await button(page, 'Tải xuống').click();
  // Compared byte for byte: the file must be saved as it came, not converted.
  assert.deepEqual(await readFile(await (await saved).path()), body);
});

test('a laboratory’s locked document says so and can be saved, to be opened with its password', async () => {
  const page = await signIn();
  const paper = new PDFDocument({ userPassword: '1968' });
  paper.end();
  const body = await buffer(paper);
  // The address ends in something other than .pdf, yet the saved file gets a name that a PDF
  // reader will open.
  const url = `${address()}/storage/ket-qua.aspx`;
  await page.route(url, (route) => route.fulfill({ body, contentType: 'application/pdf' }));
  await openRoute(page, 'PDFViewer', { title: 'Kết quả xét nghiệm', url });
  await page.getByText('Tài liệu này có mật khẩu.').waitFor();
  const saved = page.waitForEvent('download');
  await button(page, 'Tải xuống').click();
  const file = await saved;
  assert.equal(file.suggestedFilename(), 'TaiLieu.pdf');
  // What is saved is still the locked original, unchanged.
  assert.deepEqual(await readFile(await file.path()), body);
});

test('a document opens in the app, whatever its address ends in: in a tab its script could ask for the password', async () => {
  const page = await signIn();
  const paper = new PDFDocument();
  paper.end();
  const body = await buffer(paper);
  const tabs: Page[] = [];
  // Collects tabs from the start, so that the check at the end covers both endings.
  page.on('popup', (tab) => tabs.push(tab));
  for (const ending of ['pdf', 'docx']) {
    // Both addresses deliver the same PDF; only the ending differs, so the ending can't be what
    // decides.
    const link = `logos/lich-truc.${ending}`;
    await page.route(`**/${link}`, (route) =>
      route.fulfill({ body, contentType: 'application/pdf' }),
    );
    const documents = [{ id: 1, type: 1, name: '', content: 'Lịch trực', link }];
    await openRoute(page, 'BaseDocument', { documents });
    await page.getByText('Lịch trực').last().click();
    await page.getByRole('img', { name: 'Trang 1/1' }).waitFor();
    for (const _ of ['document', 'list']) await goBack(page);
  }
  assert.deepEqual(tabs, []);
});

test('a picture is zoomed by wheel, fingers and double click', async () => {
  const page = await openFolder();
  await button(page, /^Biểu đồ đường huyết/).click();
  const picture = page.getByRole('img', { name: 'Biểu đồ đường huyết.png' });
  const width = async () => {
    // Gives the zoom time to settle, as a box measured halfway would have some width in between.
    await page.waitForTimeout(300);
    return (await picture.boundingBox())?.width ?? 0;
  };
  const whole = await width();
  await picture.hover();
  await page.mouse.wheel(0, -300);
  assert.ok((await width()) > whole * 2);
  // When zoomed in, a double click leads back to the whole picture instead of closer.
  await picture.dblclick();
  assert.equal(await width(), whole);

  const touch = await page.context().newCDPSession(page);
  const fingers = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...places: number[]) =>
    touch.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: places.map((x, id) => ({ id, x, y: 400 })),
    });
  // The fingers start 100 pixels apart and end 200 apart, so the picture should double. A
  // difference of under 20 pixels is accepted.
  await fingers('touchStart', 150, 250);
  await fingers('touchMove', 100, 300);
  // The end of a touch is sent without points, as no finger is left on the screen.
  await fingers('touchEnd');
  assert.ok(Math.abs((await width()) - whole * 2) < 20);
});

test('a file of another kind is saved; one that does not arrive leaves a word and no file', async () => {
  const page = await openFolder();
  const files: string[] = [];
  page.on('download', (file) => files.push(file.suggestedFilename()));
  const letter = button(page, /^Giấy chuyển tuyến\.docx/);

  for (const status of [500, 404]) {
    // Set again in each round, because it is meant for the next answer alone.
    await control('next-answer', { path: '.docx', status });
    await letter.click();
    const alert = page.getByRole('alertdialog');
    await alert.getByText(/^File không tồn tại/).waitFor();
    await alert.getByRole('button').click();
  }
  // Two failed attempts must not have left an error page behind as a download.
  assert.deepEqual(files, []);

  const saved = page.waitForEvent('download');
  await letter.click();
  // A .docx is a ZIP archive, and those begin with these two letters.
  assert.equal((await readFile(await (await saved).path())).subarray(0, 2).toString(), 'PK');
});

test('pages of the platform open in the app, others beside it; one that leads nowhere is refused', async () => {
  const page = await signIn();
  const documents: CoreDocument[] = await ask(
    'api/go/documents?person_disease_id=7001&parent_id=0&page_size=99',
  );
  const url = documents.find(({ name }) => name === 'Theo dõi bàn chân')?.link ?? '';
  await openRoute(page, 'WebViewer', { title: 'Bàn chân', url, canOpenWeb: true });
  await page.frameLocator('iframe[title]').getByText('Mỗi tối, dùng gương').waitFor();
  const tab = page.waitForEvent('popup');
  await button(page, 'Mở bằng trình duyệt').click();
  // The browser reports the address encoded, while the link from the server contains plain
  // Vietnamese letters.
  assert.equal((await tab).url(), encodeURI(url));
  await page.getByRole('tablist').waitFor();

  // In the app's own window it could ask for the doctor's password.
  const foreign = url.replace('localhost', '127.0.0.1');
  const other = page.waitForEvent('popup');
  await openRoute(page, 'WebViewer', { title: 'Đăng nhập lại', url: foreign });
  const strange = await other;
  await strange.waitForURL(encodeURI(foreign));
  // The opener must be a frame inside the app's window, not that window itself, through which the
  // foreign page could send the app elsewhere.
  assert.ok(await strange.evaluate(() => window.opener !== window.opener.top), 'reaches the app');
  await page.getByRole('tablist').waitFor();
  // Some browsers open a tab only right after a press.
  await page.evaluate(() => {
    // Tabs are opened from a hidden frame, so that is where `open` has to be replaced.
    const opener = document.querySelector<HTMLIFrameElement>('iframe[hidden]')?.contentWindow;
    if (!opener) throw new Error('Nothing opens tabs');
    const { open } = opener;
    // Returns null once, as a browser does when it blocks a tab, and puts the real function back
    // for the press that follows.
    opener.open = () => {
      opener.open = open;
      return null;
    };
  });
  await openRoute(page, 'WebViewer', { title: 'Đăng nhập lại', url: foreign });
  const pressed = page.waitForEvent('popup');
  // With the automatic tab refused, the viewer offers a button, and pressing it opens the page.
  await button(page, 'Mở bằng trình duyệt').click();
  await (await pressed).waitForURL(encodeURI(foreign));
  await page.getByRole('tablist').waitFor();

  // An address that is a script must be refused by both viewers, not run.
  const script = 'javascript:alert(1)';
  await openRoute(page, 'PacsViewer', { title: 'Sai', url: script });
  await page.getByText('Đường dẫn không hợp lệ').waitFor();
  await goBack(page);
  await openRoute(page, 'PDFScreen', { url: script });
  await page.getByText('Có lỗi xảy ra').waitFor();
  await goBack(page);
  // An ordinary address with no file behind it gets a message of its own, and the app stays
  // usable.
  await openRoute(page, 'PDFViewer', { title: 'Sai', url: `${address()}/storage/khong-co.pdf` });
  await page.getByText('Fail to load file PDF').waitFor();
  await page.getByRole('tablist').waitFor();
});

/**
 * 15,728,640 bytes, counted in units of 1,024.
 */
const LIMIT = 15 * 1024 * 1024;

test('a message takes documents of up to 15 MB and says what else it does not take', async () => {
  const page = await signIn();
  await openRoute(page, 'NewTopic', { name: 'Nguyễn Thị Hoa', person_id: 20001 });
  const pick = async (name: string, size: number) => {
    // The chooser opens on the click, so waiting for it has to begin earlier.
    const chooser = page.waitForEvent('filechooser');
    await button(page, 'Tài liệu').click();
    await (await chooser).setFiles(emptyFile(name, size));
  };
  // Each file breaks one rule only: the first has a permitted ending but is one byte too large,
  // the second is tiny but of the wrong kind. So each reason shows up by itself.
  const refusals = [
    ['phim.pdf', LIMIT + 1, 'Tài liệu của bạn có dung lượng quá lớn (Tối đa 15MB)'],
    ['cai-dat.exe', 10, 'Chỉ hỗ trợ định dạng file PDF, DOCX, DOC, XLSX, XLS, PPT, PPTX'],
  ] as const;
  for (const [name, size, reason] of refusals) {
    await pick(name, size);
    const alert = page.getByRole('alertdialog');
    await alert.getByText(reason).waitFor();
    await alert.getByRole('button').click();
  }
  // Exactly at the limit is still accepted, which fixes the bound as inclusive.
  await pick('phim.pdf', LIMIT);
  await button(page, 'Xoá: phim.pdf').waitFor();
  // One entry in all, so neither of the refused files was attached after its warning.
  assert.equal(await button(page, /^Xoá: /).count(), 1);
});
