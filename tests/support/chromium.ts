import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { type Browser, chromium, type Page } from 'playwright-core';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

/** The browser named by CHROMIUM, or the first on the PATH. */
function find(): string | undefined {
  const chosen = process.env.CHROMIUM;
  if (chosen) {
    if (!existsSync(chosen)) throw new Error(`CHROMIUM names "${chosen}", which doesn't exist`);
    return chosen;
  }
  const folders = (process.env.PATH ?? '').split(delimiter);
  return folders
    .flatMap((folder) => names.map((name) => join(folder, name)))
    .find((path) => existsSync(path));
}

/** On Debian as root the browser is a package away. */
function install(): void {
  if (process.getuid?.() !== 0 || !existsSync('/etc/debian_version')) return;
  console.error('Installing the package "chromium" for the browser tests …');
  const options = { stdio: 'ignore', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } } as const;
  spawnSync('apt-get', ['update'], options);
  spawnSync('apt-get', ['install', '-y', '--no-install-recommends', 'chromium'], options);
}

export function findChromium(): string {
  let path = find();
  if (!path) {
    install();
    path = find();
  }
  if (!path) {
    throw new Error(
      'The browser tests need Chromium: install it, or name its program in the variable CHROMIUM',
    );
  }
  return path;
}

/** A headless browser that draws with WebGL and talks to nobody but this machine. */
export const launchBrowser = (): Promise<Browser> =>
  chromium.launch({
    executablePath: findChromium(),
    args: [
      '--disable-quic',
      '--no-first-run',
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-sync',
      '--use-angle=swiftshader',
      '--enable-unsafe-swiftshader',
      '--ignore-gpu-blocklist',
      '--autoplay-policy=no-user-gesture-required',
    ],
  });

/** Milliseconds after which a page won't do it any more, also on a busy machine. */
export const patience = 120_000;

export async function openTab(browser: Browser, width = 720, height = 1280): Promise<Page> {
  const tab = await browser.newPage({ viewport: { width, height } });
  tab.setDefaultTimeout(patience);
  return tab;
}
