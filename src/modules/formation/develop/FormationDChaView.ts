/*
 * Lets the player pay for a new character and then choose between it and the old one. What is
 * waiting lives in the model's chaWash map under the hero's pid and has three states: no entry
 * while it is unknown, an empty text when nothing waits, and a filled text for a roll still to be
 * answered. Opening the page drops the entry, draws, and asks again. Drawing reads the entry and
 * offers either the roll or the two answers, never both.
 */
import { CostLine } from '#controls/cost';
import { CustomAlert } from '#controls/CustomAlert';
import { ExplainPopup } from '#controls/dialogs/ExplainPopup';
import { flash } from '#controls/gear/celebrate';
import { nameOf } from '#controls/heroes/HeroCell';
import {
  colors,
  costLine,
  ground,
  heading,
  kit,
  mainButton,
  paperText,
  plainButton,
  qualityColor,
  softText,
} from '#controls/kit';
import { FormationRedAlert } from '#controls/redDots/FormationRedAlert';
import { TapGuard } from '#controls/TapGuard';
import type { HeroInfo } from '#data/messages/hero';
import { box, caption, checkBox, each, image } from '#engine/layout';
import type { Label } from '#engine/Label';
import { viewOf } from '#engine/View';
import { heroStatName, pairsIn } from '#helpers/attributes';
import { numbered } from '#helpers/parts';
import { priceAt } from '#helpers/prices';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { formationModel } from './formation';
import { powerText } from './heroRows';
import { stepButton, trainingTab } from './layouts';
import { showStats, statNames } from '#controls/heroes/stats';

/** Rows of the prices for a new character, and for one without bad sides. */
const WASH = 7001;
const FIXED = 7002;

/** Its flag among the red dots. */
const FLAG = 11;

const side = { width: 238, height: 104, top: 172 };
const answer = { bottom: 8, width: 200, height: 62 };

