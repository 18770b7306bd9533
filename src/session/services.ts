import type { Service } from './Service';
import { analytics } from './services/analytics';
import { calls } from './services/calls';
import { chat, storedChats } from './services/chat';
import { encryption, storedKeys } from './services/encryption';
import { hospitalChat } from './services/hospitalChat';
import { meetings } from './services/meetings';
import { olderChat } from './services/olderChat';
import { ownWorkspace } from './services/ownWorkspace';
import { push } from './services/push';
import { sessionCopy } from './services/sessionCopy';
import { sharedSession } from './services/sharedSession';
import { sockets } from './services/sockets';
import { temporaryFiles } from './services/temporaryFiles';
import { visits } from './services/visits';
import { workspace } from './services/workspace';

/** All that starts and ends with a session. */
export const services: Service[] = [
  analytics,
  sockets,
  sessionCopy,
  sharedSession,
  push,
  storedKeys,
  storedChats,
  chat,
  olderChat,
  hospitalChat,
  encryption,
  calls,
  ownWorkspace,
  workspace,
  meetings,
  visits,
  temporaryFiles,
];
