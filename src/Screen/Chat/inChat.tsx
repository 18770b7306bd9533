import type { ComponentType, ReactNode } from 'react';
import type { ScreenEntry } from '../../navigation/route';

type Load = ScreenEntry['load'];

const within = (Frame: ComponentType<{ children: ReactNode }>, Screen: ComponentType) => ({
  default: () => (
    <Frame>
      <Screen />
    </Frame>
  ),
});

/** For a screen that is there only while the doctor is signed in to the chat. Call it once for each. */
export const inChat =
  (load: Load): Load =>
  async () => {
    const [{ default: Screen }, { ChatStart }] = await Promise.all([
      load(),
      import('./parts/ChatStart'),
    ]);
    return within(ChatStart, Screen);
  };
