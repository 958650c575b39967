import { Define } from './Define';

/** The environment that the game runs in, and whether it talks about what it does. */
export class Env {
  static isDebug = true;
  static _env = Define.EnvType.Dev;

  static get isDev(): boolean {
    return Env._env === Define.EnvType.Dev;
  }

  static get isPre(): boolean {
    return Env._env === Define.EnvType.Pre;
  }

  static get isPro(): boolean {
    return Env._env === Define.EnvType.Pro;
  }

  static setDev(): void {
    Env.setEnv(Define.EnvType.Dev);
  }

  static setPre(): void {
    Env.setEnv(Define.EnvType.Pre);
  }

  static setPro(): void {
    Env.setEnv(Define.EnvType.Pro);
  }

  /** Production is always silent. */
  static setEnv(env: Define.EnvType): void {
    Env._env = env;
    if (Env.isPro) Env.isDebug = false;
  }

  /** The environment's name for people. */
  static get isDes(): string | undefined {
    switch (Env._env) {
      case Define.EnvType.Dev:
        return '开发';
      case Define.EnvType.Pre:
        return '预发/测试';
      case Define.EnvType.Pro:
        return '正式';
      default:
        return undefined;
    }
  }
}
