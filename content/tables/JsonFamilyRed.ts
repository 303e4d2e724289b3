import { numbered, table } from '../table';

interface Envelope {
  /** 2 for silver, otherwise gold. */
  type: number;
  name: string;
  name_vicd: string;
  /** What lies in it, in how many shares. */
  red_glod: number;
  red_num: number;
  red_message: string;
  /** The package of JsonChargeGift that it is bought as. */
  red_index: number;
}

const FIRST_PACKAGE = 108_001;

/** The envelopes that members give to their guild. */
export default table<Envelope>(
  numbered(
    1,
    [
      { type: 1, name: '元宝红包', name_vicd: '同袍共享', red_glod: 300, red_num: 10 },
      { type: 2, name: '银币红包', name_vicd: '小小心意', red_glod: 200_000, red_num: 8 },
      { type: 2, name: '丰年红包', name_vicd: '见者有份', red_glod: 1_000_000, red_num: 15 },
    ],
    (envelope, index) => ({
      ...envelope,
      red_message: ['并肩作战，荣辱与共！', '一点心意，请诸位笑纳。', '岁稔年丰，军团昌隆！'][index]!,
      red_index: FIRST_PACKAGE + index,
    }),
  ),
);
