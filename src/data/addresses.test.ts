/*
 * Compares the table of addresses with the files in its folder, and looks for requests or pushes
 * that share an address.
 */
import { readdirSync } from 'node:fs';
import { expect, it } from 'vitest';
import { addresses } from './addresses';

it('lists the rows of every file', () => {
  const files = readdirSync(new URL('addresses', import.meta.url)).map((file) => file.replace('.ts', ''));
  // `address` is the one file that may be missing from the table.
  expect(files.filter((name) => name !== 'address' && !(name in addresses))).toEqual([]);
});

it('gives every request and push an address of its own', () => {
  const all = Object.entries(addresses).flatMap(([module, rows]) =>
    Object.values(rows).map(({ dest, cmd, name }) => [`${dest}-${cmd}`, `${module}.${name}`] as const),
  );
  // Differing names keep a row from matching itself, and a clash lists both of its rows.
  const shared = all.filter(([pair, name]) => all.some((other) => other[0] === pair && other[1] !== name));
  expect(shared).toEqual([]);
});
