import { rowsOf, type Columns } from '#data/columns';
import { JsonData } from '#data/JsonData';
import { loader } from '#engine/Loader';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';

const kinds = { language: GameConfig.getLangPath, tables: GameConfig.getJsonPath } as const;
export type TableKind = keyof typeof kinds;

/** The file that lists all files of the kind. */
export const listOf = (kind: TableKind): string => kinds[kind]('Config', 'txt');

/**
 * The listed files, once the list is loaded; with a folder only those in it, "" being what all share. Each line of the
 * list is "folder/file=package.Table".
 */
export function filesOf(kind: TableKind, folder?: string): JsonData[] {
  return String(loader.getRes(listOf(kind)))
    .split(GameConfig.isMiniGame ? /[\n,]/ : '\n')
    .map((line) => line.split('='))
    .filter(
      ([file, type]) => type !== undefined && [undefined, file!.replace(/\/?[^/]*$/, '')].includes(folder),
    )
    .map(([file, type]) => {
      const name = type!
        .replaceAll(/[\r\n]/g, '')
        .split('.')
        .at(-1)!;
      return Object.assign(new JsonData(), { name, path: kinds[kind](file!) });
    });
}

/** Loads the files into their records and tells whether all are there. */
export async function fillFiles(
  files: readonly JsonData[],
  progress?: (share: number) => void,
): Promise<boolean> {
  const paths = files.map(({ path }) => path);
  if (!(await loader.load(paths, { type: 'json', ...(progress && { progress }) }))) return false;
  for (const file of files) file.data = loader.getRes(file.path);
  return true;
}

/** Gives the store the files of a folder. Tells whether all are there. */
export async function storeFiles(kind: TableKind, folder?: string): Promise<boolean> {
  const files = filesOf(kind, folder);
  if (!(await fillFiles(files))) return false;
  if (kind === 'tables') for (const file of files) file.data = rowsOf(file.data as Columns);
  DataManager.parseJson(files, undefined, () => {});
  return true;
}
