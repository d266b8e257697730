// All test files of a run share the browser's storage, so each starts by clearing it.
localStorage.clear();
sessionStorage.clear();
const deleteDatabase = ({ name }: IDBDatabaseInfo) =>
  new Promise((resolve, reject) =>
    Object.assign(indexedDB.deleteDatabase(name!), { onsuccess: resolve, onerror: reject }),
  );
await Promise.all((await indexedDB.databases()).map(deleteDatabase));

export {};
