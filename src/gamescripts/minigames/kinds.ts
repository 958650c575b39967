/*
 * Gathers, for three mini-games, what callers must know to start, show and close them without
 * naming a game. Callers narrow an id with `isPlayable`, look up its entry and call through it.
 * The entries keep no state: their functions read `gd` or the current `mainMutex` at each call.
 * The merge2 entry has neither `cameraPoint` nor `showResult`, so callers must allow for both
 * being undefined.
 */
import { gd } from '#game/data/DataDrive';
import type { Prize } from '#game/data/player/Lotteries';
import { eRankType } from '#game/definitions/eRankType';
import { QuickMove } from '#game/definitions/farmDefine';
import { miniGameId } from '#game/definitions/farmDefine/functions';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';

const { AdSceneName, RewardVideoType } = GameMacro;

/**
 * An id added here must also get an entry in `gameKinds`, or the `Record` type won't compile.
 */
export type PlayableGame = miniGameId.merge2 | miniGameId.match3 | miniGameId.link3;

interface GameKind {
  /** Its free and its video plays a day. */
  plays(): { normaltimes: number; adtimes: number };
  adScene: GameMacro.AdSceneName;
  videoKind: GameMacro.RewardVideoType;
  /** Its board. */
  rank: eRankType;
  /** Where the restaurant's camera looks when the player comes back. */
  cameraPoint?: number;
  open(): void;
  isOpen(): boolean;
  close(): void;
  /** Opens the result window, if the game has one of its own. */
  showResult?(rewards: readonly Prize[]): void;
}

/**
 * A function, so that `NodeMgr.instance` is looked up when a game is used and not while the
 * modules load.
 */
const layer = () => NodeMgr.instance.mainMutex;

/** What the mini-games differ in, as seen from outside. */
export const gameKinds: Readonly<Record<PlayableGame, GameKind>> = {
  [miniGameId.merge2]: {
    plays: () => gd.config.merge2Info,
    adScene: AdSceneName.Mini_merge2,
    videoKind: RewardVideoType.R2,
    rank: eRankType.merge2,
    open: () => layer().showGameXCDXG(),
    isOpen: () => layer().isInHCDXG,
    close: () => layer().destroyGameXCDXG(),
  },
  [miniGameId.match3]: {
    plays: () => gd.config.xxlConfig,
    adScene: AdSceneName.Mini_match3,
    videoKind: RewardVideoType.R1,
    rank: eRankType.match3,
    cameraPoint: QuickMove.matchGame,
    open() {
      gd.xxlData.startLevelData();
      layer().showGameXXL();
    },
    isOpen: () => layer().isInXXL,
    close: () => layer().destroyGameXXL(),
    showResult: (rewards) => layer().showXXLReward(rewards),
  },
  [miniGameId.link3]: {
    plays: () => gd.config.linkConfig,
    adScene: AdSceneName.Mini_link3,
    videoKind: RewardVideoType.R22,
    rank: eRankType.link3,
    cameraPoint: QuickMove.tileGame,
    open: () => layer().showLinkGame(),
    isOpen: () => layer().isInLink,
    close: () => layer().destroyGameLink(),
    showResult: (rewards) => layer().showLinkReward(rewards),
  },
};

/**
 * Number keys of an object are strings, and `in` converts the id likewise. After a true result
 * `gameKinds[id]` compiles without a cast.
 */
export const isPlayable = (id: miniGameId): id is PlayableGame => id in gameKinds;
