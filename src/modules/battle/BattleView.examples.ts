/*
 * Builds sample battles and a loading screen that can be opened without a server. Line-ups are
 * made from the hero tables, the fight code works out the courses from them, and the same line-ups
 * become the rows that the model receives as if they had been pushed. A playback then runs these
 * on a real view. The options of one function decide how much of the fight is handed over and
 * whether a result is already there. The user data and the frame interval are shared by the
 * examples, so each battle sets them anew.
 */
import { heroes } from '#content/heroes';
import heroRows from '#content/tables/JsonHero';
import {
  BattleHeroAttributeValue,
  BattleHeroValue,
  BattleInfoResponse,
  BattleRewardResponse,
  BattleUserValue,
  PushPlayerOperateResponse,
} from '#data/messages/modules/battle';
import { CustomPopUpManager } from '#managers/CustomPopUpManager';
import { DataManager } from '#managers/DataManager';
import { LayerManager } from '#managers/LayerManager';
import { fight, paceOf } from '#server/fight/Fight';
import type { Contender, LineUp } from '#server/fight/lineUps';
import { Warrior } from '#server/fight/Warrior';
import { ARMY_STEP, BattleModel } from './BattleModel';
import { BattlePlayback } from './BattlePlayback';
import { BattleView } from './BattleView';
import { BattleLoadView } from './ui/BattleLoadView';

const OWN = 1001;

const contender = (index: number, place: number): Contender => {
  const { id, name } = heroes[index % heroes.length]!;
  // Speed stays between 40 and 99. Place 1 of a line-up starting at 40 has index 47: 47 * 13 =
  // 611, 611 % 60 = 11, so speed 51. The next place is 31 further on modulo 60, which keeps the
  // six speeds of a side apart.
  const stats = {
    hp: 9000,
    pattack: 1500,
    mattack: 1400,
    pdef: 500,
    mdef: 450,
    speed: 40 + ((index * 13) % 60),
  };
  return { id, name, place, level: 40, advance: place % 3, stars: 0, stats };
};
const lineUp = (characterId: number, nickname: string, first: number): LineUp => {
  const team = [1, 2, 3, 4, 5, 6].map((place) => contender(first + place * 7, place));
  return { characterId, nickname, level: 40, fashionId: team[0]!.id, heroes: team };
};

const ranks = ({ characterId, heroes: team }: LineUp, side: 1 | 2, count = 6): BattleHeroValue[] =>
  team.slice(0, count).map((hero) => {
    // Only the rage and pace are taken from this warrior, so that the rows open with the values of
    // the fight code. The cast hands over a line-up that holds nothing but the characterId.
    const warrior = new Warrior(hero, side, { characterId } as LineUp);
    const { id, place, level, advance, name, stats } = hero;
    const row = heroRows[id]!;
    return new BattleHeroValue({
      serverId: 1,
      characterId,
      upPos: place,
      heroId: id,
      level,
      reliveLevel: advance,
      heroName: name,
      quality: row.hero_quality,
      fashionId: row.model_id,
      maxHp: stats.hp,
      attr: new BattleHeroAttributeValue({
        normalskillId: row.normalskill_id,
        rageskillId: row.rageskill_id,
        rage: warrior.rage,
        hp: stats.hp,
        status: 1,
        speed: paceOf(warrior),
      }),
    });
  });
const leader = ({ characterId, nickname, fashionId }: LineUp): BattleUserValue =>
  new BattleUserValue({ serverId: 1, characterId, nickname, fashionId, battleNum: 12_800, isCaptain: true });

/** Those who stand behind the heroes of an army. */
const rearOf = ({ characterId }: LineUp, count: number): BattleHeroValue[] =>
  Array.from({ length: count }, (_, index) => {
    const { id } = heroes[(index * 5 + characterId) % heroes.length]!;
    const quality = heroRows[id]!.hero_quality;
    // These rows carry no attr, so there is no life, rage or speed to read from them.
    return new BattleHeroValue({ serverId: 1, characterId, upPos: index + 1, heroId: id, quality });
  });

