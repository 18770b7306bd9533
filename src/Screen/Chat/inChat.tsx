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

/**
 * Wraps a screen that needs the chat: it is drawn only while the doctor is signed in to it. Call
 * this at module level.
 */
export const inChat =
  (load: Load): Load =>
  async () => {
    const [{ default: Screen }, { ChatStart }] = await Promise.all([
      load(),
      import('./parts/ChatStart'),
    ]);
    return within(ChatStart, Screen);
  };
