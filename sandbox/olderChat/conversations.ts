/** A conversation of the older chat; the members are accounts. */
export type Conversation = { sid: string; members: number[] };

const conversations: Conversation[] = [];

export const findConversation = (sid: string) =>
  conversations.find((conversation) => conversation.sid === sid);

export const addConversation = (conversation: Conversation) => {
  conversations.push(conversation);
  return conversation;
};

/** The conversation of two accounts, which exists from the moment that one asks for it. */
export const directConversation = (one: number, other: number) => {
  const members = [one, other].toSorted((a, b) => a - b);
  const sid = `CH${members.map((id) => id.toString(16).padStart(16, '0')).join('')}`;
  const known = findConversation(sid);
  if (known) return known;
  return addConversation({ sid, members });
};
