import '#game/interface/popups/target/UITarget.prefab';