/** Plays a whole fight, or its beginning, after which the player chooses, or takes it up after `seen` courses. */
function play({
  battleType = 3,
  timeStep = 1,
  partners = 0,
  guards = 0,
  chooses = false,
  seen = 0,
  step = 0,
  isReplay = false,
}): BattleView {
  // The step is written even when it is 0, otherwise the tutorial's step would carry over into the
  // next example. Level 40 is above the 25 that skipping asks for.
  Object.assign(DataManager.userValue, { id: OWN, nickname: '玄德', level: 40, step_point: step });
  const setup = {
    attackers: lineUp(OWN, '玄德', 40),
    defenders: lineUp(900_001, '常山赵子龙将军', 3),
    seed: 7,
  };
  const model = new BattleModel();
  // Requests end here and get no answer; what the playback sees is what is pushed below.
  model.request = () => {};
  model.timeStep = timeStep;
  model.isRecover = seen > 0;
  model.isReplay = isReplay;
  const view = BattleView.create();
  const playback = new BattlePlayback(model, view);
  // Clearing stops the timers and ends the steps, which would otherwise run on after the view is
  // gone.
  view.addEventListener('removed', playback, playback.clear);
  const { attackers, defenders } = setup;
  // This has to come before `startBattle`, which returns at once while the model has no battle. A
  // choice gets one course, `seen: 160` the first 160, and 0 turns into undefined, which leaves
  // the list whole.
  model.pushEnterBattleCallback(
    new BattleInfoResponse({
      atkPlayers: [leader(attackers)],
      defPlayers: [leader(defenders)],

      atkHeros: ranks(attackers, 1),
      defHeros: ranks(defenders, 2),
      battleCourses: fight(setup).courses.slice(0, chooses ? 1 : seen || undefined),
      atkPartners: rearOf(attackers, partners),
      atkGuards: rearOf(attackers, guards),
      defPartners: rearOf(defenders, partners),
      defGuards: rearOf(defenders, guards),
      battleKey: `${battleType}_${OWN}_1`,
      battleType,
      win: 1,
    }),
  );
  if (chooses) {
    // Index 2 is the hero at place 3, the same one in the line-up and in the model's rows. Its
    // rage is set before the start, when the fighters are made from those rows.
    const { id: heroId, place: pos } = attackers.heroes[2]!;
    playback.choosing.isAuto = false;
    model.ownerHeros[2]!.attr!.rage = 4;
    model.addEventListener('ExecuteBattleCourseEvent', playback, playback.executeNextCourse);
    const { choosing } = playback;
    playback.addEventListener('ExecuteBattleCourseOverEvent', choosing, choosing.operateNextPlayer);
    model.pushPlayerOperateCallback(
      new PushPlayerOperateResponse({ operateType: 1, serverId: 1, operCharacterId: OWN, heroId, pos }),
    );
  } else if (!seen) {
    // With the result there, the end screen opens once the courses are through. Without it the
    // playback would wait 500 ms and then ask for one.
    model.rewardValue = new BattleRewardResponse({ isWin: true });
  }
  CustomPopUpManager.addPopUp(view, LayerManager.battle);
  void playback.startBattle();
  return view;
}

/**
 * The statistics fill up while the seen courses run through, so the click has to wait for a later
 * task than the promises of that run.
 */
async function withNumbers(): Promise<void> {
  const view = play({ seen: 160 });
  // What came before runs through first.
  await new Promise((resolve) => setTimeout(resolve));
  view.BtnViewBattle.dispatchEvent('click');
}

function loading(): BattleLoadView {
  const view = BattleLoadView.create<BattleLoadView>();
  view.show(ranks(lineUp(OWN, '玄德', 40), 1), ranks(lineUp(900_001, '守将', 3), 2, 4));
  view.setProgress(62.4, 100);
  return view;
}

export default {
  BattleLoadView: loading,
  Battle: () => play({}),
  'Battle shown again': () => play({ isReplay: true }),
  'Battle at speed 2': () => play({ timeStep: 2 }),
  'Battle at speed 3': () => play({ timeStep: 3 }),
  'Battle with a choice': () => play({ chooses: true }),
  'Battle with its numbers': withNumbers,
  'Battle of armies': () => play({ battleType: 19, partners: 10, guards: 16 }),
  'Battle of armies with a choice': () => play({ battleType: 19, partners: 10, guards: 16, chooses: true }),
  'Battle of armies in the tutorial': () => play({ step: ARMY_STEP }),
  'Battle of armies of heroes': () => play({ battleType: 19 }),
  'Battle of armies at speed 3': () => play({ battleType: 19, timeStep: 3, partners: 10, guards: 16 }),
};
