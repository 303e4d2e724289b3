/*
 * Times the project's own decoder against the protobuf library on identical bytes. The record is
 * made and encoded with the project's message classes, and the library's schema is derived from
 * the field lists of those same classes, so no separate definition has to be kept in step. The
 * budget is a share of the library's time and so moves with the speed of the machine.
 */
import { create, createFileRegistry, type DescMessage, fromBinary } from '@bufbuild/protobuf';
import {
  FieldDescriptorProto_Label,
  FieldDescriptorProto_Type,
  FileDescriptorProtoSchema,
  FileDescriptorSetSchema,
} from '@bufbuild/protobuf/wkt';
import type { MessageClass } from '#data/codec';
import { BattleActionValue, BattleCourseValue, BattleInfoResponse } from '#data/messages/modules/battle';
import type { Figure } from './figure';

/** The codec must keep up with the protobuf library whose wire format it shares, measured in the same run. */
export default function measureMessages(): Promise<Figure[]> {
  const record = battleRecord(50_000);
  const schema = libraryClass(BattleInfoResponse);
  const [own = 0, library = 0] = compare(
    () => BattleInfoResponse.decode(record),
    () => fromBinary(schema, record),
  );
  // If the library needs 1 ms, the budget is 0.9 ms: being equally fast is not enough.
  return Promise.resolve([
    { name: 'decoding a 50 kB battle record', value: own, unit: 'ms', budget: library * 0.9 },
  ]);
}

/**
 * Grows by ten courses between size checks, so the result has at least the wanted size and may
 * exceed it by some courses.
 */
function battleRecord(size: number): Uint8Array {
  const record = new BattleInfoResponse({ battleKey: '17_20480_1', battleType: 3, win: 1 });
  while (record.encode().length < size) {
    for (let turn = 0; turn < 10; turn++)
      record.battleCourses.push(battleCourse(record.battleCourses.length));
  }
  return record.encode();
}

function battleCourse(index: number) {
  // Covers negative and large numbers: position 6 gives an hpChange of -7,407,402, and curHp
  // starts at 6,000,000,000, which doesn't fit into 32 bits.
  const action = (position: number) =>
    new BattleActionValue({
      serverId: 12,
      characterId: 204_800 + position,
      heroId: 30_012 + position,
      heroPos: position,
      action: 1,
      rageChange: -50,
      hpChange: -1_234_567 * position,
      buff: '1001,2|1002,1',
      isCrit: '0',
      curRage: 50,
      curHp: 6_000_000_000 - index * 1_000_000,
    });
  return new BattleCourseValue({
    index,
    operServerId: 12,
    operCharacterId: 204_801,
    atkHeroId: 30_013,
    atkHeroPos: 1,
    atkHeroNormalSkill: 40_011,
    targetCharacterId: 204_900,
    targetHeroPos: 4,
    action: 2,
    killerUpdate: [action(1)],
    beKillerUpdate: [action(4), action(5), action(6)],
  });
}

/** The class as the library knows it, with all that it holds. */
function libraryClass(type: MessageClass): DescMessage {
  const fileName = 'record.proto';
  // Kinds and labels are looked up in the library's enums by their upper-case names. The leading
  // dot of a type name makes it absolute; as the file has no package, the flat name follows
  // directly.
  const messageType = withNested(type).map(({ fullName, fields }) => ({
    name: flatName(fullName),
    field: fields.map(({ name, number, kind, label, type: nested }) => ({
      name,
      number,
      type: FieldDescriptorProto_Type[kind.toUpperCase() as 'STRING'],
      label: FieldDescriptorProto_Label[label.toUpperCase() as 'OPTIONAL'],
      typeName: nested && `.${flatName(nested.fullName)}`,
    })),
  }));
  const file = create(FileDescriptorProtoSchema, { name: fileName, syntax: 'proto2', messageType });
  const set = create(FileDescriptorSetSchema, { file: [file] });
  return createFileRegistry(set).getMessage(flatName(type.fullName))!;
}

/**
 * A dot would be read as a package or an enclosing message, while here all messages stand side by
 * side at the top of one file.
 */
const flatName = (fullName: string) => fullName.replaceAll('.', '_');

/**
 * The set drops types reached by several fields, as the actions of both sides in a course are,
 * because a file may define a name once. Types must not contain themselves, or the recursion
 * wouldn't end.
 */
function withNested(type: MessageClass): MessageClass[] {
  const nested = type.fields.flatMap((field) => (field.type ? withNested(field.type) : []));
  return [...new Set([type, ...nested])];
}

/** The best time of each in milliseconds. They take turns, so that both meet the same machine. */
function compare(...tasks: (() => unknown)[]): number[] {
  // Infinity lets the first round set the time. Taking the least of 300 rounds leaves out pauses
  // and the slow rounds before the code is warmed up.
  const best = tasks.map(() => Infinity);
  for (let round = 0; round < 300; round++) {
    tasks.forEach((task, index) => {
      const start = performance.now();
      task();
      best[index] = Math.min(best[index]!, performance.now() - start);
    });
  }
  return best;
}
