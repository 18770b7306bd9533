/** The phone reads the file itself while it is being sent. */
export const fileContent = async (uri: string): Promise<unknown> => ({ uri });
