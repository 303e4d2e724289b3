/*
 * Encourages players to invite friends, shows the number to pass on, and leads to the activity
 * with the rewards. The pictures and words are fixed in the layout, and commitData fills in the
 * number alone. The three heroes form a fan worked out from their index: they sit at -150, 0 and
 * 150 from the centre, turned by -9, 0 and 9, with the middle one higher at 14 instead of 30.
 * Index 1 counts as the middle, so a list of another length needs other sums.
 */
import { box, caption, dialog, each, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { LayerManager } from '#managers/LayerManager';
import { jumpToActivity } from '#controls/hud/activityJump';
import { colors, dialogPaper, ground, heading, mainButton, numberText, paperText } from '#controls/kit';
import { popup } from '#controls/Popup';

/** The activity that rewards invitations. */
const INVITATIONS = 1071;

/** Heroes whom players can begin as. */
const friends = [10412, 10401, 10406] as const;

/** Tells players that inviting others is rewarded. */
export class RecommendNumberPopup extends popup(
  viewOf(
    dialog(
      'RecommendNumberPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Frame',
        { title: '推荐有礼', width: 580, height: 700 },
        box(
          '',
          { left: 30, right: 30, top: 88, height: 330, clips: true },
          ground('plate_ink'),
          each(friends, (hero, index) =>
            image('', {
              skin: `sprites/HeroBreand/${hero}.png`,
              width: 200,
              height: 290,
              anchorX: 0.5,
              anchorY: 0.5,
              centerX: (index - 1) * 150,
              top: index === 1 ? 14 : 30,
              rotation: (index - 1) * 9,
            }),
          ),
        ),
        heading('', {
          text: '独行快，众行远',
          centerX: 0,
          top: 436,
          fontSize: 30,
          color: colors.paper.number,
        }),
        paperText('', {
          text: '邀请好友同闯乱世，创建角色时填写您的编号，\n好友即可领取开局礼包',
          align: 'center',
          centerX: 0,
          top: 486,
          leading: 8,
        }),
        numberText('Number', { centerX: 0, top: 566, fontSize: 24 }),
        mainButton('GoTo', caption('recommendnumber_goto'), { centerX: 0, bottom: 28, width: 220 }),
      ),
    ),
  ),
  { life: 'kept' },
) {
  /**
   * The popup needs no data, so undefined holds that place and the layer can be given as the
   * second argument.
   */
  static Show = () => RecommendNumberPopup.open(undefined, LayerManager.top);

  override initEvent(): void {
    this.GoTo.addEventListener('click', this, this.goThere);
  }

  override commitData(): void {
    // The number to pass on is the player's own id.
    this.Number.text = text('recommendnumber_number', DataManager.userValue.id);
  }

  protected goThere(): void {
    // Hides before the jump, because a popup in the top layer could otherwise lie over the
    // activity.
    this.hide();
    jumpToActivity(INVITATIONS);
  }
}
