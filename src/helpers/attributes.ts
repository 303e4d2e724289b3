import { heroStats } from '#data/heroStats';
import { DataManager } from '#managers/DataManager';
import { StringHelper } from './StringHelper';
import { text } from './text';

const PERCENT = 2;

/** One attribute as players read it: "攻击" and "60", or "暴击" and "12.5%". */
export interface Attribute {
  name: string;
  value: string;
}

/** None for an attribute that no table knows. */
export function attributeOf(id: number | string, value: number | string): Attribute | undefined {
  const row = DataManager.getJsonItem('JsonNumericCell', id);
  return row && { name: StringHelper.unicodeDecode(row.display), value: shown(Number(value), row.num_type) };
}

/** The name of a stat that a hero has or wins alone: there, attack is the physical one only. */
export const heroStatName = (id: number): string =>
  id === heroStats.pattack ? text('formation_newgj', '') : (attributeOf(id, 0)?.name ?? '');

/** Reads what tables write as two numbers "id,value", joined by "|". */
export const pairsIn = (text = ''): (readonly [id: number, value: number])[] =>
  text === '' ? [] : text.split('|').map((pair) => pair.split(',').map(Number) as [number, number]);

export const attributesIn = (text: string): Attribute[] =>
  pairsIn(text).flatMap(([id, value]) => attributeOf(id, value) ?? []);

/** "攻击+60", or with something else between name and value. */
export const attributeText = ({ name, value }: Attribute, between = '+'): string => name + between + value;

/** The same for all attributes of a table's text, each on a line of its own unless `separator` says otherwise. */
export const attributesText = (text: string, { between = '+', separator = '\n' } = {}): string =>
  attributesIn(text)
    .map((attribute) => attributeText(attribute, between))
    .join(separator);

/** Writes each attribute of a table's text into a label of its own, and empties those that are left over. */
export function writeAttributes(labels: readonly { text: string }[], text: string | undefined): void {
  const pairs = pairsIn(text);
  labels.forEach((label, index) => {
    const attribute = pairs[index] && attributeOf(...pairs[index]);
    label.text = attribute ? attributeText(attribute, '：') : '';
  });
}

const shown = (value: number, type: number): string =>
  type === PERCENT ? `${value / 100}%` : StringHelper.formatNumber7(value);
