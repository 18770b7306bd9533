/*
 * Stands in for the native half of the blob package, with Node's file functions and the phone's
 * own `fetch`. Results go to callbacks that take the failure first and `null` when there is none.
 */
import { cpSync, existsSync, rmSync, statSync, writeFileSync } from 'node:fs';
import type { Done, NativeHost } from './records.ts';

/** `react-native-blob-util`, as far as the package that shows PDFs asks for it */
export const blobUtil = ({ phone }: NativeHost) => ({
  ReactNativeBlobUtil: {
    getConstants: () => ({ CacheDir: phone.place('cache') }),
    stat: (path: string, done: Done) =>
      existsSync(path)
        ? done(null, { path, size: statSync(path).size, lastModified: statSync(path).mtimeMs })
        : done('No such file'),
    cp(from: string, to: string, done: Done) {
      cpSync(from, to);
      done(null, true);
    },
    unlink(path: string, done: Done) {
      rmSync(path, { force: true });
      done(null, true);
    },
    // The callback is taken from the end, whatever comes between it and the address. A 404 is
    // still written to the file and reported with its status; only a fetch or write that throws
    // ends in the `catch`.
    async fetchBlob(
      options: { path: string },
      _task: string,
      ...[method, url, ...more]: unknown[]
    ) {
      const done = more.at(-1) as Done;
      try {
        const reply = await phone.fetch(String(url), { method: String(method) });
        writeFileSync(options.path, Buffer.from(await reply.arrayBuffer()));
        done(null, 'path', options.path, { status: reply.status, headers: {} });
      } catch (failure) {
        done(String(failure));
      }
    },
  },
});
