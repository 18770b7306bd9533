export type FilePart = { uri: string; name: string; type: string };

/** The phone reads the file itself when the form is sent. */
export const filePart = async (file: FilePart) => file as unknown as Blob;
