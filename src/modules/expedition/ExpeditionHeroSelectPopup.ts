/*
 * Lets the player pick up to max heroes for one errand and asks the model to send them. commitData
 * builds the candidates once from the player's heroes, and the tabs show parts of that list. Each
 * pick changes the selected flag of a candidate and the order in #chosen, and both must agree,
 * because the places and the condition read #chosen while the request reads the flags. After a
 * change #draw refreshes the cells, the places and the colours. The popup closes when the model
 * fires "dispatched", not on the click.
 */
import { HeroCard } from '#controls/heroes/HeroCard';
import { entryOf, ownHeroes } from '#controls/heroes/heroPicker';
import {
  chips,
  colors,
  dialogPaper,
  ground,
  mainButton,
  numberText,
  paperText,
  plainButton,
  softText,
} from '#controls/kit';
import { onPick } from '#controls/lists';
import { popup } from '#controls/Popup';
import { HeroState } from '#data/HeroState';
import type { HeroInfo } from '#data/messages/hero';
import type { ExpeditionTaskInfo } from '#data/messages/modules/expedition';
import { box, caption, dialog, hbox, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { falling } from '#helpers/order';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { type Candidate, ExpeditionHeroSelectItemRender } from './ExpeditionHeroSelectItemRender';
import type { ExpeditionModel } from './ExpeditionModel';

/**
 * Indexed by race - 1, so race 1 gives 'expedition_shu'. Race 0 means no side and finds nothing
 * here, which #draw uses to choose the other wording.
 */
const sides = ['expedition_shu', 'expedition_wei', 'expedition_wu', 'expedition_qun'] as const;

/** Those who fight in a team can be spared for a while. */
const free: readonly number[] = [HeroState.Idle, HeroState.Up, HeroState.Partner];

/** A place for a hero who is sent. */
class Place extends HeroCard {
  override commitData(): void {
    // The base class draws first; a place without a hero gets an empty record with no id and is
    // dimmed to 0.35.
    super.commitData();
    this.alpha = this.Data?.id ? 1 : 0.35;
  }
}

/** Chooses the heroes for an errand. */
export class ExpeditionHeroSelectPopup extends popup(
  viewOf(
    dialog(
      'ExpeditionHeroSelectPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('expedition_heroselect'), width: 612, height: 846 },
        chips('RaceTabBar', ['全', '蜀', '魏', '吴', '群'], { x: 26, y: 84, width: 104, pitch: 114 }),
        box(
          '',
          { left: 18, right: 18, top: 140, height: 392 },
          ground('hollow'),
          list('HeroList', {
            itemRender: ExpeditionHeroSelectItemRender,
            repeatX: 3,
            gapX: 8,
            gapY: 8,
            left: 13,
            right: 13,
            top: 11,
            bottom: 11,
          }),
        ),
        list('LatticeList', {
          itemRender: Place,
          repeatY: 1,
          vertical: false,
          gapX: 10,
          top: 546,
          height: 112,
        }),
        hbox(
          'ConditionBox',
          { centerX: 0, top: 670, height: 28, align: 'middle' },
          softText('ConditionLabel', { text: caption('expedition_conditionexplain') }),
          paperText('Condition', { fontSize: 20, bold: true }),
        ),
        hbox(
          '',
          { centerX: 0, top: 706, height: 28, gap: 8, align: 'middle' },
          softText('TimeName', { text: caption('expedition_time') }),
          numberText('Time', { fontSize: 20 }),
          box('', { width: 20, height: 1 }),
          softText('ExpeditionNum', { text: caption('expedition_expeditionnum') }),
          numberText('Num', { fontSize: 20 }),
        ),
        plainButton('OneDispatch', caption('expedition_alldispatch'), { left: 90, bottom: 30, width: 190 }),
        mainButton('Dispatch', caption('expedition_dispatch'), { right: 90, bottom: 30, width: 190 }),
      ),
    ),
  ),
) {
  static Show = (model: ExpeditionModel, task: ExpeditionTaskInfo) =>
    ExpeditionHeroSelectPopup.open({ model, task });
  declare Data: { model: ExpeditionModel; task: ExpeditionTaskInfo };
  #candidates: Candidate[] = [];
  /** In the order of choosing. */
  #chosen: Candidate[] = [];

  override initEvent(): void {
    onPick(this.HeroList, this, this.choose);
    // The places show #chosen by index, so a tap on a filled one takes that hero out again. An
    // empty place yields undefined, which choose ignores.
    onPick(this.LatticeList, this, (_hero, index) => this.choose(this.#chosen[index]));
    this.RaceTabBar.selectHandler = (race) => this.showSide(race);
    this.OneDispatch.addEventListener('click', this, this.chooseAtOnce);
    this.Dispatch.addEventListener('click', this, this.dispatch);
  }

  override commitData(): void {
    const { model } = this.Data;
    const away = model.taskingHeroes;
    // Being out on an errand is tested first, so such a hero shows that reason whatever the state
    // says.
    const hindranceOf = ({ heroValue, state }: HeroInfo): Candidate['hindrance'] => {
      if (away.includes(heroValue!.pid)) return 'expedition_expeditioning';
      return free.includes(state) ? undefined : 'expedition_busy';
    };
    // The hero whose pid is userValue.hpid is left out altogether. The sort puts those without a
    // hindrance first, as 1 ranks before 0, then goes by quality, then by if_god. chooseAtOnce
    // relies on this order to take the better heroes first.
    this.#candidates = ownHeroes()
      .filter(({ heroValue }) => heroValue!.pid !== DataManager.userValue.hpid)
      .map((hero): Candidate => Object.assign(entryOf(hero), { hindrance: hindranceOf(hero) }))
      .toSorted(
        falling(
          ({ hindrance }) => Number(hindrance === undefined),
          ({ heroInfo }) => heroInfo!.heroValue!.quality,
          (candidate) => rowOf(candidate)?.if_god ?? 0,
        ),
      );
    this.hear(model, 'dispatched', this.onDispatched);
    this.RaceTabBar.select(0);
    this.#draw();
  }

  /**
   * The tabs stand in the order of the race numbers: 0 shows everybody, 1 to 4 one side. A change
   * of tab leaves the choice alone, so chosen heroes can be out of sight.
   */
  protected showSide(race: number): void {
    this.HeroList.array = this.#candidates.filter(
      (candidate) => race === 0 || rowOf(candidate)?.race_new === race,
    );
    this.HeroList.scrollTo(0);
  }

  protected choose(candidate: Candidate | undefined): void {
    if (!candidate || candidate.hindrance) return;
    // A full team turns newcomers away, but a chosen hero can still be taken out.
    if (!candidate.selected && this.#chosen.length >= this.#errand.max) return;
    candidate.selected = !candidate.selected;
    // Taking the candidate out first serves both directions: a newcomer then goes to the end, and
    // one who leaves lets the later ones move up. With A, B, C chosen, a tap on A leaves B, C.
    this.#chosen = this.#chosen.filter((other) => other !== candidate);
    if (candidate.selected) this.#chosen.push(candidate);
    this.#draw();
  }

  /**
   * Starts afresh instead of filling up: the old flags are cleared before #chosen is replaced, or
   * heroes who drop out would stay selected and be sent, too. Fewer than max may be found, and
   * none at all gives a toast.
   */
  protected chooseAtOnce(): void {
    const { max, need_quality } = this.#errand;
    for (const candidate of this.#chosen) candidate.selected = false;
    this.#chosen = this.#candidates
      .filter((candidate) => {
        const { hero_quality = 0 } = rowOf(candidate) ?? {};
        return !candidate.hindrance && hero_quality >= need_quality && this.#isOfSide(candidate);
      })
      .slice(0, max);
    for (const candidate of this.#chosen) candidate.selected = true;
    if (!this.#chosen.length) speaker.toast(text('expedition_notaccordhero'));
    this.#draw();
  }

  /**
   * The condition is checked before the stamina, so a team that fails both hears of the condition.
   * The pids go out in the order of the sorted list, not in that of choosing.
   */
  protected dispatch(): void {
    const { model, task } = this.Data;
    const { staminaNum } = model.expeditionInfo!;
    if (!this.#isMet) speaker.toast(text('expedition_dissatisfaction'));
    else if (staminaNum < this.#errand.need_stamina) speaker.toast(text('expedition_insufficient'));
    else
      model.doHeroExpeditionAccept(
        task.taskPid,
        this.#candidates.filter(({ selected }) => selected).map(({ heroInfo }) => heroInfo!.heroValue!.pid),
      );
  }

  protected onDispatched(): void {
    speaker.toast(text('expedition_dispatchsuccess'));
    this.hide();
  }

  /**
   * Read anew from the task at each use. The task must have a row in JsonExpedition, as the result
   * is taken without a check.
   */
  get #errand() {
    return DataManager.getJsonItem('JsonExpedition', this.Data.task.taskId)!;
  }

  #isOfSide(candidate: Candidate): boolean {
    const { race } = this.#errand;
    return race === 0 || rowOf(candidate)?.race_new === race;
  }

  /**
   * Counts the chosen heroes who fit, not the chosen. With need_num 2, a team of three passes if
   * two of them have the quality and the side; the third may be anybody.
   */
  get #isMet(): boolean {
    const { need_quality, need_num } = this.#errand;
    const fitting = this.#chosen.filter(
      (candidate) => candidate.heroInfo!.heroValue!.quality >= need_quality && this.#isOfSide(candidate),
    );
    return fitting.length >= need_num;
  }

  #draw(): void {
    const { need_time, need_stamina, need_quality, need_num, race, max } = this.#errand;
    const { staminaNum } = this.Data.model.expeditionInfo!;
    this.Time.text = StringHelper.formatTime1(need_time);
    this.Num.text = `${staminaNum}/${need_stamina}`;
    this.Num.color = colors.paper[staminaNum >= need_stamina ? 'good' : 'bad'];

    // The names come as one comma-separated text and qualities count from 1, so need_quality 3
    // takes the name at index 2. A quality beyond the list leaves the name empty.
    const quality = text('color_queryname').split(',')[need_quality - 1] ?? '';
    const side = sides[race - 1];
    this.Condition.text = side
      ? text('expedition_conditiontips', need_num, quality, text(side))
      : text('expedition_conditiontipsother', need_num, quality);
    this.Condition.color = colors.paper[this.#isMet ? 'good' : 'bad'];

    // The flags change on the same candidate objects that the cells hold, so the cells have to be
    // told to read them again.
    for (const cell of this.HeroList.cells) cell.commitData();
    const places = Array.from({ length: max }, (_, index) => this.#chosen[index]?.heroInfo?.heroValue ?? {});
    // The last place has no gap after it, hence the 10 taken off. For a max of 5 that is 5 * 94 -
    // 10 = 460, and in a box 612 wide the list starts at 76.
    const width = max * PITCH - 10;
    Object.assign(this.LatticeList, { width, left: (this.Box.width - width) / 2 });
    this.LatticeList.array = places;
  }
}

/** From one place for a hero to the next. */
const PITCH = 94;

const rowOf = ({ heroInfo }: Candidate) => DataManager.getJsonItem('JsonHero', heroInfo?.heroValue?.id ?? 0);
