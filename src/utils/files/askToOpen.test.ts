import { Linking } from 'react-native';
import { agree } from '../../testing/agree';
import { askToOpen } from './askToOpen';

const alert = agree();
const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined as never);

beforeEach(() => jest.clearAllMocks());

it.each([
  ['https://who.int', 'Phác đồ 2026'],
  ['https://who.int', 'phac-do.2026.pdf'],
  ['https://who.int', 'ECG.jpg'],
  ['https://who.int', 'Phác đồ diệt E.coli của BS.Lan, TP.HCM: 2.5mg, v.v.'],
  ['https://who.int/a', 'Bài mới (who.int/a)'],
  ['https://who.int/a', 'Xem https://who.int, mục 2'],
  ['https://who.int', ''],
  ['https://www.who.int/diabetes', 'who.int'],
  ['http://www.who.int/a', ' www.who.int/a'],
  ['tel:0901234567', 'zeva.vn'],
])('opens %s, called %j, at once', (address, text) => {
  askToOpen(address, text);
  expect(alert).not.toHaveBeenCalled();
  expect(open).toHaveBeenCalledTimes(1);
});

it.each([
  ['https://evil.test/kq', 'https://zeva.vn/kq', 'evil.test'],
  ['https://evil.test/kq', 'zeva.vn@evil.test', 'evil.test'],
  ['https://evil.test/kq', 'zeva.vn:443@evil.test', 'evil.test'],
  ['https://evil.test/kq.pdf', 'zeva.vn/kq.pdf', 'evil.test'],
  ['https://evil.test/kq', '\u200bhttps://zeva.vn/kq', 'evil.test'],
  ['https://evil.test/kq', 'Đơn thuốc (zeva.vn/kq)', 'evil.test'],
  ['https://evil.test/kq', 'Xem [https://zeva.vn]…', 'evil.test'],
  ['https://evil.test/kq', 'ZEVA.VN', 'evil.test'],
  // Cyrillic "е" and "а"
  ['https://zеvа.vn/kq', 'zeva.vn', 'xn\u2011\u2011zv\u20118kcs.vn'],
  ['https:/\\evil.test\\@zeva.vn/kq', 'zeva.vn', 'evil.test'],
  ['https://evil.test\t/kq', 'zeva.vn', 'evil.test'],
  ['https://kham-benh-zeva.vn/kq', 'zeva.vn', 'kham\u2011benh\u2011zeva.vn'],
])('names the site of %j, which is called %j', (address, text, site) => {
  askToOpen(address, text);
  expect(alert.mock.calls.map(([, message]) => message)).toEqual([site]);
  const opened = new URL(String(open.mock.lastCall?.[0]));
  expect(opened.host).toBe(site.replaceAll('\u2011', '-'));
});

it('leaves what the doctor doesn’t want closed', () => {
  alert.mockImplementationOnce((_title, _message, buttons) => buttons?.at(0)?.onPress?.());
  askToOpen('https://who.int', 'zeva.vn');
  expect(open).not.toHaveBeenCalled();
});

it.each(['https://zeva.vn:99999', 'javascript:alert(1)', 'zeva.vn'])('opens no %s', (address) => {
  askToOpen(address);
  expect(alert).toHaveBeenCalledTimes(1);
  expect(open).not.toHaveBeenCalled();
});
