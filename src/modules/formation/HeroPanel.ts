/*
 * Fills the part of the Formation view about the chosen hero: name, rank, power, attributes and
 * the level controls, which it hands to `LevelUp`. The view calls `draw` whenever another hero is
 * chosen or the data changes. Between draws the panel remembers the last hero's attributes, so
 * that it can highlight those that went up.
 */
import { nameOf } from '#controls/heroes/HeroCell';
import { highestLevel, LevelUp } from '#controls/heroes/LevelUp';
import { fit } from '#controls/items/itemCell';
import { colors, qualityColor } from '#controls/kit';
import { pulse } from '#controls/pulse';
import type { TextKey } from '#data/content';
import type { HeroValue } from '#data/messages/hero';
import type { Label } from '#engine/Label';
import { timer } from '#engine/Timer';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { powerText } from './develop/heroRows';
import type { FormationView } from './FormationView';
import { swell } from './swell';

const { formatNumber7 } = StringHelper;

/**
 * Each row holds a label's name, the hero's field and the caption's key. The name serves two
 * labels of the view: `Hp` takes the caption and `AddHp` the value.
 */
const stats = [
  ['Hp', 'hp', 'formation_newsm'],
  ['PAtk', 'pattack', 'formation_newgj'],
  ['MAtk', 'mattack', 'formation_newfg'],
  ['PDef', 'pdef', 'formation_newwf'],
  ['MDef', 'mdef', 'formation_newff'],
  ['Speed', 'speed', 'formation_sudu'],
] as const satisfies [string, keyof HeroValue, TextKey][];

const NAME_WIDTH = 200;

/** What the chosen hero is worth, and the way to the next level. */
export class HeroPanel {
  #view: FormationView;
  #level: LevelUp;
  /**
   * The values lie in the order of `stats` and belong to this `pid` alone.
   */
  #shown = { pid: 0, values: [] as number[] };

  constructor(view: FormationView) {
    this.#view = view;
    const { MaterialNum, MaterialNums, SuccessDesc, FailureDesc, OfficialNumDesc, OfficialNum } = view;
    const labels = { MaterialNum, MaterialNums, SuccessDesc, FailureDesc, OfficialNumDesc, OfficialNum };
    const { BtnUpLevel: BtnLevel, BtnOfficial } = view;
    this.#level = new LevelUp({ ...labels, BtnLevel, BtnOfficial }, 'ink');
    for (const [name, , caption] of stats) view[name].text = text(caption, '');
    // Whoever has found the way here needs no hint at the challenge.
    view.BtnUpLevel.addEventListener('click', view, () =>
      ModuleManager.getViewByName('HangupThree')?.isBattleAmin(false),
    );
  }

  /**
   * Without a hero nothing is touched: the labels and the remembered values stay as they were.
   */
  draw(): void {
    const { hero: info } = this.#view;
    const hero = info?.heroValue;
    if (!hero) return;
    this.#drawHead(hero);
    this.#drawStats(hero);
    this.#view.LevelNum.text = text('formation_dengjinum', hero.level, highestLevel(hero));
    this.#level.draw(info);
    pulse(this.#view.BtnUpLevel, this.#level.isPossible);
  }

  /** What has risen since the same hero was drawn last draws a glance. */
  #drawStats(hero: HeroValue): void {
    // If hp goes from 500 to 620 for the same `pid`, `AddHp` is highlighted. Switching to another
    // hero with 620 highlights nothing, nor does a value that falls or stays equal.
    const isSame = hero.pid === this.#shown.pid;
    const values = stats.map(([, stat]) => hero[stat] ?? 0);
    stats.forEach(([name], index) => {
      const label = this.#view[`Add${name}`];
      label.text = formatNumber7(values[index]!);
      if (isSame && values[index]! > this.#shown.values[index]!) rise(label);
    });
    // Has to follow the loop, which still compares with the old values.
    this.#shown = { pid: hero.pid, values };
  }

  /**
   * The rank comes from the level, its colour falling back to 1 if there is no entry. The button
   * for exchanging is hidden for the player's own hero, whom `LineUp.replace` refuses to exchange
   * as well.
   */
  #drawHead(hero: HeroValue): void {
    const { HeroName, AdvancedName, HeroBattle, Reca, BtnHero } = this.#view;
    const rank = DataManager.getJsonItem('JsonHerosLevelup', hero.level);
    const position = DataManager.getJsonItem('JsonHero', hero.id)?.hero_position;
    HeroName.text = nameOf(hero);
    HeroName.color = qualityColor(hero.quality, 'paper');
    fit(HeroName, NAME_WIDTH, [26, 18]);
    AdvancedName.text = text('formation_newlevel', rank?.name ?? '');
    AdvancedName.color = qualityColor(rank?.color ?? 1, 'paper');
    HeroBattle.text = powerText(hero);
    Reca.label = DataManager.findLanguage(`common_herotypelabeldesc${position}`) ?? '';
    BtnHero.visible = hero.pid !== DataManager.userValue.hpid;
  }
}

const RISEN = 900;

/**
 * Drawing sets only the text of these labels, so the timer is what brings back the usual colour.
 * It gets the label as the caller, which is why `calmDown` finds it in `this`.
 */
function rise(label: Label): void {
  swell(label);
  label.color = colors.paper.good;
  timer.once(RISEN, label, calmDown);
}
function calmDown(this: Label): void {
  this.color = colors.paper.text;
}
