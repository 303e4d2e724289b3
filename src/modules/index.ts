import { storeFiles } from '#controls/boot/tableFiles';
import { ModuleManager, type ModuleClass } from '#managers/ModuleManager';
import { isModuleName } from '#managers/ModuleName';

/** A feature's folder bears its name; its class is the file that ends with "Module.ts". */
const files = import.meta.glob<{ default: ModuleClass }>('./*/*Module.ts');

/** Tells the module manager where each feature's code and tables come from. They are fetched when it is first needed. */
export function provideModules(): void {
  for (const [file, load] of Object.entries(files)) {
    const folder = file.split('/')[1]!;
    const name = folder.charAt(0).toUpperCase() + folder.slice(1);
    if (isModuleName(name)) ModuleManager.provide(name, () => loadFeature(folder, load));
    else console.error(`No feature is named like the folder of ${file}`);
  }
}

async function loadFeature(
  folder: string,
  load: () => Promise<{ default: ModuleClass }>,
): Promise<ModuleClass> {
  const [feature, hasTables] = await Promise.all([load(), storeFiles('tables', folder)]);
  if (!hasTables) throw new Error(`the tables of ${folder} are missing`);
  return feature.default;
}
