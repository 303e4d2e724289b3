import { host } from '#engine/host';
import { Logger } from '#engine/Logger';
import { timer } from '#engine/Timer';
import { LocationData } from '#data/markers';
import { settings } from '#data/settings';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { readObject, textOf } from './outside';

/** A report to the server every so often, with the position if there is a new one. */
const PERIOD = 30_000;
const PATIENCE = 8000;

const android = 'game.map.GameMap';
const ios = 'SDKWrapper';

/** Where the device is, in words too. */
interface Fix {
  lat: number;
  lng: number;
  /** Six digits: province, city and district. */
  adcode: string;
  nation: string;
  province: string;
  city: string;
  district: string;
}

/** The location service in a web page. */
interface Geolocation {
  getLocation(found: (place: unknown) => void, failed: () => void, options: { timeout: number }): void;
  watchPosition(moved: (place: unknown) => void): void;
}
declare global {
  var qq: { maps: { Geolocation: new (key: string, name: string) => Geolocation } } | undefined;
}

/** Reads where the device is, as far as its host and its owner let it, and reports that to the server. */
export class Locator {
  /** No report was made yet. */
  #isFirst = true;

  /** Begins when the player has entered the game. */
  startGeoLocation(): void {
    const { os, LOGIN_PLATFORM: channel } = GameConfig;
    const shell = globalThis.shell;
    if (os === 'android' && shell)
      shell.call(android, 'Map_initGeoLocation', 'init', (text) => this.#hear(text));
    else if (os === 'ios' && shell) this.#askIos();
    else {
      this.#report();
      const hasService = os === 'pc' && channel !== 'kvt_web' && !host.isAppleDevice;
      if (hasService && settings.tencentLocationScript) void this.#askPage();
    }
  }

  /** The host says where the device is. It goes out with the next report, the first one at once. */
  located(fix: Fix): void {
    const { instance } = GlobalModel;
    instance.geoPosition = positionOf(fix, instance.geoPosition);
    if (this.#isFirst) this.#report();
  }

  async #askPage(): Promise<void> {
    await host.addScript(settings.tencentLocationScript).catch((error: unknown) => Logger.log(error));
    if (!globalThis.qq) return;
    // The report that is out already brought none.
    this.#isFirst = true;
    const service = new globalThis.qq.maps.Geolocation(settings.tencentMapKey, 'zaviv');
    const take = (place: unknown): void => {
      const fix = fixIn(place);
      if (fix) this.located(fix);
    };
    const found = (place: unknown): void => {
      take(place);
      service.watchPosition(take);
    };
    service.getLocation(found, () => {}, { timeout: PATIENCE });
  }

  /** It tells the position once for each question, and is asked twice. */
  #askIos(): void {
    const ask = (): void =>
      globalThis.shell!.call(ios, 'getLocation:', 'getLocation', (text) => {
        const fix = answerIn(text);
        if (!fix) return this.#hear(text);
        this.#isFirst = false;
        this.located(fix);
        GlobalModel.instance.doGetGeolocation();
      });
    globalThis.shell!.call(ios, 'initLocation:', 'init', () => {});
    ask();
    timer.once(PERIOD, undefined, ask);
  }

  /** A native shell has a position, or none. */
  #hear(text: unknown): void {
    const fix = answerIn(text);
    if (fix) this.located(fix);
    else if (this.#isFirst) this.#report();
  }

  #report(): void {
    this.#isFirst = false;
    this.goOn();
  }

  protected goOn(): void {
    GlobalModel.instance.doGetGeolocation();
    timer.once(PERIOD, this, this.goOn);
  }
}

function answerIn(text: unknown): Fix | undefined {
  const answer = readObject(text);
  return Number(answer?.['result']) > 0 ? fixIn(answer) : undefined;
}

function fixIn(place: unknown): Fix | undefined {
  const { lat, lng, ...texts } = (place ?? {}) as Record<string, unknown>;
  const [latitude, longitude] = [Number(lat ?? Number.NaN), Number(lng ?? Number.NaN)];
  if (!Number.isFinite(latitude) || !Number.isFinite(longitude)) return undefined;
  const named = (name: string): string => textOf(texts[name]);
  return {
    lat: latitude,
    lng: longitude,
    adcode: named('adcode'),
    nation: named('nation'),
    province: named('province'),
    city: named('city'),
    district: named('district'),
  };
}

/** A position without a code of its area keeps the one before. */
function positionOf({ lat, lng, adcode, ...area }: Fix, before = new LocationData()): LocationData {
  const codes =
    adcode.length >= 6
      ? { adCode1: adcode.slice(0, 2), adCode2: adcode.slice(0, 4), adCode3: adcode }
      : { adCode1: before.adCode1, adCode2: before.adCode2, adCode3: before.adCode3 };
  const adDesc = [area.nation, area.province, area.city, area.district].join();
  const adCode = ['156', ...Object.values(codes).map((code) => code ?? 'null')].join();
  return Object.assign(before, { lat, lng, ...codes, adCode, adDesc });
}

const instance = new Locator();
export const LocalMapManager = { instance };
