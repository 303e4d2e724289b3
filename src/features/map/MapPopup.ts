/*
 * Shows what lies near the player in one of five areas and offers actions on the chosen marker.
 * From arrive the way leads to located, which opens a map if there is none, then puts the player's
 * marker and asks for the area. The answer reaches drawMarkers, which brings the map in line with
 * DataManager and redraws the card. Touches on whichever map is in use come to #choose. The map in
 * #host is opened once and kept for later displays.
 */
import { EventValue } from '#data/messages/map';
import { Logger } from '#engine/Logger';
import { box, caption, image, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { GlobalModel } from '#managers/GlobalModel';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { MapHelper } from '#helpers/MapHelper';
import { text } from '#helpers/text';
import { ExplainPopup } from '#controls/dialogs/ExplainPopup';
import { chips, colors, ground, inkNumberText, pictureButton } from '#controls/kit';
import { asPage, showPage } from '#controls/page';
import { keepAsking, popup } from '#controls/Popup';
import { windowLayout } from '#controls/window';
import { InkMap } from './InkMap';
import { kindOf } from './kinds';
import type { MapHost, Place, Touched } from './MapHost';
import { hasNativeMap, openNativeMap } from './NativeMap';
import { hasMapService, openServiceMap } from './ServiceMap';
import { TargetCard } from './TargetCard';

const AREAS = [1, 2, 3, 4, 5] as const;

/** The real world around the player: heroes to win over, enemies, and other players' towns. */
export class MapPopup extends popup(
  viewOf(
    windowLayout(
      'MapPopup',
      { title: caption('map_title') },
      chips(
        'Areas',
        AREAS.map((area) => caption(`map_area${area}`)),
        { left: 92, top: 80, width: 82 },
      ),
      pictureButton('BtnDetailed', 'btn_help', { right: 14, top: 76, width: 54, height: 54 }),
      box(
        'Map',
        { left: 14, right: 14, top: 136, height: 418, clips: true, tappable: true },
        image('Ground', { left: 0, right: 0, top: -90, height: 726 }),
      ),
      box(
        '',
        { left: 22, top: 144, width: 150, height: 36 },
        ground('plate_ink'),
        inkNumberText('Orders', { centerX: 0, centerY: 0, fontSize: 20 }),
      ),
      view('Card', TargetCard, { left: 14, top: 562 }),
    ),
  ),
  { life: 'kept', ...asPage },
) {
  static Show = () => showPage(MapPopup);
  #host: MapHost | undefined;
  /**
   * Keeps a second position from opening another map while #open waits.
   */
  #isOpening = false;
  /** Which of the markers are drawn. */
  #drawn = new Set<number>();
  /**
   * 0 stands for no choice; the player's own marker has that id too.
   */
  #chosen = 0;
  /** Whether the server was asked what is here since the map came on display. */
  #isAsked = false;

  override initUI(): void {
    this.Areas.selectedIndex = 0;
  }

  override initEvent(): void {
    const { instance } = GlobalModel;
    // Also a tap on the area that is shown looks around anew.
    this.Areas.addEventListener('click', this, this.turnTo);
    this.BtnDetailed.addEventListener('click', this, () => ExplainPopup.Show(text('common_trueworld')));
    this.hear(instance, 'UpdateGeolocationPos', this.located);
    this.hear(instance, 'UpdateMapNearInfo', this.drawMarkers);
    this.hear(instance, 'GetTownInfoEvent', this.drawCard);
    keepAsking(this, () => this.arrive());
  }

  override commitData(): void {
    const { orders, orders_max: most } = DataManager.userValue;
    this.Ground.skin = GameConfig.getBackgroundImagePath('world', 'jpg');
    this.Orders.text = `${text('personal_tl')}${orders}/${most}`;
    this.Orders.color = orders > 0 ? colors.ink.good : colors.ink.bad;
  }

  /** The server knows the place, also of those who tell none. */
  protected arrive(): void {
    this.Card.Data = text('map_locating');
    this.#isAsked = false;
    // The choice outlives the display, so the state of a chosen town is asked for anew.
    const chosen = this.#marker;
    if (chosen) askForTown(chosen);
    this.#host?.centre(position());
    // A known position is used at once; otherwise located waits for UpdateGeolocationPos.
    if (GameConfig.geoLocationPos) this.located();
    else GlobalModel.instance.doGetGeolocation();
  }

  protected located(): void {
    if (!this.#host) {
      // A call during the opening does nothing more, because #open calls located again at its end.
      if (!this.#isOpening) void this.#open();
      return;
    }
    this.#host.put(own(), position());
    // Each position moves the player's marker, but here the area is asked for just once per
    // display.
    if (!this.#isAsked) this.#ask();
  }

  protected turnTo(): void {
    this.#chosen = 0;
    // The player's own marker isn't recorded in #drawn, so it stays.
    for (const id of this.#drawn) this.#host?.remove(id);
    this.#drawn.clear();
    this.#host?.centre(position());
    this.#ask();
  }

  protected drawMarkers(): void {
    if (!this.#host) return;
    // Entries without info drop out, since flatMap spreads the empty array into nothing.
    const markers = [...(DataManager.MapMarkers.get(this.#area)?.values() ?? [])].flatMap(
      ({ info }) => info ?? [],
    );
    const there = new Set(markers.map(({ id }) => id));
    // With 101 and 103 drawn and 103 and 104 there now, 101 goes, 103 is put again in its place
    // and 104 is new.
    for (const id of this.#drawn) if (!there.has(id)) this.#host.remove(id);
    for (const marker of markers) this.#host.put(marker, MapHelper.getLatLngWithStr(marker.latlng ?? ''));
    this.#drawn = there;
    this.drawCard();
  }

  protected drawCard(): void {
    // When the choice has gone from the area, a text takes its place; which one depends on whether
    // markers are drawn.
    this.Card.Data = this.#marker ?? text(this.#drawn.size ? 'map_choose' : 'map_nothing');
  }

  #ask(): void {
    this.#isAsked = true;
    GlobalModel.instance.doMapNearInfo(this.#area);
  }

  get #area(): number {
    return this.Areas.selectedIndex + 1;
  }

  /** The one that the player has chosen, as long as it is there. */
  get #marker(): EventValue | undefined {
    return DataManager.getMapMarkerByKey(this.#chosen, this.#area)?.info;
  }

  async #open(): Promise<void> {
    this.#isOpening = true;
    const choose: Touched = (marker, button) => this.#choose(marker, button);
    // The shell's map comes first, then a map service; with neither, open stays undefined and the
    // game draws its own.
    const open = hasNativeMap() ? openNativeMap : hasMapService() ? openServiceMap : undefined;
    // A failed opening is logged and leads to the game's own map as well. With an outside map the
    // box starts lower but ends at the same edge: 136 + 418 = 186 + 368 = 554.
    const outside = await open?.(this.Map, choose).catch((error: unknown) => Logger.log(error));
    // It lies over all that is drawn, so the orders stand above it.
    if (outside) Object.assign(this.Map, { top: 186, height: 368 });
    this.#host = outside ?? new InkMap(this.Map, choose);
    this.#host.centre(position());
    this.located();
  }

  #choose(marker: EventValue, button?: 'fight' | 'trade'): void {
    this.#chosen = marker.id;
    // Data goes first, since act and trade get no argument that tells them the marker.
    this.Card.Data = marker;
    if (button === 'fight') this.Card.act();
    else if (button === 'trade') this.Card.trade();
    else askForTown(marker);
  }
}

/** Only towns have more to tell: whether they are being attacked. */
function askForTown({ type, pid }: EventValue): void {
  if (kindOf({ type }) === 'town') GlobalModel.instance.doTownInfo(pid, type);
}

function position(): Place {
  // Without a position both are 0, so callers get a place all the same.
  const { lat = 0, lng = 0 } = GameConfig.geoLocationPos ?? {};
  return [lat, lng];
}

const own = (): EventValue => {
  const { id, nickname, level } = DataManager.userValue;
  // join gives latlng the form that other markers have, such as 34.26,108.95.
  return new EventValue({ id: 0, type: 0, pid: id, name: nickname, level, latlng: position().join() });
};
