import type { EventValue } from '#data/messages/map';
import { ResourceType } from '#data/ResourceType';
import type { Node } from '#engine/Node';
import { timer } from '#engine/Timer';
import { secondsLeft } from '#helpers/arrivals';
import { ColorHelper } from '#helpers/ColorHelper';
import { HeroHelper } from '#helpers/HeroHelper';
import { itemOf } from '#helpers/items';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { readObject } from '#platform/outside';
import { Cover } from './Cover';
import { actionOf, distanceTo, kindOf, lookOf, state } from './kinds';
import { type MapHost, PATIENCE, type Place, type Touched } from './MapHost';

/** The classes of the shells that draw maps. */
const classes: Partial<Record<string, string>> = { android: 'game.map.GameMap', ios: 'SDKWrapper' };

const buttons = [undefined, 'fight', 'trade'] as const;

const silver = { bid: ResourceType.ResourceBid, id: 99901 };

export const hasNativeMap = (): boolean => Boolean(globalThis.shell && classes[GameConfig.os]);

/** The map of a phone's shell, which draws it over the page, with a window for each marker. */
export async function openNativeMap(node: Node, touched: Touched): Promise<MapHost> {
  const map = new NativeMap(touched);
  const isOpen = await new Promise<boolean>((done) => {
    timer.once(PATIENCE, undefined, () => done(false));
    map.open(done);
  });
  if (!isOpen) throw new Error('The shell shows no map');
  new Cover(node, () => map.show(node));
  return map;
}

class NativeMap implements MapHost {
  #touched: Touched;
  #drawn = new Set<number>();

  constructor(touched: Touched) {
    this.#touched = touched;
    GlobalModel.instance.addEventListener('GetTownInfoEvent', this, this.tellSiege);
  }

  /** The shell first answers whether it has a map. Whatever comes later is a touch. */
  open(done: (isOpen: boolean) => void): void {
    globalThis.shell!.call(classes[GameConfig.os]!, nameOf('Map_open', 1), 'open', (answer) => {
      const heard = readObject(answer) ?? {};
      if ('result' in heard) done(Number(heard['result']) > 0);
      else this.startFight(heard);
    });
  }

  /** Its place is told in parts of the screen, from 0 to 1. */
  show(node: Node): () => void {
    const { width, height } = node.stage!;
    const corners = [node.localToGlobal(0, 0), node.localToGlobal(node.width, node.height)];
    tell('Map_show', corners.flatMap(({ x, y }) => [x / width, y / height]).join());
    return () => tell('Map_hide');
  }

  centre(place: Place): void {
    tell('Map_setCenter', place.join());
  }

  put(marker: EventValue, place: Place): void {
    const { id, pid } = marker;
    const isNew = !this.#drawn.has(id);
    this.#drawn.add(id);
    // One shell follows the player.
    if (isOwn(marker) && GameConfig.os === 'ios') this.centre(place);
    if (!isNew && isOwn(marker)) tell('Map_moveMarker', `${ResourceType.RoleBid}-${pid}`, place.join());
    else tell(isNew ? 'Map_addMarker' : 'Map_reviseMarker', markerMessage(marker), contentOf(marker));
  }

  remove(id: number): void {
    this.#drawn.delete(id);
    tell('Map_removeMarker', String(id));
  }

  /** The player has opened the window of a marker, or pressed a button there. */
  protected startFight({ key, type, pid, button }: Record<string, unknown>): void {
    const marker = DataManager.getMapMarkerByIdNoLevel(Number(key))?.info;
    if (marker && marker.type === type && marker.pid === pid) this.#touched(marker, buttons[Number(button)]);
  }

  /** Whether a town is being attacked is known only now. */
  protected tellSiege(pid: number, type: number): void {
    for (const id of this.#drawn) {
      const town = DataManager.getMapMarkerByIdNoLevel(id)?.info;
      if (town?.pid === pid && town.type === type)
        tell('Map_reviseMarker', markerMessage(town), contentOf(town, false));
    }
  }
}

