/*
 * Checks which addresses the web view loads itself and which it reports as messages. The props
 * meant for the native view are caught and run through the library's own filter, so whitelist and
 * callback are tested together.
 */
import { render } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Linking } from 'react-native';
import type { WebView } from 'react-native-webview';
import { createOnShouldStartLoadWithRequest } from 'react-native-webview/lib/WebViewShared';
import { webChatOrigin } from '../../../../platform/hospitalChat/webChatAddress';
import { readWebChatMessage } from '../webChatMessage';
import { WebChatView } from './WebChatView';

/**
 * Jest lifts mock factories above the imports and lets them use outer variables only if their
 * names begin with 'mock'.
 */
let mockView: ComponentProps<typeof WebView>;
jest.mock('react-native-webview', () => ({
  WebView: (props: typeof mockView) => {
    mockView = props;
    return null;
  },
}));

it('leaves links in the page to the app, which names the site before it opens', () => {
  // The library calls canOpenURL for addresses outside the whitelist, so no call means that none
  // bypassed the app's question.
  const openURL = jest.spyOn(Linking, 'canOpenURL');
  const asked: (string | undefined)[] = [];
  render(
    <WebChatView
      ref={null}
      address={`${webChatOrigin}/web/chat`}
      onMessage={(data) => asked.push(readWebChatMessage(data)?.url)}
      onFailure={() => {}}
    />,
  );
  const loaded: string[] = [];
  const press = createOnShouldStartLoadWithRequest(
    (mayLoad, url) => mayLoad && loaded.push(url),
    mockView.originWhitelist ?? [],
    mockView.onShouldStartLoadWithRequest,
  );
  const inPage = `${webChatOrigin}/web/chat/patient.html`;
  // The second address starts with the same characters as the chat's origin but has another host;
  // comparing prefixes would let it load.
  const others = ['https://evil.test/x', `${webChatOrigin}.evil.test/x`, 'tel:*21*0901234567#'];
  for (const url of [inPage, ...others]) press({ nativeEvent: { url } } as never);
  // An address in an inner frame is neither loaded nor asked about, so both lists stay as they
  // were.
  press({ nativeEvent: { url: 'https://evil.test/frame', isTopFrame: false } } as never);
  expect(loaded).toEqual([inPage]);
  expect(asked).toEqual(others);
  expect(openURL).not.toHaveBeenCalled();
});
