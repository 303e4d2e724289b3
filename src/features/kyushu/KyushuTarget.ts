/*
 * Draws one row of the Kyushu list from the target in Data. commitData picks the config row, the
 * pictures and the right-hand controls by detectState, while #write fills the two lines of text.
 * With scouts on their way a countdown fills the bar; at its end arrived marks the target as found
 * and runs commitData again, so the row turns over without a new message. The buttons get their
 * click handlers from WorldFalsePopup.
 */
import type { KyushuDetectValue } from '#data/messages/kyushu';
import { caption, dialog, hbox, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { secondsLeft } from '#helpers/arrivals';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { Countdown } from '#controls/Countdown';
import {
  claimButton,
  colors,
  goldBar,
  ground,
  heading,
  plainButton,
  qualityColor,
  qualitySkin,
  softText,
} from '#controls/kit';
import { serverName } from '#controls/serverName';

/**
 * Values of detectState. With scouted the scouts are still travelling; the row changes to found
 * when the countdown ends.
 */
export const targetState = { unknown: 0, scouted: 1, found: 2 };
/** How long scouts are on their way. */
const SCOUTING = 600;

/** A target of the Kyushu world: only traces of it, scouts on their way, or who holds what there. */
export class KyushuTarget extends viewOf(
  dialog(
    'KyushuTarget',
    { width: 584, height: 92 },
    ground('row'),
    image(
      'Border',
      { left: 12, centerY: 0, width: 68, height: 68 },
      image('Icon', { centerX: 0, centerY: 0, width: 56, height: 56 }),
    ),
    heading('Name', { left: 94, top: 12, fontSize: 22 }),
    softText('Desc1', { left: 94, top: 40, fontSize: 18 }),
    softText('Desc2', { left: 94, top: 63, fontSize: 18 }),
    hbox(
      'Scouting',
      { right: 20, centerY: 0, height: 40, gap: 12, align: 'middle' },
      goldBar('Pro', { width: 170 }),
      heading('Time', { fontSize: 22 }),
    ),
    plainButton('BtnScout', caption('common_map_zc'), { right: 16, centerY: 0, width: 120, height: 58 }),
    claimButton('BtnAttack', caption('common_map_tx'), { right: 16, centerY: 0, width: 120, height: 58 }),
  ),
) {
  declare Data: KyushuDetectValue | undefined;
  #left = new Countdown(
    this,
    (seconds) => {
      this.Time.text = StringHelper.formatTime1(seconds);
      // The bar fills as time runs out: 450 seconds left give (600 - 450) / 600 = 0.25.
      this.Pro.value = (SCOUTING - seconds) / SCOUTING;
    },
    () => this.arrived(),
  );

  override commitData(): void {
    const { Data: target } = this;
    this.visible = target !== undefined;
    // Stopped before the early return, so that a countdown of the former target can't go on in an
    // emptied row or mark the next one as found.
    this.#left.stop();
    if (!target) return;
    const { detectState: state, scoutId, buildId } = target;
    const isFound = state === targetState.found;
    // A found target is looked up by buildId in JsonWorldnew; until then scoutId gives name and
    // quality from JsonWorldnewScout. A missing row falls back to quality 1.
    const row = DataManager.getJsonItem(
      isFound ? 'JsonWorldnew' : 'JsonWorldnewScout',
      isFound ? buildId : scoutId,
    );
    this.Border.skin = qualitySkin('item_bg', row?.quality ?? 1);
    this.Icon.skin = GameConfig.getImagePath('City', isFound ? 'City' : 'Explore');
    this.Name.text = StringHelper.unicodeDecode(row?.name);
    this.Name.color = qualityColor(row?.quality ?? 1, 'paper');
    this.#write(target);
    this.Scouting.visible = state === targetState.scouted;
    this.BtnScout.visible = state === targetState.unknown;
    this.BtnAttack.visible = isFound;
    if (state === targetState.scouted) this.#left.start(secondsLeft(target, target.detectRemainTime));
  }

  /** The answer to the scouts' departure has named the target already. */
  protected arrived(): void {
    // Changed in Data first, because commitData chooses what to show by detectState.
    if (this.Data) this.Data.detectState = targetState.found;
    this.commitData();
  }

  #write({ detectState: state, playerServerId, playerName = '' }: KyushuDetectValue): void {
    const isUnknown = state === targetState.unknown;
    this.Desc1.color = isUnknown ? colors.paper.good : colors.paper.text;
    if (state === targetState.found) {
      this.Desc1.text = playerName;
      this.Desc2.text = serverName(playerServerId);
    } else {
      this.Desc1.text = isUnknown ? text('common_map_dgl') : text('common_map_zcz');
      this.Desc2.text = isUnknown ? text('common_map_ptgl') : '';
    }
  }
}
