import '#game/minigames/link/UILinkView.prefab';
