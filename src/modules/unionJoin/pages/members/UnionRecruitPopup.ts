/*
 * Edits the conditions for joining the guild and saves them or carries them on. commitData puts
 * the guild's present conditions into the JoinConditions control, which holds the edits from then
 * on. BtnYes sends them to the server, while BtnRecruit hands them to UnionRecruitSendPopup
 * without saving them here first.
 */
import { JoinConditions, joinConditions } from '#controls/joinConditions';
import { dialogPaper, mainButton, plainButton } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { popup } from '#controls/Popup';
import { unionJoin } from '#data/addresses/unionJoin';
import { caption, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import type { UnionJoinModel } from '../../UnionJoinModel';
import { UnionRecruitSendPopup } from './UnionRecruitSendPopup';

/** Who can join the guild. */
export class UnionRecruitPopup extends popup(
  viewOf(
    dialog(
      'UnionRecruitPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('union_scrrhsz'), width: 580, height: 336 },
        joinConditions(caption('union_rumengtiaojian'), { left: 40, right: 40, top: 98 }),
        plainButton('BtnRecruit', caption('union_qdzm'), { left: 66, bottom: 34, width: 200 }),
        mainButton('BtnYes', caption('union_scrqd'), { right: 66, bottom: 34, width: 200 }),
      ),
    ),
  ),
) {
  declare Data: UnionJoinModel;
  #conditions = new JoinConditions(this);

  override initEvent(): void {
    this.BtnYes.addEventListener('click', this, this.confirm);
    this.BtnRecruit.addEventListener('click', this, this.recruit);
  }

  override commitData(): void {
    const { family } = this.Data.familyMainInfo ?? {};
    // As long as the guild's record is not there, the controls keep what they show instead of
    // being emptied.
    if (family) this.#conditions.value = family;
  }

  protected confirm(): void {
    const { Data: model } = this;
    // Read once, before the request, so the values written to the model later are the ones that
    // were sent.
    const { value } = this.#conditions;
    model.askServer(unionJoin.unionMainRecruitReq, value, () => {
      // Brings the shared model up to date without asking again. Should the record be missing, the
      // values go into a throwaway object and nothing fails.
      Object.assign(model.familyMainInfo?.family ?? {}, value);
      LabelAlert.Show(text('union_scrxgcg'));
      this.hide();
    });
  }

  /** Goes on to the call for members, which takes these conditions along. */
  protected recruit(): void {
    this.hide();
    UnionRecruitSendPopup.open({ model: this.Data, conditions: this.#conditions.value });
  }
}
