/*
 * Checks which addresses `WebPage` keeps within the app and which it sends to the system's
 * browser, and that an ended page is replaced. The mocked web view draws nothing; it hands its
 * callbacks to the tests, which play the system's part by calling them.
 */
import { act } from '@testing-library/react-native';
import { openBrowserAsync } from 'expo-web-browser';
import { openScreen } from '../../../testing/openScreen';
import { settings } from '../../../utils/settings';
import { WebPage } from './WebPage';

jest.mock('expo-web-browser', () => ({ openBrowserAsync: jest.fn(async () => ({})) }));

/** Only an iPhone says which frame asks. */
type Request = { url: string; isTopFrame?: boolean };
/**
 * Jest lifts `jest.mock` above the other code and lets its factory use outer variables if their
 * names begin with "mock".
 */
let mockMayLoad: ((request: Request) => boolean) | undefined;
const mockPages: { end: () => void }[] = [];
jest.mock('react-native-webview', () => ({
  WebView: (props: {
    onShouldStartLoadWithRequest: typeof mockMayLoad;
    onContentProcessDidTerminate: () => void;
  }) => {
    mockMayLoad = props.onShouldStartLoadWithRequest;
    const end = props.onContentProcessDidTerminate;
    // The empty dependency list makes this run once for each mounted web view, so the length of
    // `mockPages` counts the pages that were loaded.
    jest.requireActual('react').useEffect(() => void mockPages.push({ end }), []);
    return null;
  },
}));

beforeEach(() => {
  mockMayLoad = undefined;
  mockPages.length = 0;
});

const opened = () => jest.mocked(openBrowserAsync).mock.calls.map(([url]) => url);

test('only pages of the platform open within the app, where the camera may be used', async () => {
  const own = `${settings.siteURL}images/1`;
  const other = 'https://journal.test/1';
  const { openRoute } = await openScreen(() => <WebPage url={other} />, {});
  // Lets the opening of the browser settle, after which the outside page has gone back to the
  // screen before.
  await act(async () => {});
  expect(openRoute()).toBe('Before');
  expect(mockMayLoad).toBeUndefined();
  expect(opened()).toEqual([other]);

  await openScreen(() => <WebPage url={own} />, {});
  expect(mockMayLoad?.({ url: `${own}/2`, isTopFrame: true })).toBe(true);
  expect(opened()).toHaveLength(1);
  const pretended = settings.siteURL.replace(/^(https?:\/\/)/, '$1journal.test:80/');
  expect(mockMayLoad?.({ url: pretended, isTopFrame: true })).toBe(false);
  // What stands before the @ is a user name; the host is journal.test.
  const named = 'https://zeva.vn@journal.test/1';
  expect(mockMayLoad?.({ url: named })).toBe(false);
  expect(mockMayLoad?.({ url: other })).toBe(false);
  // A frame within the page may load a foreign address, and the list below shows that no browser
  // opens for it.
  expect(mockMayLoad?.({ url: other, isTopFrame: false })).toBe(true);
  expect(opened()).toEqual([other, pretended, named, other]);
});

test('a page that an iPhone has ended in the background loads anew, once', async () => {
  await openScreen(() => <WebPage url={settings.siteURL} />, {});
  const end = mockPages[0]?.end;
  await act(async () => end?.());
  // Told once more when the old page is removed.
  await act(async () => end?.());
  // The first page and its one replacement; a second call for the old page adds no third.
  expect(mockPages).toHaveLength(2);
});
