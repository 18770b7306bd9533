import { File } from 'expo-file-system';

/** Shows a picked document in one of the phone's own apps. */
export const openPickedFile = ({ uri }: { uri: string; name: string }) => new File(uri).preview();
