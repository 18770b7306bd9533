import { accountById, onProfileChange } from '../doctors/accounts.ts';
import { type Channel, channels } from './channels.ts';
import { say } from './messageActs.ts';
import type { Message } from './messages.ts';

const hasWritten = (account: number, { history, replies }: Channel) => {
  const isHis = ({ author }: Message) => author === account;
  return replies.values().some(isHis) || history.findLast(isHis, 1).length > 0;
};

// What he has ordered stands under his new name, also where he has left since: nobody would know any more
// whose word it was.
onProfileChange((account, former) => {
  if (!former) return;
  for (const channel of channels.values())
    if (hasWritten(account, channel))
      say(channel, `${former} nay có tên là ${accountById(account)?.name}`);
});
