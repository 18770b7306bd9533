type Name = 'zeva-keys' | 'zeva-sealing-key';
const STORE = 'keys';

export const settled = <Value>(request: IDBRequest<Value>) =>
  new Promise<Value>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

/**
 * Whatever is asked of the store within `use` is one transaction. Others wait for one that may write,
 * also when its tab has been put to sleep: who only reads says so.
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
    return await use(database.transaction(STORE, mode).objectStore(STORE));
  } finally {
    database.close();
  }
};
