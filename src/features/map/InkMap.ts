/*
 * Draws markers as child nodes and places them by their offset from a centre. put creates or
 * reuses the view for an id, remove destroys it, and centre moves the origin and lays out all
 * markers again. The player's own marker sets that centre. A tap highlights the marker and passes
 * its current data to the callback given at construction.
 */
import type { EventValue } from '#data/messages/map';
import { ResourceType } from '#data/ResourceType';
import { dialog, image, label } from '#engine/layout';
import type { Node } from '#engine/Node';
import { viewOf } from '#engine/View';
import { iconOf, itemOf } from '#helpers/items';
import { GameConfig } from '#managers/GameConfig';
import { fit } from '#controls/items/itemCell';
import { kit, outline, qualityColor, qualitySkin } from '#controls/kit';
import { kindOf, lookOf, type MarkerKind } from './kinds';
import type { MapHost, Place, Touched } from './MapHost';

/** A degree to the north, in metres, and how many pixels of the map a metre takes. */
const DEGREE = 111_320;
const SCALE = 0.56;
/** Markers at the edge stay on the map. */
const MARGIN = { x: 62, top: 44, bottom: 58 };

const icons: Partial<Record<MarkerKind, string>> = {
  self: 'Formation',
  guard: 'Battle',
  event: 'Bag',
  boss: 'Boss',
  town: 'City',
  other: 'Explore',
};

/** A place on the map, with its name below. */
class MapMarker extends viewOf(
  dialog(
    'MapMarker',
    { width: 110, height: 92, anchorX: 0.5, anchorY: 0.4, tappable: true },
    image('Chosen', { centerX: 0, top: -6, width: 76, height: 76, skin: kit('select'), visible: false }),
    image('Border', { centerX: 0, top: 0, width: 64, height: 64 }),
    image('Icon', { centerX: 0, top: 4, width: 56, height: 56 }),
    label('Name', { centerX: 0, bottom: 0, bold: true, ...outline(4) }),
  ),
) {
  declare Data: EventValue;

  override commitData(): void {
    const { otherId } = this.Data;
    const kind = kindOf(this.Data);
    const { name, quality } = lookOf(this.Data);
    // Heroes show their own icon in a frame of their quality; other kinds have no frame and take a
    // City picture from icons, or Explore if theirs isn't listed.
    const hero = kind === 'hero' ? itemOf({ bid: ResourceType.HeroBid, id: otherId }) : undefined;
    this.Border.skin = hero ? qualitySkin('item_bg', quality) : '';
    this.Icon.skin = hero ? iconOf(hero) : GameConfig.getImagePath('City', icons[kind] ?? 'Explore');
    this.Name.text = name;
    this.Name.color = qualityColor(quality, 'ink');
    fit(this.Name, 110, [20, 16]);
  }
}

/** The game's own map: the land in ink, with everything at its true distance from the player. It needs no network. */
export class InkMap implements MapHost {
  #node: Node;
  #tapped: Touched;
  #centre: Place = [0, 0];
  #markers = new Map<number, { view: MapMarker; place: Place }>();

  constructor(node: Node, tapped: Touched) {
    this.#node = node;
    this.#tapped = tapped;
  }

  centre(place: Place): void {
    this.#centre = place;
    for (const marker of this.#markers.values()) this.#lay(marker);
  }

  put(marker: EventValue, place: Place): void {
    const { id } = marker;
    const view = this.#markers.get(id)?.view ?? this.#node.addChild(MapMarker.create<MapMarker>());
    // Checked before the set below, so a reused view doesn't get a second click listener. The
    // listener holds the id, and tap looks up the data of that moment.
    if (!this.#markers.has(id)) view.addEventListener('click', this, this.tap, [id]);
    view.Data = marker;
    const drawn = { view, place };
    // Stored before centre runs, since that lays out what is in the map, this marker included.
    this.#markers.set(id, drawn);
    if (kindOf(marker) === 'self') this.centre(place);
    else this.#lay(drawn);
  }

  remove(id: number): void {
    this.#markers.get(id)?.view.destroy();
    this.#markers.delete(id);
  }

  protected tap(id: number): void {
    // Clears the former highlight too, so a tap on the player's own marker leaves none.
    for (const [other, { view }] of this.#markers)
      view.Chosen.visible = other === id && kindOf(view.Data) !== 'self';
    this.#tapped(this.#markers.get(id)!.view.Data);
  }

  #lay({ view, place: [latitude, longitude] }: { view: MapMarker; place: Place }): void {
    const { width, height } = this.#node;
    const [lat, lng] = this.#centre;
    // Degrees of longitude shrink with the cosine of the latitude: at 60 degrees one is half as
    // long as at the equator.
    const east = (longitude - lng) * DEGREE * Math.cos((lat * Math.PI) / 180);
    const x = width / 2 + east * SCALE * (width / height);
    // Minus because y grows downwards: 0.001 degrees north are 111.32 m, or about 62 pixels up.
    const y = height / 2 - (latitude - lat) * DEGREE * SCALE;
    // With its anchor at 0.5 and 0.4, a marker of 110 by 92 reaches 55 to the sides, 36.8 up and
    // 55.2 down, so the margins keep it whole inside.
    view.x = Math.min(Math.max(x, MARGIN.x), width - MARGIN.x);
    view.y = Math.min(Math.max(y, MARGIN.top), height - MARGIN.bottom);
  }
}
