type Name = 'zeva-keys' | 'zeva-sealing-key';
const STORE = 'keys';

export const settled = <Value>(request: IDBRequest<Value>) =>
  new Promise<Value>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

/** A full browser takes a value at first, and gives it up only at the end. */
const ended = (transaction: IDBTransaction) =>
  new Promise<void>((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error);
  });

/**
 * Runs `use` in one transaction. Others wait for a transaction that may write, even if its tab has
 * been put to sleep, so open it as read-only if you only read.
 */
export const withKeys = async <Value>(
  use: (keys: IDBObjectStore) => Promise<Value>,
  mode: 'readonly' | 'readwrite' = 'readwrite',
  name: Name = 'zeva-keys',
) => {
  const opening = indexedDB.open(name, 1);
  opening.onupgradeneeded = () => opening.result.createObjectStore(STORE);
  const database = await settled(opening);
  try {
    const transaction = database.transaction(STORE, mode);
    const [value] = await Promise.all([use(transaction.objectStore(STORE)), ended(transaction)]);
    return value;
  } finally {
    database.close();
  }
};
