/*
 * Shows a battle in a strip of the screen and passes the player's clicks on to the playback that
 * drives it. `enter` stores the playback and builds the troops, and `clear` drops both; outside
 * that span most calls do nothing or fall back to defaults. A move leaves traces between methods:
 * `announce` may start a splash of ink that `approach` waits for, and `retreat` takes back the
 * darkness, mark and draw order that `approach` has set. Animation lengths are divided by the
 * current speed, so they shorten as the battle is sped up.
 */
import { playEffect } from '#controls/fight/effects';
import { glide } from '#controls/fight/motions';
import { brushText, colors, ground, inkButton, inkText, outline } from '#controls/kit';
import { box, caption, dialog, view } from '#engine/layout';
import { sound } from '#engine/Sound';
import { timer } from '#engine/Timer';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { BattleHelper } from '#helpers/BattleHelper';
import { StringHelper } from '#helpers/StringHelper';
import { inTwoLines, text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { BattleConst } from './BattleConst';
import type { BattlePlayback } from './BattlePlayback';
import type { BattleScene, Move, Result } from './BattleScene';
import type { Effect } from './playback/effects';
import type { Fighter } from './playback/Fighter';
import { type SkillCell, Stage } from './playback/skillCells';
import { resultScreens } from './results/screens';
import { ActionHeads } from './scene/army/ActionHeads';
import { Armies } from './scene/army/Armies';
import { Field } from './scene/Field';
import { type Place, showCall, showCallOfArmy, showEffect, showSum, showWord } from './scene/signs';
import { SingleHeroes } from './scene/SingleHeroes';
import type { Troops } from './scene/Troops';
import { BattleInkView } from './ui/BattleInkView';
import { BattleLoadView } from './ui/BattleLoadView';
import { BattleNumBox } from './ui/BattleNumBox';
import { SkillBox } from './ui/SkillBox';
import { TimeLineBar } from './ui/TimeLineBar';
import { UserInfo } from './ui/UserInfo';

/** The part of the screen that fights take; windows stay open below it. */
const STRIP = { y: 50, width: 640, height: 300 };
/**
 * Neighbours stand 68 apart, from 328 to 600, which leaves 6 between buttons 62 wide. BtnExit
 * shares 396 with BtnAuto, and `drawControls` shows only one of the two.
 */
const controlButton = { width: 62, height: 50, labelSize: 19, y: 273 };

/** Battles that always take place on the same field. */
const arenas: readonly number[] = [
  BattleConst.BATTLE_TYPE_RANK_NORMAL,
  BattleConst.BATTLE_TYPE_RANK_MATCH,
  BattleConst.BATTLE_TYPE_TOWER,
  BattleConst.BATTLE_TYPE_ARENA,
  BattleConst.BATTLE_TYPE_HANDBOOK,
  BattleConst.BATTLE_TYPE_MAPROLE,
  BattleConst.BATTLE_TYPE_COMPARE,
  BattleConst.BATTLE_TYPE_RPG,
];
const ARENA = 'battle5';

/** How long the first course waits for what opens the battle. */
const GREETING = 800;
/** Where calls to all stand. */
const FLASH = { across: { y: 96, height: 56 }, above: { y: 0, height: 34 } };
/** How long numbers stand before something covers them. */
const READING = 700;
/** How long a blow holds, and how the ground answers a critical or deadly one. */
const HOLD = 120;
const JOLT = 150;

/** Strength comes to a hero. */
const GATHERING = '130121';

/**
 * Values of a cell's `body` that `approach` answers with a wave; those in SWINGS get a zoom. Other
 * values bring no extra motion.
 */
const LUNGES: readonly number[] = [6, 11];
const SWINGS: readonly number[] = [7, 8, 9, 10];

/** Shows a battle: who stands on the field, what they do, and what the player can do. */
export class BattleView
  extends viewOf(
    dialog(
      'Battle',
      { width: 640, height: 1136, passThrough: true },
      box(
        'Strip',
        { ...STRIP, clips: true },
        view('Field', Field),
        view('BattleInkView', BattleInkView),
        view('UserInfo', UserInfo),
        view('BattleLoadView', BattleLoadView),
        box(
          'Controls',
          { width: 640, height: 300, passThrough: true },
          box('Band', { y: 245, width: 640, height: 55 }),
          view('TimeLine', TimeLineBar, { x: 12, y: 251 }),
          view('ActionHeads', ActionHeads, { x: 12, y: 250 }),
          view('SkillBox', SkillBox),
          inkButton('BtnSkipRound', '', { ...controlButton, x: 328, labelSize: 18 }),
          inkButton('BtnAuto', '', { ...controlButton, x: 396 }),
          inkButton('BtnSpeed', '', { ...controlButton, x: 464 }),
          inkButton('BtnViewBattle', caption('common_checklabel'), { ...controlButton, x: 532 }),
          inkButton('BtnSkip', caption('battle_skipbattlelabel'), { ...controlButton, x: 600 }),
        ),
        // Where nobody chooses skills; it can be used before the battle has begun.
        inkButton('BtnExit', caption('battle_exitbattlelabel'), { ...controlButton, x: 396 }),
        inkText('ActionTips', {
          centerX: 0,
          y: 222,
          fontSize: 18,
          color: colors.ink.number,
          ...outline(3),
        }),
        box(
          'BattleTips',
          { ...FLASH.across, width: 640, visible: false },
          ground('shade'),
          brushText('Tips', { centerX: 0, centerY: 0 }),
        ),
      ),
    ),
  )
  implements BattleScene
{
  #battle: BattlePlayback | undefined;
  /**
   * New with each `enter`, so it also tells a loading battle whether it is still the current one.
   */
  #troops: Troops | undefined;
  /** Whose turn it is. */
  #acting: Fighter | undefined;
  /** The splash of ink before a skill. */
  #call: Promise<void> | undefined;
  /** When the last number was shown. */
  #numberAt = 0;
  /**
   * Made once for the view and not part of its layout, so `openResult` and `clear` have to take it
   * down themselves.
   */
  readonly #numBox = BattleNumBox.create();

  override initUI(): void {
    this.Band.graphics.rectangle(0, 0, 640, 55, '#120c08', 0.78).rectangle(0, 0, 640, 1, '#c99a3b', 0.8);
    this.BtnSkipRound.label = inTwoLines(DataManager.GetLanguage('battle_skiproundlabel')).join('\n');
  }

  /**
   * The handlers look up the battle when they are clicked. Registered once, they therefore serve
   * each later battle and do nothing between battles.
   */
  override initEvent(): void {
    this.BtnAuto.addEventListener('click', this, () => this.#battle?.onClickAuto());
    this.BtnSpeed.addEventListener('click', this, () => this.#battle?.onClickSpeed());
    this.BtnSkipRound.addEventListener('click', this, () => this.#battle?.onClickSkipRound());
    this.BtnExit.addEventListener('click', this, () => this.#battle?.onClickExit());
    this.BtnSkip.addEventListener('click', this, () => this.#battle?.onClickSkip());
    this.SkillBox.addEventListener('drop', this, this.#tapField);
    this.BtnViewBattle.addEventListener(
      'click',
      this,
      () => this.#battle && this.#numBox.toggle(this.#battle),
    );
  }

  skipDialogue(force = false): void {
    this.#battle?.skipDialogue(force);
  }

  /**
   * Read anew for each animation, so a change of speed counts from the next one on. Without a
   * battle it is 1, which keeps the divisions valid.
   */
  get #speed(): number {
    return this.#battle?.model.timeScale ?? 1;
  }

  /**
   * Builds the field first, loads with the troops hidden, then plays the entrance and the
   * greeting. The promise resolves when the opening is over, which for armies includes the
   * greeting pause.
   */
  async enter(battle: BattlePlayback): Promise<void> {
    this.#battle = battle;
    const { battleType, ownerUsers, enemyUsers } = battle.model;
    this.Field.landscape = arenas.includes(battleType) ? ARENA : BattleHelper.getBattleBackground();
    const isWave = battleType === BattleConst.BATTLE_TYPE_PASSFIGHT && battle.wave > 0;
    // The second wave reads 第2波(2/5); in other battles the text is emptied, so none remains from
    // before.
    this.Field.BattleNum.text = isWave ? `第${battle.wave}波(${battle.wave}/5)` : '';
    // Armies have their leaders on the field.
    if (!battle.isArmy) this.Field.nameSides(ownerUsers[0]?.nickname, enemyUsers[0]?.nickname);
    const troops = battle.isArmy ? new Armies() : new SingleHeroes();
    this.#troops = this.Field.Fighters.addChild(troops);
    troops.muster(battle);
    if (!battle.isArmy) this.TimeLine.muster(battle.timeLine);
    // One that is taken up again is in the middle of a round.
    if (battle.round) this.nextRound();
    // Drawn before loading starts, so that a battle that may be left already shows its exit
    // button.
    this.drawControls();
    troops.visible = false;
    await this.BattleLoadView.load(battle.model);
    // While pictures were loading, `clear` or another `enter` may have run. Going on would then
    // play an entrance for a battle that is gone. Comparing troops rather than battles also
    // catches the same playback being entered again.
    if (this.#troops !== troops) return;
    troops.visible = true;
    // Not awaited: the two players are introduced while the troops walk in.
    void this.UserInfo.play(ownerUsers[0], enemyUsers[0]);
    await troops.enter();
    if (battle.line) troops.say(battle.line.speaker, battle.line.text);
    else this.flash('战斗开始');
    // Heroes who stand alone wait on the time line meanwhile.
    if (battle.isArmy) await battle.pause(GREETING);
  }

  /**
   * Brings the field to the current state at once instead of animating it: the splash ends, nobody
   * acts any more and the darkness lifts in 0 ms.
   */
  drawFighters(): void {
    this.#endCall();
    this.#acting = undefined;
    this.#troops?.draw();
    this.#drawMarks();
    this.TimeLine.draw();
    this.Field.darken(false, 0);
    if (this.#battle) this.#numBox.draw(this.#battle.statistics);
  }

  drawControls(): void {
    // Without a battle the defaults apply, so the controls and the names are hidden.
    const { isRunning = false, choosing, model } = this.#battle ?? {};
    const choice = choosing?.choice;
    this.Controls.visible = isRunning;
    // This button lies outside `Controls`, so it can be seen while the battle is not running yet.
    this.BtnExit.visible = this.#battle?.canLeave ?? false;
    this.BtnAuto.visible = !this.BtnExit.visible;
    // While a skill is being chosen, this button, the time line, the heads and the names give way
    // to the skills.
    this.BtnSkipRound.visible = !choice;
    this.BtnAuto.label = DataManager.GetLanguage(
      choosing?.isAuto ? 'battle_autobattlelabel' : 'battle_noautolabel',
    );
    this.BtnAuto.labelColor = choosing?.isAuto ? colors.ink.number : colors.ink.text;
    this.BtnSpeed.label = `X${model?.timeStep ?? 1}`;
    this.ActionTips.text = choice ? '' : (choosing?.tip ?? '');
    if (choosing) this.SkillBox.draw(choice, choosing, this.#battle?.isArmy);
    this.Field.RoundLabel.visible = isRunning;
    this.Field.OwnName.visible = this.Field.EnemyName.visible = isRunning && !choice;
    this.TimeLine.visible = !choice && !this.#battle?.isArmy;
    this.ActionHeads.visible = !choice;
    // The marks depend on the chooser and the targets, which may have changed together with the
    // controls.
    this.#drawMarks();
  }

  flash(text: string): void {
    const { BattleTips, Tips, Field } = this;
    Tips.text = text;
    // Whoever chooses a skill reads what it does.
    const isAbove = this.#battle?.choosing.choice !== undefined;
    Object.assign(BattleTips, isAbove ? FLASH.above : FLASH.across);
    Field.makeRoom(isAbove ? 'above' : 'across');
    // Stops the fading of an earlier message, which would otherwise go on to dim the new one.
    Tween.clear(BattleTips);
    Object.assign(BattleTips, { visible: true, alpha: 1 });
    const speed = this.#speed;
    // At speed 2 the lengths are 125 and 400 instead of 250 and 800. Afterwards the field takes
    // back the room it had made.
    void glide(BattleTips, { alpha: 0 }, 250 / speed, undefined, 800 / speed).then(() => {
      BattleTips.visible = false;
      Field.makeRoom();
    });
  }

  nextRound(): void {
    // Without a round the label shows round 1 of 1.
    const { number = 1, of = 1, order = [] } = this.#battle?.round ?? {};
    if (this.#battle?.isArmy) this.ActionHeads.muster(order);
    this.Field.RoundLabel.text = text('battle_roundlabel', number, of);
  }

  /**
   * Returns nothing when there is no battle, so whoever awaits it goes on at once.
   */
  runTimeLine(ms: number): Promise<void> | void {
    if (this.#battle) return this.TimeLine.run(this.#battle.timeLine, ms);
  }

  /**
   * Has three forms: a splash of ink for a hero, a call for the whole side in a battle of armies,
   * and the skill's name at the actor's place when there is no ink. It returns at once; the splash
   * is kept in `#call` for `approach` to wait on.
   */
  announce(actor: Fighter, skill: number, hasInk: boolean): void {
    const { side } = actor;
    if (hasInk && !this.#battle?.isArmy) {
      this.#call = this.#splash(actor, skill);
      return;
    }
    play('rage');
    const name = StringHelper.unicodeDecode(DataManager.getJsonItem('JsonSkill', skill)?.name);
    if (hasInk) showCallOfArmy(this.Field.Numbers, side, this.#speed, name);
    else showCall(this.Field.Numbers, this.#placeOf(actor), this.#speed, name);
  }

  async approach(move: Move): Promise<void> {
    const { kind, actor, cell } = move;
    const body = this.#troops?.bodyOf(actor);
    // Without a body nothing is set up, and `retreat` copes with that as well.
    if (!body) return;
    await this.#call;
    this.#troops?.hush?.();
    // Read after the wait for the ink, so a speed changed in the meantime already counts.
    const speed = this.#speed;
    const way = this.#troops?.wayOf(move);
    // Lifts the actor above the others; `retreat` sets it back to 0.
    body.zOrder = 1;
    this.#acting = actor;
    this.#drawMarks();
    if (kind !== 'strikeBack') this.ActionHeads.act(actor);
    // Skills have been announced already. Of the other kinds only confusion has its own word; the
    // rest show the one for hitting back.
    if (kind !== 'skill')
      showWord(
        this.Field.Numbers,
        this.#placeOf(actor),
        speed,
        kind === 'confusion' ? 'confusion' : 'hitback',
      );
    if (cell && darkens(cell)) this.Field.darken(true, 200 / speed);
    if (way) await body.move(BattleConst.MOVE_TIME / speed, way);
    // A blow without a cell counts as 6 and so gets the wave. A cell with 11 does too, unless its
    // `move` is 2.
    const motion = cell?.body ?? 6;
    if (SWINGS.includes(motion)) await body.zoom(speed);
    else if (LUNGES.includes(motion) && !(cell?.move === 2)) await body.wave(speed);
  }

  async release({ actor, cell }: Move): Promise<void> {
    const battle = this.#battle;
    if (!cell || !battle) return;
    const { animation, sound: noise } = cell.release;
    play(noise);
    if (animation) {
      playEffect(this.Field.Effect, animation, this.#speed, this.#placeOf(actor));
      // Gives the effect four frames before the blow follows.
      await battle.pauseFrames(4);
    }
    const isNear = cell.move > 1 && !cell.flight;
    // The blow is given the frames up to the first stroke, which ties the body's motion to the
    // first hit. It is not awaited, so the strokes can run alongside it.
    if (isNear && !battle.steps.isHurried)
      void this.#troops?.bodyOf(actor)?.blow(battle.frames(cell.strokes[0]!));
  }

  fly({ actor, cell }: Move, to: Fighter): Promise<void> | void {
    const { flight } = cell ?? {};
    if (!flight) return;
    // The sound waits for its own frame while the flight has already begun. The returned promise
    // covers the flight alone.
    void this.#battle?.pauseFrames(flight.soundFrame).then(() => play(flight.sound));
    this.#shake(cell!, Stage.flight);
    return this.Field.fly(
      flight.animation,
      this.#placeOf(actor),
      this.#placeOf(to),
      this.#speed,
      flight.turns,
    );
  }

  async hit(on: Fighter, cell: SkillCell, isHurt: boolean): Promise<void> {
    const battle = this.#battle;
    this.#shake(cell, Stage.hit);
    let past = 0;
    for (const frame of cell.strokes) {
      // Strokes are frames counted from the start, so each wait is the difference to the one
      // before: strokes at 5, 9 and 16 wait 5, 4 and 7 frames.
      await battle?.pauseFrames(frame - past);
      past = frame;
      // Checked after each wait, so hurrying on drops the remaining strokes with their sounds and
      // effects.
      if (battle?.steps.isHurried) return;
      play(cell.hit.sound);
      if (cell.hit.animation)
        playEffect(this.Field.Effect, cell.hit.animation, this.#speed, this.#placeOf(on));
      else if (isHurt) this.#troops?.strike(on, this.#speed);
    }
  }

  async retreat({ actor, kind, cell }: Move): Promise<void> {
    const body = this.#troops?.bodyOf(actor);
    // Who has come near stands for a moment, so that the blow sinks in.
    if (cell && cell.move > 1) await this.#battle?.pause(HOLD);
    this.Field.darken(false, 200 / this.#speed);
    this.#acting = undefined;
    this.#drawMarks();
    // Whoever strikes back is not sent home here. For the others the draw order is reset only
    // after the way back, so they stay on top while they move.
    if (kind !== 'strikeBack') await body?.move(BattleConst.MOVE_TIME / this.#speed);
    if (body) body.zOrder = 0;
  }

  show(effect: Effect): void {
    const { fighter, number, words } = effect;
    this.#troops?.show(effect, this.#speed);
    // Blows outside of a skill have no effect of their own.
    if (effect.isHit && !effect.cell) this.#troops?.strike(fighter, this.#speed);
    showEffect(this.Field.Numbers, this.#placeOf(fighter), this.#speed, effect);
    if (effect.isHit && (effect.hasDied || words.includes('crit')))
      void this.Field.shake(false, JOLT / this.#speed, 0);
    // `#splash` uses this time to leave the latest number readable before the ink covers it.
    if (number) this.#numberAt = timer.now;
    if (number && this.#battle) this.#numBox.draw(this.#battle.statistics);
    if (effect.hasRevived) playEffect(this.Field.Effect, GATHERING, this.#speed, this.#placeOf(fighter));
    if (effect.hasDied || effect.hasRevived) this.TimeLine.draw();
  }

  showTotal(points: number, side: number): void {
    showSum(this.Field.Numbers, this.#speed, points, side);
  }

  openResult(result: Result): void {
    this.#numBox.removeSelf();
    if (this.#battle) resultScreens.open(result, this.#battle.model);
  }
  closeResult(): void {
    resultScreens.close();
  }

  /**
   * Undoes what a battle has put on the view, including animations still under way, so that the
   * next `enter` starts from an empty field.
   */
  clear(): void {
    this.closeResult();
    this.Field.clear();
    this.TimeLine.clear();
    this.ActionHeads.clear();
    this.#numBox.removeSelf();
    this.BattleLoadView.unloadRes();
    this.UserInfo.stop();
    this.#endCall();
    this.SkillBox.visible = false;
    Tween.clear(this.BattleTips);
    this.BattleTips.visible = false;
    this.Field.RoundLabel.text = '';
    this.Field.makeRoom();
    this.Field.nameSides();
    this.ActionTips.text = '';
    this.Controls.visible = this.BtnExit.visible = false;
    // Also makes an `enter` that is still loading give up once its pictures arrive.
    this.#troops = undefined;
    this.#acting = undefined;
    this.#battle = undefined;
  }

  /** A skill that is let go over a hero is used on it, as if the hero had been tapped. */
  #tapField(x: number, y: number): void {
    // Finds the topmost node at this point and clicks it only if it belongs to the field, so a
    // skill dropped on a button or outside is not used.
    const target = this.stage?.nodeAt(x, y);
    if (target && this.Field.contains(target)) target.dispatchEvent('click');
  }

  /** The ink covers the field: first everybody can read what was dealt before. */
  async #splash({ hero, side }: Fighter, skill: number): Promise<void> {
    const battle = this.#battle!;
    // Turns the time passed into time at battle speed. A number shown 200 ms ago at speed 2 has
    // stood for 400, so 300 of the 700 remain.
    const stood = (timer.now - this.#numberAt) * this.#speed;
    if (stood < READING) await battle.pause(READING - stood);
    if (battle.steps.isHurried) return;
    play('rage');
    await this.BattleInkView.playInk(hero.heroId, skill, side, this.#speed);
  }

  #endCall(): void {
    this.BattleInkView.stop();
    // A later `approach` must not wait for a splash that was broken off.
    this.#call = undefined;
  }

  /** Whoever acts or chooses, and whom the chosen skill reaches. */
  #drawMarks(): void {
    const { fighters = [], choosing } = this.#battle ?? {};
    const { fighter: chooser, targets = [] } = choosing?.choice ?? {};
    for (const fighter of fighters) {
      const isActing = fighter === chooser || fighter === this.#acting;
      // Being a target comes before acting, so a chooser within reach of the own skill is marked
      // as a target. Fighters who are neither get undefined, which replaces their earlier mark.
      this.#troops?.mark(fighter, targets.includes(fighter) ? 'target' : isActing ? 'acts' : undefined);
    }
  }

  #placeOf(fighter: Fighter): Place {
    // The defaults stand in when there are no troops or they give no place, so effects still get
    // complete coordinates.
    return { x: 0, y: 0, scale: 1, ...this.#troops?.placeOf(fighter) };
  }

  #shake({ shake }: SkillCell, stage: number): void {
    const battle = this.#battle;
    // Both `fly` and `hit` call this with their own stage, and the cell's shake answers only the
    // one it is meant for. Its start and length are given in frames.
    if (shake?.stage !== stage || !battle) return;
    void this.Field.shake(shake.isVertical, battle.frames(shake.length), battle.frames(shake.start));
  }
}

const darkens = ({ sceneChange }: SkillCell): boolean => sceneChange[1] === 1;

function play(name = ''): void {
  // Sounds are optional in the skill data, so a missing or empty name stays silent.
  if (name) sound.playSound(GameConfig.getSoundPath(name));
}
