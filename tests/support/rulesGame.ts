import { Define } from '#cfw/Define';
import { Env } from '#cfw/Env';
import { EventCenter } from '#cfw/EventCenter';
import { LocalMgr } from '#cfw/LocalMgr';
import { documents } from '#content/tables/documents';
import { tables } from '#content/tables/index';
import { clock, engine, useServices } from '#engine';
import type { FakeSockets, Line } from '#engine/headless/fakeSockets';
import { deviceServices } from '#engine/services/services';
import { ConfigMgr } from '#game/data/config/ConfigMgr';
import { keyedTables, wholeDocuments } from '#game/data/config/configTables';
import { gd } from '#game/data/DataDrive';
import '#game/data/models';
import { packRecord, unpackRecord } from '#cfw/bridge/records';
import { askForNewDay, refreshRecords } from '#game/restaurant/requests';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { PlatCore } from '#platform/PlatCore';
import { CMD, messageTypeOf, packFrame, unpackFrame } from '#protocol';
import { developer, TestGame } from '#server/rules/fixture';
import {
  type Account,
  enter,
  handle,
  type Message,
  type Profile,
  playMiniGame,
  tick,
} from '#server/rules/index';
import { RulesHttp } from './rulesHttp';

/** The tables as the game finds them once they are loaded. */
function useTables(): void {
  const all = tables as Record<string, { rows: readonly object[] }>;
  for (const [name, [member, key]] of Object.entries(keyedTables)) {
    const rows = all[name]!.rows as Record<string, string | number>[];
    Object.assign(ConfigMgr.i, { [member]: Object.fromEntries(rows.map((row) => [row[key], row])) });
  }
  for (const [name, member] of Object.entries(wholeDocuments)) {
    Object.assign(ConfigMgr.i, { [member]: documents[name] ?? { Items: all[name]!.rows } });
  }
}

/** What may become of a request: the server never hears it, nobody hears its answer, or it is refused. */
export type Mishap = 'lost' | 'unanswered' | 'refused';

/** Seconds for which a line is dead before it is known. */
const silence = 4;

const frameOf = ({ cmd, body }: Message) => packFrame({ type: cmd }, messageTypeOf(cmd)!.encode(body));

/**
 * A player at the game, as far as the models know, with the server's rules at the other end of the line, in one process.
 * Runs in Node.js and in a page. Each new one begins with nothing left of the last.
 */
export class RulesGame {
  readonly server: TestGame;
  readonly http: RulesHttp;
  /** The requests that the server has heard. */
  readonly heard: string[] = [];
  /** Says what happens to a request as it goes out. */
  mishap: (request: string) => Mishap | undefined = () => undefined;
  private line: Line | undefined;
  private isOpen = false;
  private frames = 0;
  /** Frames in a second. */
  rate = 60;

  /** Services and clock must have been set; `sockets` are those of the services. */
  constructor(
    profile: Profile,
    private readonly sockets: FakeSockets,
    stored?: Account,
  ) {
    if (gd.room) gd.destroy();
    Env.isDebug = false;
    const services = deviceServices()!;
    this.http = new RulesHttp(services.http, {
      '/minigame.action': ({ body = '' }) => {
        const { pushes, answer } = playMiniGame(this.account, unpackRecord(body), this.server.env);
        this.send(pushes);
        return packRecord(answer);
      },
    });
    useServices({ ...services, http: this.http });
    this.server = new TestGame(profile, { now: () => clock.now(), development: true }, stored, developer);
    EventCenter.instance.clearAll();
    LocalMgr._ins = undefined;
    PlatCore._ins = undefined;
    NetworkMgr._ins?.comdestroy();
    NetworkMgr._ins = undefined;
    PlatCore.instance.setTsbWebPlatform();
    useTables();
    gd.init();
    this.logIn();
  }

  get account(): Account {
    return this.server.account;
  }

  /** From the handshake to the answers that the main scene begins with. */
  logIn(): void {
    NetworkMgr.gameNet.openAddress('server');
    this.run();
    gd.mapmgr!.initMap();
    gd.stepCount = 4;
    gd.player.sendGetSelfInfo();
    gd.room.syncRoomData();
    gd.map.outDoor.sendGetOutDoorInfo();
    gd.task.main.getTaskInfo();
    gd.bag.sendGetBagInfo();
    gd.bag.research.sendGetResearchMenu();
    this.run();
    EventCenter.instance.on('NetLoginSuccess', 'main scene', refreshRecords);
    EventCenter.instance.on(Define.EVENTS.AFRAMEWORK_TIME_NEXTSCROSS, 'main scene', askForNewDay);
  }

  logOut(): void {
    this.isOpen = false;
    NetworkMgr.gateNet.closeNetwork();
    EventCenter.instance.off('NetLoginSuccess', 'main scene');
    gd.destroy();
    gd.reinit();
    this.run();
  }

  /** The game goes on, and the server answers. */
  run(seconds = 1): void {
    for (let frames = Math.round(seconds * this.rate); frames > 0; frames--) {
      engine.tick(1 / this.rate);
      this.serve();
      this.frames += 1;
      if (this.frames % this.rate === 0) this.send(tick(this.account, this.server.env));
    }
  }

  /** The line breaks: the server still hears what the game has said, but its answers are lost. */
  breakLine(): void {
    for (let frames = 10; frames > 0; frames--) {
      engine.tick();
      this.serve(false);
    }
    this.closeLine();
  }

  /** The line has been dead for some seconds when it breaks: what the game has said meanwhile is lost. */
  loseLine(seconds: number): void {
    for (let frames = seconds * this.rate; frames > 0; frames--) {
      engine.tick(1 / this.rate);
      this.line!.sent.splice(0);
    }
    this.closeLine();
  }

  private closeLine(): void {
    this.isOpen = false;
    this.line!.listener.closed(1006, '');
  }

  /** The server hears what the game has said since; its answers may get lost. */
  serve(answers = true): void {
    this.http.serve();
    const line = this.sockets.lines.at(-1);
    if (!line) return;
    if (line !== this.line) {
      this.line = line;
      this.isOpen = true;
      line.listener.opened();
    }
    for (const message of line.sent.splice(0)) {
      const command = typeof message === 'string' ? undefined : unpackFrame(message).header.type;
      const mishap = command && this.mishap(CMD[command]!);
      const isRefused = mishap === 'refused';
      if (isRefused) line.listener.received(frameOf({ cmd: command! + 1, body: { result: 1 } }));
      else if (mishap !== 'lost') {
        const said = typeof message === 'string' ? this.letIn() : this.answer(message);
        if (answers && !mishap) for (const answer of said) line.listener.received(answer);
      }
      if (mishap && !isRefused) {
        this.loseLine(silence);
        return;
      }
    }
  }

  private letIn(): string[] {
    enter(this.account, this.server.identity, this.server.env);
    return ['200 OK'];
  }

  private answer(frame: Uint8Array): Uint8Array[] {
    const { header, body } = unpackFrame(frame);
    const request = messageTypeOf(header.type)!.decode(body);
    if (header.type !== CMD.C2s_Heartbeat) this.heard.push(CMD[header.type]!);
    return handle(this.account, { cmd: header.type, body: request }, this.server.env).map(frameOf);
  }

  /** What the server says unasked. */
  send(messages: Message[]): void {
    if (!this.isOpen) return;
    for (const message of messages) this.line!.listener.received(frameOf(message));
  }
}
