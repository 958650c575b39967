export enum SCENE_NAME {
  FIRST = 'firstscene',
  MAIN = 'mainscene',
}

export enum BUNDLE_NAME {
  FRAMEWORK = 'aframework',
}

/** Folders in a bundle. */
export enum BUNDLE_ROOT_DIRS {
  PREFABS = 'prefabs',
  TEXTURES = 'textures',
  BGMAX = 'bgmax',
  ANIMAS = 'anims',
}

/** How much of a bundle is loaded; the smaller, the more. */
export enum BundleLoadType {
  AllLoad = 0,
  Preload = 1,
  Load = 2,
}

/** How far a bundle is loaded. */
export enum BundleLoadState {
  Unload = 0,
  Loaded = 1,
  Preloaded = 2,
  AllLoaded = 3,
}
