/** Whether a message's author is this user: old messages have "BS" before the user id. */
export const isAuthor = (author: string, user?: number | string | null) =>
  author === String(user) || author === `BS${user}`;
