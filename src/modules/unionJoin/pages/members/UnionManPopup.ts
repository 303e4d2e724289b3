/*
 * Lists the members of the guild above a row of four buttons. Counts and rows come with the reply
 * to unionJoinManInfoReq, but which buttons show and what the last one does depends on the
 * player's own place in DataManager.userValue. The popups for one member and for the applications
 * are given this page itself, so that they can read its Data and use it to send or ask again. The
 * popup for recruiting and the declaration get just the model.
 */
import { askingPage } from '#controls/askingPage';
import { paperText, plainButton, redDot } from '#controls/kit';
import { hearCells, showRows } from '#controls/lists';
import { unionJoin } from '#data/addresses/unionJoin';
import { GuildPlace } from '#data/guild';
import type { FamilyMemberRoleValue } from '#data/messages/modules/unionJoin';
import { Slot } from '#data/Slot';
import { caption, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { showDeclaration } from '../../declaration';
import { HEAD } from '../../pages';
import type { UnionJoinModel } from '../../UnionJoinModel';
import { UnionAppImPopup } from './UnionAppImPopup';
import { UnionAppListPopup } from './UnionAppListPopup';
import { UnionManRender } from './UnionManRender';
import { UnionRecruitPopup } from './UnionRecruitPopup';

/**
 * The second button starts at 149, which is 8 pixels past the end of the first at 141; the other
 * two mirror this from the right edge.
 */
const BUTTON = { bottom: 0, width: 141 } as const;

/** The members, whom officers manage. */
export default class UnionManPopup extends askingPage(
  unionJoin.unionJoinManInfoReq,
  viewOf(
    dialog(
      'UnionManPopup',
      { left: 0, right: 0, top: HEAD, bottom: 0 },
      paperText('UnionMaxText', { left: 4, top: 4 }),
      list('MaxList', {
        left: 2,
        right: 2,
        top: 38,
        bottom: 74,
        itemRender: UnionManRender,
        repeatX: 1,
        gapY: 8,
      }),
      plainButton('BtnApp', caption('union_scrcksq'), { ...BUTTON, left: 0 }, redDot('AppRed')),
      plainButton('BtnRecruit', caption('union_scrghzm'), { ...BUTTON, left: 149 }),
      plainButton('BtnCement', caption('union_ckgg'), { ...BUTTON, right: 149 }),
      plainButton('BtnLay', '', { ...BUTTON, right: 0 }),
    ),
  ),
) {
  declare model: UnionJoinModel;

  override initEvent(): void {
    // A cell's "manage" carries its member, for whom the popup is then opened.
    hearCells(this.MaxList, 'manage', this, this.manage);
    this.BtnApp.addEventListener('click', this, () => UnionAppListPopup.open(this));
    this.BtnRecruit.addEventListener('click', this, () => UnionRecruitPopup.open(this.model));
    this.BtnLay.addEventListener('click', this, this.leave);
    this.BtnCement.addEventListener('click', this, () => showDeclaration(this.model));
  }

  override commitData(): void {
    const { num, max, vpNum, vpMax, values } = this.Data;
    this.UnionMaxText.text = `${text('union_renshu')}${num}/${max}  ${text('union_fmz')}${vpNum}/${vpMax}`;
    const { ext_icon, family_place } = DataManager.userValue;
    // A plain member sees neither the applications nor the recruiting; every other place sees
    // both.
    this.BtnApp.visible = this.BtnRecruit.visible = family_place !== GuildPlace.member;
    // The dot belongs to BtnApp, so it stays out of sight for plain members even when the slot is
    // 1.
    this.AppRed.visible = ext_icon[Slot.guildApplications] === 1;
    // Uses the same test as leave, so that the label names what the button will ask for: to
    // dissolve for a president, to leave for anybody else.
    this.BtnLay.label = text(isPresident() ? 'union_scrqsgh' : 'union_scrtcgh');
    showRows(this.MaxList, values);
  }

  protected manage({ role }: FamilyMemberRoleValue): void {
    // The popup sends its requests through this page and reads vpNum and vpMax from it. The role
    // is taken as given, so a row without one must not fire "manage".
    UnionAppImPopup.open({ role: role!, page: this });
  }

  /** A president can only dissolve the guild. What follows comes as the news that it is over. */
  protected leave(): void {
    // Question, note and request are picked as one, so that the text shown cannot belong to the
    // other request. With `as const` each place in the tuple keeps its own type, which the calls
    // below rely on.
    const [question, note, request] = isPresident()
      ? (['union_scrsfyjsgh', 'union_scrjsghessxsbnj', unionJoin.unionJoinDissReq] as const)
      : (['union_scrsftcgh', 'union_scrtcghsexsbnj', unionJoin.unionJoinExitReq] as const);
    speaker.alert({
      title: text('union_scts'),
      text: text(question, DataManager.userValue.family_name),
      note: text(note),
      cancel: '',
      closable: true,
      // Nothing is sent unless the question is confirmed, and the callback for the reply is left
      // empty on purpose.
      done: (isSure) => isSure && this.model.askServer(request, {}, () => {}),
    });
  }
}

/**
 * Reads the place on each call, so a handed-over presidency counts from the next drawing or tap
 * on. It can stand below the class because it is called only after the module has loaded.
 */
const isPresident = (): boolean => DataManager.userValue.family_place === GuildPlace.president;
