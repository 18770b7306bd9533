import type { ChatUser } from '../../../platform/chat/records';

/** A choice of people after a touch on one of them */
export const toggled = (chosen: ChatUser[], user: ChatUser) => {
  const others = chosen.filter(({ id }) => id !== user.id);
  return others.length < chosen.length ? others : [...chosen, user];
};
