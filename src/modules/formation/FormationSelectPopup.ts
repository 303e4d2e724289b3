import { ExplainPopup } from '#controls/dialogs/ExplainPopup';
import {
  colors,
  dialogPaper,
  heading,
  kit,
  numberText,
  pictureButton,
  plainButton,
  softText,
} from '#controls/kit';
import { popup } from '#controls/Popup';
import { caption, dialog, each, image, view, type Words } from '#engine/layout';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { pidsIn } from '#managers/data/teams';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { formationModel } from './develop/formation';
import { FormationConst } from './FormationConst';
import { PositionCell } from './PositionCell';
import { resonanceBonus, resonances, showResonance } from './resonance';

const SWAP = 100;
const NOBODY = -1;
const columns = { back: 36, front: 238 };

/** As in the fight above: the first three face the enemy on the right, the others stand behind them. */
const places = [0, 1, 2, 3, 4, 5].map((position) => ({
  x: position < 3 ? columns.front : columns.back,
  y: 180 + (position % 3) * 96,
}));

const column = <const Name extends string>(name: Name, text: Words, x: number) =>
  heading(name, { text, x, width: 178, top: 148, align: 'center', fontSize: 22 });

const action = <const Name extends string>(name: Name, text: Words, place: number) =>
  plainButton(name, text, { left: 30 + place * 146, bottom: 34, width: 138, labelSize: 22 });

/** Where the heroes of the current team stand in a fight: a tap picks one, the next tap says where it is to stand. */
export class FormationSelectPopup extends popup(
  viewOf(
    dialog(
      'FormationSelectPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        // The fight above stays in sight.
        { title: '布阵', width: 550, height: 600, centerY: 96 },
        heading('Name', { centerX: 0, top: 82 }),
        softText('DragLabel', { text: caption('formation_djghwz'), centerX: 0, top: 116 }),
        column('Back', caption('formation_back'), columns.back),
        column('Front', caption('formation_front'), columns.front),
        each([1, 2, 3, 4, 5, 6], (position) => view(`BoxAnim${position}`, PositionCell)),
        image('', { skin: kit('arrow'), x: 444, y: 294, width: 64, height: 48 }),
        softText('Enemy', {
          text: caption('formation_enemy'),
          x: 424,
          width: 100,
          top: 348,
          align: 'center',
        }),
        numberText('Resonance', { centerX: 0, top: 468, fontSize: 20, color: colors.paper.good }),
        action('BtnBuddy', caption('formation_buddy'), 0),
        action('BtnAdvanced', caption('formation_yjjj'), 1),
        action('BtnStar', caption('formation_sx'), 2),
        pictureButton('TfDesc', 'btn_help', { right: 26, bottom: 36, width: 56, height: 56 }),
      ),
    ),
  ),
  { life: 'kept', outlasts: true },
) {
  static Show = () => FormationSelectPopup.open();
  /** Cells and heroes by their position, counted from 0. */
  #cells: PositionCell[] = [];
  #pids: number[] = [];
  #picked = NOBODY;

  override initEvent(): void {
    for (const cell of this.#boxes) cell.addEventListener('mousedown', this, this.tap, [cell]);
    this.BtnBuddy.addEventListener('click', undefined, () =>
      ModuleManager.getViewByName('Formation')?.openBuddyPopup(),
    );
    this.BtnAdvanced.addEventListener('click', undefined, () => showResonance(resonances.advances));
    this.BtnStar.addEventListener('click', undefined, () => showResonance(resonances.stars));
    this.TfDesc.addEventListener('click', undefined, () => ExplainPopup.Show(text('formation_selectinfo')));
    // After a refusal the team stands where the server has it.
    this.hear(GlobalModel.instance, 'getTeamInfoSuccess', this.invalidNow);
    this.hear(formationModel(), FormationConst.HERO_UP_SUCCESS_EVENT, this.invalidNow);
  }

  override commitData(): void {
    this.Name.text = DataManager.userValue.nickname;
    this.#cells = this.#boxes;
    this.#cells.forEach((cell, position) => {
      Tween.clear(cell);
      Object.assign(cell, places[position]);
    });
    this.#pids = pidsIn(DataManager.getCurHeroTeam()?.teamInfo?.teamPosHerosPid);
    const bonus = resonanceBonus();
    this.Resonance.text = bonus ? text('formation_resonance', bonus) : '';
    this.#pick(NOBODY);
  }

  protected tap(cell: PositionCell): void {
    const position = this.#cells.indexOf(cell);
    if (this.#picked !== NOBODY && position !== this.#picked) this.#swap(this.#picked, position);
    else if (DataManager.getHeroByPid(this.#pids[position] ?? 0)) this.#pick(position);
  }

  /** Both take each other's place at once; the server is told who has moved where. */
  #swap(from: number, to: number): void {
    const team = DataManager.getCurHeroTeam()?.teamInfo;
    if (!team) return;
    const pid = this.#pids[from]!;
    for (const list of [this.#pids, this.#cells] as unknown[][])
      [list[from], list[to]] = [list[to], list[from]];
    for (const position of [from, to]) Tween.to(this.#cells[position]!, places[position]!, SWAP);
    team.teamPosHerosPid = this.#pids.join();
    this.#pick(NOBODY);
    ModuleManager.getModelByName('Formation')?.doHeroTeamPos(pid, to + 1, team.team);
  }

  #pick(position: number): void {
    this.#picked = position;
    this.#cells.forEach((cell, index) => {
      const isPicked = index === position;
      cell.Data = {
        hero: DataManager.getHeroByPid(this.#pids[index] ?? 0),
        isPicked,
        isOffered: position !== NOBODY && !isPicked,
      };
    });
  }

  get #boxes(): PositionCell[] {
    return [this.BoxAnim1, this.BoxAnim2, this.BoxAnim3, this.BoxAnim4, this.BoxAnim5, this.BoxAnim6];
  }
}
