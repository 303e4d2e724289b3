import type { MessageClass } from './codec';

export type Label = 'required' | 'optional' | 'repeated';
export type Kind = 'int32' | 'int64' | 'bool' | 'string' | 'message';

/** Describes one field of a message class. */
export interface Field {
  /** As the schema spells it: "max_exp". */
  readonly name: string;
  /** With the class: "com.data.vo.ActionResult.max_exp". */
  readonly fullName: string;
  /** The property that holds its value: "maxExp". */
  readonly member: string;
  readonly number: number;
  /** The number and the wire type, as they stand before each value. */
  readonly tag: number;
  readonly label: Label;
  readonly kind: Kind;
  /** The class of a message field. */
  readonly type?: MessageClass;
}

const LABELS: Record<string, Label> = { '!': 'required', '*': 'repeated' };
const KINDS: Record<string, Kind> = { '#': 'int64', '?': 'bool', $: 'string', '@': 'message' };

/**
 * Reads the short text that describes the fields of a class, such as "!actionResult@ num names$=4":
 * a label (! required, * repeated, else optional), the name, a kind (# int64, ? bool, $ string, @ message,
 * else int32) and the number where it isn't the next one.
 */
export function readLayout(
  className: string,
  layout: string,
  nested: () => readonly MessageClass[],
): Field[] {
  let classes: readonly MessageClass[] | undefined;
  let number = 0;
  let messageFields = 0;
  return Array.from(layout.matchAll(/([!*]?)(\w+)([#?$@]?)(?:=(\d+))?/g), (match) => {
    const [, label = '', name = '', kindMark = '', ownNumber] = match;
    const kind = KINDS[kindMark] ?? 'int32';
    number = ownNumber ? Number(ownNumber) : number + 1;
    const position = kind === 'message' ? messageFields++ : -1;
    return {
      name,
      fullName: `${className}.${name}`,
      member: memberName(name),
      number,
      tag: number * 8 + (kind === 'string' || kind === 'message' ? 2 : 0),
      label: LABELS[label] ?? 'optional',
      kind,
      get type() {
        classes ??= nested();
        return classes[position];
      },
    };
  });
}

export const memberName = (schemaName: string) =>
  schemaName.replace(/_(\w)/g, (_match, letter: string) => letter.toUpperCase());
