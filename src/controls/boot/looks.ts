interface Look {
  /** Names in sprites/Background; no logo where the edition has none. */
  logo?: string;
  background: string;
  logoHeight: number;
  /** Distance of the logo's middle from that of the screen. */
  logoY: number;
}

/** How the game greets, by channel id, where that differs from the others. */
const looks: Partial<Record<string, Partial<Look>>> = {
  corvane_tule_h5_bt: { logo: 'corvane_vq' },
  corvane_tule_h5_bt_new: { logo: 'corvane_vq_new', logoHeight: 469, logoY: -235 },
  sorvik_h5: {},
  sorvik_h5_web: {},
  bremo_h5_hf: {},
  dunelo_android: { logo: 'fumbo_logo' },
  dunelo_ios: { logo: 'fumbo_logo' },
  miravo_android: { logo: 'kovari_logo' },
  miravo_qq: { logo: 'kovari_logo' },
  miravo_wx: { logo: 'kovari_logo' },
  tolvina_ad: { logo: 'logo1', background: 'login1' },
};

/** What the boot screen and the login screen show behind everything else. */
export const lookOf = (channel: string): Look => ({
  background: 'login',
  logoHeight: 265,
  logoY: -320,
  ...(looks[channel] ?? { logo: 'logo' }),
});
