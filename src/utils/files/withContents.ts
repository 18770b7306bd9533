/** A phone's files stay where they are. */
export const withContents = async (text: string) => text;