/** Rolls a hero's character anew; the player keeps the old one or takes the new one. */
export class FormationDChaView extends viewOf(
  trainingTab(
    'FormationDChaView',
    softText('BattleNum', { right: 84, top: 14 }),
    plainButton('Tshi', '?', { right: 20, top: 0, width: 48, height: 48 }),
    box(
      '',
      { left: 20, right: 20, top: 52, height: 114 },
      ground('row'),
      each(statNames, (name, index) =>
        paperText(name, { left: 24 + (index % 2) * 270, top: 10 + Math.floor(index / 2) * 32 }),
      ),
    ),
    box(
      '',
      { ...side, left: 20 },
      ground('row'),
      heading('Title', { text: caption('formation_curchalabel'), left: 16, top: 10, fontSize: 22 }),
      each([1, 2], (line) => paperText(`AttrLabel${line}`, { left: 16, top: 10 + line * 30 })),
    ),
    box(
      '',
      { ...side, right: 20 },
      ground('row'),
      heading('RethTitle', { text: caption('develop_newCharacter'), left: 16, top: 10, fontSize: 22 }),
      each([1, 2], (line) => paperText(`Xlian${line}`, { left: 16, top: 10 + line * 30 })),
    ),
    image('GhJt', { skin: kit('arrow'), centerX: 0, top: 210 }),
    costLine({ name: 'Item', count: 'ItemNum', left: 30, top: 306 }),
    checkBox('IsFix', { skin: kit('check'), right: 122, top: 290 }),
    softText('IsFixText', { text: caption('formation_fixchalabel'), right: 30, top: 302 }),
    costLine({ name: 'FixItem', count: 'FixCostNum', right: 30, top: 338 }),
    stepButton('BtnChange', caption('common_uselabel2')),
    box(
      'ButtBox',
      { left: 0, right: 0, bottom: 0, height: 80 },
      plainButton('BtnNth', caption('develop_keep'), { ...answer, left: 50 }),
      mainButton('BtnTh', caption('develop_replace'), { ...answer, right: 50 }),
    ),
  ),
) {
  declare Data: HeroInfo | undefined;
  #guard = new TapGuard();
  #cost = new CostLine(this.Item, this.ItemNum);
  #extra = new CostLine(this.FixItem, this.FixCostNum);
  /**
   * Set by a roll and cleared once its result has been drawn. It tells a fresh result, which
   * flashes, from one that was already waiting when the page opened.
   */
  #isRolling = false;

  override initEvent(): void {
    this.BtnChange.addEventListener('click', this, this.roll);
    this.BtnTh.addEventListener('click', this, this.replace);
    this.Tshi.addEventListener('click', this, () => ExplainPopup.Show(text('formation_chaInfo')));
    // Keeping the old character is the same request as taking the new one, with 0 in place of 1.
    this.BtnNth.addEventListener('click', this, this.answer, [0]);
  }

  /** Asks whether a new character still waits; the answer runs `initData`. */
  override commitData(): void {
    const hero = this.Data?.heroValue;
    if (!hero) return;
    // Forgetting the old entry makes the state unknown until the reply, so a result that has been
    // answered meanwhile is not offered again.
    formationModel().chaWash.delete(hero.pid);
    this.initData();
    formationModel().doHeroChaWash(hero.pid, 0, 1);
  }

  initData(): void {
    const hero = this.Data?.heroValue;
    if (!hero) return;
    // The difference between undefined and an empty text matters here. Both leave the new side
    // blank, but only the empty text, which says that nothing waits, brings up the button for
    // rolling.
    const known = formationModel().chaWash.get(hero.pid);
    const chaWash = known ?? '';
    this.Name.text = nameOf(hero);
    this.Name.color = qualityColor(hero.quality, 'paper');
    this.BattleNum.text = powerText(hero);
    showStats(this, hero);
    showCharacter(numbered<FormationDChaView, 'AttrLabel'>(this, 'AttrLabel', 1, 2), hero.cha);
    showCharacter(numbered<FormationDChaView, 'Xlian'>(this, 'Xlian', 1, 2), chaWash);
    FormationRedAlert.instance.refreshHeroType(FLAG);
    this.#cost.draw(priceAt(WASH));
    this.#extra.draw(priceAt(FIXED));
    this.ButtBox.visible = chaWash !== '';
    // Until it is known what waits for this hero, a tap could only give it away unseen.
    this.BtnChange.visible = known === '';
    if (this.#isRolling && chaWash) flash([this.Xlian1, this.Xlian2]);
    // Stays set while the entry is still empty or unknown, so redraws between the request and its
    // result do not lose the flash. Without a roll it simply stays false.
    this.#isRolling &&= chaWash === '';
  }

  /**
   * The second price is tested only with the box ticked, and the tick travels with the request as
   * 1 or 0. The rolling mark is set after the tests, so a refused tap does not make a later result
   * flash.
   */
  protected roll(): void {
    const hero = this.Data?.heroValue;
    if (!hero || !this.#guard.pass() || !this.#cost.check()) return;
    if (this.IsFix.selected && !this.#extra.check()) return;
    this.#isRolling = true;
    formationModel().doHeroChaWash(hero.pid, Number(this.IsFix.selected));
  }

  /** Nobody gives a better character away by a hasty tap. */
  protected replace(): void {
    // Adds up the percentages whatever attribute they belong to: "3,10|5,-4" is worth 6. No
    // character at all is worth 0.
    const worthOf = (character = ''): number =>
      pairsIn(character).reduce((sum, [, percent]) => sum + percent, 0);
    const { pid = 0, cha } = this.Data?.heroValue ?? {};
    // An equal or better character is taken without a question. With 8 now and 6 waiting the
    // player is asked first, and nothing is sent unless that is confirmed.
    if (worthOf(formationModel().chaWash.get(pid)) >= worthOf(cha)) return this.answer(1);
    CustomAlert.Show({
      text: text('formation_sxts'),
      cancel: DataManager.GetLanguage('common_cancelabel'),
      done: (confirmed) => confirmed && this.answer(1),
    });
  }

  protected answer(isReplace: number): void {
    const hero = this.Data?.heroValue;
    // The guard is asked here and not in replace, so a tap on either button passes it once, and so
    // does the confirmation.
    if (hero && this.#guard.pass()) formationModel().doHeroChaWash(hero.pid, 0, 0, isReplace);
  }
}

/** Writes "attribute,percent|…", good sides in green and bad ones in red. */
function showCharacter(lines: readonly Label[], character = ''): void {
  const traits = pairsIn(character);
  lines.forEach((line, index) => {
    // With fewer traits than lines the rest fall back to attribute 0. If an attribute has no name,
    // the first line says that there is no character and the second stays blank.
    const [attribute = 0, percent = 0] = traits[index] ?? [];
    const name = heroStatName(attribute);
    if (name) line.text = `${name} ${percent > 0 ? '+' : ''}${percent}%`;
    else line.text = index === 0 ? text('formation_chanoattrlabel') : '';
    // The colour follows the sign. The plus is written by hand above, while a minus is already
    // part of the number: "+5%" is green and "-3%" red.
    line.color = colors.paper[name ? (percent > 0 ? 'good' : 'bad') : 'soft'];
  });
}
