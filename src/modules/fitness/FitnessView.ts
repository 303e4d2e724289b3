/*
 * Shows the training level with its gains and costs, and runs a chain of upgrades. A click calls
 * train, which checks stars and silver and asks for a single level; the reply leads to
 * showTrained, which celebrates and calls train again after a beat. The chain ends when train
 * finds something lacking or when stop is called. While it runs, a flag keeps the button disabled.
 */
import { CostLine } from '#controls/cost';
import { flash } from '#controls/gear/celebrate';
import { goOnAt } from '#controls/GuidePopup';
import {
  brushText,
  colors,
  costLine,
  ground,
  heading,
  inkText,
  mainButton,
  numberText,
  outline,
  paperText,
  softText,
} from '#controls/kit';
import { moduleWindow, windowLayout } from '#controls/window';
import { gearStats } from '#data/gearStats';
import { gainOf, HIGHEST_LEVEL, LEVEL_SILVER } from '#data/martialTraining';
import { box, caption, each, group, hbox, image } from '#engine/layout';
import { sound } from '#engine/Sound';
import { timer } from '#engine/Timer';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { attributesText, pairsIn } from '#helpers/attributes';
import { text } from '#helpers/text';
import { GameConfig } from '#managers/GameConfig';
import type { FitnessModel } from './FitnessModel';

/** Between one level and the next, in milliseconds. */
const BEAT = 500;

/** What the training has brought: by the label that tells it, its caption and attribute. */
const totals = {
  Life: ['fitness_sm', gearStats.hp],
  Attack: ['fitness_gj', gearStats.attack],
  PhysicalResistance: ['fitness_wf', gearStats.pdef],
  MagicResistance: ['fitness_tf', gearStats.mdef],
} as const;
/**
 * These names are used twice, for the labels in the layout and for reaching the same labels as
 * fields of the view. Their order decides the place in the grid.
 */
const names = Object.keys(totals) as (keyof typeof totals)[];

/** Trains level after level, as long as stars and silver last and the player looks on. */
export class FitnessView extends moduleWindow(
  viewOf(
    windowLayout(
      'FitnessModule',
      { title: caption('fitness_buy') },
      image(
        'Picture',
        { skin: 'sprites/Fitness/ground.jpg', left: 18, top: 84, width: 584, height: 220 },
        brushText('TurnOff', { centerX: 0, top: 12, fontSize: 44, ...outline(4) }),
        inkText('text', {
          text: caption('fitness_text'),
          centerX: 0,
          bottom: 10,
          fontSize: 20,
          ...outline(4),
        }),
      ),
      box(
        '',
        { left: 18, right: 18, top: 314, height: 112 },
        ground('row'),
        each(names, (name, index) => {
          // Fills two columns row by row: index 3 is the second column of the second row, at left
          // 328 and top 62.
          const place = { left: 48 + (index % 2) * 280, top: 18 + Math.floor(index / 2) * 44 };
          return group(
            paperText('', { text: caption(totals[name][0]), ...place }),
            numberText(name, { ...place, left: place.left + 64, fontSize: 24, color: colors.paper.good }),
          );
        }),
      ),
      heading('Next', { centerX: 0, top: 444 }),
      hbox(
        '',
        { centerX: 0, top: 484, height: 44, gap: 8, align: 'middle' },
        paperText('fbnum', { text: caption('fitness_fbnum'), bold: true }),
        numberText('XuText'),
      ),
      costLine({ name: 'SilverLabel', count: 'Silver', centerX: 0, top: 526 }),
      heading('topText', { text: caption('fitness_wtxx'), centerX: 0, top: 486 }),
      mainButton('But', caption('fitness_buy'), { centerX: 0, top: 580, width: 240, height: 72 }),
      softText('Hint', { text: caption('fitness_hint'), centerX: 0, top: 660 }),
    ),
  ),
) {
  declare model: FitnessModel;
  #silver = new CostLine(this.SilverLabel, this.Silver);
  /** Whether the next level follows by itself. */
  #goesOn = false;

  override initEvent(): void {
    this.But.addEventListener('click', this, this.train);
    // Without this the timer could go on buying levels after the player has left.
    this.addEventListener('removed', this, this.stop);
  }

  override commitData(): void {
    const { fitnessData: state } = this.model;
    if (!state) return;
    const { level, star, allAttr } = state;
    const isTop = level >= HIGHEST_LEVEL;
    this.TurnOff.text = text('fitness_dqgs', level);
    for (const name of names) {
      // Several pairs for the same attribute are added up, and an attribute without a pair shows
      // 0.
      const gains = pairsIn(allAttr).filter(([id]) => id === totals[name][1]);
      this[name].text = String(gains.reduce((sum, [, gain]) => sum + gain, 0));
    }
    // At the highest level no gain is looked up for a level beyond it.
    this.Next.text = isTop ? '' : text('fitness_next', attributesText(gainOf(level + 1)));
    // The next level needs as many stars as its own number. At level 4, 5 stars read 5/5 in the
    // good colour and 4 stars read 4/5 in the bad one.
    this.XuText.text = isTop ? '' : `${star}/${level + 1}`;
    this.XuText.color = colors.paper[star > level ? 'good' : 'bad'];
    this.fbnum.visible = !isTop;
    this.topText.visible = isTop;
    this.#silver.draw(isTop ? '' : `9,99901,${LEVEL_SILVER}`);
    this.But.disabled = isTop || this.#goesOn;
  }

  /**
   * Serves both the click and the timer, so the conditions are tested anew before each level, not
   * only at the start of the chain.
   */
  protected train(): void {
    const { fitnessData: state } = this.model;
    // With no state yet, or at the highest level, the chain ends without a toast about stars.
    const mayTrain = state !== undefined && state.level < HIGHEST_LEVEL;
    if (mayTrain && state.star <= state.level) speaker.toast(text('fitness_tswb'));
    // The silver is checked last, and only if the stars suffice.
    this.#goesOn = mayTrain && state.star > state.level && this.#silver.check();
    if (this.#goesOn) this.model.doFitnessUpgrade();
    // Draws at once, so the button is disabled while the reply is awaited and a second click can't
    // start another chain.
    this.commitData();
    goOnAt(11104);
  }

  showTrained(): void {
    this.commitData();
    sound.playSound(GameConfig.getSoundPath('qianghua'));
    flash([this.TurnOff, ...names.map((name) => this[name])]);
    // The wait begins only when the reply is here, so a slow answer delays the next request
    // instead of letting requests pile up.
    timer.once(BEAT, this, this.train);
  }

  /** The server has refused a level, or the player has seen enough. */
  stop(): void {
    // Clearing the flag alone would not be enough, since a pending call of train would set it
    // again.
    timer.clear(this, this.train);
    this.#goesOn = false;
    this.commitData();
  }
}
