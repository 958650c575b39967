import '#game/screens/giftcode/UIExchangeCode.prefab';
