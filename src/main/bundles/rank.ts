import '#game/minigames/ranks/UIGameRank.prefab';
import '#game/minigames/ranks/UIRank.prefab';
