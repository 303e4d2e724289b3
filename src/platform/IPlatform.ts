/** An advert with a reward, as the buttons that offer one describe it. */
export interface Advert {
  type: number | string;
  /** What the reward is for: an item's id for a sign-in, two values for the turntable, else a plain number. */
  exData: unknown;
}

/** What the place that the game runs in can do for it beyond drawing: accounts, payments, sharing, adverts. */
export interface IPlatform {
  /** Finds out about device and channel, then fires "onPlatformInitComplete". */
  PlatformInit(): void;
  PlatformLogin(param: string): void;
  PlatformLogout(): void;
  PlatformToolBar(param: string): void;
  PlatformCenter(param: string): void;
  PlatformPay(chargeId: string, params: string, pid: string, extra: string): void;
  /** Something has happened that the channel wants to know, by its code. */
  PlatformExtraFuntion(code: string): void;
  PlatformShare(text: string): void;
  PlatformCopy(text: string): void;
  /** Account data that the user centre has for the channel. */
  PlatformInfo(info: unknown): void;
  PlatformAdvert(advert: Advert): void;
}
