/*
 * Hosts the chat page and carries out what it asks for. Data from the view goes through
 * readWebChatMessage, and the key of the message picks an entry in a table of reactions, which
 * navigate, ask before opening a link or show a code. Two pieces of state decide what is seen: a
 * failure replaces the page, and a code that isn't empty lies on top.
 */
import { useRef, useState } from 'react';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { LoadFailed } from '../../../Components/lists/LoadFailed';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { webChatAddress } from '../../../platform/hospitalChat/webChatAddress';
import { useSession } from '../../../session/useSession';
import { askToOpen } from '../../../utils/files/askToOpen';
import { isWebAddress } from '../../../utils/isWebAddress';
import { linkAddress } from '../../../utils/linkAddress';
import { ChannelCode } from './parts/ChannelCode';
import { WebChatView } from './parts/WebChatView';
import type { WebChatViewRef } from './parts/webChatViewProps';
import { readWebChatMessage, type WebChatMessage, type WebChatMessageKey } from './webChatMessage';

/**
 * Partial, because a message key may go without a reaction; such a message is ignored.
 */
type Reactions = Partial<Record<WebChatMessageKey, (message: WebChatMessage) => void>>;

/** The web chat of two partner hospitals, whose page asks the app for what a page can't do. */
export default function SendBirdChat() {
  const { goBack, navigate } = useOwnScreen();
  const session = useSession();
  const view = useRef<WebChatViewRef>(null);
  const [code, setCode] = useState('');
  const [hasFailed, setFailed] = useState(false);
  // The token may be renewed while the page is open, which must not load it anew.
  const [address] = useState(() => webChatAddress(session?.jwtToken ?? ''));

  const reactions: Reactions = {
    CLOSE_APP: goBack,
    // Steps back in the history of the page, whereas CLOSE_APP leaves this screen.
    GO_BACK: () => view.current?.goBack(),
    // The code holds the time of the request beside the channel, so asking again later for the
    // same channel gives a different code.
    SHOW_QR: ({ channelUrl }) => setCode(JSON.stringify({ time: Date.now(), channelUrl })),
    OPEN_HEALTH_RECORDS: ({ person_id }) => navigate('CareplanListNewFromChat', { person_id }),
    OPEN_LINK: ({ url }) => {
      // A link for which linkAddress gives nothing is dropped silently. This `address` hides the
      // page's own address of the same name.
      const address = linkAddress(url);
      if (address) askToOpen(address, address);
    },
    OPEN_PDF: ({ url }) => {
      // The title is whatever follows the last slash: 'files/result.pdf' gives 'result.pdf'.
      if (isWebAddress(url))
        navigate('PDFViewer', { title: url.slice(url.lastIndexOf('/') + 1), url });
    },
  };

  const take = (data: unknown) => {
    const message = readWebChatMessage(data);
    // The key comes from the page. hasOwn limits it to the entries written above; a plain lookup
    // would also find inherited names such as 'toString'.
    if (message && Object.hasOwn(reactions, message.key)) reactions[message.key]?.(message);
  };

  // A failure unmounts the web view. Reloading clears the flag, which mounts a new view with the
  // same address.
  return (
    <ScreenFrame>
      {hasFailed ? (
        <>
          <HeaderCustom showBack />
          <LoadFailed onReload={() => setFailed(false)} />
        </>
      ) : (
        <WebChatView
          ref={view}
          address={address}
          onMessage={take}
          onFailure={() => setFailed(true)}
        />
      )}
      {code ? <ChannelCode value={code} onClose={() => setCode('')} /> : null}
    </ScreenFrame>
  );
}
