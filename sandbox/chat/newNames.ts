import { accountById, onProfileChange } from '../doctors/accounts.ts';
import { type Channel, channels } from './channels.ts';
import type { Message } from './messages.ts';
import { say } from './notices.ts';

/** By what he has written there, or what the chat itself has said of him */
const isKnownIn = ({ history, replies }: Channel, account: number) => {
  const isHis = ({ author, about }: Message) => author === account || !!about?.includes(account);
  return replies.values().some(isHis) || history.findLast(isHis, 1).length > 0;
};

// What he has ordered stands under his new name, also where he has left since: nobody would know any more
// whose word it was.
onProfileChange((account, former, isOther) => {
  if (!isOther) return;
  for (const channel of channels.values())
    if (isKnownIn(channel, account))
      say(channel, `${former} nay có tên là ${accountById(account)?.name}`, [account]);
});
