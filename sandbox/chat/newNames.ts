import { accountById, onProfileChange } from '../doctors/accounts.ts';
import { isNamedIn } from '../doctors/names.ts';
import { type Channel, channels } from './channels.ts';
import { say } from './messageActs.ts';
import type { Message } from './messages.ts';

/** Or the chat itself has said under his former name what he did there */
const isKnownIn = ({ history, replies }: Channel, account: number, former: string) => {
  const isHis = ({ author, text }: Message) =>
    author === account || (!author && isNamedIn(text ?? '', former));
  return replies.values().some(isHis) || history.findLast(isHis, 1).length > 0;
};

// What he has ordered stands under his new name, also where he has left since: nobody would know any more
// whose word it was.
onProfileChange((account, former, isOther) => {
  if (!isOther) return;
  for (const channel of channels.values())
    if (isKnownIn(channel, account, former))
      say(channel, `${former} nay có tên là ${accountById(account)?.name}`);
});
