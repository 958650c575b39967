// What the game does with the framework's services, for Node.js and for a page.
import { cfw } from '#cfw';
import { Component, engine, Node } from '#engine';
import { loadJson } from './load';
import { loginRequest } from './loginRequest';

const { HOTUPDATE_CHECK, HOTUPDATE_UPDATE } = cfw.Macro.EVENTS;

/** What the callback of a request gets. */
export const get = (url: string): Promise<unknown[]> =>
  new Promise((resolve) => {
    new cfw.BaseComponent().cmtHttpMgr.get(url, (...result) => resolve(result), 'own');
  });

/** Exchanges one message with the login server: the code of the answer, and the code of the close. */
export const logIn = (address: string): Promise<string[]> =>
  new Promise((resolve) => {
    const heard: string[] = [];
    class Login extends cfw.Network {
      override onopen(): void {
        super.onopen();
        this.send(cfw.CryptoUtils.encryptBase64(JSON.stringify(loginRequest)));
        engine.tick();
      }
      override onmessage({ data }: { data: string | Uint8Array }): boolean {
        heard.push(String(data).slice(0, 4));
        this.close();
        return true;
      }
      override onclose(event: { code: number; reason: string }): void {
        super.onclose(event);
        resolve([...heard, `closed ${event.code}`]);
      }
    }
    new Login('login_server').open(`ws://${address}/tt`);
  });

/** The loading screen's part before a check for version 1.0.1. */
export async function prepareUpdate(address: string): Promise<typeof cfw.HotUpdateMgr.instance> {
  await loadJson('loading', 'version/files');
  const manager = cfw.HotUpdateMgr.instance;
  manager.setHttpUpdateUrl(`http://${address}/updates/`);
  manager.setPathName('Template');
  manager.setVersion('1.0.1');
  manager.setManiFileUrl('loading:version/files');
  manager.init();
  return manager;
}

/** Takes the version over if it waits, and keeps what it hears. */
export async function hotUpdate(address: string): Promise<{ check: any; news: any[] }> {
  const manager = await prepareUpdate(address);
  const screen = new Node('loading');
  engine.root.append(screen);
  const listener = screen.add(class Listener extends Component {});
  const check = await new Promise<any>((resolve) => {
    manager.addEvent(HOTUPDATE_CHECK, resolve, listener);
    manager.checkUpdate();
  });
  const news: any[] = [];
  if (!check.waitUpdate) return { check, news };
  await new Promise<void>((resolve) => {
    const hear = (record: any): void => {
      news.push(record);
      if (record.failed || record.finished) resolve();
    };
    manager.addEvent(HOTUPDATE_UPDATE, hear, listener);
    manager.hotUpdate();
  });
  return { check, news };
}
