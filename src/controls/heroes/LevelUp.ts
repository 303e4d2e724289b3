/*
 * Runs the level-up part of a view that it does not own: it writes into the labels passed in and
 * listens to the two buttons. `draw` has to be called with the hero at first and after each
 * change, since the taps work on the hero and the cost drawn last. Requests go to the `Formation`
 * model, and their outcome is not awaited here. The functions at the end work out costs and limits
 * from the tables and the player's data, and need no view.
 */
import type { HeroInfo, HeroValue } from '#data/messages/hero';
import { ResourceType } from '#data/ResourceType';
import type { Button } from '#engine/Button';
import type { Label } from '#engine/Label';
import { speaker } from '#framework/speaker';
import { itemOf, ownedOf } from '#helpers/items';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { CostLine } from '../cost';
import { colors, qualityColor, type Ground } from '../kit';
import { HeldButton } from '../HeldButton';
import { ChangeNumPopup } from '../quantity/ChangeNumPopup';
import { TapGuard } from '../TapGuard';

/** What a seal adds to the chance of a level-up, in percent. */
const SEAL = 5;
/**
 * The cost table is read with columns up to this quality; higher ones share the last column.
 */
const HIGHEST_QUALITY = 7;

/**
 * The nodes a view must have to be driven from here; `HeroLevelPopup` passes itself.
 */
type Nodes = Record<
  'MaterialNum' | 'MaterialNums' | 'SuccessDesc' | 'FailureDesc' | 'OfficialNumDesc' | 'OfficialNum',
  Label
> &
  Record<'BtnLevel' | 'BtnOfficial', Button>;

/** The way to a hero's next level: what it takes, how likely it is to work out, and the seals that help. */
export class LevelUp {
  #view: Nodes;
  #on: Ground;
  #cost: CostLine;
  #guard = new TapGuard();
  /**
   * Empty until the first `draw`; until then both buttons do nothing and `isPossible` is false.
   */
  #info: HeroInfo | undefined;

  constructor(view: Nodes, on: Ground = 'paper') {
    this.#view = view;
    this.#on = on;
    this.#cost = new CostLine(view.MaterialNum, view.MaterialNums, on);
    // The second function lets the button ask whether another level is within reach, through the
    // getter and thus with the latest hero drawn.
    new HeldButton(
      view.BtnLevel,
      () => this.levelUp(),
      () => this.isPossible,
    );
    view.BtnOfficial.addEventListener('click', this, this.useSeals);
  }

  draw(info: HeroInfo): void {
    this.#info = info;
    const hero = info.heroValue!;
    const { SuccessDesc, FailureDesc, BtnLevel, BtnOfficial } = this.#view;
    // No cost means that the table has no price for a further level. This is the absolute top,
    // unlike `highestLevel`, which moves with the player; at that limit the button stays enabled,
    // and `levelUp` can explain it for other heroes.
    const cost = costOf(hero);
    const isTop = cost === undefined;
    this.#cost.draw(cost);
    SuccessDesc.text = isTop ? text('formation_newleveltop') : text('formation_newcgl', info.upRate);
    FailureDesc.text = isTop ? '' : text('formation_newsbl', rankOf(hero)?.fail_back);
    BtnLevel.disabled = isTop;
    BtnOfficial.disabled = isTop;
    this.#drawSeals(hero);
  }

  /** Whether the next level would be granted now. */
  get isPossible(): boolean {
    const hero = this.#info?.heroValue;
    return hero !== undefined && canRise(hero);
  }

