import { JsonData } from '#data/JsonData';
import { loader } from '#engine/Loader';
import { GameConfig } from '#managers/GameConfig';

const kinds = { language: GameConfig.getLangPath, tables: GameConfig.getJsonPath } as const;
export type TableKind = keyof typeof kinds;

/** The file that lists all files of the kind. */
export const listOf = (kind: TableKind): string => kinds[kind]('Config', 'txt');

/** The listed files, once the list is loaded. Each line of it is "file=package.Table". */
export function filesOf(kind: TableKind): JsonData[] {
  return String(loader.getRes(listOf(kind)))
    .split(GameConfig.isMiniGame ? /[\n,]/ : '\n')
    .map((line) => line.split('='))
    .filter(([, type]) => type !== undefined)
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
