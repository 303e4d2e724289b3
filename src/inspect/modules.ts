import type { Module } from '#framework/Module';
import { ModuleManager } from '#managers/ModuleManager';

interface Parts<M extends Module> {
  model: NonNullable<M['model']>;
  view: NonNullable<M['view']>;
}

/** Gets a module ready for an example, which may change its model before it opens. */
export async function loadModule<M extends Module>(ModuleClass: new () => M): Promise<Parts<M>> {
  const { name } = new ModuleClass();
  ModuleManager.provide(name, () => Promise.resolve(ModuleClass));
  const { model, view } = (await ModuleManager.registerModule(name)) as M;
  return { model: model!, view: view! };
}

/** Shows a module as an example: `async () => (await openModule(TeahouseModule)).model.drink()`. */
export async function openModule<M extends Module>(ModuleClass: new () => M): Promise<Parts<M>> {
  const parts = await loadModule(ModuleClass);
  ModuleManager.openByClass(new ModuleClass().name, undefined, false, false, false);
  return parts;
}
