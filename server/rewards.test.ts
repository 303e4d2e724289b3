/*
 * Goes through the modules in the tables folder, picks out texts in the shape of amounts, and
 * checks that each kind and id in them has a row.
 */
import { readdirSync } from 'node:fs';
import { expect, test } from 'vitest';
import { amountsOf, rowOf } from './rewards';

const folder = new URL('../content/tables/', import.meta.url);
/** "kind,id,count|…" and nothing else that tables write in numbers. */
const AMOUNTS = /^\d{1,2},\d{5},\d+(\|\d{1,2},\d{5},\d+)*$/;

test('tables give and take only what there is', async () => {
  const missing: string[] = [];
  for (const file of readdirSync(folder)) {
    const table = (await import(new URL(file, folder).href)) as { default: Record<string, object> };
    const texts = Object.values(table.default).flatMap((row) => Object.values(row).map(String));
    // Gaps are collected, so that one run names them all with their files.
    for (const { bid, id } of texts.filter((text) => AMOUNTS.test(text)).flatMap((text) => amountsOf(text)))
      if (!rowOf(bid, id)) missing.push(`${file}: ${bid},${id}`);
  }
  expect(missing).toEqual([]);
});
