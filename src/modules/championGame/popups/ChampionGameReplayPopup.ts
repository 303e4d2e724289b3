/*
 * Shows the two teams of a match above a list of its fights. Opening the popup with a match sets
 * its data, from which commitData draws both sides, turns each battle record into a row and sizes
 * the box to fit the rows. A click on a row's button sends that row's game up as "replay"; the
 * popup hears it through the list and hands the game's key to the Battle model.
 */
import { dialogPaper, ground, heading, numberText, plainButton } from '#controls/kit';
import { fillRows, hearCells } from '#controls/lists';
import { hidePopups, popup } from '#controls/Popup';
import type { PinnacleBattleInfo, ScheduleDetail } from '#data/messages/modules/championGame';
import { box, caption, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { ModuleManager } from '#managers/ModuleManager';
import { drawTeam, heroOf, team } from './fighters';

type Player = Pick<ScheduleDetail, 'characterId' | 'nickname' | 'battleNum' | 'heroinfo'>;

interface Match {
  playerOne?: Player | undefined;
  playerTow?: Player | undefined;
  pinnacleBattleInfo: readonly PinnacleBattleInfo[];
}

interface Game {
  number: number;
  winner: string;
  battlekey: string;
}

const ROW = { height: 68, gapY: 6 };
/**
 * Measured from the top of the box; the list stands 18 below it, at 512. The second team starts at
 * 330 and is 174 high, so it ends at 504, just above the list.
 */
const GAMES = 494;

/** One fight of the match; it fires "replay" with its record. */
class ChampionGameReplayRender extends viewOf(
  box(
    'ChampionGameReplayRender',
    { width: 550, height: ROW.height },
    ground('row'),
    heading('Number', { left: 18, centerY: 0 }),
    numberText('StateDesc', { left: 120, centerY: 0 }),
    plainButton('BtnReplay', caption('回放'), { right: 10, centerY: 0, width: 116, height: 54 }),
  ),
) {
  declare Data: Game;

  override initEvent(): void {
    // Data is read at the click, so a row that was given another game sends the one it shows now.
    this.BtnReplay.addEventListener('click', this, () => this.dispatchEvent('replay', [this.Data]));
  }

  override commitData(): void {
    const { number, winner, battlekey } = this.Data;
    this.Number.text = `第${number}局`;
    // Without a known winner the label stays empty instead of showing the prefix alone.
    this.StateDesc.text = winner && `胜：${winner}`;
    this.BtnReplay.visible = battlekey !== '';
  }
}

/** Both teams of a match and its fights, to be watched again. */
export class ChampionGameReplayPopup extends popup(
  viewOf(
    dialog(
      'ChampionGameReplayPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('详细对战'), width: 600 },
        heading('TeamNum1', { left: 28, top: 82 }),
        numberText('BattleNum1', { right: 28, top: 84 }),
        team('Rend1_', 114),
        heading('TeamNum2', { left: 28, top: 298 }),
        numberText('BattleNum2', { right: 28, top: 300 }),
        team('Rend2_', 330),
        list('DaList', {
          left: 25,
          right: 25,
          top: GAMES + 18,
          gapY: ROW.gapY,
          itemRender: ChampionGameReplayRender,
          repeatX: 1,
        }),
      ),
    ),
  ),
  { outlasts: true },
) {
  static Show = (match: Match) => ChampionGameReplayPopup.open(match);
  declare Data: Match;

  override initEvent(): void {
    hearCells(this.DaList, 'replay', this, this.replay);
  }

  override commitData(): void {
    const { playerOne, playerTow, pinnacleBattleInfo } = this.Data;
    // Both players have to be there although Match lets them be missing: the loop below takes each
    // apart and would throw on undefined.
    const players = [playerOne!, playerTow!];
    for (const [index, { nickname = '', battleNum = 0, heroinfo }] of players.entries()) {
      // Index 0 becomes side 1, which leads to TeamNum1, BattleNum1 and the places Rend1_1 to
      // Rend1_6.
      const side = (index + 1) as 1 | 2;
      this[`TeamNum${side}`].text = nickname;
      this[`BattleNum${side}`].text = `战力：${StringHelper.formatNumber(Number(battleNum))}`;
      drawTeam(
        this,
        `Rend${side}_` as 'Rend1_',
        heroinfo.map((hero) => heroOf(hero, nickname)),
      );
    }
    // Here isWin is compared with the players' ids, so it names a character and is no yes or no.
    // If it fits neither player, the winner stays blank. The third record becomes fight number 3.
    const games = pinnacleBattleInfo.map(({ isWin, battlekey = '' }, index) => ({
      number: index + 1,
      battlekey,
      winner: players.find(({ characterId }) => characterId === isWin)?.nickname ?? '',
    }));
    // The box ends 26 below the list. The pitch is a row with its gap, 68 + 6 = 74, and has to
    // follow the gapY given to the list.
    this.Box.height =
      this.DaList.top! + fillRows(this.DaList, games, { pitch: ROW.height + ROW.gapY, most: 3 }) + 26;
  }

  /** The fight is seen above the window, which stays open. */
  protected replay({ battlekey }: Game): void {
    ModuleManager.getModelByName('Battle')?.doCheckBattleRecord(battlekey);
    hidePopups();
  }
}
