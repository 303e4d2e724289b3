/*
 * Pins the wire format of the codec with bodies written out as hex, so that encoding and decoding
 * can't drift together unnoticed. Further tests cover presence, merging into kept records, lists
 * and unknown fields. The last ones separate damage that makes decoding throw from wrong lengths,
 * which only warn.
 */
import { describe, expect, it, vi } from 'vitest';
import { Message } from './codec';
import { ActionResult, RoleValue } from './messages/common';
import { DirectUseRequest } from './messages/direct';
import { EquipLevelupResponse, EquipValue } from './messages/equip';
import { HeroGenuineResponse } from './messages/hero';
import { BattleActionValue } from './messages/modules/battle';

/**
 * An empty text has no match, and the fallback to an empty list turns it into a body of 0 bytes.
 */
const bytes = (hex: string) => Uint8Array.from(hex.match(/\w\w/g) ?? [], (byte) => Number.parseInt(byte, 16));
const hex = (body: Uint8Array) => Buffer.from(body).toString('hex');

describe('a message is the same bytes on both sides', () => {
  // Tags are the field number times 8 plus the wire type: `enchant` is 16, so 128 is written as 80
  // 01. Negative numbers are extended to 64 bits and take ten bytes, even -1.
  it.each<[string, Message, string]>([
    ['nothing set', new EquipValue(), ''],
    ['a required number is written even when 0', new DirectUseRequest({ pid: 0 }), '0800'],
    ['an optional number set to 0', new EquipValue({ level: 0 }), '2000'],
    ['an optional text set to nothing', new EquipValue({ attribute: '' }), '5200'],
    ['a negative number', new EquipValue({ pid: -1 }), '08ffffffffffffffffff01'],
    ['a field number of two bytes', new EquipValue({ enchant: 3 }), '800103'],
    ['a number beyond 32 bits', new RoleValue({ battleNum: 5_000_000_000 }), '3080e497d012'],
    ['a negative one', new BattleActionValue({ hpChange: -5_000_000_000 }), '38809ce8afedffffffff01'],
    ['Chinese text', new EquipValue({ attribute: '将' }), '5203e5b086'],
    [
      'a message in a message',
      new EquipLevelupResponse({
        actionResult: new ActionResult({ status: 1, result: true, msg: '' }),
        equip: new EquipValue(),
      }),
      '0a06080110011a001a00',
    ],
  ])('%s', (_what, message, expected) => {
    expect(hex(message.encode())).toBe(expected);
    // The cast only satisfies the compiler; decoding runs on the class of each row's own message.
    const type = message.constructor as typeof EquipValue;
    expect(type.decode(bytes(expected))).toEqual(message);
  });
});

it('tells which optional fields are there, and reads defaults for the others', () => {
  const equip = EquipValue.decode(bytes('2000'));
  expect([equip.hasLevel, equip.hasPid, equip.pid, equip.hasGemstone, equip.gemstone]).toEqual([
    true,
    false,
    0,
    false,
    undefined,
  ]);
  // Clearing deletes the message's own property, so the 0 of the prototype shows again and nothing
  // is written.
  equip.clearLevel();
  expect(equip.encode()).toHaveLength(0);
});

it('describes its fields under their schema names', () => {
  expect(ActionResult.fields.MAX_EXP).toMatchObject({
    fullName: 'com.data.vo.ActionResult.max_exp',
    member: 'maxExp',
    tag: 64,
  });
  expect(EquipLevelupResponse.fields.EQUIP.type).toBe(EquipValue);
});

it('changes a kept record only in the fields that have arrived', () => {
  const kept = new EquipValue({ pid: 7, level: 3, gemstone: '1,0,0,0' });
  // Defaults stay on the prototype and aren't copied, hence `gemstone` survives. A list would be
  // replaced even by an empty one, since the constructor always sets it.
  Object.assign(kept, EquipValue.decode(new EquipValue({ pid: 7, level: 4 }).encode()));
  expect(kept).toEqual(new EquipValue({ pid: 7, level: 4, gemstone: '1,0,0,0' }));
});

it('reads a list of numbers that arrives packed, one by one, or both', () => {
  // Field 10 comes as 50 01, then as a run of two bytes (52 02 02 03), then as a ten-byte -1;
  // arrival order is kept.
  expect(HeroGenuineResponse.decode(bytes('50015202020350ffffffffffffffffff01')).equips).toEqual([
    1, 2, 3, -1,
  ]);
});

it('keeps fields that it does not know and writes them last', () => {
  // Unknown tags are sorted, here 240 before 250, while values of the same tag stay in the order
  // they came: 5, then 6.
  const newer = '800103' + 'f00105' + 'f00106' + 'fa01026869';
  const equip = EquipValue.decode(bytes('fa01026869' + 'f00105' + '800103' + 'f00106'));
  expect(equip.enchant).toBe(3);
  expect(hex(equip.encode())).toBe(newer);
});

it.each([
  ['a number twice', EquipValue, '20012002', 'Bad data format: EquipValue.level cannot be set twice.'],
  ['a number twice, others between', EquipValue, '200128012002', 'EquipValue.level cannot be set twice.'],
  [
    'a message twice',
    EquipLevelupResponse,
    '0a000a00',
    'EquipLevelupResponse.actionResult cannot be set twice.',
  ],
  ['a text where a number belongs', EquipValue, '2200', 'EquipValue.level has wire type 2'],
  ['an end inside a number', EquipValue, '2080', 'premature EOF'],
  ['a text longer than the body', EquipValue, '52ffffffff0761', 'premature EOF'],
  ['a number that never ends', EquipValue, '20' + 'ff'.repeat(20), 'invalid varint'],
  ['a group', EquipValue, 'f301f401', 'is no tag'],
  ['a field without a number', EquipValue, '0000', 'is no tag'],
])('refuses %s', (_what, type, body, error) => {
  // A text given to `toThrow` need only be part of the message, so rows may leave out the
  // beginning.
  expect(() => type.decode(bytes(body))).toThrow(error);
});

it('refuses to send a message that lacks a required part', () => {
  expect(() => new EquipLevelupResponse().encode()).toThrow('EquipLevelupResponse.actionResult must be set.');
});

it('reports wrong lengths once and keeps what it has read', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  // The first message claims 9 bytes of 4; the run of numbers in the second ends inside a number.
  const reply = EquipLevelupResponse.decode(bytes('10071a0908051802'));
  expect([reply.cirt, reply.equip?.pid, reply.equip?.heroPid]).toEqual([7, 5, 2]);
  expect(HeroGenuineResponse.decode(bytes('5202018001')).equips).toEqual([1, 128]);
  // Each body has its own reader, which warns at most once: two bodies, two warnings.
  expect(warn).toHaveBeenCalledTimes(2);
  warn.mockRestore();
});
