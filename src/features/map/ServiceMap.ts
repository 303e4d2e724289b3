/*
 * Loads an outside map library into the page on demand and shows it as a `MapHost`. The opener
 * adds the script when the global `AMap` is absent, builds the map in a fresh element and gives a
 * `Cover` the work of laying that element over the node. The host then keeps one drawn marker for
 * each id, so that markers can be replaced and removed later.
 */
import { settings } from '#data/settings';
import type { EventValue } from '#data/messages/map';
import { host } from '#engine/host';
import type { Node } from '#engine/Node';
import { timer } from '#engine/Timer';
import { qualityColor } from '#controls/kit';
import { Cover } from './Cover';
import { lookOf } from './kinds';
import { type MapHost, PATIENCE, type Place, type Touched } from './MapHost';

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
  var AMap:
    | {
        Map: new (element: HTMLElement, options: object) => AMapMap;
        Marker: new (options: { position: [number, number]; content: HTMLElement }) => AMapMarker;
      }
    | undefined;
}

const options = {
  pitch: 30,
  viewMode: '3D',
  zoom: 18,
  expandZoomRange: true,
  pitchEnable: false,
  showLabel: true,
  touchZoom: false,
  scrollWheel: false,
  doubleClickZoom: false,
};

export const hasMapService = (): boolean => Boolean(settings.amapKey && settings.amapScript);

/** The real map of an outside service, in an element of the page that lies over the node. */
export async function openServiceMap(node: Node, tapped: Touched): Promise<MapHost> {
  // The key is joined with `&`, so the script setting must already hold a query string.
  const address = `${settings.amapScript}&key=${encodeURIComponent(settings.amapKey)}`;
  // Running out of patience resolves the race rather than rejecting it, so the check for the
  // global below decides between success and failure.
  if (!globalThis.AMap) await Promise.race([host.addScript(address), tooLate()]);
  if (!globalThis.AMap) throw new Error('The map service brought no map');
  const element = document.createElement('div');
  const map = new globalThis.AMap.Map(element, {
    ...options,
    ...(settings.amapStyle && { mapStyle: settings.amapStyle }),
  });
  new Cover(node, () => host.lay(element, node));
  return new ServiceMap(map, tapped);
}

const tooLate = (): Promise<void> => new Promise((done) => timer.once(PATIENCE, undefined, done));

class ServiceMap implements MapHost {
  #map: AMapMap;
  #tapped: Touched;
  #markers = new Map<number, AMapMarker>();

  constructor(map: AMapMap, tapped: Touched) {
    this.#map = map;
    this.#tapped = tapped;
  }

  centre([latitude, longitude]: Place): void {
    // A `Place` is latitude first, so [52, 13] goes to the service as [13, 52].
    this.#map.setCenter([longitude, latitude]);
  }

  put(marker: EventValue, [latitude, longitude]: Place): void {
    // Taking the old marker away first keeps one sign for an id, and lets changed names and
    // colours show.
    this.remove(marker.id);
    const drawn = new globalThis.AMap!.Marker({ position: [longitude, latitude], content: sign(marker) });
    // The handler holds the marker given to this call, so a tap reports the newest data put under
    // the id.
    drawn.on('click', () => this.#tapped(marker));
    this.#map.add(drawn);
    this.#markers.set(marker.id, drawn);
  }

  remove(id: number): void {
    const drawn = this.#markers.get(id);
    // An id that was not drawn is passed over, which lets `put` call this for new markers too.
    if (drawn) this.#map.remove(drawn);
    this.#markers.delete(id);
  }
}

/** Players choose names, which are text and nothing else. */
function sign(marker: EventValue): HTMLElement {
  const { name, quality } = lookOf(marker);
  const element = document.createElement('div');
  // Set as text, markup in a name shows as plain characters and is not parsed.
  element.textContent = name;
  Object.assign(element.style, {
    color: qualityColor(quality, 'ink'),
    background: '#2a2118',
    border: '2px solid currentColor',
    borderRadius: '8px',
    padding: '6px 12px',
    font: 'bold 20px sans-serif',
    whiteSpace: 'nowrap',
  });
  return element;
}
