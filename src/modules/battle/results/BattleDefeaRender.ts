/*
 * Fills one entry with an icon, a decoded name and Go from its table row, leaving the icon and
 * name empty and Go hidden when there is no row.
 */
import type { TableRow } from '#data/content';
import { sceneView } from '#engine/View';
import { GameConfig } from '#managers/GameConfig';
import { StringHelper } from '#helpers/StringHelper';

/** One way to become stronger. */
export class BattleDefeaRender extends sceneView<
  typeof import('../ui/itemRender/BattleDefeaRender.scene').default
>('modules/battle/ui/itemRender/BattleDefeaRender') {
  declare Data: TableRow<'JsonBecomeStrongthcom'> | undefined;

  override commitData(): void {
    const { Data } = this;
    this.Icon.skin = Data ? GameConfig.getImagePath('City', Data.icon) : '';
    this.Name.text = Data ? StringHelper.unicodeDecode(Data.module_name) : '';
    // A row without a module still shows its icon and name.
    this.Go.visible = Boolean(Data?.module);
  }
}
