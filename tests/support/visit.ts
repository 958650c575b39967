import type { Profile } from '#server/rules/index';
import { launchBrowser, openTab } from './chromium';
import { builtGame } from './content';
import { tapNode } from './finger';
import { bundleForPage } from './page';
import { startServer } from './server';
import { Traffic } from './traffic';

/** A phone and its line. */
export interface Line {
  /** Megabits per second. */
  speed: number;
  /** Milliseconds until an answer begins. */
  delay: number;
  /** How many times slower than this machine the phone is. */
  slowness?: number;
}

export interface Visit {
  /** Fetched until nothing in the restaurant's first view lacked its picture. */
  megabytes: number;
  /** From the tap at the door until then. */
  seconds: number;
  /** Before the door could be opened. */
  requests: number;
}

/** Comes for the first time with an empty browser, enters, and looks at the restaurant until it is furnished. */
export async function visit(profile: Profile, { speed, delay, slowness = 1 }: Line): Promise<Visit> {
  const server = await startServer({ pageFolder: await builtGame(), profile });
  const browser = await launchBrowser();
  try {
    const tab = await openTab(browser);
    await tab.addInitScript(await bundleForPage('tests/browser/page/watchView.ts'));
    const devtools = await tab.context().newCDPSession(tab);
    const traffic = new Traffic(devtools);
    await devtools.send('Network.enable');
    const throughput = (speed * 1e6) / 8;
    await devtools.send('Network.emulateNetworkConditions', {
      offline: false,
      latency: delay,
      downloadThroughput: throughput,
      uploadThroughput: throughput,
    });
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowness });

    await tab.goto(`http://127.0.0.1:${server.port}/`);
    await tapNode(tab, 'btnLogin');
    const { requests } = traffic;
    const tapped = Date.now();
    await tab.waitForFunction('!persistRoot.m_loading.active');
    const opened = Date.now();
    await tab.evaluate('rememberView()');
    await traffic.silent();
    const files = await tab.evaluate<string[]>('filesOfView()');
    const furnished = Math.max(opened, ...files.map((file) => traffic.endOf(file)));
    return { megabytes: traffic.megabytesUntil(furnished), seconds: (furnished - tapped) / 1000, requests };
  } finally {
    await browser.close();
    await server.close();
  }
}
