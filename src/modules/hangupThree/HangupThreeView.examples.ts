/*
 * Stages the home screen for several made-up players. The helper writes the player, guide and task
 * records into the shared DataManager, builds a model for the floor, and then takes the view by
 * hand through the calls that settle, open and fill it. The examples differ only in what they pass
 * to it.
 */
import { FLOOR_BASE } from '#data/floors';
import { PushMessageValue } from '#data/messages/chat';
import { RoleValue } from '#data/messages/common';
import { GuideInfoResponse, GuideValue } from '#data/messages/guide';
import { TaskInfoResponse, TaskValue } from '#data/messages/mission';
import { HangupFloorInfoResponse, HangupValue } from '#data/messages/modules/hangupThree';
import { loader } from '#engine/Loader';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { HangupThreeModel } from './HangupThreeModel';
import { HangupThreeView } from './HangupThreeView';

/**
 * Text and nickname both hold angle brackets. The view assigns the finished chat line as html, so
 * this shows how such characters come out.
 */
const message = new PushMessageValue({
  type: 1,
  channel: 1,
  message: '今晚军团副本还差两位 <速来>',
  ownPlayer: new RoleValue({ id: 7, nickname: '卧龙岗散人<b>' }),
});

type UserValue = typeof DataManager.userValue;

/** The home screen of a player at this floor. */
async function home(
  floor: number,
  player: Partial<UserValue>,
  reds: readonly number[] = [],
  { lesson = 1, task = 0 } = {},
): Promise<HangupThreeView> {
  await loader.load([
    GameConfig.getUIJsonPath('HangupThree', 'HangupThreeModule'),
    GameConfig.getAtlasPath('HangupThree'),
  ]);
  // A slot is 1 where reds names it and 0 elsewhere: [7, 8] lights just those two. None is -1, so
  // no entry is hidden by its slot.
  const slots = Array.from({ length: 128 }, (_, slot) => Number(reds.includes(slot)));
  Object.assign(DataManager.userValue, { step_point: 0, floor_star: floor - 1, ext_icon: slots }, player);
  DataManager.guide = new GuideInfoResponse({ values: [new GuideValue({ id: 10902, state: lesson })] });
  DataManager.taskInfo = new TaskInfoResponse({ values: [new TaskValue({ id: 1, state: task })] });
  const model = new HangupThreeModel();
  model.hangupValue = new HangupValue({ gid: FLOOR_BASE + floor, ctime: 60 });
  // Three stars for each floor below this one: floor 20 gives 57, floor 1 gives 0.
  model.curFloorValue = new HangupFloorInfoResponse({
    floor: FLOOR_BASE + floor,
    star: (floor - 1) * 3,
    starCollect: 0,
  });
  const view = HangupThreeView.create<HangupThreeView>();
  // Creates the celebration and the tracker that init uses, so it has to come before init.
  view.settle(model);
  ModuleManager.openByView(view, undefined, true, false, false);
  view.createUserInfoView();
  view.init();
  view.userInfoView?.invalidNow();
  view.invalidNow();
  // Reads hangupValue, which must be set by now; its ctime of 60 is above the minimum of 5, so the
  // countdown starts at 60 seconds.
  view.startHangupTimer();
  GlobalModel.instance.chatMessage = message;
  view.onChatMessage();
  return view;
}

export default {
  'Home, new player': () =>
    home(1, { nickname: '关羽', level: 1, vip: 0, silver: 1000, gold: 0, battleNum: 251 }),
  'Home, lesson': () => home(20, { level: 12 }, [], { lesson: 0 }),
  'Home, daily task done': () => home(20, { level: 12 }, [], { lesson: 2, task: 1 }),
  'Home, nothing to do': () => home(20, { level: 12 }, [], { lesson: 2, task: 2 }),
  'Home, grown player': () =>
    home(
      128,
      { nickname: '青岚剑客', level: 70, vip: 6, silver: 320_000_000, gold: 12_880, battleNum: 1_286_000 },
      [7, 8, 9, 11, 12, 13, 37, 39, 40, 45, 54],
    ),
};
