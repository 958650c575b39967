import { CryptoUtils } from '#cfw/CryptoUtils';
import { DateFunc } from '#cfw/DateFunc';
import { Define } from '#cfw/Define';
import { frameworkinit } from '#cfw/frameworkinit';
import { i18nMgr } from '#cfw/i18nMgr';
import { Logger } from '#cfw/Logger';
import { Network } from '#cfw/Network';
import type { SocketCloseEvent, SocketPayload } from '#cfw/XWebSocket';
import { GlobalMgr } from '#globals/GlobalMgr';
import { CMD, messageTypeOf, packFrame, unpackFrame } from '#protocol';
import type { NetworkMgr } from './NetworkMgr';
import type { ServerMessage } from './ServerMessage';
import { tellWhy } from './turnedAway';

/** Seconds between two heartbeats, and how long an answer may take. */
const heartbeatPause = 15;
const heartbeatPatience = 5;

/** Seconds after the server's midnight at which the new day is told: the server has certainly turned its own by then. */
const newDayDelay = 20;
const dayLength = Define.DAY_TIME / 1000;
const hourLength = dayLength / 24;

const helloAccepted = '200 OK';
const playsElsewhere = '409';

/** Only this value of `S2c_Time_down` concerns the game. */
const timeIsUp = -1;

/**
 * The game socket: it opens with a text that names the player, and then carries commands, one message each. While it is
 * open, a heartbeat keeps the server's clock and finds out when the line is dead.
 */
export class GameServer extends Network {
  /** Commands sent on this socket. */
  m_session = 0;
  _openTimes = 0;
  /** The connection has ended in a way that no new socket mends: the name says the opposite. */
  isNetValid = false;
  /** The player was refused: once the socket is closed, a new login follows. */
  m_orerrorlogin = false;
  /** The server's clock: seconds since 1970, with a fraction. */
  serverTime = 0;
  /** The heartbeat runs; seconds since the last one was sent or answered; one waits for its answer. */
  _bStartHeartBeat = false;
  _heardBeatSendTime = 0;
  _bSendHartBeat = false;
  /** Who waits for each heartbeat that is under way: the server answers them in their order. */
  private awaitingBeats: (() => void)[] = [];

  /** The server has let the player in on this socket. */
  private isAccepted = false;
  /** The pair comes from a login of right now, and the server hasn't taken it yet. */
  private isPairNew = false;
  /** The account plays on another device. */
  private isElsewhere = false;
  /** The next midnight (server seconds); 0 before the server has said what time it is. */
  private midnight = 0;
  /** Days that began before this moment are no news any more (server seconds). */
  private newsSince = 0;

  constructor(
    name: string,
    private readonly hub: NetworkMgr,
  ) {
    super(name);
  }

  // The socket

  /** The login's next step. Takes a host with its port. */
  openAddress(address: string): void {
    this.connect(`${GlobalMgr.currServerAgree}${address}/tt`);
  }

  reopen(): void {
    this.connect();
  }

  /** An attempt that is still under way gives place to the new one. */
  private connect(address?: string): void {
    if (!this.isClosed()) return;
    this.resetstyle();
    this.isPairNew = address !== undefined;
    this.open(address);
  }

  override open(address?: string): void {
    this.isAccepted = false;
    this.closeHeartBeat();
    super.open(address);
  }

  override onopen(): void {
    super.onopen();
    this.isNetValid = false;
    this._openTimes = 1;
    this.m_session = 0;
    this.m_orerrorlogin = false;
    this._sendSecondPkg();
    this.awaitAnswer(() => this.isAccepted);
  }

  /** Says who wants to play: what the login has given. It is never logged. */
  _sendSecondPkg(): void {
    const { uid, subid, serverName } = this.hub._loginServer;
    const [player, server, proof] = [uid, serverName, subid].map(CryptoUtils.encryptBase64);
    this.send(`${player}@${server}#${proof}:${this._openTimes}`);
  }

  override onmessage(event: { data: SocketPayload }): boolean {
    if (!super.onmessage(event)) return false;
    if (typeof event.data === 'string') this.answered(event.data);
    else this._dealMessage(event.data);
    return true;
  }

  private answered(answer: string): void {
    if (answer === helloAccepted) {
      this.isAccepted = true;
      this.isPairNew = false;
      this.startHeartbeat();
      this.emitCenterEvent('NetLoginSuccess', {});
      this._openTimes += 1;
      this._linksuccess();
      this.hub.loginSuccnt += 1;
      return;
    }
    this.isNetValid = true;
    this.hub.reconnect.jumpReconnect();
    this.m_orerrorlogin = !tellWhy(answer, () => this.hub.loginReconnect());
    this.isElsewhere = answer.startsWith(playsElsewhere);
    // It would be in the way of the next login.
    if (this.isAtLogin) this.resetstyle();
    this.emitLoadingFaildListeners();
  }

  _linksuccess(): void {
    this.hub.reconnect.resetValidState();
  }

  override onclose(event: SocketCloseEvent): void {
    super.onclose(event);
    // A new socket is on its way already.
    if (this._socket) return;
    this.closeHeartBeat();
    if (this.isAtLogin && !this.isAccepted) this.loginFaild();
    else if (this.m_orerrorlogin) this.refused();
    else if (!this.isNetValid) this.hub.reconnect.startReconnect();
  }

  /**
   * Another login helps against a pair that has grown old, but not against a server that takes none; and it would throw
   * out whoever plays with the account now.
   */
  private refused(): void {
    if (this.isPairNew || this.isElsewhere) this.hub.emitExitGameNet();
    else this.hub.loginReconnect();
  }

