/** Players have a character of their own on each of them; the last one is the newest, where newcomers begin. */
export const serverNames: readonly string[] = ['冒险', '逐鹿', '群英']
  .flatMap((series) => Array.from('一二三四五六七八九十', (number) => `${series}${number}服`))
  .slice(0, 23);

export const newestServer = serverNames.length;
