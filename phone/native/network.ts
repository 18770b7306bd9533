/*
 * Carries the app's traffic out through `phone.fetch` and real sockets, and reports what comes
 * back as events. React Native's requests wait in `requests` and its sockets in `sockets`, both by
 * the app's number. An id that is gone from `requests` means that the app no longer waits, so
 * `send` checks it before it emits. Expo's `fetch` goes another way: `NativeRequest` puts the
 * reply into the `NativeResponse` it was made with. Closing the app and losing the network both
 * end in `breakOff`.
 */
import { appendFileSync, readFileSync } from 'node:fs';
import { SharedObject } from './Emitter.ts';
import type { Done, NativeHost } from './records.ts';

/**
 * A part is text if `string` is there, and otherwise a file at `uri`.
 */
type FormPart = {
  fieldName: string;
  string?: string;
  uri?: string;
  type?: string;
  headers: [string, string][] | Record<string, string>;
};
type Body = { string?: string; base64?: string; formData?: FormPart[]; uri?: string };
type Request = {
  id: number;
  method: string;
  url: string;
  headers: [string, string][];
  body: Body;
  responseType: string;
};
/** An iPhone is asked with one record, and gives the number itself. */
type IosRequest = {
  method: string;
  url: string;
  headers: Record<string, string>;
  data?: Body;
  responseType: string;
};

const fileAt = (uri: string, type?: string) => new Blob([readFileSync(new URL(uri))], { type });

/** The phone sends a part's headers as they are given: nothing else names a file. */
const fileNameIn = ({ headers }: FormPart) =>
  Object.values(headers)
    .flat()
    .join()
    .match(/filename="(.*?)"/)?.[1];

/**
 * Only an undefined `string` makes a part a file: an empty text field has '' and is still appended
 * as text.
 */
const formOf = (parts: FormPart[]) => {
  const form = new FormData();
  for (const part of parts) {
    const { fieldName, string, uri = '', type } = part;
    if (string === undefined) form.append(fieldName, fileAt(uri, type), fileNameIn(part));
    else form.append(fieldName, string);
  }
  return form;
};

/**
 * The first kind that is present wins: form, base64, text, file. An empty `string` stays a body
 * because of `??`, while a record with nothing in it gives undefined, a request without a body.
 */
const bodyOf = ({ string, base64, formData, uri }: Body) => {
  if (formData) return formOf(formData);
  if (base64) return Buffer.from(base64, 'base64');
  return string ?? (uri ? fileAt(uri) : undefined);
};

/** What `fetch` gives on a phone */
class NativeResponse extends SharedObject {
  /**
   * An empty reply stands here until `start` replaces it. The getters read through it each time,
   * so they show the real reply as soon as it is there.
   */
  reply = new Response();
  get _rawHeaders() {
    return [...this.reply.headers];
  }
  get status() {
    return this.reply.status;
  }
  get statusText() {
    return this.reply.statusText;
  }
  get url() {
    return this.reply.url;
  }
  get redirected() {
    return this.reply.redirected;
  }
  text() {
    return this.reply.text();
  }
  arrayBuffer() {
    return this.reply.arrayBuffer();
  }
}

/** Android writes down whatever neither side tells it to leave. */
const isStored = ({ method, headers }: Request, reply: Response) =>
  method === 'GET' && ![...headers, ...reply.headers].some(([, value]) => value === 'no-store');

