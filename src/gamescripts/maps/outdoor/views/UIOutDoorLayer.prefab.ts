/*
 * Registers the farm map's node tree as a prefab: a root carrying UIOutDoorLayer with its atlases
 * and prefabs, the background, the layered node and one child for each placer. The order of the
 * two crop atlases matters, because MapActiveCtr.getCropFrame takes the first for common seeds and
 * the second for all others.
 */
import { has, node, prefab } from '#engine';
import { MapEditCom } from '#game/maps/debug/MapEditCom';
import { farmLayerMgr } from '#game/maps/layers/farmLayerMgr';
import { areaPrefabs } from './areas/areas.prefab';
import { UIFarms } from './areas/UIFarms';
import { UIFishs } from './areas/UIFishs';
import { blockPrefabs } from './blocks/blocks.prefab';
import { buildingPrefabs } from './buildings/buildings.prefab';
import { UIFactory } from './buildings/UIFactory';
import { UIOutdoorSideTile } from './buildings/UIOutdoorSideTile';
import { UIWarehouses } from './buildings/UIWarehouses';
import { UIBgLayers } from './ground/UIBgLayers';
import { UIBlocks } from './ground/UIBlocks';
import { UIDecorates } from './ground/UIDecorates';
import { atlas, bundle } from './land';
import { UIOutDoorLayer } from './UIOutDoorLayer';
import { UIGainNpcRoles } from './workers/UIGainNpcRoles';
import { UISendNpcRoles } from './workers/UISendNpcRoles';
import { workerPrefabs } from './workers/workers.prefab';

/**
 * Each key becomes a child node carrying the component beside it, added in this order between
 * layer_1 and cells. The keys equal the names of the part fields in UIOutDoorLayer, so a rename
 * has to be made in both places.
 */
const placers = {
  objBgLayers: UIBgLayers,
  objDecorates: UIDecorates,
  objWarehouses: UIWarehouses,
  objBlocks: UIBlocks,
  objFishs: UIFishs,
  objFarms: UIFarms,
  objGainRoles: UIGainNpcRoles,
  objSendRoles: UISendNpcRoles,
  objSideTile: UIOutdoorSideTile,
  objFactory: UIFactory,
};

/** The root lies at the map's top left corner, and so does everything in it. */
prefab(bundle, 'prefabs/UIOutDoorLayer', () =>
  node(
    'UIOutDoorLayer',
    {},
    has(UIOutDoorLayer, {
      landAtals: [atlas('crops_1'), atlas('crops_2')],
      atlasDecorator: atlas('land'),
      pbs: [...blockPrefabs, ...areaPrefabs, ...workerPrefabs, ...buildingPrefabs],
    }),
    node('bg'),
    node('layer_1', {}, node('nodeLayer', {}, has(farmLayerMgr)), node('sky')),
    ...Object.entries(placers).map(([name, placer]) => node(name, {}, has(placer))),
    node('cells', {}, has(MapEditCom)),
  ),
);
