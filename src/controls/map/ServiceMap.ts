/*
 * Lays the outside service's map over a node and offers it as a `MapHost`. `openServiceMap` loads
 * the script if needed, creates the map in a page element, hands that element to a `Cover` and
 * returns a `ServiceMap` for the markers. The `Cover` follows the node frame by frame and decides
 * when the element is on the page, while the `ServiceMap` only moves the map and its markers.
 */
import { settings } from '#data/settings';
import type { EventValue } from '#data/messages/map';
import { host } from '#engine/host';
import type { Node } from '#engine/Node';
import type { Stage } from '#engine/Stage';
import { timer } from '#engine/Timer';
import { qualityColor } from '../kit';
import { lookOf } from './kinds';
import type { MapHost, Place } from './MapHost';

/** What the game uses of the service's map. Its places are longitude first. */
interface AMapMarker {
  on(event: 'click', tapped: () => void): void;
}
interface AMapMap {
  setCenter(place: [number, number]): void;
  add(marker: AMapMarker): void;
  remove(marker: AMapMarker): void;
}
declare global {
  // Undefined until the service's script has run, so it has to be checked before the first use.
  var AMap:
    | {
        Map: new (element: HTMLElement, options: object) => AMapMap;
        Marker: new (options: { position: [number, number]; content: HTMLElement }) => AMapMarker;
      }
    | undefined;
}

const options = {
  ...{ pitch: 30, viewMode: '3D', zoom: 18, expandZoomRange: true, pitchEnable: false, showLabel: true },
  ...{ touchZoom: false, scrollWheel: false, doubleClickZoom: false },
};

const PATIENCE = 10_000;

/**
 * Both the key and the script address must be set, as `openServiceMap` builds its request from the
 * two.
 */
export const hasMapService = (): boolean => Boolean(settings.amapKey && settings.amapScript);

/** The real map of an outside service, in an element of the page that lies over the node. */
export async function openServiceMap(node: Node, tapped: (marker: EventValue) => void): Promise<MapHost> {
  const address = `${settings.amapScript}&key=${encodeURIComponent(settings.amapKey)}`;
  // A script loaded earlier is used again. The wait ends by itself after `PATIENCE`, and running
  // out of time resolves instead of rejecting, so the next line has to look whether the map is
  // really there.
  if (!globalThis.AMap) await Promise.race([host.addScript(address), tooLate()]);
  if (!globalThis.AMap) throw new Error('The map service brought no map');
  const element = document.createElement('div');
  const map = new globalThis.AMap.Map(element, {
    ...options,
    ...(settings.amapStyle && { mapStyle: settings.amapStyle }),
  });
  // Nobody keeps the `Cover`; its listeners on the node tie it to the node.
  new Cover(element, node);
  return new ServiceMap(map, tapped);
}

/** Without the service, the player has the game's own map. */
const tooLate = (): Promise<void> => new Promise((done) => timer.once(PATIENCE, undefined, done));

/** Lies over everything that the game draws, so it goes as soon as the game shows something else there. */
class Cover {
  #element: HTMLElement;
  #node: Node;
  #stage: Stage | undefined;
  #remove: (() => void) | undefined;

  constructor(element: HTMLElement, node: Node) {
    this.#element = element;
    this.#node = node;
    node.addEventListener('added', this, this.watch);
    node.addEventListener('removed', this, this.leave);
    // A node that is already on the stage fires no `added` for this occasion, so watching starts
    // at once.
    if (node.stage) this.watch();
  }

  protected watch(): void {
    // The stage is remembered because `leave` must take the listener off the same one that got it.
    this.#stage = this.#node.stage;
    this.#stage?.addEventListener('frame', this, this.follow);
  }

  protected follow(): void {
    const { stage, width, height } = this.#node;
    const { x, y } = this.#node.localToGlobal(width / 2, height / 2);
    // Only the middle of the node is tested: if the topmost node at that point is neither the node
    // nor inside it, something covers the map.
    const isSeen = stage !== undefined && this.#node.contains(stage.nodeAt(x, y));
    // `#remove` is set exactly while the element lies on the page, so the page is touched only
    // when visibility changes, not on each frame.
    if (isSeen === (this.#remove !== undefined)) return;
    this.#remove?.();
    this.#remove = isSeen ? host.lay(this.#element, this.#node) : undefined;
  }

  protected leave(): void {
    this.#stage?.removeEventListener('frame', this, this.follow);
    this.#remove?.();
    this.#remove = undefined;
  }
}

class ServiceMap implements MapHost {
  #map: AMapMap;
  #tapped: (marker: EventValue) => void;
  #markers = new Map<number, AMapMarker>();

  constructor(map: AMapMap, tapped: (marker: EventValue) => void) {
    this.#map = map;
    this.#tapped = tapped;
  }

  centre([latitude, longitude]: Place): void {
    this.#map.setCenter([longitude, latitude]);
  }

  put(marker: EventValue, [latitude, longitude]: Place): void {
    // An id has at most one marker on the map; without this, the older one would stay there with
    // nothing left to remove it by.
    this.remove(marker.id);
    // `Place` is latitude first and the service wants longitude first, so the two are swapped here
    // as in `centre`.
    const drawn = new globalThis.AMap!.Marker({ position: [longitude, latitude], content: sign(marker) });
    drawn.on('click', () => this.#tapped(marker));
    this.#map.add(drawn);
    this.#markers.set(marker.id, drawn);
  }

  remove(id: number): void {
    const drawn = this.#markers.get(id);
    if (drawn) this.#map.remove(drawn);
    this.#markers.delete(id);
  }
}

/** Players choose names, which are text and nothing else. */
function sign(marker: EventValue): HTMLElement {
  const { name, quality } = lookOf(marker);
  const element = document.createElement('div');
  // `textContent` keeps markup in a name from being read as HTML.
  element.textContent = name;
  Object.assign(element.style, {
    ...{ color: qualityColor(quality, 'ink'), background: '#2a2118', border: '2px solid currentColor' },
    ...{ borderRadius: '8px', padding: '6px 12px', font: 'bold 20px sans-serif', whiteSpace: 'nowrap' },
  });
  return element;
}
