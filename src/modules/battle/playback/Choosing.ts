import { withoutChoices } from '#data/battles';
import type { PushPlayerOperateResponse } from '#data/messages/modules/battle';
import { Logger } from '#engine/Logger';
import { storage } from '#engine/Storage';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { LoadServiceBar } from '#network/LoadServiceBar';
import type { BattlePlayback } from '../BattlePlayback';
import { buffsIn } from './effects';
import { Fighter, tidOf } from './Fighter';
import { type Skill, targetsOf } from './targets';

/** A hero of the player waits for a skill and a target. */
export interface Choice {
  fighter: Fighter;
  skills: readonly Skill[];
  /** The place of the chosen skill among them. */
  selected: number;
  targets: readonly Fighter[];
}

const MOST_SKILLS = 6;

/** "affect_type" of buffs under which a hero acts without being asked: stunned and confused. */
const dazed = ['3,1', '3,3'];

/** Whether the player chooses, from one start of the game to the next. */
const MANUAL = 'battle_manual';

/** Steps of the tutorial: in these battles the player chooses; the last is the choice itself. */
const CHOOSING_STEPS = { after: 10201, before: 10211, auto: 10206, target: 10209 };

/** Whose turn it is to choose a skill, and the choice when it is the player's. */
export class Choosing {
  /** What stands beside the field while somebody chooses. */
  tip = '';
  choice: Choice | undefined;
  #isAuto = !storage.getItem(MANUAL);
  #battle: BattlePlayback;
  #asked: PushPlayerOperateResponse | undefined;

  constructor(battle: BattlePlayback) {
    this.#battle = battle;
  }

  /** Whether somebody was asked and has not acted yet. */
  get isWaiting(): boolean {
    return this.#asked !== undefined;
  }

  /** Whether skills are chosen for the player; this stays from battle to battle. */
  get isAuto(): boolean {
    return this.#isAuto;
  }
  set isAuto(isAuto: boolean) {
    this.#isAuto = isAuto;
    storage.setItem(MANUAL, isAuto ? '' : '1');
    if (DataManager.userValue.step_point === CHOOSING_STEPS.auto) speaker.endGuide();
    if (!isAuto) return;
    this.tip = '';
    if (this.choice) this.#chooseByItself();
  }

  start(): void {
    const step = DataManager.userValue.step_point;
    if (step > CHOOSING_STEPS.after && step < CHOOSING_STEPS.before) this.#isAuto = false;
  }

  /** Nobody is asked any more. */
  stop(): void {
    this.#asked = undefined;
    this.choice = undefined;
    this.tip = '';
  }

  /** Asks whoever is next to choose, once all courses before were seen. */
  operateNextPlayer(): void {
    const { model, scene } = this.#battle;
    this.stop();
    while (!this.#asked && model.operatePlayer.length) {
      const next = model.getNextOperate()!;
      if (next.operateType === 1 && !withoutChoices.includes(model.battleType)) this.#ask(next);
    }
    scene.drawControls();
  }

  /** The server has accepted the choice. */
  operatePlayerOver(): void {
    this.stop();
    this.#battle.scene.drawControls();
  }

  /** The server has not accepted it: the player chooses anew. */
  onRefused(): void {
    if (!this.#asked) return;
    this.#isAuto = false;
    this.#ask(this.#asked);
    this.#battle.scene.drawControls();
  }

  /** Selects one of the offered skills by its place. */
  onSelectSkill(place: number): void {
    const { choice } = this;
    const skill = choice?.skills[place];
    if (!choice || !skill) return;
    if (!canPay(choice.fighter, skill)) {
      speaker.toast(DataManager.GetLanguage('battle_ragenotenoughlabel'));
      return;
    }
    choice.selected = place;
    choice.targets = this.#targetsOf(choice.fighter, skill);
    this.#battle.scene.drawControls();
  }

  /** Uses the selected skill on this hero. */
  onMouseUpHeroHandler(tid: string): void {
    const { choice } = this;
    const skill = choice?.skills[choice.selected];
    const target = this.#battle.find(tid);
    if (!choice || !skill || !target) return;
    if (!choice.targets.includes(target))
      speaker.toast(DataManager.GetLanguage('battle_playeroperateerror2'));
    else if (!canPay(choice.fighter, skill))
      speaker.toast(DataManager.GetLanguage('battle_playeroperateerror3'));
    else this.#send(choice.fighter, target, skill);
  }

  #ask(request: PushPlayerOperateResponse): void {
    const { scene, model } = this.#battle;
    const { serverId, operCharacterId, heroId, pos } = request;
    this.#asked = request;
    if (operCharacterId !== DataManager.userValue.id) {
      const isFriend = model.isPlayerTeam(operCharacterId);
      scene.flash(DataManager.GetLanguage(isFriend ? 'battle_roundteamlabel2' : 'battle_roundotherlabel2'));
      this.tip = DataManager.GetLanguage(isFriend ? 'battle_roundteamlabel' : 'battle_roundotherlabel');
      return;
    }
    const tid = tidOf(serverId, operCharacterId, heroId, pos);
    const fighter = this.#battle.find(tid);
    if (!fighter) {
      speaker.alert({ text: text('battle_playeroperateerror1', tid, pos) });
      this.#asked = undefined;
      return;
    }
    this.choice = { fighter, skills: skillsOf(fighter), selected: -1, targets: [] };
    if (this.#isAuto || isDazed(fighter)) return this.#chooseByItself();
    scene.flash(DataManager.GetLanguage('battle_roundminelabel2'));
    this.tip = DataManager.GetLanguage('battle_roundminelabel');
    this.onSelectSkill(0);
  }

  /** The strongest skill that the hero can pay and use on somebody. */
  #chooseByItself(): void {
    const { fighter, skills } = this.choice!;
    for (const skill of skills.toSorted((a, b) => b.comsume_rage - a.comsume_rage)) {
      const target = canPay(fighter, skill) && this.#targetsOf(fighter, skill)[0];
      if (target) return LoadServiceBar.instance.quietly(() => this.#send(fighter, target, skill));
    }
    Logger.log(`${fighter.tid} has no skill to use.`);
    this.stop();
  }

  #targetsOf(actor: Fighter, skill: Skill): Fighter[] {
    return targetsOf(skill, actor, this.#battle.fighters, !this.#isAuto);
  }

  #send(actor: Fighter, target: Fighter, skill: Skill): void {
    const { model, timeLine } = this.#battle;
    Logger.log(`施放技能ID ==> ${skill.id}`);
    this.choice = undefined;
    this.tip = '';
    if (DataManager.userValue.step_point === CHOOSING_STEPS.target) speaker.endGuide();
    this.#battle.scene.drawControls();
    this.#battle.awaitMore();
    model.doPlayerOperateBattle(actor.tid, target.tid, skill.id, timeLine.text, model.BattleKey ?? '');
  }
}

const canPay = ({ attr }: Fighter, { comsume_rage: price }: Skill): boolean => attr.rage >= price;

function skillsOf({ attr }: Fighter): Skill[] {
  return [attr.normalskillId, attr.rageskillId]
    .flatMap((ids = '') => ids.split(','))
    .map((id) => DataManager.getJsonItem('JsonSkill', id))
    .filter((skill) => skill !== undefined)
    .slice(0, MOST_SKILLS);
}

const isDazed = ({ attr }: Fighter): boolean =>
  buffsIn(attr.buff).some((id) => {
    const kind = DataManager.getJsonItem('JsonSkillBuff', id)?.affect_type.split(',').slice(0, 2).join();
    return dazed.includes(kind ?? '');
  });
