import { randomBytes } from 'node:crypto';
import { readdir, rm, symlink } from 'node:fs/promises';
import { connect, createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

// Two servers on one data folder would give away each other's players. So each listens at a local socket in its folder
// for as long as it runs. A process number would tell nothing: in containers every server has the same.

const socketName = /^server-\w+\.socket$/;

const newName = (): string => `server-${randomBytes(4).toString('hex')}`;

/** Sockets can only have short paths: a link leads to the folder, wherever it lies. */
async function throughLink<Result>(folder: string, use: (link: string) => Promise<Result>): Promise<Result> {
  const link = join(tmpdir(), newName());
  await symlink(resolve(folder), link);
  try {
    return await use(link);
  } finally {
    await rm(link);
  }
}

/** A socket at which nobody answers is left over from a server that was killed. */
function isAnswered(path: string): Promise<boolean> {
  return new Promise((resolve) => {
    const socket = connect(path);
    const end = (answered: boolean) => {
      socket.destroy();
      resolve(answered);
    };
    socket.on('connect', () => end(true));
    socket.on('error', ({ code }: NodeJS.ErrnoException) =>
      end(code !== 'ECONNREFUSED' && code !== 'ENOENT'),
    );
  });
}

/** Whether a server works with the folder, apart from the one that listens at `own`. */
export async function isInUse(folder: string, own?: string): Promise<boolean> {
  const names = await readdir(folder).catch(() => []);
  const others = names.filter((name) => socketName.test(name) && name !== own);
  if (others.length === 0) return false;
  return throughLink(folder, async (link) => {
    for (const name of others) {
      if (await isAnswered(join(link, name))) return true;
      await rm(join(link, name), { force: true });
    }
    return false;
  });
}

export const folderIsTaken = (folder: string): string =>
  `Another server keeps its players in ${folder}. Choose another folder: DATA_FOLDER=${folder}-2 npm start`;

/** Takes the folder for this server, and resolves with what gives it back. Of two that try at once none may get it. */
export async function claimFolder(folder: string, log: (line: string) => void): Promise<() => Promise<void>> {
  const name = `${newName()}.socket`;
  const server = createServer((socket) => socket.destroy()).unref();
  const listen = (link: string) =>
    new Promise<void>((resolve, reject) => {
      server.once('error', reject).listen(join(link, name), resolve);
    });
  // Not every system has such sockets in its folders.
  await throughLink(folder, listen).catch((error) =>
    log(`A second server on ${folder} would go unnoticed: ${error}`),
  );
  const giveBack = async () => {
    server.close();
    await rm(join(folder, name), { force: true });
  };
  if (!(await isInUse(folder, name))) return giveBack;
  await giveBack();
  throw new Error(folderIsTaken(folder));
}
