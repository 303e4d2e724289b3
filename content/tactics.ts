/** Battle formations, from a plain row on. */
export const tactics = ['一字长蛇阵', '鱼鳞阵', '锥形阵', '鹤翼阵', '方圆阵', '九宫阵', '八卦阵'];
