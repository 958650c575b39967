/*
 * Gathers the framework's managers, base classes and helpers into one plain object and puts that
 * object on the global scope. The entries are the modules' own exports and not copies, so what a
 * class keeps in static fields is the same whether it is reached by import or through the object.
 * Three go under another name than their module: Define as Macro, Functions as Funcs and Rw as
 * FileUtils. Importing this module is enough to set the global.
 */
import { AssetMgr } from './AssetMgr';
import { AudioMgr } from './AudioMgr';
import { BaseComponent } from './BaseComponent';
import { BaseNode } from './BaseNode';
import { BaseNoOnLoadMgr } from './BaseNoOnLoadMgr';
import { CfwData } from './CfwData';
import { CmtBundleBase } from './CmtBundleBase';
import { CmtBundleLoad } from './CmtBundleLoad';
import { CmtLoadBundles } from './CmtLoadBundles';
import { CryptoUtils } from './CryptoUtils';
import { CusNative } from './CusNative';
import { DateFunc } from './DateFunc';
import { Define } from './Define';
import { Env } from './Env';
import { EventCenter, EventDispatcher } from './EventCenter';
import { FrameByRender, FrRenderMgr } from './FrameByRender';
import { Functions } from './Functions';
import { frameworkinit } from './frameworkinit';
import { HotUpdateMgr } from './HotUpdateMgr';
import { i18nMgr } from './i18nMgr';
import { LocalData } from './LocalData';
import { LocalMgr } from './LocalMgr';
import { Logger } from './Logger';
import { MutexNode } from './MutexNode';
import { Network } from './Network';
import { NodeFunc } from './NodeFunc';
import { PoolMgr } from './PoolMgr';
import { PathMapSimulation } from './pathFinder/PathMapSimulation';
import { ResourcesControllder } from './ResourcesControllder';
import { Rw } from './Rw';
import { setConfig } from './setConfig';
import { Timer } from './Timer';
import { TimerTask } from './TimerTask';
import { UIToast } from './UIToast';

/** The framework in one object, which is also a global: code of any bundle reaches the services through it. */
export const cfw = {
  Macro: Define,
  Env,
  CusNative,
  Funcs: Functions,
  FileUtils: Rw,
  NodeFunc,
  DateFunc,
  CryptoUtils,
  Logger,
  TimerTask,
  Timer,
  EventDispatcher,
  EventCenter,
  LocalData,
  BaseComponent,
  BaseNode,
  BaseNoOnLoadMgr,
  setConfig,
  MutexNode,
  CmtBundleBase,
  CmtBundleLoad,
  CmtLoadBundles,
  Network,
  AssetMgr,
  i18nMgr,
  FrRenderMgr,
  FrameByRender,
  ResourcesControllder,
  LocalMgr,
  PoolMgr,
  AudioMgr,
  frameworkinit,
  HotUpdateMgr,
  UIToast,
  PathMapSimulation,
  CfwData,
};

// Runs once, after the modules imported above have been evaluated, so their top-level code can't
// read the global yet. The shorthand key is the name of the global: renaming the constant renames
// it for all who use it.
Object.assign(globalThis, { cfw });