/** One shell names its methods with a colon for each text that they take. */
const nameOf = (method: string, texts: number): string =>
  GameConfig.os === 'ios' ? method + ':'.repeat(texts) : method;

const tell = (method: string, ...texts: string[]): void =>
  globalThis.shell?.callStatic(classes[GameConfig.os]!, nameOf(method, texts.length), ...texts);

const isOwn = (marker: EventValue): boolean => kindOf(marker) === 'self';

/** Where a marker is and how it looks. */
function markerMessage(marker: EventValue): string {
  const { id, pid, latlng = '' } = marker;
  const [lat, lng] = latlng.split(',');
  const key = isOwn(marker) ? `${ResourceType.RoleBid}-${pid}` : id;
  return JSON.stringify({ ...formatAndroidData(marker), key, lat, lng });
}

function formatAndroidData(marker: EventValue) {
  const { name, quality } = lookOf(marker);
  return { id: 0, name, color: ColorHelper.GetColorStr(quality), border: `pohead_${quality}`, headicon: '' };
}

/** What the window of a marker says. The player's own has none. */
function contentOf(marker: EventValue, isPlain = true): string {
  if (isOwn(marker)) return '';
  return GameConfig.os === 'ios' ? getIosContentStr(marker, isPlain) : getAndroidContentStr(marker, isPlain);
}

/** The seconds until an attack on a town ends; none for plain contents, which know of no attacks. */
function siegeLeft({ pid, type }: EventValue, isPlain: boolean): number {
  const siege = isPlain ? undefined : DataManager.GetOtherTownInfo(pid, type)?.siegeInfo;
  return siege ? secondsLeft(siege, siege.remainTime) : 0;
}

function wordsOf(marker: EventValue, isPlain: boolean) {
  const kind = kindOf(marker);
  const left = siegeLeft(marker, isPlain);
  const isTown = kind === 'town';
  const desc = isTown ? (left > 0 ? state.fight : '') : (marker.desc ?? '');
  const action = actionOf({ type: marker.type, desc });
  return {
    left,
    isTown,
    desc,
    nameColor: marker.level > 0 ? ColorHelper.GetColorStr(marker.level) : '#ffffff',
    distance: `${text('map_distancelabel')}${distanceTo(marker)}m`,
    descLabel: text(kind === 'event' ? 'common_ccyyc' : 'common_yyzy'),
    // Places that are only shown have no buttons.
    ...(action && { btnFight: text(action), btnFight2: isTown ? text('common_jiaoyi') : '' }),
  };
}

function getAndroidContentStr(marker: EventValue, isPlain: boolean): string {
  const { id, type, latlng, pid, otherId, name } = marker;
  const { left, isTown, desc, distance, descLabel, nameColor, ...labels } = wordsOf(marker, isPlain);
  const spoils = isTown ? itemOf(silver) : undefined;
  const tenth = StringHelper.formatNumber(Math.ceil(distanceTo(marker) / 10));
  const siege = left > 0 ? text('common_gcsys', StringHelper.formatTime1(left)) : text('common_gcsh', tenth);
  return JSON.stringify({
    descLabel,
    nameColor,
    distanceNum: distance,
    distanceDesc: isTown ? siege : '',
    rewListName: [spoils ? `${spoils.name}x???` : '', '', '', ''],
    rewListColor: [spoils?.quality ?? 1, 1, 1, 1],
    ...labels,
    ...(isTown && { bool: isPlain }),
    info: {
      id,
      type,
      latlng,
      level: isTown ? 1 : HeroHelper.GetHeroQuity(marker.level),
      pid,
      otherId,
      name,
      desc,
    },
  });
}

/** The same as a list. */
function getIosContentStr(marker: EventValue, isPlain: boolean): string {
  const { id, type, pid, name, level } = marker;
  const words = wordsOf(marker, isPlain);
  return JSON.stringify([
    ...[type, name, words.nameColor, level, words.left || ['', '#00ff00']],
    ...[words.btnFight, words.btnFight2, words.distance, ''],
    ...[words.descLabel, pid, words.desc, id],
  ]);
}
