import { fileInfo } from '../files/fileInfo';
import { resizePhoto } from './resizePhoto';

export type UploadFileRecord = {
  type: string;
  name: string;
  size: number;
  uri: string;
  completed: 0;
};

type PickedFile = string | { uri: string } | { path: string };

const addressOf = (file: PickedFile) => {
  if (typeof file === 'string') return file;
  return 'uri' in file ? file.uri : file.path;
};

/** The record of a picked file for the cloud; photos are made smaller on the way. */
export const convertFileUpload = async (
  kind: string,
  file: PickedFile,
  compress = true,
): Promise<UploadFileRecord> => {
  const picked = addressOf(file);
  const uri = kind === 'photos' && compress ? (await resizePhoto(picked)).uri : picked;
  return { ...(await fileInfo(uri)), uri, completed: 0 };
};
