import { numbered, table } from '../table';

interface FormationFragment {
  name: string;
  fargment_dec: string;
  quality: number;
  fargment_pic: string;
}

const formations = ['一字长蛇阵', '鱼鳞阵', '锥形阵', '鹤翼阵', '方圆阵', '九宫阵', '八卦阵'];

/** Pages of books on battle formations. */
export default table<FormationFragment>(
  numbered(13501, formations, (name, index) => ({
    name: `${name}残页`,
    fargment_dec: `集齐后可领悟${name}。`,
    quality: index + 1,
    fargment_pic: 'secret-book',
  })),
);
