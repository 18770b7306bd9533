import { accountById, accountOfDoctor } from '../doctors/accounts.ts';
import { conversationsOf } from '../olderChat/conversations.ts';
import { hasMember, onLeaving, workspaceById } from '../workspaces/workspaces.ts';
import { leave } from './channelActs.ts';
import { channelsOf } from './channels.ts';
import { say } from './messageActs.ts';
import { isOfCircle } from './migration.ts';

// A ward talks of its patients in its groups. Whoever was taken out of it would read on for ever: no button
// of the app takes him out of a group.
onLeaving((workspaceId, doctorId) => {
  const account = accountOfDoctor(doctorId);
  if (!account) return;
  const worksThere = (id: number) => hasMember(workspaceId, accountById(id)?.doctorId ?? 0);
  /** Most of the others work there. */
  const isOfWard = (members: number[]) =>
    members.filter(worksThere).length > (members.length - 1) / 2;

  for (const channel of channelsOf(account.id)) {
    if (channel.isDirect || isOfCircle(channel) || !isOfWard([...channel.members.keys()])) continue;
    leave(channel, account.id);
    const house = workspaceById(workspaceId)?.name;
    say(channel, `${account.name} không còn làm việc tại ${house}`, [account.id]);
  }
  for (const older of conversationsOf(account.id))
    if (older.name && !older.circleId && isOfWard(older.members))
      older.members = older.members.filter((id) => id !== account.id);
});
