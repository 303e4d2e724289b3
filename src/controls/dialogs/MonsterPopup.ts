/*
 * Presents a hero with picture, name and description in front of turning rays. Show decides
 * whether there is somebody to present and opens the popup with the hero's id; commitData reads
 * the rest from the 'JsonHero' table and starts both the rays and the wait. Whichever comes first
 * ends it: the wait, the 'battleStart' event or a tap on the large Close box.
 */
import { animation, box, dialog, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { HeroHelper } from '#helpers/HeroHelper';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { isFighting } from '#managers/isFighting';
import { LayerManager } from '#managers/LayerManager';
import { UpdateManager } from '#managers/UpdateManager';
import { brushText, ground, inkText, kit, qualityColor } from '../kit';
import { popup } from '../Popup';

const STAY = 3000;

/** Presents the lord of the floor that the player stands at, and goes by itself, with a tap or when the fight begins. */
export class MonsterPopup extends popup(
  viewOf(
    dialog(
      'MonsterPopup',
      { width: 640, height: 936 },
      image('Rays', {
        skin: kit('rays'),
        x: 320,
        y: 330,
        width: 620,
        height: 620,
        anchorX: 0.5,
        anchorY: 0.5,
      }),
      image('HeroBody', { centerX: 0, top: 120, width: 300, height: 420 }),
      box(
        'BoxImg',
        { centerX: 0, top: 520, width: 540 },
        ground('plate_ink'),
        brushText('Name', { centerX: 0, top: 22, fontSize: 44 }),
        inkText('LabText', { left: 40, right: 40, top: 86, wrap: true, align: 'center', leading: 8 }),
      ),
      // As large as the screen: what lies below can't be seen, so no tap may reach it.
      box('Close', { left: 0, right: 0, top: -100, bottom: -100, tappable: true }),
      animation('ani1', {
        tracks: {
          Rays: {
            rotation: [
              [0, 0],
              [240, 360],
            ],
          },
        },
      }),
    ),
  ),
) {
  static Show(): void {
    // It may come late, and would hide the fight.
    if (isFighting()) return;
    const floor = GlobalModel.instance.isZuqThreeModel()?.curFloorValue;
    // Both marks are needed: a floor with isboss 1 and a hero on it with captain 1. If either is
    // absent, or there is no model or floor yet, lord stays undefined and nothing opens.
    const lord = floor?.isboss === 1 ? floor.heros.find(({ captain }) => captain === 1) : undefined;
    // The lookup here is what lets commitData take the hero for granted. Code that calls open
    // directly must pass an id that the table has.
    if (lord && DataManager.getJsonItem('JsonHero', lord.id)) MonsterPopup.open(lord.id, LayerManager.root);
  }
  /** The hero's id. */
  declare Data: number;

  override initEvent(): void {
    // Show only looks at a fight that is already running; this ends the presentation when one
    // begins later.
    this.hear(GlobalModel.instance, 'battleStart', this.hide);
  }

  override commitData(): void {
    const hero = DataManager.getJsonItem('JsonHero', this.Data)!;
    // The rays' track goes from 0 to 360 degrees, so its end looks like its start and the loop
    // shows no jump.
    this.ani1.play(0, true);
    this.HeroBody.skin = GameConfig.getHeroBreandImagePath(hero.model_id);
    this.Name.text = StringHelper.unicodeDecode(hero.name);
    this.LabText.text = StringHelper.unicodeDecode(hero.info);
    const color = qualityColor(HeroHelper.GetHeroQualityByValue(hero.base_sum), 'ink');
    this.Name.color = this.LabText.color = color;
    // The text has to be set first, as its wrapped height counts here. With its top at 86, a text
    // 60 high makes the plate 86 + 60 + 26 = 172.
    this.BoxImg.height = this.LabText.top! + this.LabText.textHeight + 26;
    UpdateManager.instance.delayCall(this, this.hide, STAY);
  }
}
