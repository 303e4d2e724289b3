import { gearStats } from '#data/gearStats';

const { attack, pdef, mdef, hp } = gearStats;

export interface Book {
  name: string;
  quality: number;
  /** The shelf of the college that it stands on, 1 to 6. */
  type: number;
  /** What each of its steps gives every hero, "attribute,value|…", with two attributes at most. */
  attr: string;
}

const book = (
  name: string,
  quality: number,
  type: number,
  ...attributes: [id: number, value: number][]
): Book => ({
  name: `《${name}》`,
  quality,
  type,
  attr: attributes.map((pair) => pair.join()).join('|'),
});

/**
 * The books of tactics that the college can hold, by the item of the bag that teaches them; more of these let a book
 * break through.
 */
export const books: Readonly<Record<number, Book>> = {
  13301: book('吴子·励士', 3, 1, [attack, 4]),
  13302: book('六韬·虎韬', 4, 1, [attack, 6], [pdef, 2]),
  13303: book('尉缭子·兵令', 3, 2, [hp, 40]),
  13304: book('司马法', 4, 2, [hp, 80]),
  13305: book('备城门', 3, 3, [pdef, 4]),
  13306: book('守边策', 4, 3, [pdef, 6], [hp, 20]),
  13307: book('太公阴符', 3, 4, [mdef, 4]),
  13308: book('鬼谷子', 4, 4, [mdef, 6], [hp, 20]),
  13201: { ...book('孙子兵法', 5, 5, [attack, 8], [hp, 40]), name: '《孙子兵法》残页' },
  13310: { ...book('三略', 5, 5, [attack, 6], [mdef, 6]), name: '《三略》残页' },
  13311: book('兵法接要', 6, 6, [attack, 14], [pdef, 10]),
  13312: book('太平要术', 6, 6, [attack, 14], [mdef, 10]),
  13313: book('兵法二十四篇', 7, 6, [attack, 12], [hp, 120]),
  13314: book('奇门遁甲', 7, 6, [pdef, 14], [mdef, 14]),
};

const MASTERPIECE = 7;

/** Provisions for a copy, and for the first step of its lessons. The best books take what only a grown city brings. */
export const priceOf = (quality: number): number => (quality < MASTERPIECE ? 100 * quality ** 2 : 250_000);
export const lessonOf = (quality: number): number => (quality < MASTERPIECE ? quality * 20 : 8000);
