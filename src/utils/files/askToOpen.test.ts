import { Linking } from 'react-native';
import { agree } from '../../testing/agree';
import { settings } from '../settings';
import { askToOpen } from './askToOpen';

const alert = agree();
const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined as never);

beforeEach(() => jest.clearAllMocks());

it.each([
  ['https://www.who.int/diabetes?a=1', 'www.who.int'],
  // Cyrillic "е" and "а"
  ['https://zеvа.vn/kq', 'xn\u2011\u2011zv\u20118kcs.vn'],
  ['https:/\\evil.test\\@zeva.vn/kq', 'evil.test'],
  ['https://evil.test\t/kq', 'evil.test'],
  ['https://kham-benh-truc-tuyen-zeva.vn/kq', 'kham\u2011benh\u2011truc\u2011tuyen\u2011zeva.vn'],
])('names the site to which %j leads', (address, site) => {
  askToOpen(address);
  expect(alert.mock.calls.map(([, message]) => message)).toEqual([site]);
  const opened = new URL(String(open.mock.lastCall?.[0]));
  expect(opened.host).toBe(site.replaceAll('\u2011', '-'));
});

it.each([
  ['https://www.who.int/diabetes', 'who.int', 0],
  ['http://www.who.int/a', ' www.who.int/a', 0],
  ['https://who.int', 'phác đồ', 1],
  ['https://evil.test/kq', 'https://zeva.vn/kq', 1],
  ['https://evil.test/kq', 'zeva.vn@evil.test', 1],
  ['https://evil.test/kq', 'zeva.vn:443@evil.test', 1],
])('opens %s, called %j, after %i questions', (address, text, questions) => {
  askToOpen(address, text);
  expect(alert).toHaveBeenCalledTimes(questions);
  expect(open).toHaveBeenCalledTimes(1);
});

it('leaves what the doctor doesn’t want closed', () => {
  alert.mockImplementationOnce((_title, _message, buttons) => buttons?.at(0)?.onPress?.());
  askToOpen('https://who.int');
  expect(open).not.toHaveBeenCalled();
});

it.each([`${settings.siteURL}tin/1`, 'tel:0901234567', 'mailto:lan@zeva.vn'])(
  'opens %s at once',
  (address) => {
    askToOpen(address);
    expect(alert).not.toHaveBeenCalled();
    expect(open).toHaveBeenCalledWith(address);
  },
);

it.each(['http://www.zeva.vn/tin', 'https://zeva.vn/tin'])(
  'opens the platform’s own site by %s without a question',
  (address) => {
    const site = jest.replaceProperty(settings, 'siteURL', 'https://www.zeva.vn/');
    askToOpen(address);
    site.restore();
    expect(alert).not.toHaveBeenCalled();
    expect(open).toHaveBeenCalledWith(address.replace('http:', 'https:'));
  },
);

it.each(['https://zeva.vn:99999', 'javascript:alert(1)', 'zeva.vn'])('opens no %s', (address) => {
  askToOpen(address);
  expect(alert).toHaveBeenCalledTimes(1);
  expect(open).not.toHaveBeenCalled();
});
