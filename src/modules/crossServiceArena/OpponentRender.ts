/*
 * Draws one opponent as a row and passes taps on. commitData fills the row from its record, and
 * the button can be used only while the record's state is OPEN. The row sends no request; it fires
 * the record and leaves the rest to its listeners.
 */
import { LineupPreView } from '#controls/heroes/LineupPreView';
import { fit } from '#controls/items/itemCell';
import { ground, heading, mainButton, softText } from '#controls/kit';
import { serverName } from '#controls/serverName';
import type { CrossArenaValue } from '#data/messages/modules/crossServiceArena';
import { box, caption, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { portraitOf } from './portrait';

const OPEN = 1;

/** Somebody whom the player can challenge. It fires "challenge" with its record; a tap on the name shows the line-up. */
export class OpponentRender extends viewOf(
  box(
    'OpponentRender',
    { width: 584, height: 78 },
    ground('row'),
    image('Portrait', { left: 14, centerY: 0, width: 60, height: 60 }),
    heading('PlayerName', {
      left: 88,
      top: 0,
      height: 44,
      valign: 'middle',
      underline: true,
      tappable: true,
    }),
    softText('PlayerServer', { top: 13 }),
    softText('PlayerBattleNum', { left: 88, top: 44 }),
    softText('PlayerAccumulate', { left: 260, top: 44 }),
    mainButton('Challenge', caption('crossservicearena_challenge'), { right: 14, centerY: 0, width: 124 }),
  ),
) {
  declare Data: CrossArenaValue;

  override initEvent(): void {
    // Data is read at the click and not when the listener is added, so a row that has been given
    // another record fires the new one.
    this.Challenge.addEventListener('click', this, () => this.dispatchEvent('challenge', [this.Data]));
    this.PlayerName.addEventListener('click', this, () =>
      LineupPreView.Show(this.Data.characterId, this.Data.nickname),
    );
  }

  override commitData(): void {
    const { nickname = '', fashionId, serverId, points, battleNum = 0, state } = this.Data;
    this.Portrait.skin = portraitOf(fashionId);
    this.PlayerName.text = nickname;
    fit(this.PlayerName, 190, [24, 18]);
    // The server stands right behind the name, so its place depends on the final width of the name
    // and must be worked out after the text is set and fitted. A name 100 wide puts it at 88 + 100
    // + 14 = 202.
    this.PlayerServer.left = 88 + this.PlayerName.textWidth + 14;
    this.PlayerServer.text = serverName(serverId);
    this.PlayerBattleNum.text = text('crossservicearena_battlenum') + StringHelper.formatNumber(battleNum);
    this.PlayerAccumulate.text = text('crossservicearena_accumulate') + points;
    // Any state other than OPEN disables the button and labels it as already challenged.
    this.Challenge.disabled = state !== OPEN;
    this.Challenge.label = text(
      state === OPEN ? 'crossservicearena_challenge' : 'crossservicearena_challenged',
    );
  }
}
