/** The game's constants and the small rules on them, by name: `GameMacro.SeedType.Fish`. */
export * as GameMacro from './GameMacro/index';
