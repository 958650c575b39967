import { createServer } from 'node:net';
import { optionsFrom } from './options';
import { folderIsTaken, isInUse } from './shell/folderClaim';

/** It may be this game that has the port: a second server must not share its accounts. */
const portIsTaken = (port: number): string =>
  `Port ${port} is taken. Choose another one: PORT=${port + 1} DATA_FOLDER=data/${port + 1} npm start`;

/** Says what keeps a server from opening with these settings, if anything does. */
export async function checkSettings(
  variables: Record<string, string | undefined>,
): Promise<string | undefined> {
  try {
    const { port, host, dataFolder } = optionsFrom(variables);
    const probe = createServer();
    await new Promise<void>((resolve, reject) => {
      probe.once('error', reject);
      probe.listen(port, host, resolve);
    });
    await new Promise((resolve) => probe.close(resolve));
    return (await isInUse(dataFolder)) ? folderIsTaken(dataFolder) : undefined;
  } catch (error) {
    return explained(error as Error);
  }
}

/** What went wrong at the start, in words for whoever started it. */
export const explained = (error: Error & { code?: string; port?: number }): string =>
  error.code === 'EADDRINUSE' ? portIsTaken(error.port ?? 0) : error.message;
