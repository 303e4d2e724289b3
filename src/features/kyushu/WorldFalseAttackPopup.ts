/*
 * Shows the holder of a found target with level, family and possible rewards, and starts the raid
 * on a click. The caller passes everything in one Attack through Show, and commitData writes it
 * into the labels. The popup sends nothing itself: its button hides it and runs done, which the
 * caller supplies.
 */
import { caption, dialog, hbox, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { HItemListRender5 } from '#controls/items/strips';
import { dialogPaper, heading, mainButton, paperText, qualityColor, softText } from '#controls/kit';
import { popup } from '#controls/Popup';

interface Attack {
  familyName: string;
  playerName: string;
  level: number;
  rewards: string;
  done: () => void;
}

/**
 * Builds a centred row of a caption and a value label. The const type parameter keeps the literal
 * name, so that the layout can offer Level and FamilyName as typed members.
 */
const line = <const Name extends string>(
  name: Name,
  words: 'common_map_level' | 'common_map_family',
  top: number,
) =>
  hbox(
    '',
    { centerX: 0, top, height: 28, align: 'middle' },
    softText('', { text: caption(words) }),
    paperText(name),
  );

/** Who holds a target and what a raid can bring. */
export class WorldFalseAttackPopup extends popup(
  viewOf(
    dialog(
      'WorldFalseAttackPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('common_map_attack'), width: 560, height: 440 },
        heading('PlayName', { centerX: 0, top: 88, fontSize: 28 }),
        line('Level', 'common_map_level', 130),
        line('FamilyName', 'common_map_family', 160),
        softText('Desc', { text: caption('common_map_rewards'), centerX: 0, top: 200 }),
        view('IsRew', HItemListRender5, { x: 40, y: 232 }),
        mainButton('Attack', caption('common_map_attack'), { centerX: 0, bottom: 28, width: 220 }),
      ),
    ),
  ),
  { life: 'kept', closing: false },
) {
  static Show = (attack: Attack) => WorldFalseAttackPopup.open(attack);
  declare Data: Attack;

  override initUI(): void {
    this.IsRew.isCenter = true;
  }

  override initEvent(): void {
    this.Attack.addEventListener('click', this, () => {
      // Hides before done, which may open the next popup. Data is read at the click, so it's the
      // attack shown now whose done runs.
      this.hide();
      this.Data.done();
    });
  }

  override commitData(): void {
    const { familyName, playerName, level, rewards } = this.Data;
    const rank = DataManager.getJsonItem('JsonHerosLevelup', level);
    this.PlayName.text = playerName;
    // Uses || rather than ??, since an empty family name also has to show the text for none.
    this.FamilyName.text = familyName || text('common_map_none');
    this.Level.text = StringHelper.unicodeDecode(rank?.name);
    this.Level.color = qualityColor(rank?.color ?? 1, 'paper');
    this.IsRew.setData(undefined, rewards, 480);
  }
}