  protected levelUp(): void {
    const hero = this.#info?.heroValue;
    if (!hero || !this.#guard.pass()) return;
    const isOwn = hero.pid === DataManager.userValue.hpid;
    // The limit is told apart from a lack of souls, which is left to the cost line. `check` relies
    // on the cost given to it by the last `draw`.
    if (!isOwn && hero.level >= highestLevel(hero)) speaker.toast(text('formation_newwjgjbncgzj'));
    else if (this.#cost.check()) formation()?.doHeroLevelUp(hero.pid, 1);
  }

  /**
   * The order decides which message appears: a chance that is already full is reported before
   * missing seals.
   */
  protected useSeals(): void {
    const { heroValue: hero, upRate = 0 } = this.#info ?? {};
    if (!hero) return;
    const { id, name, owned } = sealsFor(hero);
    if (upRate >= 100) return speaker.toast(text('formation_newgycglyb'));
    if (owned === 0) return speaker.toast(text('formation_newbz', name));
    // No more seals can be picked than are useful or owned. At 83 percent, 17 are missing, so 17 /
    // 5 rounds up to 4 seals; rounding down would stop at 98. With only 2 owned, the maximum is 2.
    ChangeNumPopup.Show({
      title: text('formation_newgysy'),
      text: text('formation_newgysycgl', SEAL, upRate),
      maximum: Math.min(Math.ceil((100 - upRate) / SEAL), owned),
      line: [name, owned],
      confirm: text('formation_newsy'),
      // Hero and seal are those of the tap, even if another hero is drawn before the player
      // confirms.
      done: (count) => formation()?.doHeroLevelUpRate(hero.pid, count, id),
    });
  }

  #drawSeals(hero: HeroValue): void {
    const { OfficialNumDesc, OfficialNum } = this.#view;
    const { name, quality, owned } = sealsFor(hero);
    OfficialNumDesc.text = `${name}：`;
    OfficialNumDesc.color = qualityColor(quality, this.#on);
    OfficialNum.text = String(owned);
    OfficialNum.color = colors[this.#on][owned > 0 ? 'text' : 'bad'];
  }
}

/**
 * Without the model, the calls above are skipped silently.
 */
const formation = () => ModuleManager.getModelByName('Formation');
const rankOf = ({ level }: HeroValue) => DataManager.getJsonItem('JsonHerosLevelup', level);

/** What the next level takes; nothing at the top. */
function costOf(hero: HeroValue): string | undefined {
  // A price of 0 becomes undefined here, which `draw` takes as the sign for the top.
  const souls = soulsFor(hero);
  return souls ? `${ResourceType.ResourceBid},${ResourceType.HeroSoulID},${souls}` : undefined;
}

/** What so many levels more take together; 0 at the top. */
export function soulsFor({ level, quality }: Pick<HeroValue, 'level' | 'quality'>, count = 1): number {
  // A hero of quality 9 pays by `cus_7`. The cast to 1 only satisfies the types and does not
  // change the number.
  const column = `cus_${Math.min(quality, HIGHEST_QUALITY) as 1}` as const;
  const rows = Array.from({ length: count }, (_, step) =>
    DataManager.getJsonItem('JsonHerosLevelup', level + step),
  );
  // The row of a level holds the price of leaving it: level 10 with a count of 3 adds up rows 10,
  // 11 and 12. Rows beyond the table add 0, so a count that runs past the top gives the price of
  // the levels that remain.
  return rows.reduce((sum, row) => sum + (row?.[column] ?? 0), 0);
}

/** Whether the next level would be granted now. */
export const canRise = (hero: HeroValue): boolean =>
  hero.level < highestLevel(hero) && DataManager.userValue.hero_soul >= (soulsFor(hero) || Infinity);

/** Nobody rises above the player's own hero, who follows the player. */
export function highestLevel({ pid }: HeroValue): number {
  // With the player at level 50 and the own hero at 42, that hero may rise to 50 and all others to
  // 42. If the own hero is not found, the limit for others is 0 and none can rise.
  const { hpid, level } = DataManager.userValue;
  return pid === hpid ? level : (DataManager.getHeroByPid(hpid)?.heroValue?.level ?? 0);
}

function sealsFor(hero: HeroValue) {
  // The kind of seal comes from the row of the hero's present level, so it can change as the hero
  // rises.
  const key = { bid: ResourceType.DirectBid, id: rankOf(hero)?.use_itemid ?? 0 };
  const { name = '', quality = 1 } = itemOf(key) ?? {};
  return { id: key.id, name, quality, owned: ownedOf(key) };
}
