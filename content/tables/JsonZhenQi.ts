import { numbered, table } from '../table';

interface Halo {
  name: string;
  quality: number;
  head_icon: string;
  /** The attribute that it raises, as a word and as "id,value" before the "#". */
  minor_display: string;
  base_attrl: string;
  /** 1 when it gains levels, up to `level_limit`. */
  upgrade_able: number;
  level_limit: number;
  /** Slot on the hero. */
  equip_type: number;
}

const halos: [name: string, word: string, attribute: number][] = [
  ['微光', '生命', 1],
  ['青木光环', '生命', 1],
  ['寒冰光环', '物防', 6],
  ['紫电光环', '法攻', 3],
  ['烈焰光环', '攻击', 2],
  ['金阳光环', '速度', 4],
  ['真龙光环', '攻击', 2],
];

export default table<Halo>(
  numbered(71001, halos, ([name, minor_display, attribute], index) => ({
    name,
    minor_display,
    head_icon: 'spiked-halo',
    quality: index + 1,
    base_attrl: `${attribute},${(index + 1) * 30}#${attribute},${(index + 1) * 3}`,
    upgrade_able: 1,
    level_limit: 10 * (index + 1),
    equip_type: (index % 4) + 1,
  })),
);
