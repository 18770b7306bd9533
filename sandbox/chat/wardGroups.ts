import { accountOfDoctor } from '../doctors/accounts.ts';
import { conversationsOf } from '../olderChat/conversations.ts';
import { accountsIn, onLeaving, workspaceById } from '../workspaces/workspaces.ts';
import { leave, makeLeader } from './channelActs.ts';
import { type Channel, channelsOf } from './channels.ts';
import { isOfCircle } from './migration.ts';
import { say } from './notices.ts';

// A ward talks of its patients in its groups. Whoever was taken out of it would read on for ever: no button
// of the app takes him out of a group.
onLeaving((workspaceId, doctorId) => {
  const account = accountOfDoctor(doctorId);
  if (!account) return;
  const { id, name } = account;
  const colleagues = new Map(accountsIn(workspaceId).map((one) => [one.id, one]));
  /** Those of the ward, if most of the others are */
  const wardIn = (people: number[]) => {
    const others = people.filter((one) => one !== id);
    const ward = others.flatMap((one) => colleagues.get(one) ?? []);
    return ward.length > others.length / 2 ? ward : [];
  };
  /** Without the strangers whom he has brought in, but with the colleagues whom he has taken out */
  const peopleOf = ({ members, movedBy }: Channel) =>
    [...new Set([...members.keys(), ...movedBy.keys()])].filter((one) =>
      movedBy.get(one) === id ? colleagues.has(one) : members.has(one),
    );

  for (const channel of channelsOf(id)) {
    const [next] = wardIn(peopleOf(channel));
    if (!next || channel.isOfTwo || isOfCircle(channel)) continue;
    leave(channel, id);
    say(channel, `${name} không còn làm việc tại ${workspaceById(workspaceId)?.name}`, [id]);
    if (!channel.lacksLeader) continue;
    // Nobody could take out the strangers whom he has let in, or bring back the colleagues.
    makeLeader(channel, next.id);
    say(channel, `${next.name} nay quản lý cuộc trò chuyện`, [next.id]);
  }
  for (const older of conversationsOf(id))
    if (older.name && !older.circleId && wardIn(older.members).length > 0)
      older.members = older.members.filter((one) => one !== id);
});
