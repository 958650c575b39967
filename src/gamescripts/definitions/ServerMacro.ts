/** States and texts that the game shares with its server, by name: `ServerMacro.RnStatus.Success`. */
export * as ServerMacro from './ServerMacro/index';
