import { PbGameRankItem } from '#game/minigames/ranks/PbGameRankItem';

/** A player's place among those who watched the most videos this week. */
export class PbPrivilegeRankItem extends PbGameRankItem {}
