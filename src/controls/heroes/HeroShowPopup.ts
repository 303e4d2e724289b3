/*
 * Presents a hero with its stats, two skills and the talents of its ranks. What is shown depends
 * on whether `tid` leads to one of the player's heroes of the same kind: then its present values
 * are drawn, otherwise the base values from the tables. `Show` stores only ids, and `commitData`
 * resolves them at each draw, so the popup follows a level-up that happens in `HeroLevelPopup`
 * above it. Only for an owned hero, and if the caller did not ask for mere display, are the
 * buttons for training offered.
 */
import type { TableRow } from '#data/content';
import { firstStats } from '#data/heroStats';
import type { HeroInfo, HeroValue } from '#data/messages/hero';
import { FormationPropertyData } from '#data/popupRecords';
import type { GoodsData } from '#data/selection';
import { box, caption, dialog, each, group, image, list, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { attributesText } from '#helpers/attributes';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { fit } from '../items/itemCell';
import {
  dialogPaper,
  ground,
  heading,
  mainButton,
  paperText,
  plainButton,
  qualityColor,
  qualitySkin,
  softText,
} from '../kit';
import { popup } from '../Popup';
import { FormationPropertyRender } from '../rows/attributeRows';
import { HeroCard } from './HeroCard';
import { HeroLevelPopup } from './HeroLevelPopup';
import { RaceShowPopup } from './RaceShowPopup';

/**
 * The name is fitted into this width with sizes between 28 and 18.
 */
const NAME_WIDTH = 340;
const MARGIN = 32;
const BUTTONS = 78;

/** Each label with its text, and where its value stands in a hero and among the base values of a kind. */
const stats = [
  ['Numeric0', 'formation_newgj', 'pattack', 1],
  ['Numeric1', 'formation_newwf', 'pdef', 3],
  ['Numeric2', 'formation_newff', 'mdef', 4],
  ['Numeric3', 'formation_newsm', 'hp', 0],
] as const;

/**
 * Place 1 starts at 304 and place 2 at 404; with a height of 94 this leaves a gap of 6. The
 * `const` type parameter keeps node names like `CellIcon1` exact in the types, which `#drawSkills`
 * needs to reach them by place.
 */
const skillRow = <const Place extends 1 | 2>(place: Place) =>
  box(
    '',
    { left: 30, right: 30, top: 304 + (place - 1) * 100, height: 94 },
    ground('row'),
    image(
      `CellBorder${place}`,
      { left: 11, centerY: 0, width: 72, height: 72 },
      image(`CellIcon${place}`, { centerX: 0, centerY: 0, width: 60, height: 60 }),
    ),
    heading(`CellDesc${place}`, { left: 96, top: 8, fontSize: 22 }),
    softText(`CellDescNum${place}`, { left: 96, right: 12, top: 36, wrap: true, leading: -2 }),
  );

/** What a hero can do, and what it learns on the way up. The player's own can be trained from here. */
export class HeroShowPopup extends popup(
  viewOf(
    dialog(
      'HeroShowPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'BoxHei',
        { title: caption('handbook_heroinformation'), width: 580 },
        view('Card', HeroCard, { left: 34, top: 90 }),
        heading('Name', { left: 134, top: 94, fontSize: 28 }),
        plainButton('Reca', '', { right: 30, top: 86, width: 60, height: 52 }),
        softText('Info', { left: 134, right: 32, top: 142, wrap: true, leading: 2 }),
        box(
          '',
          { left: 30, right: 30, top: 212, height: 48 },
          ground('row'),
          each([0, 1, 2, 3], (stat) =>
            paperText(`Numeric${stat}`, {
              left: 4 + stat * 128,
              width: 128,
              align: 'center',
              centerY: 0,
              fontSize: 20,
            }),
          ),
        ),
        heading('', { text: '技能', left: MARGIN, top: 268 }),
        group(skillRow(1), skillRow(2)),
        heading('', { text: '天赋', left: MARGIN, top: 504 }),
        list('TalentList', {
          itemRender: FormationPropertyRender,
          left: MARGIN,
          right: MARGIN,
          top: 538,
          height: 240,
        }),
        plainButton('BtnCultivate', '培养', { left: 60, bottom: 28, width: 200 }),
        mainButton('BtnLevel', '升级', { right: 60, bottom: 28, width: 200 }),
      ),
    ),
  ),
  { opening: false, closing: false },
) {
  /** Of a hero that the value names by `tid` the player sees what it is now, of others what their kind is like. */
  static Show(data?: GoodsData, isBool = false): void {
    // Without an `id` there is no kind of hero to show, and nothing opens.
    const { id = 0, tid = 0 } = data?.resourceValue ?? {};
    if (id) HeroShowPopup.open({ id, tid, isOnlyShown: isBool });
  }
  /**
   * `id` is a row of `JsonHero`; `tid` is taken as a `pid` only after `#own` has checked it.
   */
  declare Data: { id: number; tid: number; isOnlyShown: boolean };

  override initEvent(): void {
    this.Reca.addEventListener('click', RaceShowPopup, RaceShowPopup.Show);
    this.BtnCultivate.addEventListener('click', this, this.train);
    // The arrow reads `tid` at the tap and not when the listener is added, so it fits the hero
    // shown at that time. The button is visible only when `#own` found a hero, so `tid` is a real
    // `pid` then.
    this.BtnLevel.addEventListener('click', this, () => HeroLevelPopup.Show(this.Data.tid));
    this.hear(GlobalModel.instance, 'HeroUpLevel', this.invalidNow);
  }

  /**
   * An `id` that the table does not know leaves the popup as it is.
   */
  override commitData(): void {
    const row = DataManager.getJsonItem('JsonHero', this.Data.id);
    if (!row) return;
    const hero = this.#own?.heroValue;
    this.#drawHead(row, hero);
    this.#drawSkills(row);
    this.#drawTalents(hero?.level ?? 0);
    const canTrain = hero !== undefined && !this.Data.isOnlyShown;
    this.BtnCultivate.visible = this.BtnLevel.visible = canTrain;
    // The paper ends below the talents and grows only if there are buttons to hold. With the list
    // at 538 and 240 high, that is 538 + 240 + 32 = 810, or 888 with the buttons.
    this.BoxHei.height = this.TalentList.y + this.TalentList.height + MARGIN + (canTrain ? BUTTONS : 0);
  }

  /**
   * Looks the hero up again at the tap, and does nothing if it is gone by then or if there is no
   * `Formation` view.
   */
  protected train(): void {
    if (this.#own) ModuleManager.getViewByName('Formation')?.openCultivateS(this.#own);
  }

  /** Rewards may name a quality where other values name one of the player's heroes. */
  get #own(): HeroInfo | undefined {
    // The ids must agree as well. If a reward carries 5 as a quality and the player has a hero of
    // another kind with `pid` 5, that hero is not mistaken for the one to show.
    const info = DataManager.getHeroByPid(this.Data.tid);
    return info?.heroValue?.id === this.Data.id ? info : undefined;
  }

  #drawHead(row: HeroRow, hero?: HeroValue): void {
    // A kind that is not owned gives the card no level and no name, so `HeroCard` leaves the level
    // empty and takes the name from the table.
    this.Card.Data = hero ?? { id: row.id, quality: row.hero_quality };
    this.Name.text = hero?.heroName || StringHelper.unicodeDecode(row.name);
    this.Name.color = qualityColor(row.hero_quality, 'paper');
    fit(this.Name, NAME_WIDTH, [28, 18]);
    this.Reca.label = DataManager.findLanguage(`common_herotypelabeldesc${row.hero_position}`) ?? '';
    this.Info.text = StringHelper.unicodeDecode(row.info);
    const base = firstStats(row.base_value_all);
    // An owned hero is read by field name, a kind by index: the first label takes `hero.pattack`
    // or `base[1]`. A missing value shows as 0.
    for (const [label, key, stat, place] of stats)
      this[label].text = text(key, ` ${StringHelper.formatNumber7((hero ? hero[stat] : base[place]) ?? 0)}`);
  }

  /**
   * The normal skill goes into the upper row, the rage skill into the lower. For an unknown skill
   * the frame falls back to quality 1 and the icon is cleared, so nothing remains from an earlier
   * draw.
   */
  #drawSkills({ normalskill_id, rageskill_id }: HeroRow): void {
    for (const [place, id] of [
      [1, normalskill_id],
      [2, rageskill_id],
    ] as const) {
      const skill = DataManager.getJsonItem('JsonSkill', id);
      this[`CellBorder${place}`].skin = qualitySkin('item_bg', skill?.quality ?? 1);
      this[`CellIcon${place}`].skin = skill ? GameConfig.getSkillImagePath(skill.skill_icon) : '';
      this[`CellDesc${place}`].text = StringHelper.unicodeDecode(skill?.name);
      this[`CellDescNum${place}`].text = StringHelper.unicodeDecode(skill?.info);
    }
  }

  /** With every rank, heroes gain an attribute. */
  #drawTalents(level: number): void {
    // A new rank begins at levels 11, 21, 31 and so on. Level 1 would pass the remainder test too
    // but is left out, since the hero starts there. The rows have to come in rising order, because
    // the scrolling below takes the active lines to be the first ones.
    const lines = Object.values(DataManager.getJson('JsonHerosLevelup'))
      .filter(({ id }) => id !== 1 && id % 10 === 1)
      .map(({ id, name, attr }) => {
        // 1 once the hero has reached the rank, else 0; with level 0, for a kind that is not
        // owned, no line is active.
        const state = Number(id <= level);
        const desc = `【${StringHelper.unicodeDecode(name)}】 ${attributesText(attr)}${state ? ' （激活）' : ''}`;
        return Object.assign(new FormationPropertyData(), { desc, state });
      });
    this.TalentList.array = lines;
    // Brings the latest active talent into view. At level 42 the lines of 11, 21, 31 and 41 are
    // active, so the index is 4 - 1 = 3; with none active, `Math.max` turns -1 into 0.
    this.TalentList.scrollToIndex(Math.max(lines.filter(({ state }) => state).length - 1, 0));
  }
}

type HeroRow = TableRow<'JsonHero'>;
