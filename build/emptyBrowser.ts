// The test files of a run share their browser's storage. None may find what another one has left there.
localStorage.clear();
sessionStorage.clear();
const deleteDatabase = ({ name }: IDBDatabaseInfo) =>
  new Promise((resolve, reject) =>
    Object.assign(indexedDB.deleteDatabase(name!), { onsuccess: resolve, onerror: reject }),
  );
await Promise.all((await indexedDB.databases()).map(deleteDatabase));

export {};
