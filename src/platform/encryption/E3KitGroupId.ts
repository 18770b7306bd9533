/** The encryption group of a chat channel. */
export const E3KitGroupId = (cid: string) => `group_${cid}`;
