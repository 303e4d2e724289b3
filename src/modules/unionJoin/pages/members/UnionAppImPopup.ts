/*
 * Offers the actions on one member: appointing or revoking a vice, handing over the presidency,
 * and removal. Data brings the role together with the page that opened the popup, and the requests
 * go through that page's act. Each action hides the popup as soon as its request has been handed
 * over, without waiting for an answer. The first two buttons are for a president; other officers
 * get a lower dialog with the removal alone.
 */
import type { AskingPage } from '#controls/askingPage';
import { dialogPaper, paperText, plainButton } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { popup } from '#controls/Popup';
import { unionJoin } from '#data/addresses/unionJoin';
import { GuildPlace } from '#data/guild';
import type { RoleValue } from '#data/messages/common';
import type { FamilyMainMemberInfoResponse } from '#data/messages/modules/unionJoin';
import { caption, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

/**
 * Sent as `type` in unionMainMemberViceReq, which serves both directions.
 */
const Vice = { appoint: 1, revoke: 2 } as const;

/** What an officer can do with a member. */
export class UnionAppImPopup extends popup(
  viewOf(
    dialog(
      'UnionAppImPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('union_sghgl') },
        paperText('IsText', { left: 44, right: 44, top: 92, wrap: true, align: 'center' }),
        plainButton('BtnAppIm', '', { centerX: 0, top: 146, width: 240 }),
        plainButton('BtnFransfer', caption('union_szrhz'), { centerX: 0, top: 218, width: 240 }),
        plainButton('BtnDiss', caption('union_sycgh'), { centerX: 0, bottom: 34, width: 240 }),
      ),
    ),
  ),
) {
  /**
   * The page is needed for its counts of vices as well as for sending.
   */
  declare Data: { role: RoleValue; page: AskingPage<FamilyMainMemberInfoResponse> };

  override initEvent(): void {
    this.BtnAppIm.addEventListener('click', this, this.appoint);
    this.BtnFransfer.addEventListener('click', this, this.transfer);
    this.BtnDiss.addEventListener('click', this, this.remove);
  }

  override commitData(): void {
    const { nickname, familyPlace } = this.Data.role;
    const isPresident = DataManager.userValue.family_place === GuildPlace.president;
    this.IsText.text = text('union_snydwjjxcz', nickname);
    // One button does both: a vice can be revoked, anybody else appointed. The label uses the same
    // test as appoint, so it tells what a click will send.
    this.BtnAppIm.label = text(familyPlace === GuildPlace.vice ? 'union_sbmfhz' : 'union_srmfhz');
    this.BtnAppIm.visible = this.BtnFransfer.visible = isPresident;
    // BtnDiss is fixed to the bottom edge, so in the lower box it moves up into the room of the
    // two hidden buttons.
    this.Box.height = isPresident ? 384 : 240;
  }

  protected appoint(): void {
    const { role, page } = this.Data;
    const type = role.familyPlace === GuildPlace.vice ? Vice.revoke : Vice.appoint;
    // Checked against the counts that the page got last: with 2 of 2 vices an alert is shown,
    // nothing is sent and the popup stays open. Revoking needs no free place and skips the check.
    if (type === Vice.appoint && page.Data.vpNum >= page.Data.vpMax)
      return void LabelAlert.Show(text('union_sfhzrsxx'));
    page.act(unionJoin.unionMainMemberViceReq, { characterId: role.id, type });
    this.hide();
  }

  protected transfer(): void {
    const { role, page } = this.Data;
    page.act(unionJoin.unionMainMemberTransReq, { characterId: role.id });
    this.hide();
  }

  protected remove(): void {
    const { role, page } = this.Data;
    page.act(unionJoin.unionMainMemberRemoveReq, { characterId: role.id });
    this.hide();
  }
}
