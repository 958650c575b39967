// Brings in what the project needs and runs TypeScript tools, with nothing but Node.js and npm on the machine.
import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';

export const root = resolve(dirname(fileURLToPath(import.meta.url)), '..');

/** Runs a command in the project's folder with its output shown; ends this process when it fails. */
export function run(command, args, options = {}) {
  const { status, error } = spawnSync(command, args, { cwd: root, stdio: 'inherit', ...options });
  if (error) throw error;
  if (status !== 0) process.exit(status ?? 1);
}

/** Package folder to version, from a lock file. */
function lockedVersions(file) {
  if (!existsSync(file)) return {};
  const { packages } = JSON.parse(readFileSync(file, 'utf8'));
  return Object.fromEntries(Object.entries(packages).map(([folder, { version }]) => [folder, version]));
}

/** Installs the packages of the lock file, unless they are there already. */
export function installPackages() {
  const wanted = JSON.parse(readFileSync(join(root, 'package-lock.json'), 'utf8')).packages;
  const installed = lockedVersions(join(root, 'node_modules', '.package-lock.json'));
  const missing = Object.entries(wanted).some(
    ([folder, { version, optional }]) => folder && !optional && installed[folder] !== version,
  );
  if (!missing) return;
  const windows = process.platform === 'win32';
  run(windows ? 'npm.cmd' : 'npm', ['ci', '--no-audit', '--no-fund'], { shell: windows });
}

/** Bundles a TypeScript entry of this project into `.cache` and imports it. */
export async function importTypeScript(entry) {
  const { build } = await import('esbuild');
  const outfile = join(root, '.cache', 'tools', `${entry.replace(/[\\/]/g, '.').replace(/\.ts$/, '')}.mjs`);
  mkdirSync(dirname(outfile), { recursive: true });
  await build({
    entryPoints: [join(root, entry)],
    outfile,
    bundle: true,
    platform: 'node',
    format: 'esm',
    target: 'node20',
    packages: 'external',
    keepNames: true,
    sourcemap: 'inline',
    logLevel: 'warning',
    absWorkingDir: root,
  });
  return import(`${pathToFileURL(outfile).href}?${Date.now()}`);
}
