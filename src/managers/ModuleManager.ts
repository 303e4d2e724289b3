import { callSafely } from '#engine/callSafely';
import { Dispatcher } from '#engine/Dispatcher';
import { Logger } from '#engine/Logger';
import type { Node } from '#engine/Node';
import type { LoadItem } from '#engine/Loader';
import type { View } from '#engine/View';
import type { Module } from '#framework/Module';
import { loadTasks, type LoadTask } from '#framework/loadTasks';
import { speaker } from '#framework/speaker';
import { CustomPopUpManager, overlayOf } from './CustomPopUpManager';
import { DataManager } from './DataManager';
import { GameConfig } from './GameConfig';
import { LayerManager } from './LayerManager';
import type { ModuleApis } from './ModuleApis';
import { isModuleName, type ModuleName } from './ModuleName';

type LoadTasks = (tasks: readonly LoadTask[]) => Promise<void>;

export type ModuleClass = new () => Module;
/** Fetches the code of a module. */
type ModuleCode = () => Promise<ModuleClass>;

const code = new Map<ModuleName, ModuleCode>();
const modules = new Map<ModuleName, Module>();
/** Modules whose code or files are on their way. */
const starting = new Map<ModuleName, Promise<Module | undefined>>();
const toOpen = new Set<ModuleName>();

type Slot = 'window' | 'fullWindow' | 'popup';
const shown: Partial<Record<Slot, View>> = {};

/** Fires "change" whenever another window or popup of a module is shown, or none any more. */
const windows = new Dispatcher();

/** Modules by name, and the three places where their views are shown: one window, one full window, one popup. */
export const ModuleManager = {
  popupOverlayFactory: overlayOf('#ffffff', 0.5),

  /** Says where a module's code comes from. Modules without code answer their openers with a toast. */
  provide(name: ModuleName, load: ModuleCode): void {
    code.set(name, load);
  },

  windows,

  get showingWindow(): View | undefined {
    return inSlot('window');
  },
  get showingFullWindow(): View | undefined {
    return inSlot('fullWindow');
  },
  get showModulePopup(): View | undefined {
    return inSlot('popup');
  },

  /** Shows a module's view. The first time it loads the module, which may show itself in its own way. */
  openByClass(
    name: string,
    layer?: Node,
    fullWindow = false,
    toggle = true,
    overlay = true,
    modulePopup = false,
  ): void {
    const module = ModuleManager.getModuleByName(name);
    if (module?.view) {
      ModuleManager.openByView(module.view, layer, fullWindow, toggle, overlay, modulePopup);
      return;
    }
    if (!isModuleName(name) || !code.has(name)) return sayMissing();
    // A second tap while the module loads must not close it again.
    if (toOpen.has(name)) return;
    toOpen.add(name);
    const registered = ModuleManager.registerModule(name, (tasks) => speaker.load(tasks));
    void registered.catch(report).then((loaded) => {
      toOpen.delete(name);
      if (!loaded) return sayMissing();
      const { view } = loaded;
      if (!loaded.open) {
        if (view) ModuleManager.openByView(view, layer, fullWindow, false, overlay, modulePopup);
        else sayMissing();
        return;
      }
      loaded.open();
      // A module that shows itself fills the window slot too, so that the next window replaces it.
      if (!view?.stage || fullWindow || modulePopup || Object.values(shown).includes(view)) return;
      holdWindow(view);
      windows.dispatchEvent('change');
    });
  },

  openByView(
    view: View,
    layer?: Node,
    fullWindow = false,
    toggle = true,
    overlay = true,
    modulePopup = false,
  ): void {
    if (modulePopup) {
      shown.popup = view;
      tellChanges(view);
      CustomPopUpManager.addPopUp(view, layer, overlay);
      return;
    }
    const slot: Slot = fullWindow ? 'fullWindow' : 'window';
    const present = inSlot(slot);
    if (present === view && !toggle) return;
    if (present) CustomPopUpManager.removePopUp(present);
    delete shown[slot];
    if (present === view) return;
    if (fullWindow) {
      shown.fullWindow = view;
      view.width = GameConfig.gameWidth;
      view.height = GameConfig.gameHeight;
      CustomPopUpManager.addPopUp(view, layer ?? LayerManager.fullWindow);
    } else {
      holdWindow(view);
      CustomPopUpManager.addPopUp(
        view,
        layer ?? LayerManager.window,
        overlay,
        ModuleManager.popupOverlayFactory,
      );
    }
  },

  CloseShowView(): void {
    const view = inSlot('window');
    if (view) ModuleManager.openByView(view);
  },

  closeModelPopup(): void {
    const view = inSlot('popup');
    if (!view) return;
    CustomPopUpManager.removePopUp(view);
    Logger.log(`关闭模块类型弹窗，Name:${view.name}`);
    delete shown.popup;
  },

  closeAllModule(): void {
    for (const slot of ['fullWindow', 'window'] as const) {
      shown[slot]?.removeSelf();
      delete shown[slot];
    }
  },

  /** Loads and creates a module once. None when there is no such module. */
  registerModule(name: ModuleName, load: LoadTasks = loadTasks): Promise<Module | undefined> {
    const module = modules.get(name);
    if (module?.ready) {
      Logger.log(`模块-->${name}已注册.`);
      return Promise.resolve(module);
    }
    const pending = starting.get(name);
    if (pending) return pending;
    const start = prepare(name, load)
      .then((prepared) => prepared && initialize(name, prepared))
      .finally(() => starting.delete(name));
    starting.set(name, start);
    return start;
  },

  /**
   * Loads several modules side by side. What it returns starts them in the given order, since the first one that
   * registers an address keeps it. One that fails leaves the others running.
   */
  async prepareModules(
    names: readonly ModuleName[],
    load: LoadTasks,
    progress: (share: number) => void,
  ): Promise<() => void> {
    let done = 0;
    const prepared = await Promise.all(
      names.map(async (name) => {
        const module = await prepare(name, load).catch(report);
        progress(++done / names.length);
        return module;
      }),
    );
    return () => {
      for (const [index, module] of prepared.entries()) {
        try {
          if (module) initialize(names[index]!, module);
        } catch (error) {
          report(error);
        }
      }
    };
  },

  /** What is on display may have missed answers: all of it is asked for anew. */
  refresh(): void {
    for (const module of modules.values()) callSafely(() => module.refresh());
  },

  removeModule(name: ModuleName): void {
    modules.get(name)?.destroy();
    modules.delete(name);
  },

  getModuleByName(name: string): Module | undefined {
    const module = isModuleName(name) ? modules.get(name) : undefined;
    return module?.ready ? module : undefined;
  },
  getModelByName<N extends ModuleName>(name: N): ModelOf<N> | undefined {
    return ModuleManager.getModuleByName(name)?.model as ModelOf<N> | undefined;
  },
  getViewByName<N extends ModuleName>(name: N): ViewOf<N> | undefined {
    return ModuleManager.getModuleByName(name)?.view as ViewOf<N> | undefined;
  },
  getControllerByName<N extends ModuleName>(name: N): ControllerOf<N> | undefined {
    return ModuleManager.getModuleByName(name)?.controller as ControllerOf<N> | undefined;
  },
};

