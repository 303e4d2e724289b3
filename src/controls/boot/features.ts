import { loader, type LoadItem } from '#engine/Loader';
import { retry } from '#engine/Retry';
import { timer } from '#engine/Timer';
import { loadTask, type LoadTask } from '#framework/loadTasks';
import { speaker } from '#framework/speaker';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import type { ModuleName } from '#managers/ModuleName';
import { LoadBar } from './LoadBar';
import { storeFiles } from './tableFiles';

/** Features that have to hear the server from the start. The first one that registers an address keeps it. */
const listening: readonly ModuleName[] = [
  'Battle',
  'PuList',
  'Formation',
  'Shop',
  'HangupThree',
  'Chat',
  'UnionJoin',
  'Bag',
  'Courtesy',
  'Mission',
  'Play',
  'Battlefield',
  'Gashapon',
];

const SHOWN = 200;
/** After the entry into the game: by then the home screen has all that it shows. */
const SETTLED = 5000;

let starting: Promise<void> | undefined;

/** Fetches and starts, while the player reads the login screen, what has to be there when the game is entered. */
export function startFeatures(): Promise<void> {
  return (starting = start().finally(() => (starting = undefined)));
}

/** Who is faster than that waits behind a bar. */
export async function featuresStarted(): Promise<void> {
  const pending = starting;
  if (pending) await speaker.load([{ desc: '', run: () => pending }]);
}

async function start(): Promise<void> {
  const atlases: LoadItem[] = [];
  const load = async (tasks: readonly LoadTask[]): Promise<void> => {
    const [later, now] = [tasks.filter(isAtlas), tasks.filter((task) => !isAtlas(task))];
    atlases.push(...later);
    await Promise.all(now.map((task) => loadTask(task, LoadBar.sayTrouble)));
  };
  // The login screen asks for its own pictures first.
  await new Promise<void>((done) => timer.once(SHOWN, atlases, done));
  const failed = LoadBar.sayTrouble;
  const tables = Promise.all([
    retry('加载语言信息失败：', () => storeFiles('language', 'later'), { failed }),
    retry('加载游戏数据失败：', () => storeFiles('tables', ''), { failed }),
  ]);
  const features = listening.map((name) => ModuleManager.prepareModules([name], load, () => {}));
  // Their first views read them.
  await tables;
  for (const feature of features) {
    (await feature)();
    // One at a time, so that taps are answered in between.
    await new Promise((done) => setTimeout(done));
  }
  GlobalModel.instance.once('EnterGameRequestCompleteEvent', atlases, function () {
    timer.once(SETTLED, atlases, loadRest);
  });
}

/** What the home screen doesn't show comes when it is shown, or here, when nothing else is to be fetched. */
async function loadRest(this: readonly LoadItem[]): Promise<void> {
  await retry('初始化字体失败：', () => loader.loadFonts('later'));
  await loader.load(this, { priority: 3 });
}

const isAtlas = (task: LoadTask): task is LoadItem => 'type' in task && task.type === 'atlas';
