/*
 * Announces a battle: two mirrored plates with the leaders slide in from the sides, a sign and a
 * burst of light appear between them, and then the whole fades. UserInfo.play fills both plates,
 * puts each part at its starting place, queues the movements with delays and waits for the closing
 * fade. It calls stop at both ends, so that a new run doesn't meet tweens left over from the last
 * one.
 */
import { glide } from '#controls/fight/motions';
import { fit } from '#controls/items/itemCell';
import { ground, heading, inkNumberText, inkSoftText, kit } from '#controls/kit';
import type { BattleUserValue } from '#data/messages/modules/battle';
import { ease } from '#engine/Ease';
import { box, dialog, image, view } from '#engine/layout';
import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { serverOf } from '../serverOf';

const WIDTH = 640;
/** Long names are written smaller, to stay clear of the middle. */
const NAME = { width: 126, sizes: [24, 16] } as const;
const PLATE = { width: 320, height: 100 };
/** Looks of players; lower numbers are heroes. */
const FIRST_LOOK = 11110;
const COME = 220;
const STAY = 800;
const LEAVE = 200;

/** Who leads one side, where from, and how strong it is. */
class LeaderPlate extends viewOf(
  dialog(
    'LeaderPlate',
    { ...PLATE },
    ground('shade'),
    box(
      'Head',
      { width: 72, height: 72, centerY: 0 },
      image('HeadIcon', { left: 4, right: 4, top: 4, bottom: 4 }),
      image('HeadBorder', { skin: kit('select'), left: 0, right: 0, top: 0, bottom: 0 }),
    ),
    heading('Name', { y: 12, color: '#fff8e6' }),
    inkNumberText('BattleNum', { y: 44, fontSize: 20 }),
    inkSoftText('Server', { y: 70, fontSize: 16 }),
  ),
) {
  override initUI(): void {
    // The fighters come in behind it; their names don't shine through these.
    this.graphics.rectangle(0, 0, PLATE.width, PLATE.height, '#120c08');
  }

  /** The other side's plate is mirrored. */
  draw(user: BattleUserValue | undefined, side: number): void {
    // Side 1 measures from the left edge, any other side from the right. The head spans 16 to 88
    // and the labels begin at 100, so a name of 126 ends at 226 of the plate's 320.
    const edge = side === 1 ? 'left' : 'right';
    const look = user?.fashionId ?? 0;
    const figure = DataManager.getJsonItem('JsonHero', look)?.model_id ?? look;
    // Without a user the look is 0, which is below FIRST_LOOK and so takes the hero path. A hero's
    // picture goes by the model_id of its row, or by the look itself if there is no row.
    this.HeadIcon.skin = GameConfig.getHeadImagePath(
      look < FIRST_LOOK ? `hero_${figure}` : `character_${look}`,
    );
    this.Name.text = user?.nickname ?? '';
    fit(this.Name, NAME.width, NAME.sizes);
    this.BattleNum.text = `战力 ${StringHelper.formatNumber(user?.battleNum ?? 0)}`;
    this.Server.text = serverOf(user);
    this.Head[edge] = 16;
    for (const label of [this.Name, this.BattleNum, this.Server]) label[edge] = 100;
  }
}

/** Opens a battle: those who lead it meet. */
export class UserInfo extends viewOf(
  dialog(
    'UserInfo',
    { width: WIDTH, height: 245, tappable: false, visible: false, clips: true },
    view('Atk', LeaderPlate, { y: 72 }),
    view('Def', LeaderPlate, { y: 72 }),
    image('Light1', { skin: 'images/Battle/star_light.png', x: 320, y: 122, anchorX: 0.5, anchorY: 0.5 }),
    image('StartAnim', { skin: 'images/Battle/vs.png', x: 320, y: 122, anchorX: 0.5, anchorY: 0.5 }),
  ),
) {
  async play(own?: BattleUserValue, enemy?: BattleUserValue): Promise<void> {
    const { Atk, Def, StartAnim, Light1 } = this;
    this.stop();
    Atk.draw(own, 1);
    Def.draw(enemy, 2);
    Object.assign(this, { visible: true, alpha: 1 });
    // Both plates start just outside the dialog, at -320 and 640, where its clipping hides them.
    Atk.x = -PLATE.width;
    Def.x = WIDTH;
    Object.assign(StartAnim, { scale: 3, alpha: 0 });
    Object.assign(Light1, { scale: 0.5, alpha: 0 });
    // The delays overlap the steps: the plates arrive at 220, the sign runs from 110 to 330, the
    // light appears from 330 to 360 and then grows and fades until 710.
    void glide(Atk, { x: 0 }, COME, ease.quadOut);
    void glide(Def, { x: WIDTH - PLATE.width }, COME, ease.quadOut);
    void glide(StartAnim, { scale: 0.6, alpha: 1 }, COME, ease.quadOut, COME / 2);
    void glide(Light1, { alpha: 1 }, 30, undefined, COME * 1.5);
    void glide(Light1, { scale: 4, alpha: 0 }, 350, ease.quadOut, COME * 1.5 + 30);
    // This runs from 1020 to 1220 and ends after the other movements, so it is enough to wait for
    // this one.
    await glide<Node>(this, { alpha: 0 }, LEAVE, undefined, COME + STAY);
    this.stop();
  }

  stop(): void {
    // The dialog is cleared along with its children, because play fades the dialog itself and
    // moves the children.
    for (const node of [this, ...this.children]) Tween.clear(node);
    this.visible = false;
  }
}
