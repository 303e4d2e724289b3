/*
 * Lets the player rearrange the six positions of the team. Taps on the cells come through
 * `Positions` to `tap`, which picks a hero or starts a move. Events about the team then have the
 * popup drawn again from the current data. Which position is picked is kept in `Positions` alone,
 * so `tap` asks there each time.
 */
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
import { PositionCell } from '#controls/heroes/PositionCell';
import { Positions } from '#controls/heroes/Positions';
import { popup } from '#controls/Popup';
import { caption, dialog, each, image, view, type Words } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { formationModel } from './develop/formation';
import { FormationConst } from './FormationConst';
import { resonanceBonus, resonances, showResonance } from './resonance';

/**
 * Cells and headings share these, so they stay aligned. With headings 178 wide, the back column
 * spans 36 to 214 and the front one 238 to 416, left of the arrow at 444. Position 4, for example,
 * lands at x 36 and y 180 + 1 * 96 = 276.
 */
const columns = { back: 36, front: 238 };

/** As in the fight above: the first three face the enemy on the right, the others stand behind them. */
const places = [0, 1, 2, 3, 4, 5].map((position) => ({
  x: position < 3 ? columns.front : columns.back,
  y: 180 + (position % 3) * 96,
}));

const column = <const Name extends string>(name: Name, text: Words, x: number) =>
  heading(name, { text, x, width: 178, top: 148, align: 'center', fontSize: 22 });

/**
 * Places 0, 1 and 2 start at 30, 176 and 322, with gaps of 8. The last button ends at 460, just
 * before the help button, which starts at 550 - 26 - 56 = 468.
 */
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
  /**
   * The order of the cells gives their positions, so `BoxAnim1` is position 0, and it has to match
   * the order of `places`. The initializer reads the cells, so they must exist once the base
   * constructor is done.
   */
  #positions = new Positions(
    [this.BoxAnim1, this.BoxAnim2, this.BoxAnim3, this.BoxAnim4, this.BoxAnim5, this.BoxAnim6],
    places,
    (position) => this.tap(position),
  );

  override initEvent(): void {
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
    this.#positions.draw();
    // Without a bonus the label is emptied, since a text from an earlier draw would otherwise
    // stay.
    const bonus = resonanceBonus();
    this.Resonance.text = bonus ? text('formation_resonance', bonus) : '';
  }

  protected tap(position: number): void {
    // Position 0 can be picked too, hence the test against `undefined`. With nothing picked, a tap
    // on a hero at 2 picks it, and a tap on 4 then moves it, whether 4 is empty or taken. A tap on
    // an empty position does nothing while none is picked.
    const { picked } = this.#positions;
    if (picked !== undefined && position !== picked) this.#positions.moveTo(position);
    else if (this.#positions.heroAt(position)) this.#positions.pick(position);
  }
}
