/*
 * Shows a picked document on the web by way of viewFile.
 */
import { viewFile } from '../../../utils/files/viewFile';

export const openPickedFile = ({ uri, name }: { uri: string; name: string }) => viewFile(uri, name);