  override onerror(event: unknown): void {
    super.onerror(event);
    this.closeHeartBeat();
    const { reconnect } = this.hub;
    // One attempt of a reconnection failed: the next one comes by itself.
    if (!this.isAtLogin && reconnect.isReconnecting()) return;
    if (!frameworkinit.isBackgroundO()) {
      this.isNetValid = true;
      reconnect.jumpReconnect();
      this.hub.emitExitGameNet();
      GlobalMgr.showGrayToast(i18nMgr.getCfgTxt('serverConnctError'));
    }
    if (this.isAtLogin) this.loginFaild();
  }

  /** The loading screen is up: it offers another login itself. */
  private get isAtLogin(): boolean {
    return this._tempListeners.size > 0;
  }

  /** The player is in the game, as far as anybody knows. */
  isPlaying(): boolean {
    return this.isConnected() && this.isAccepted && !this.isNetValid;
  }

  private loginFaild(): void {
    this.hub.reconnect.jumpReconnect();
    this.emitLoadingFaildListeners();
  }

  /** The game is back from the background, where a connection may be lost without a word. */
  c_enterForeground(_seconds: number): void {
    if (this.isClosed()) this.hub.loginReconnect();
    else this._sendHeartbeat();
  }

  // Commands

  /** The hub's `sendCmdData` without its look at the types. A closed socket drops what it gets. */
  sendCmdData(command: number, message: object | null = null, isCounted = true): boolean {
    this.m_session += 1;
    const type = messageTypeOf(command);
    if (!type) {
      console.error(`proto 数据接口没有 cmd=${command}`);
      return false;
    }
    const body = type.create(message ?? {});
    const problem = type.verify(body);
    if (problem) throw new Error(problem);
    const header = { type: command, session: isCounted ? this.m_session : 0, req: true };
    return this.send(packFrame(header, type.encode(body)));
  }

  _dealMessage(frame: Uint8Array): void {
    const message = readFrame(frame);
    if (!message) return;
    const { cmd, data } = message;
    if (cmd === CMD.S2c_Time_down && data.online_time !== timeIsUp) return;
    // Whoever speaks is alive.
    this._bSendHartBeat = false;
    if (cmd === CMD.S2c_Server_shutdown) this.hub.sendAway();
    if (cmd === CMD.C2s_Rsp_Heartbeat) this._receiveHeartbeat(data);
    else this.emitCenterEvent('NetDealBufferMessage', message);
  }

  // Heartbeat

  startHeartbeat(): void {
    this._bStartHeartBeat = true;
    this.awaitingBeats = [];
    this._sendHeartbeat();
  }

  /** `answered` follows if the line still stands. An answer to an earlier heartbeat doesn't say that: it may be old. */
  _sendHeartbeat(answered = (): void => {}): void {
    this.sendCmdData(CMD.C2s_Heartbeat);
    this.awaitingBeats.push(answered);
    this._heardBeatSendTime = 0;
    this._bSendHartBeat = true;
  }

  _receiveHeartbeat({ time }: { time: number }): void {
    this.serverTime = time;
    this._heardBeatSendTime = 0;
    this._bSendHartBeat = false;
    this.awaitingBeats.shift()?.();
    if (this.midnight) return;
    this.newsSince = time;
    this.midnight = DateFunc.transDateZeroTime(time * 1000) / 1000 + dayLength;
    frameworkinit.isDayByServer = true;
  }

  closeHeartBeat(): void {
    this._heardBeatSendTime = 0;
    this._bStartHeartBeat = false;
    this._bSendHartBeat = false;
  }

  override scheduleUpdate(): void {
    this.checkDay();
    if (!this._bStartHeartBeat || this.isClosed()) return;
    this._heardBeatSendTime += 1;
    if (this._bSendHartBeat && this._heardBeatSendTime > heartbeatPatience) {
      Logger.w('心跳服务已失效');
      this.closeHeartBeat();
      this.close();
    } else if (!this._bSendHartBeat && this._heardBeatSendTime > heartbeatPause) this._sendHeartbeat();
  }

  // The server's clock

  override scheduleFrame(seconds: number): void {
    super.scheduleFrame(seconds);
    this.addServerTime(seconds);
  }

  addServerTime(seconds: number): void {
    this.serverTime += seconds;
  }

  /** The server says when its day began: its midnight needn't be the device's. */
  dayBegan(start: number): void {
    this.midnight = start + dayLength;
    // The day on which summer time ends isn't over yet.
    if (this.midnight <= this.serverTime) this.midnight += hourLength;
    if (start > this.newsSince) this.tellNewDay(start);
  }

  private checkDay(): void {
    if (!this.midnight || this.serverTime < this.midnight) return;
    // An answer may set the clock back by a second: then midnight comes twice, but the day doesn't.
    this.midnight = this.serverTime + dayLength;
    this.tellNewDay(this.serverTime);
  }

  private tellNewDay(start: number): void {
    this.newsSince = start;
    this.after(newDayDelay, () => this.emitCenterEvent(Define.EVENTS.AFRAMEWORK_TIME_NEXTSCROSS));
  }
}

/** Nothing for a frame that can't be read, which is logged. */
function readFrame(frame: Uint8Array): ServerMessage | undefined {
  try {
    const { header, body } = unpackFrame(frame);
    const type = messageTypeOf(header.type);
    if (type) return { cmd: header.type, data: type.decode(body) as unknown } as unknown as ServerMessage;
    console.error(`proto 数据接口没有 cmd=${header.type}`);
  } catch (error) {
    console.error('A frame of the game server was dropped:', (error as Error).message);
  }
  return undefined;
}
