/*
 * Sets up what components need to be shown without the game, and empties the layers between
 * examples. Preparing hands the stage to the popup manager and builds the layers first, then loads
 * the manifest, and after it fonts, pictures and tables side by side.
 */
import { listOf, storeFiles, type TableKind } from '#controls/boot/tableFiles';
import { connectSpeaker } from '#controls/speech';
import { loader } from '#engine/Loader';
import { Node } from '#engine/Node';
import type { Stage } from '#engine/Stage';
import { CustomPopUpManager } from '#managers/CustomPopUpManager';
import { FontHelper } from '#helpers/FontHelper';
import { GameConfig } from '#managers/GameConfig';
import { LayerManager } from '#managers/LayerManager';

/** All that components expect around them, without the game: resources, texts, tables and layers. */
export async function prepareWorkbench(stage: Stage): Promise<void> {
  CustomPopUpManager.stage = stage;
  connectSpeaker();
  clearLayers(stage);
  await loader.loadManifest('version1.json');
  // Starts only once the manifest is there; one failed load rejects the whole preparation.
  await Promise.all([
    ...(['login', 'home', 'later'] as const).map((stage) => loader.loadFonts(stage)),
    loader.load([GameConfig.getAtlasPath('Load'), GameConfig.getAtlasPath('Common')]),
    loader.load(Object.values(FontHelper).map(GameConfig.getFntPath)),
    loadTables('language'),
    loadTables('tables'),
  ]);
}

/** Gives the next example empty layers. */
export function clearLayers(stage: Stage): void {
  stage.removeChildren();
  // LayerManager gets a new root each time, since the line above has taken the old one off the
  // stage.
  LayerManager.layerInitialize(stage.addChild(Object.assign(new Node(), { passThrough: true })));
}

async function loadTables(kind: TableKind): Promise<void> {
  await loader.load(listOf(kind));
  await storeFiles(kind);
}
