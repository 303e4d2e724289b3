import { ModuleManager, type ModuleClass } from '#managers/ModuleManager';
import { isModuleName } from '#managers/ModuleName';

/** A feature's folder bears its name; its class is the file that ends with "Module.ts". */
const files = import.meta.glob<{ default: ModuleClass }>('./*/*Module.ts');

/** Tells the module manager where each feature's code comes from. It is fetched when the feature is first needed. */
export function provideModules(): void {
  for (const [file, load] of Object.entries(files)) {
    const folder = file.split('/')[1]!;
    const name = folder.charAt(0).toUpperCase() + folder.slice(1);
    if (isModuleName(name)) ModuleManager.provide(name, async () => (await load()).default);
    else console.error(`No feature is named like the folder of ${file}`);
  }
}