/** React Native's requests and sockets, Expo's `fetch`, and `@react-native-community/netinfo` */
export const network = ({ phone, emit, later, onEnd }: NativeHost) => {
  const requests = new Map<number, AbortController>();
  const sockets = new Map<number, WebSocket>();
  let lastRequest = 0;

  const send = async (sent: Request) => {
    const { id, method, url, headers, body, responseType } = sent;
    const request = new AbortController();
    // Registered before the first await, so that an abort right after the call already finds it.
    requests.set(id, request);
    try {
      const reply = await phone.fetch(url, {
        method,
        // The boundary between the parts of a form is named anew.
        headers: headers.filter(([name]) => !body.formData || !/content-type/i.test(name)),
        body: bodyOf(body),
        signal: request.signal,
      });
      // The whole body is read before the first event, so a connection that breaks halfway gives
      // the app one failure and no half answer.
      const content = Buffer.from(await reply.arrayBuffer());
      if (phone.platform === 'android' && isStored(sent, reply))
        appendFileSync(phone.place('http-cache'), content);
      // An abort may come when the body is already here; the app must then hear nothing more of
      // this id.
      if (!requests.has(id)) return;
      emit('didReceiveNetworkResponse', [
        ...[id, reply.status, Object.fromEntries(reply.headers), reply.url],
      ]);
      // Bytes survive only as base64; for other response types they are decoded as UTF-8.
      const text = content.toString(responseType === 'base64' ? 'base64' : 'utf8');
      emit('didReceiveNetworkData', [id, text]);
      emit('didCompleteNetworkResponse', [id, null]);
    } catch (failure) {
      if (requests.has(id)) emit('didCompleteNetworkResponse', [id, String(failure), false]);
    } finally {
      requests.delete(id);
    }
  };

  // By the time the aborted fetch rejects, the id is gone, and the catch in `send` stays silent.
  // An unknown id changes nothing.
  const abort = (id: number) => {
    const request = requests.get(id);
    requests.delete(id);
    request?.abort();
  };

  const state = () => ({
    ...(phone.isOnline
      ? { type: 'wifi', isConnected: true, details: {} }
      : { type: 'none', isConnected: false, details: null }),
    // An iPhone only knows its own side.
    ...(phone.platform === 'android' && { isInternetReachable: phone.isOnline }),
  });

  // The ids are copied first because `abort` deletes from the map. Requests end without an event,
  // while sockets still report through their own handlers.
  const breakOff = () => {
    for (const id of [...requests.keys()]) abort(id);
    for (const socket of sockets.values()) socket.close();
  };
  onEnd(breakOff);

  class NativeRequest extends SharedObject {
    response: NativeResponse;
    request = new AbortController();
    constructor(response: NativeResponse) {
      super();
      this.response = response;
    }
    /**
     * Resolves when `phone.fetch` does and leaves the body unread: `text` or `arrayBuffer` of the
     * response reads it.
     */
    async start(url: string, { method, headers }: RequestInit, body: BodyInit | null) {
      const { signal } = this.request;
      this.response.reply = await phone.fetch(url, { method, headers, body, signal });
    }
    cancel() {
      this.request.abort();
    }
  }

  return {
    ExpoFetchModule: { NativeRequest, NativeResponse },
    Networking: {
      sendRequest(...values: unknown[]) {
        const id = ++lastRequest;
        // The app learns the number through `done` before `send` starts, and so before an event
        // can carry it. The first request gets 1. Headers come as a record and are turned into the
        // pairs that `send` expects.
        if (phone.platform === 'ios') {
          const [{ headers, data = {}, ...request }, done] = values as [IosRequest, Done];
          done(id);
          return send({ id, ...request, headers: Object.entries(headers), body: data });
        }
        // Here the app chose the number itself, and it comes third among the values.
        const [method, url, number, headers, body, responseType] = values as [
          ...[string, string, number, [string, string][], Body, string],
        ];
        return send({ id: number, method, url, headers, body, responseType });
      },
      abortRequest: abort,
      clearCookies: (done: Done) => done(false),
    },
    WebSocketModule: {
      connect(url: string, protocols: string[] | null, _options: object, id: number) {
        const fail = (message: string) => {
          sockets.delete(id);
          emit('websocketFailed', { id, message });
        };
        let address: string;
        try {
          address = phone.addressOf(url);
        } catch (failure) {
          // Told later, so that `connect` has returned before the app hears of the failure, as
          // with a real connection.
          return later(() => fail(String(failure)));
        }
        const socket = new WebSocket(address, protocols ?? []);
        sockets.set(id, socket);
        socket.onopen = () => emit('websocketOpen', { id, protocol: '' });
        socket.onmessage = ({ data }) => emit('websocketMessage', { id, data, type: 'text' });
        socket.onerror = () => {
          // A socket that fails also closes. Without this the app would get `websocketClosed`
          // after `websocketFailed` for the same id.
          socket.onclose = null;
          fail('The connection failed');
        };
        socket.onclose = ({ code, reason }) => {
          sockets.delete(id);
          emit('websocketClosed', { id, code, reason });
        };
      },
      // Text for an id that has no socket, such as one already closed, is dropped.
      send: (text: string, id: number) => sockets.get(id)?.send(text),
      close: (_code: number, _reason: string, id: number) => sockets.get(id)?.close(),
    },
    RNCNetInfo: {
      getCurrentState: async () => state(),
      /** The phone loses its network, or finds one again. */
      change() {
        // Connections break before the app is told that the network is gone.
        if (!phone.isOnline) breakOff();
        emit('netInfo.networkStatusDidChange', state());
      },
    },
  };
};
