import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useStore } from 'zustand';
import { useLoadedAhead } from '../Components/frame/useLoadedAhead';
import { Chat } from '../chat-kit/base/Chat';
import { useAppContext } from '../navigation/AppContext';
import { navigate } from '../navigation/navigationService';
import { idOf } from '../navigation/route';
import { loadChatClient } from '../platform/chat/getChatClient';
import { openedStore } from '../platform/chatStore/openedStore';
import { loadEThree } from '../platform/encryption/loadEThree';
import { chatTab } from '../Screen/Chat/routes';
import LoginScreen from '../Screen/Login/LoginScreen';
import { openFile } from '../Screen/Viewers/shared/openFile';
import { useSession } from '../session/useSession';
import { useAppSelector } from '../store/store';
import { documentViewer } from '../utils/files/documentViewer';
import { type InAppParams, inAppRoutes } from './routes';
import { screenOf } from './screenOf';
import { stackOf } from './stackOf';
import { stackProps } from './stackProps';
import { TabBar } from './TabBar';
import { workspaceLayout } from './workspaceLayout';

const Stack = createNativeStackNavigator<InAppParams>();

documentViewer.open = (url, patient) => navigate('PDFViewer', { url, patient });

const screens = Object.entries(inAppRoutes).map(([name, entry]) => ({
  name: name as keyof InAppParams,
  component: screenOf(entry),
  layout: entry.isOfWorkspace && workspaceLayout,
  options: entry.options,
  getId: idOf(entry),
}));

/** Every screen of the signed-in app, above the tabs. */
const InAppStack = () => {
  const { chatClient } = useAppContext();
  const encryption = useAppSelector((state) => state.EThreeReducer.ethree);
  const offlineStore = useStore(openedStore, ({ store }) => store);
  return (
    <Chat
      client={chatClient ?? undefined}
      encryption={encryption}
      offlineStore={offlineStore}
      openFile={openFile}
    >
      <Stack.Navigator {...stackProps}>
        <Stack.Screen name="TabBar" component={TabBar} />
        {screens.map((screen) => (
          <Stack.Screen key={screen.name} {...screen} />
        ))}
      </Stack.Navigator>
    </Chat>
  );
};

const LoginStack = stackOf('LoginScreen', LoginScreen);

/**
 * The largest parts that a session starts with. They come while the doctor types his password: later
 * they would hold up his patients and chats on a slow line. The store isn't among them: it starts a worker,
 * and one that breaks off here would be missing in the session.
 */
const firstParts = [chatTab, ...[loadChatClient, loadEThree].map((load) => ({ load }))];

const SignIn = () => {
  useLoadedAhead(firstParts);
  return <LoginStack />;
};

/** The app of a signed-in doctor, or the sign-in. */
export const AppStack = () => {
  const hasSession = !!useSession();
  return hasSession ? <InAppStack /> : <SignIn />;
};
