/*
 * Measures how a crowd of one kind slows a server down for others. It starts a server on an empty
 * folder, lets twenty players in, then adds the crowd and gives it time to settle. After that the
 * players' requests and one new login a second are timed side by side, and the slowest answer to a
 * player becomes the value.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import type { Finding } from '#tests/bench/finding';
import { logIn } from '#tests/support/client';
import { crowds } from './crowds';
import { comeIn, play, Waits } from './players';

/** Seconds until a crowd has settled, and in which the players' waits count. */
const [settling, counting] = [10, 15];

/** Server, crowd and players each have a process of their own. */
function runTool(entry: string, settings: NodeJS.ProcessEnv, ...words: string[]): ChildProcess {
  const env = { ...process.env, ...settings };
  return spawn(process.execPath, ['tools/run.mjs', entry, ...words], {
    env,
    stdio: ['ignore', 'pipe', 'inherit'],
  });
}

async function end(child: ChildProcess): Promise<void> {
  // The exit is waited for, so that the folder isn't removed under a server that still runs.
  child.kill('SIGKILL');
  await once(child, 'exit');
}

/** How long twenty players wait for the server while a crowd is there, and whether newcomers get in. */
export async function run(kind: string): Promise<Finding> {
  const folder = mkdtempSync(join(tmpdir(), 'crowd-'));
  const server = runTool('server/main.ts', { PORT: '0', DATA_FOLDER: folder, START_PROFILE: 'full' });
  // Port 0 lets the system choose, so the real one is read from the server's first output: the
  // digits between a colon and a slash.
  const [greeting] = await once(server.stdout!, 'data');
  const port = Number(/:(\d+)\//.exec(String(greeting))![1]);
  const players = await comeIn(port, 20, 'player');
  const crowd = runTool('tests/bench/crowd/gather.ts', {}, kind, String(port));
  // The crowd's process prints its first word when gather has resolved.
  await once(crowd.stdout!, 'data');
  await sleep(settling * 1000);

  const waits = new Waits();
  for (const player of players) play(player, waits);
  const newcomers = new Waits();
  for (let second = 0; second < counting; second += 1) {
    // Not awaited, so a slow login doesn't hold up the next one.
    newcomers.time(logIn(port, `newcomer ${second}`));
    await sleep(1000);
  }
  // Read before the processes end, so that answers still outstanding count with the time waited so
  // far.
  const [all, logins] = [waits.sorted, newcomers.sorted];
  await Promise.all([end(crowd), end(server)]);
  for (const player of players) player.socket.terminate();
  rmSync(folder, { recursive: true });

  // Picks by position in the sorted list: of 15 times, a share of 0.5 gives index 7, the middle,
  // and 1 gives the last.
  const seconds = (times: number[], share: number) => times[Math.ceil(share * (times.length - 1))]! / 1000;
  const tells = `seconds that the slowest answer took for twenty players while ${crowds[kind]!.who} (median ${seconds(all, 0.5).toFixed(3)}; for newcomers' logins ${seconds(logins, 0.5).toFixed(2)}); low is good`;
  return { value: seconds(all, 1), tells };
}
