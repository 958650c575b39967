import '#game/screens/decorate/UIChangeDecorate.prefab';
import '#game/screens/decorate/UIDecorate.prefab';
