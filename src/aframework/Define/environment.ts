/**
 * Constants for a build's environment, the language of texts and the log levels.
 */
export enum EnvType {
  Dev = 1,
  /** Before release. */
  Pre = 2,
  /** Production. */
  Pro = 3,
}

export enum Language {
  ZH_CN = 'zh',
  ZH_TW = 'zh_tw',
  EN = 'en',
}

export enum LogLevel {
  None = 0,
  Log = 2,
  Info = 3,
  Debug = 4,
  Warn = 5,
  Error = 6,
  Trace = 7,
}
