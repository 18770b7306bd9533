import type { RequestFailure } from '../../../api/records/reply';
import type { GivenId } from '../../../api/records/values';
import type { PutOptions, StorageClient } from '../../../platform/storage/StorageClient';
import type { FilePart } from '../../../utils/files/filePart';
import { getFileName } from '../../../utils/files/fileTypes';
import { settings } from '../../../utils/settings';

type Target = {
  client: StorageClient;
  circleId: GivenId;
  /** The first number to try in the key: the time in seconds */
  number: number;
};

const TAKEN = 412;
const TRIES = 5;

/**
 * Uploads a file to the object store and resolves with its key. If a key is taken, tries the next
 * one.
 */
export const uploadFileByAwsS3 = async (
  { client, circleId, number }: Target,
  { uri, name, type }: FilePart,
  options: PutOptions,
  tries = TRIES,
): Promise<string> => {
  // A name with slashes would lead out of the circle's folder.
  const Key = `resources/circles/${circleId}/${number}_${getFileName(name)}`;
  const object = { Bucket: settings.objectStore.bucket, Key, ContentType: type, Body: uri };
  try {
    await client.putObject({ ...object, IfNoneMatch: '*' }, options);
    return Key;
  } catch (failure) {
    const isTaken = (failure as RequestFailure).response?.status === TAKEN;
    if (!isTaken || tries === 1) throw failure;
    const next = { client, circleId, number: number + 1 };
    return uploadFileByAwsS3(next, { uri, name, type }, options, tries - 1);
  }
};
