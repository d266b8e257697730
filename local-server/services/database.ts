import { chmodSync, existsSync, mkdirSync, renameSync, rmSync, statSync } from 'node:fs';
import { join } from 'node:path';

// In Node.js 20, a static import that fails ends the process, even if the importer catches the error.
const { default: Sqlite } = await import('libsql');

/** JSON by name. */
export type Texts = Record<string, string>;

export interface Database {
  /** Writes the texts that have changed. If it throws, nothing was written. */
  write(texts: Texts): void;
}

/** Gets the stored texts. Throws if they are damaged. */
type Restore = (texts: Texts) => void;

const decoder = new TextDecoder('utf-8', { fatal: true });

/** Prevents garbage collection, which would close the connections and release their locks. */
const locks: InstanceType<typeof Sqlite>[] = [];

/** In milliseconds. A server that was started with npm takes a moment to exit after npm has. */
const lockTimeout = 2000;

/** Reserves the first number that no other server uses. The lock ends with this process, even if it is killed. */
function reserveNumber(folder: string, number = 1): number {
  const file = join(folder, `${number}.lock`);
  const lock = new Sqlite(file, { timeout: number === 1 ? lockTimeout : 0 });
  try {
    chmodSync(file, 0o600);
    // A journal file would fail if the disk is full.
    lock.exec('PRAGMA journal_mode = MEMORY; BEGIN EXCLUSIVE');
  } catch (error) {
    lock.close();
    const isTaken = (error as { code?: string }).code === 'SQLITE_BUSY' && number < 100;
    if (isTaken) return reserveNumber(folder, number + 1);
    throw error;
  }
  locks.push(lock);
  return number;
}

/** Renames the file once it is complete, because an unfinished one would be treated as damaged. */
function create(file: string) {
  const draft = `${file}.new`;
  rmSync(draft, { force: true });
  const database = new Sqlite(draft);
  chmodSync(draft, 0o600);
  database.exec('CREATE TABLE state (name TEXT PRIMARY KEY, content TEXT NOT NULL) WITHOUT ROWID');
  database.close();
  renameSync(draft, file);
}

function read(file: string, restore: Restore): Database {
  // SQLite would treat an empty file as a new database.
  if (statSync(file).size === 0) throw new Error('The file is empty');
  const database = new Sqlite(file);
  try {
    const [check] = database.prepare('PRAGMA quick_check(1)').all() as { quick_check: string }[];
    if (check?.quick_check !== 'ok') throw new Error(check?.quick_check);
    // Reads bytes, because the library ends the process if a text isn't valid UTF-8.
    const rows = database
      .prepare('SELECT CAST(name AS BLOB), CAST(content AS BLOB) FROM state')
      .raw()
      .all() as Buffer[][];
    const texts: Texts = Object.fromEntries(rows.map((row) => row.map((bytes) => decoder.decode(bytes))));
    restore(texts);
    return {
      write(next) {
        const changed = Object.fromEntries(Object.entries(next).filter(([name, text]) => text !== texts[name]));
        // A single statement succeeds or fails as a whole.
        const write = database.prepare('INSERT OR REPLACE INTO state SELECT key, value FROM json_each(?)');
        write.run(JSON.stringify(changed));
        Object.assign(texts, changed);
      },
    };
  } catch (error) {
    database.close();
    throw error;
  }
}

/** Distinguishes damaged files from ones that are temporarily unreadable. */
function isDamage(error: unknown) {
  const { code, message } = error as NodeJS.ErrnoException;
  // If SQLite can't open a file, the error has no code.
  if (code === undefined) return !message.startsWith('ConnectionFailed');
  return /^(ERR_|SQLITE_(CORRUPT|NOTADB|ERROR))/.test(code);
}

function setAside(file: string, error: unknown) {
  const aside = file.replace(/\.db$/, `.damaged-${Date.now()}.db`);
  // Moves the journal of an interrupted write first, because it would damage the new file.
  if (existsSync(`${file}-journal`)) renameSync(`${file}-journal`, `${aside}-journal`);
  renameSync(file, aside);
  console.error(`${file} is damaged. It was renamed to ${aside}, and the server starts without its data. ${error}`);
}

function open(folder: string, restore: Restore): Database {
  mkdirSync(folder, { recursive: true });
  chmodSync(folder, 0o700);
  const number = reserveNumber(folder);
  const file = join(folder, `${number}.db`);
  if (number > 1) console.warn(`Another server is running, so this one stores its accounts separately, in ${file}.`);
  if (existsSync(file)) {
    try {
      return read(file, restore);
    } catch (error) {
      if (!isDamage(error)) throw error;
      setAside(file, error);
    }
  }
  create(file);
  return read(file, restore);
}

/** Opens the database in this folder, or creates it. If the folder isn't writable, `write` throws. */
export function openDatabase(folder: string, restore: Restore): Database {
  try {
    return open(folder, restore);
  } catch (error) {
    const file = join(folder, '1.db');
    // Throws if there is data that can't be read. A server without it would sign out all users.
    if (statSync(file, { throwIfNoEntry: false })) read(file, restore);
    console.error(`The server can't write to ${folder}, so it rejects all changes. ${error}`);
    return {
      write() {
        throw error;
      },
    };
  }
}
