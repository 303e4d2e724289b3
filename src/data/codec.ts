import { BinaryWriter } from '@bufbuild/protobuf/wire';
import { BodyReader } from './codecReader';
import { type Field, readLayout } from './codecFields';

export type { Field } from './codecFields';

export interface MessageClass<T extends Message = Message> {
  new (values?: Values<T>): T;
  readonly prototype: T;
  /** The class name without its package. */
  readonly name: string;
  readonly fullName: string;
  /** In ascending order of their numbers; each also under its schema name in capitals, as `fields.PID`. */
  readonly fields: readonly Field[];
  decode(body: Uint8Array): T;
}

/**
 * The base of every message. A field is present while the message itself holds a value for it; the defaults
 * 0 and false stand on the prototype. So `Object.assign(kept, received)` copies what has arrived (and lists,
 * which are always there).
 */
export abstract class Message {
  /** Fields that this class doesn't know: tag → the raw values received for it. */
  declare unknownFields?: Map<number, Uint8Array[]>;

  constructor(values?: object) {
    for (const list of tableOf(this.constructor).lists) set(this, list, []);
    if (values === undefined) return;
    for (const [member, value] of Object.entries(values)) {
      if (value !== undefined) set(this, member, value);
    }
  }

  static get fields(): readonly Field[] {
    return tableOf(this).fields;
  }

  static decode<T extends Message>(this: new () => T, body: Uint8Array): T {
    const message = new this();
    message.mergeFrom(new BodyReader(body));
    return message;
  }

  encode(): Uint8Array {
    const output = new BinaryWriter();
    this.writeTo(output);
    return output.finish();
  }

  writeTo(output: BinaryWriter): void {
    for (const field of tableOf(this.constructor).fields) writeField(output, this, field);
    const unknown = [...(this.unknownFields ?? [])].sort(([a], [b]) => a - b);
    for (const [tag, values] of unknown) {
      for (const value of values) output.uint32(tag).raw(value);
    }
  }

  /** Reads the input up to `end` into this message, which must be a fresh one. */
  mergeFrom(input: BodyReader, end = input.len): void {
    const { byNumber, type } = tableOf(this.constructor);
    let highest = 0;
    while (input.pos < end) {
      const tag = input.uint32();
      const number = tag >>> 3;
      const field = byNumber[number];
      if (number > highest && type.readPlain?.(this, tag, input)) {
        highest = number;
      } else if (field === undefined) {
        keepUnknown(this, tag, input.rawValue(tag));
      } else if (field.label === 'repeated') {
        readElements(input, end, field, tag, get(this, field.member) as unknown[]);
      } else {
        // Senders write fields in ascending order, so the look-up is rarely needed.
        if (number <= highest && Object.hasOwn(this, field.member)) {
          throw new Error(`Bad data format: ${type.name}.${field.member} cannot be set twice.`);
        }
        if (number > highest) highest = number;
        set(this, field.member, readValue(input, end, field, tag));
      }
    }
    input.checkEnd(end, type.name);
  }
}

/** Reads the value of a field that is neither a message nor repeated; false when the tag is of no such field. */
type ReadPlain<T> = (message: T, tag: number, input: BodyReader) => boolean;

/**
 * Makes a message class from its full name, its field layout (see `readLayout`) and the classes of its
 * message fields, one a field. They are given by a function, since classes of two packages may need each other.
 * Classes that arrive by the thousand bring a function that reads their plain fields twice as fast.
 */
export function messageClass<T extends Message, SchemaNames = unknown>(
  fullName: string,
  layout = '',
  nested: () => readonly MessageClass[] = () => [],
  readPlain?: ReadPlain<T>,
): MessageClass<T> & { readonly fields: Descriptors<T, SchemaNames> } {
  const name = fullName.slice(fullName.lastIndexOf('.') + 1);
  // The computed key gives the class its name, which consoles and debuggers show.
  const type = { [name]: class extends Message {} }[name]!;
  return Object.assign(type, { fullName, layout, nested, readPlain }) as never;
}

export interface Definition extends MessageClass {
  readonly layout: string;
  readonly nested: () => readonly MessageClass[];
  readonly readPlain?: ReadPlain<Message>;
  table?: Table;
}

/** What the codec works with. It is made when a class is first used, since a session uses few of them. */
interface Table {
  readonly type: Definition;
  readonly fields: readonly Field[];
  readonly byNumber: readonly (Field | undefined)[];
  readonly lists: readonly string[];
}

function tableOf(messageClass: unknown): Table {
  const type = messageClass as Definition;
  return (type.table ??= makeTable(type));
}

