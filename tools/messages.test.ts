/*
 * Compares the message classes on disk with what the generator makes of the schema now, their
 * bytes with those of protobufjs, and their reading of damaged bytes with itself. The classes are
 * imported from the written files, not from the fresh text, so a missing module already fails
 * while this file loads. Random messages feed the last two tests, each with a seed of its own, so
 * a failure comes back in the next run.
 */
import { readFileSync } from 'node:fs';
import { expect, it, vi } from 'vitest';
import type { Field, Message, MessageClass } from '#data/codec';
import { generate, loadSchema, messageTypes } from './messages';

const folder = new URL('../src/data/messages/', import.meta.url);
const modules = generate();
const classes = await loadClasses();

it('keeps the written classes at the state of the schema', () => {
  // Fails as soon as the schema or the generator changes without `npm run messages` being run
  // after it.
  for (const [path, text] of modules) expect(readFileSync(new URL(path, folder), 'utf8')).toBe(text);
});

it('encodes every class of the schema as the standard does, and decodes it unchanged', () => {
  const random = randomNumbers(1);
  for (const schema of messageTypes(loadSchema())) {
    // protobufjs starts full names with a dot, which the classes leave out.
    const type = classes.get(schema.fullName.slice(1))!;
    for (let sample = 0; sample < 3; sample++) {
      const message = randomMessage(type, random);
      const body = message.encode();
      // Both sides become a Buffer, so only the bytes count and not the kind of array.
      expect(Buffer.from(schema.encode(plain(message)).finish())).toEqual(Buffer.from(body));
      expect(type.decode(body)).toEqual(message);
    }
  }
});

it('stays inside a damaged body and comes to an end', () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const random = randomNumbers(2);
  const types = [...classes.values()].filter((type) => type.fields.length > 3);
  for (let round = 0; round < 6_000; round++) {
    const type = types[random(types.length)]!;
    const damaged = damage(randomMessage(type, random).encode(), random);
    // Whatever lies around the body in memory must make no difference.
    const frames = [0x00, 0xff, 0x41].map((around) => surround(damaged, around));
    // Three decodings of the same bytes that differ only in the memory around them. Reading past
    // the end would pick up the filler and give different outcomes.
    const [first, ...others] = frames.map((body) => outcome(() => type.decode(body)));
    for (const other of others) expect(other).toEqual(first);
  }
  vi.restoreAllMocks();
});

async function loadClasses(): Promise<Map<string, MessageClass>> {
  const loaded = await Promise.all(
    Array.from(modules.keys(), (path) => import(new URL(path, folder).href) as Promise<object>),
  );
  // Interfaces are gone at run time, so the exports left are the classes.
  const all = loaded.flatMap((module) => Object.values(module) as MessageClass[]);
  return new Map(all.map((type) => [type.fullName, type]));
}

/** Whole numbers from 0 up to a limit, the same ones in every run. */
function randomNumbers(seed: number) {
  // Every draw moves this state on, so one more draw anywhere changes all values after it. With
  // seed 1 the first state is 1,015,568,748, about 0.236 of 2 ** 32, so a limit of 10 gives 2.
  let state = seed;
  return (limit: number) => {
    state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0;
    return Math.floor((state / 2 ** 32) * limit);
  };
}

type Random = ReturnType<typeof randomNumbers>;

function randomMessage(type: MessageClass, random: Random): Message {
  const values = type.fields.map((field): [string, unknown] => {
    if (field.label === 'repeated') {
      return [field.member, Array.from({ length: random(4) }, () => randomValue(field, random))];
    }
    // About a third of the optional fields stay out; others always get a value.
    const isAbsent = field.label === 'optional' && random(3) === 0;
    return [field.member, isAbsent ? undefined : randomValue(field, random)];
  });
  return new type(Object.fromEntries(values));
}

function randomValue(field: Field, random: Random): unknown {
  // Edges of the encoding: 127 is the last number that fits one byte, 128 needs two. This list and
  // the next are built for every kind, so each call draws two numbers before it picks.
  const numbers = [0, 1, -1, 127, 128, 2 ** 31 - 1, -(2 ** 31), random(2 ** 31)];
  const longNumbers = [2 ** 28, 2 ** 31, 2 ** 32, -(2 ** 32), 2 ** 53 - 1, 1 - 2 ** 53, random(2 ** 52)];
  // Includes characters of three and four bytes in UTF-8, and a text whose length itself takes two
  // bytes.
  const texts = ['', '0', '1001,2|1002,1', '关羽', '𠮷😀', 'x'.repeat(200)];
  const pick = <T>(values: T[]) => values[random(values.length)];
  switch (field.kind) {
    case 'int32':
      return pick(numbers);
    case 'int64':
      return pick([...numbers, ...longNumbers]);
    case 'bool':
      return random(2) === 1;
    case 'string':
      return pick(texts);
    case 'message':
      return randomMessage(field.type!, random);
  }
}

/** The values under their names in the schema, as the standard encoder takes them. */
function plain(message: Message): Record<string, unknown> {
  const { fields } = message.constructor as MessageClass;
  const members = message as unknown as Record<string, unknown>;
  const plainValue = (field: Field, value: unknown): unknown =>
    Array.isArray(value)
      ? value.map((element) => plainValue(field, element))
      : field.type
        ? plain(value as Message)
        : value;
  // Members that the message doesn't hold itself stay out of the record.
  const present = fields.filter((field) => Object.hasOwn(message, field.member));
  return Object.fromEntries(present.map((field) => [field.name, plainValue(field, members[field.member])]));
}

function damage(body: Uint8Array, random: Random): Uint8Array {
  // Half of the bodies are cut, anywhere from nothing left to nothing lost. `slice` copies, so the
  // caller's bytes stay whole.
  const damaged = body.slice(0, random(2) === 0 ? random(body.length + 1) : body.length);
  for (let change = random(4); change >= 0 && damaged.length > 0; change--) {
    // 0xff has the bit set that announces another byte of a number, so numbers and lengths run on.
    damaged[random(damaged.length)] = random(3) === 0 ? 0xff : random(256);
  }
  return damaged;
}

function surround(body: Uint8Array, around: number): Uint8Array {
  const memory = new Uint8Array(body.length + 64).fill(around);
  memory.set(body, 32);
  // A view and not a copy: 32 bytes of filler remain in reach on either side.
  return memory.subarray(32, 32 + body.length);
}

function outcome(decode: () => Message): unknown {
  try {
    return decode();
  } catch (error) {
    // Errors are compared by their text, so failing is fine as long as it is the same failure each
    // time.
    return String(error);
  }
}
