import { Message } from '#data/codec';
import { GameConfig } from '#managers/GameConfig';

/** Lower-case names of fields whose values never reach a log. */
const credentials = new Set([
  'password',
  'token',
  'ptoken',
  'logintoken',
  'privatekey',
  'refreshkey',
  'vericode',
  'verification_code',
]);

const MASK = '******';

const isCredential = (name: string): boolean => credentials.has(name.toLowerCase());

/** The value as a log may show it. */
export const masked = (name: string, value: unknown): unknown => (isCredential(name) ? MASK : value);

export const ObjectTranslator = {
  /** A message or plain object as text for the log, field by field. */
  toString(value: unknown): string {
    if (!GameConfig.isOpenLogger) return '';
    return render(value);
  },

  /** Records of a class, one a row, by the value of the row's first key. */
  ReadJson<T extends object>(rows: readonly object[], type: new () => T): Record<string, T> {
    return Object.fromEntries(
      rows.map((row) => [String(Object.values(row)[0]), Object.assign(new type(), row)]),
    );
  },
};

function render(value: unknown): string {
  if (typeof value === 'string') return value;
  if (typeof value !== 'object' || value === null) return '';
  return fieldsOf(value)
    .map(([name, field]) => renderField(name, masked(name, field)))
    .join('');
}

function fieldsOf(value: object): [string, unknown][] {
  if (!(value instanceof Message)) return Object.entries(value);
  const { fields } = value.constructor as unknown as { fields: readonly { member: string }[] };
  return fields
    .filter(({ member }) => Object.hasOwn(value, member))
    .map(({ member }) => [member, value[member as keyof Message]]);
}

function renderField(name: string, value: unknown): string {
  if (value === undefined || value === null || typeof value === 'function') return '';
  if (typeof value !== 'object') return `${name} = ${value as string}\n`;
  if (Array.isArray(value) && value.length === 0) return '';
  return `\n${name} : \n${render(value)}`;
}