type Part<N, P extends string> = N extends keyof ModuleApis
  ? ModuleApis[N] extends Record<P, infer Api>
    ? Api
    : unknown
  : unknown;
type ModelOf<N> = Part<N, 'model'>;
type ViewOf<N> = Part<N, 'view'>;
type ControllerOf<N> = Part<N, 'controller'>;

function holdWindow(view: View): void {
  shown.window = view;
  tellChanges(view);
}

function tellChanges(view: View): void {
  for (const change of ['added', 'removed'])
    view.addEventListener(change, windows, windows.dispatchEvent, ['change']);
}

const sayMissing = (): void => speaker.toast(DataManager.GetLanguage('common_nomodulelabel'));

/** A view that has left the display by itself no longer holds its slot. */
function inSlot(slot: Slot): View | undefined {
  if (shown[slot] && !shown[slot].stage) delete shown[slot];
  return shown[slot];
}

/** Fetches the code and the files of a module. */
async function prepare(name: ModuleName, load: LoadTasks): Promise<Module | undefined> {
  const fetchCode = code.get(name);
  if (!fetchCode) return undefined;
  let Class: ModuleClass | undefined;
  await load([{ desc: name, run: async () => void (Class = await fetchCode()) }]);
  const module = new Class!();
  const files = filesOf(module);
  if (files.length) await load(files);
  return module;
}

function initialize(name: ModuleName, module: Module): Module {
  modules.set(name, module);
  module.initialize();
  return module;
}

function report(error: unknown): undefined {
  Logger.log(error);
}

function filesOf(module: Module): LoadItem[] {
  const scenes = module.scenes.map((scene): LoadItem => ({
    url: GameConfig.getUIJsonPath(module.name, scene),
    type: 'json',
    desc: scene,
    group: module.name,
  }));
  const atlas: LoadItem = {
    url: GameConfig.getAtlasPath(module.name),
    type: 'atlas',
    desc: `${module.name}Atlas`,
    group: module.name,
  };
  return [...scenes, ...module.files, ...(module.hasAtlas ? [atlas] : [])];
}