function makeTable(type: Definition): Table {
  const fields = readLayout(type.fullName, type.layout, type.nested);
  const byNumber: Field[] = [];
  for (const field of fields) {
    byNumber[field.number] = field;
    defineMember(type.prototype, field);
  }
  const lists = fields.filter((field) => field.label === 'repeated').map((field) => field.member);
  const named = Object.fromEntries(fields.map((field) => [field.name.toUpperCase(), field]));
  return { type, fields: Object.assign(fields, named), byNumber, lists };
}

const get = (message: Message, member: string) => (message as unknown as Record<string, unknown>)[member];
const set = (message: Message, member: string, value: unknown) => {
  (message as unknown as Record<string, unknown>)[member] = value;
};

const isPresent = (message: Message, { member }: Field) =>
  Object.hasOwn(message, member) && get(message, member) !== undefined && get(message, member) !== null;

function defineMember(prototype: Message, field: Field) {
  const { member, kind, label } = field;
  if (label === 'repeated') return;
  const value = kind === 'int32' ? 0 : kind === 'bool' ? false : undefined;
  Object.defineProperty(prototype, member, { value, writable: true });
  if (label === 'required') return;
  const capitalised = member.charAt(0).toUpperCase() + member.slice(1);
  Object.defineProperty(prototype, `has${capitalised}`, {
    get(this: Message) {
      return isPresent(this, field);
    },
  });
  Object.defineProperty(prototype, `clear${capitalised}`, {
    value(this: Message) {
      Reflect.deleteProperty(this, member);
    },
  });
}

function writeField(output: BinaryWriter, message: Message, field: Field) {
  const value = get(message, field.member);
  if (field.label === 'repeated') {
    for (const element of value as unknown[]) writeValue(output, field, element);
  } else if (field.label === 'required') {
    if (value === undefined || value === null) throw new Error(`${field.fullName} must be set.`);
    writeValue(output, field, value);
  } else if (isPresent(message, field)) {
    writeValue(output, field, value);
  }
}

function writeValue(output: BinaryWriter, field: Field, value: unknown) {
  output.uint32(field.tag);
  switch (field.kind) {
    case 'int32':
      return output.int32(value as number);
    case 'int64':
      return output.int64(value as number);
    case 'bool':
      return output.bool(value as boolean);
    case 'string':
      return output.string(value as string);
    case 'message':
      output.fork();
      (value as Message).writeTo(output);
      return output.join();
  }
}

/** Numbers may arrive one by one or packed into one run, also both in the same body. */
function readElements(input: BodyReader, end: number, field: Field, tag: number, list: unknown[]) {
  const isPacked = field.kind === 'int32' && (tag & 7) === 2;
  if (!isPacked) {
    list.push(readValue(input, end, field, tag));
    return;
  }
  const runEnd = input.endOfValue(end, field.fullName);
  while (input.pos < runEnd) list.push(input.int32());
  input.checkEnd(runEnd, field.fullName);
}

function readValue(input: BodyReader, end: number, field: Field, tag: number): unknown {
  if (tag !== field.tag) throw new Error(`Bad data format: ${field.fullName} has wire type ${tag & 7}.`);
  switch (field.kind) {
    case 'int32':
      return input.int32();
    case 'int64':
      return input.wholeNumber();
    case 'bool':
      return input.bool();
    case 'string':
      return input.string();
    case 'message': {
      const message = new field.type!();
      message.mergeFrom(input, input.endOfValue(end, field.fullName));
      return message;
    }
  }
}

function keepUnknown(message: Message, tag: number, value: Uint8Array) {
  message.unknownFields ??= new Map();
  const values = message.unknownFields.get(tag);
  if (values) values.push(value);
  else message.unknownFields.set(tag, [value]);
}

type Companion<Member extends string> = `has${Capitalize<Member>}` | `clear${Capitalize<Member>}`;
type Members<T> = Exclude<keyof T & string, keyof Message | Companion<keyof T & string>>;

/** What a message can be built from: any of its fields. */
export type Values<T> = { [M in Members<T>]?: T[M] };

type Needed<T> = {
  [M in Members<T>]: `has${Capitalize<M>}` extends keyof T ? never : T[M] extends unknown[] ? never : M;
}[Members<T>];

/** What a request is sent with: all fields that the schema requires, and any others. */
export type Request<T> = Values<T> & { [M in Needed<T>]-?: NonNullable<T[M]> };

/** The companions of optional fields: `hasPid` and `clearPid()` for `pid`. */
export type Optional<Member extends string> = {
  readonly [M in Member as `has${Capitalize<M>}`]: boolean;
} & { [M in Member as `clear${Capitalize<M>}`]: () => void };

/** `SchemaNames` has the names that the schema spells differently from the members. */
type Descriptors<T, SchemaNames> = {
  readonly [M in Members<T> as Uppercase<M extends keyof SchemaNames ? SchemaNames[M] & string : M>]: Field;
};
