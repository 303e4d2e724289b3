import { numbered, table } from '../table';

interface RuneStone {
  name: string;
  quality: number;
  head_icon: string;
  /** After the "#": the attribute that it raises, and by how much. */
  main_num: string;
  /** What it adds to that, as "attribute,value" joined by "|". */
  add_new?: string;
}

const names = ['顽石', '青石符', '碧玉符', '紫晶符', '烈阳符', '龙血符', '天命符'];

export default table<RuneStone>(
  numbered(14001, names, (name, index) => ({
    name,
    quality: index + 1,
    head_icon: 'rune-stone',
    main_num: `1#2,${(index + 1) * 60}`,
    add_new: index < 4 ? '' : `2,${index * 10}|1,${index * 100}`,
  })),
);
