/*
 * Collects both sides of a developer's fight and sends them through the handbook's model. The ids
 * typed into the input name the opponents; a click on the button opens the line-up choice, whose
 * picked heroes come back to fight. The popup then stays open until the model announces that the
 * challenge was granted.
 */
import { HeroFightSelectPopup } from '#controls/HeroFightSelectPopup';
import { dialogPaper, inputField, mainButton } from '#controls/kit';
import { popup } from '#controls/Popup';
import type { HeroSelectData } from '#data/selection';
import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { BattleHelper } from '#helpers/BattleHelper';
import type { HandbookModel } from './HandbookModel';

/** For developers: lets the current team fight any heroes. */
export class HandbookChallengePopup extends popup(
  viewOf(
    dialog(
      'HandbookChallengePopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '挑战', height: 260 },
        inputField('Input', { centerX: 0, top: 96, width: 440, prompt: '请输入武将ID,以逗号分隔' }),
        mainButton('Challenge', '挑战', { centerX: 0, bottom: 30 }),
      ),
    ),
  ),
  { life: 'kept' },
) {
  static Show = (model: HandbookModel) => HandbookChallengePopup.open(model);
  declare Data: HandbookModel;

  override initEvent(): void {
    this.Challenge.addEventListener('click', this, () => HeroFightSelectPopup.Show(this, this.fight));
  }

  protected fight(heroes: HeroSelectData[]): void {
    // The fight would be played behind it.
    this.Data.once('getHandbookChallengeSuccessEvent', this, this.hide);
    // The text goes out exactly as typed, for example "10244,10001"; nothing is checked here, and
    // the model signs both strings together.
    this.Data.doHandbookChallenge(this.Input.text, BattleHelper.getFightHeroListStr(heroes));
  }
}
