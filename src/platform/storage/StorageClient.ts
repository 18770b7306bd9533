import axios, { type AxiosError } from 'axios';
import { loadOnce } from '../../utils/loadOnce';
import { serverClock } from '../../utils/serverClock';
import { fileContent } from './fileContent';
import { ALGORITHM, scopeOf, signatureOf, signedNames } from './signature';

type StoredObject = {
  Bucket: string;
  Key: string;
  ContentType: string;
  /** The file's local address */
  Body: string;
  /** Leaves an object alone that has the key already: the answer is 412 then. */
  IfNoneMatch?: '*';
};

export type PutOptions = {
  signal?: AbortSignal;
  /** How much has been sent, from 0 to 1 */
  onProgress?: (progress: number) => void;
};

type Options = {
  region: string;
  identityPoolId: string;
  /** Where the buckets are */
  root: string;
  /** Where somebody gets keys for them */
  identityRoot: string;
  /** The issuer of the tokens that identify the user; without it, he stays anonymous. */
  identityProvider?: string;
  getToken?: () => string;
};

type Keys = { AccessKeyId: string; SecretKey: string; SessionToken: string };

/** Encodes a path for signing: everything but slashes and unreserved characters */
const encodedPath = (path: string) =>
  encodeURIComponent(path)
    .replaceAll('%2F', '/')
    .replace(/[!'()*]/g, (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`);

/** By the phone's clock, which may be wrong, the store would refuse every file. */
const timeOfSigning = () => new Date(serverClock.now()).toISOString().replace(/[-:]|\.\d+/g, '');

/** Without the request, which holds the keys, so that nobody logs them. */
const failureOf = ({ message, response }: AxiosError) =>
  Object.assign(new Error(message), response && { response: { status: response.status } });

const plainly = <Answer>(answer: Promise<Answer>) =>
  answer.catch((failure) => Promise.reject(failureOf(failure)));

/** Puts files into the object store. Its keys for this are asked for once. */
export const createStorageClient = ({ region, identityPoolId, ...options }: Options) => {
  const ask = async <Answer>(operation: string, question: object) => {
    const headers = {
      'Content-Type': 'application/x-amz-json-1.1',
      'X-Amz-Target': `AWSCognitoIdentityService.${operation}`,
    };
    return (await axios.post<Answer>(options.identityRoot, question, { headers })).data;
  };

  const heldKeys = loadOnce(async () => {
    const { identityProvider, getToken } = options;
    const Logins = identityProvider ? { [identityProvider]: getToken?.() } : undefined;
    const pool = { IdentityPoolId: identityPoolId, Logins };
    const { IdentityId } = await ask<{ IdentityId: string }>('GetId', pool);
    const identity = { IdentityId, Logins };
    return (await ask<{ Credentials: Keys }>('GetCredentialsForIdentity', identity)).Credentials;
  });

  const put = async (object: StoredObject, { signal, onProgress }: PutOptions) => {
    const { AccessKeyId, SecretKey, SessionToken } = await heldKeys();
    const url = `${options.root}/${encodedPath(`${object.Bucket}/${object.Key}`)}`;
    const [, host = '', path = ''] = url.match(/^https?:\/\/([^/]+)(.*)$/) ?? [];
    const time = timeOfSigning();
    const content = 'UNSIGNED-PAYLOAD';
    const sent = {
      'content-type': object.ContentType,
      ...(object.IfNoneMatch && { 'if-none-match': object.IfNoneMatch }),
      'x-amz-content-sha256': content,
      'x-amz-date': time,
      'x-amz-security-token': SessionToken,
    };
    const headers = { ...sent, host };
    const signature = signatureOf(
      { verb: 'PUT', path, headers, content },
      { time, region, secret: SecretKey },
    );
    const credential = `${AccessKeyId}/${scopeOf(time, region)}`;
    const Authorization = `${ALGORITHM} Credential=${credential}, SignedHeaders=${signedNames(headers)}, Signature=${signature}`;
    await axios.put(url, await fileContent(object.Body), {
      headers: { ...sent, Authorization },
      // Don't let axios change the body: the phone reads the file itself.
      transformRequest: (body) => body,
      onUploadProgress: ({ progress = 0 }) => onProgress?.(progress),
      signal,
    });
  };

  return {
    /** Done when the whole object is stored; one that breaks off leaves nothing. */
    putObject: (object: StoredObject, options: PutOptions = {}) => plainly(put(object, options)),
  };
};

export type StorageClient = ReturnType<typeof createStorageClient>;
