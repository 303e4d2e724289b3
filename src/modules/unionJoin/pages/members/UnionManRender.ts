/*
 * Draws one row of the guild's member list and offers two actions on it. commitData turns the
 * member's data into the labels and decides through isBelow whether the manage button shows at
 * all. The handlers from initEvent read this.Data at the moment of the click, so they act on the
 * member the row holds then. A click on the name opens that player's lineup, while the button only
 * passes the member on with "manage" and leaves the work to the listener.
 */
import { fit } from '#controls/items/itemCell';
import { colors, ground, heading, paperText, plainButton, softText } from '#controls/kit';
import { LineupPreView } from '#controls/heroes/LineupPreView';
import { GuildPlace } from '#data/guild';
import type { FamilyMemberRoleValue } from '#data/messages/modules/unionJoin';
import { box } from '#engine/layout';
import { viewOf } from '#engine/View';
import { placeName } from '#helpers/guild';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { fullName } from './fullName';

const MINUTE = 60;
/** For the name, before the time that somebody has been away. */
const ROOM = 240;

/**
 * The number is how long somebody has been away, whatever its name suggests. 0 or less gives the
 * first text, 45 the second, and from 60 on the time itself is written out.
 */
function seenText(online: number): string {
  if (online <= 0) return text('union_szx');
  return online < MINUTE ? text('union_yilx') : text('union_slxsc', StringHelper.formatTime8(online));
}

/** Officers act on everybody below them. */
const isBelow = (place: number): boolean => {
  // Smaller numbers rank higher. An officer at place 2 gets true for somebody at 3, but false for
  // 1 and for another 2, which also covers the officer's own row.
  const own = DataManager.userValue.family_place;
  return own > 0 && own < GuildPlace.member && own < place;
};

/** A member of the guild. Fires "manage". */
export class UnionManRender extends viewOf(
  box(
    'UnionManRender',
    { width: 584, height: 84 },
    ground('row'),
    paperText('Level', { left: 18, top: 12 }),
    heading('Name', { fontSize: 22, underline: true, tappable: true, left: 92, top: 12 }),
    softText('Online', { right: 132, top: 14 }),
    softText('Position', { left: 18, bottom: 12 }),
    softText('Contribution', { left: 176, bottom: 12 }),
    softText('ContributionMi', { left: 340, bottom: 12 }),
    plainButton('BtnSetUp', '设置', { right: 14, centerY: 0, width: 100, height: 56 }),
  ),
) {
  declare Data: FamilyMemberRoleValue;

  override initEvent(): void {
    this.Name.addEventListener('click', this, () => {
      const { id, nickname } = this.Data.role!;
      LineupPreView.Show(id, nickname);
    });
    this.BtnSetUp.addEventListener('click', this, () => this.dispatchEvent('manage', [this.Data]));
  }

  override commitData(): void {
    const { role, online, donateTotalNum, donateNum } = this.Data;
    // Without a role the row shows level 0 and place 0, and since no own place above 0 is less
    // than 0, the button stays hidden.
    const { level = 0, familyPlace = 0 } = role ?? {};
    this.Level.text = `Lv.${level}`;
    this.Name.text = fullName(role);
    fit(this.Name, ROOM, [22, 18]);
    this.Online.text = seenText(online);
    this.Online.color = colors.paper[online > 0 ? 'bad' : 'good'];
    this.Position.text = text('union_zhiwu') + placeName(familyPlace);
    this.Contribution.text = text('union_gongxian') + donateTotalNum;
    this.ContributionMi.text = text('union_jrgx') + donateNum;
    this.BtnSetUp.visible = isBelow(familyPlace);
  }
}
