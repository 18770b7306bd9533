import { accountById, onProfileChange } from '../doctors/accounts.ts';
import { channelsOf } from './channels.ts';
import { say } from './messageActs.ts';

// What he has ordered stands under his new name: nobody would know any more whose word it was.
onProfileChange((account, former) => {
  if (!former) return;
  for (const channel of channelsOf(account))
    if (channel.history.findLast(({ author }) => author === account, 1).length > 0)
      say(channel, `${former} nay có tên là ${accountById(account)?.name}`);
});
