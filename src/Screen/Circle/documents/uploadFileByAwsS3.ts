import type { GivenId } from '../../../api/records/values';
import type { PutOptions, StorageClient } from '../../../platform/storage/StorageClient';
import type { FilePart } from '../../../utils/files/filePart';
import { getFileName } from '../../../utils/files/fileTypes';
import { newUUID } from '../../../utils/newUUID';
import { settings } from '../../../utils/settings';

type Target = { client: StorageClient; circleId: GivenId };

/**
 * The time in seconds, and digits that nobody can guess: whoever knows what a colleague is uploading could
 * add it to the circle before her, and delete it as his own.
 */
const newNumber = () => `${Math.round(Date.now() / 1000)}${newUUID().replace(/\D/g, '')}`;

/** Uploads a file to the object store and resolves with its key. */
export const uploadFileByAwsS3 = async (
  { client, circleId }: Target,
  { uri, name, type }: FilePart,
  options: PutOptions,
) => {
  // A name with slashes would lead out of the circle's folder.
  const Key = `resources/circles/${circleId}/${newNumber()}_${getFileName(name)}`;
  const object = { Bucket: settings.objectStore.bucket, Key, ContentType: type, Body: uri };
  await client.putObject({ ...object, IfNoneMatch: '*' }, options);
  return Key;
};
