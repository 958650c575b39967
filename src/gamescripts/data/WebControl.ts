import { Env } from '#cfw/Env';
import { HttpMgr } from '#cfw/HttpMgr';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { CMD, CmdNStr, gameProtos } from '#protocol';
import { ConfigMgr } from './config/ConfigMgr';

/** The game's insides for the console of a developer's browser, beside `w_gd` and `cfw`, which are always there. */
export class WebControl {
  static startInit(): void {
    if (!Env.isDev) return;
    Object.assign(globalThis, {
      w_gate: NetworkMgr.gateNet,
      w_cmd: CMD,
      w_cmdname: CmdNStr,
      w_protos: gameProtos,
      w_config: ConfigMgr.i,
      w_http: new HttpMgr(),
    });
  }
}
