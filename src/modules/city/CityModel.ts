/*
 * Holds what the server told about the city and sends the requests that change it. Most answers
 * run through `#on`, which stamps their arrival, stores them, fires the event and may then ask for
 * more. Many changes are written straight into the stored records, so that views see them before a
 * full record comes again. Times in these records count from an arrival stamp, so whoever writes a
 * new time must also call `arrived`. Popups and rows reach the same model through `cityModel`.
 */
import { LabelAlert } from '#controls/LabelAlert';
import { RewardPopup } from '#controls/rewards/RewardPopup';
import type { RequestAddress } from '#data/addresses/address';
import { city } from '#data/addresses/city';
import { Building, BUSY_BUILDING, Practice, Stationing } from '#data/buildings';
import type { MessageClass } from '#data/codec';
import { HeroState } from '#data/HeroState';
import type { ResourceValue } from '#data/messages/common';
import {
  type AcademyShopBuyResponse,
  type AcademyShopInfoResponse,
  type GetArtsInfoResponse,
  type GetCheerInfoResponse,
  type GetCollegeInfoResponse,
  type GetDrillInfoResponse,
  type GetDrillTemperInfoResponse,
  type GetHouseInfoResponse,
  type GetMartialInfoResponse,
  type GetPharmacyInfoResponse,
  type GetPharmacyRoomInfoResponse,
  type GetPointHeroUpInfoResponse,
  type GetSmithyInfoResponse,
  type GetSmithyRoomInfoResponse,
  type GetTacticsInfoResponse,
  type GetTownInfoResponse,
  TownBuildTime,
  type UpgradeBuildResponse,
} from '#data/messages/modules/city';
import { Model } from '#framework/Model';
import { arrived } from '#helpers/arrivals';
import { roomFor } from '#helpers/bagRoom';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { ActionResultCheck } from '#network/ActionResultCheck';

type Requests = typeof city;
/**
 * Derived from the address table, so handlers get the message types of the name they are
 * registered under.
 */
type RequestOf<Name extends keyof Requests> =
  Requests[Name]['request'] extends MessageClass<infer Request> ? Request : never;
type ReplyOf<Name extends keyof Requests> =
  Requests[Name]['reply'] extends MessageClass<infer Reply> ? Reply : never;

/** Every request fires "<its name>Success" when it was granted. */
type Events = {
  /**
   * Just the purchase carries a value, which is why it is registered apart from `#on`, whose
   * events have no arguments.
   */
  [Name in keyof Requests as `${Name}Success`]: Name extends 'getCollegeShopBuy'
    ? [bought: ResourceValue[]]
    : [];
};

/** The support platform has no more places than this. */
const MOST_STATIONED = 16;

/**
 * The player's city: what the server last told about each part of it. A record is missing until it was asked for; its
 * times are those of its arrival, so read them with `secondsLeft`.
 */
export class CityModel extends Model<Events> {
  government?: GetTownInfoResponse;
  house?: GetHouseInfoResponse;
  support?: GetCheerInfoResponse;
  college?: GetCollegeInfoResponse;
  training?: GetMartialInfoResponse;
  drugstore?: GetPharmacyInfoResponse;
  blacksmith?: GetSmithyInfoResponse;
  trainingGround?: GetDrillInfoResponse;

  /**
   * Holds one kind of books, the one answered last; `#books` remembers the ids of the others.
   */
  collegeInfo?: GetTacticsInfoResponse;
  collegeShop?: AcademyShopInfoResponse;

  trainingInfo?: GetArtsInfoResponse;

  /**
   * Holds a single formation, the one asked for or upgraded last.
   */
  trainingGroundInfo?: GetDrillTemperInfoResponse;

  supportInfo?: GetPointHeroUpInfoResponse;

  blacksmithInfo?: GetSmithyRoomInfoResponse;

  drugstoreInfo?: GetPharmacyRoomInfoResponse;

  /** How many pieces were begun at each anvil and mould since the game started. */
  #begun = new Map<number, number>();

  /** The books that the college has told of. It tells one kind at a time. */
  #books = new Set<number>();

  hasLearnt(item: number): boolean {
    // Gathers books, drawings, anvils and moulds into one list of ids. A record not yet asked for
    // turns into the text "undefined" and then into NaN, which matches no real item. False can
    // therefore also mean that the record has not come yet.
    const { blacksmithInfo: forge, drugstoreInfo: seals } = this;
    return [
      ...this.#books,
      ...`${forge?.learnedDrawId},${seals?.learnedDrawId}`.split(',').map(Number),
      ...(forge?.tripodInfo.map(({ tripodId }) => tripodId) ?? []),
      ...(seals?.furnaceInfo.map(({ furnaceId }) => furnaceId) ?? []),
    ].includes(item);
  }

  override initialize(): void {
    // These calls register handlers and send nothing, so the records stay undefined until a
    // request is made.
    this.#openTown();
    this.#openCollege();
    this.#openBarracks();
    this.#openFormations();
    this.#openPlatform();
    this.#openForge();
    this.#openSealWorkshop();
  }

  // The town and its buildings

  doGetGovernment(): void {
    // Nothing is returned here: the answer lands in `government`, and `getGovernmentSuccess` tells
    // of it. The simple requests below work the same way with their own records.
    this.request(city.getGovernment);
  }
  doGetHouse(): void {
    this.request(city.getHouse);
  }
  doGetSupport(): void {
    this.request(city.getSupport);
  }
  doGetCollege(): void {
    this.request(city.getCollege);
  }
  doGetTraining(): void {
    this.request(city.getTraining);
  }
  doGetDrugstore(): void {
    this.request(city.getDrugstore);
  }
  doGetBlacksmith(): void {
    this.request(city.getBlacksmith);
  }
  doGetTrainingGround(): void {
    this.request(city.getTrainingGround);
  }

  /** `houseType` tells the houses apart, and is 0 for other buildings. */
  doGetUpgradeBuild(buildType: number, houseType: number): void {
    this.request(city.getUpgradeBuild, { buildType, houseType });
  }

  /** Spends one of the building's three items, 1 to 3, on its upgrade. */
  doGetQuickUpgradeBuild(item: number, buildType: number, houseType: number): void {
    this.request(city.getQuickUpgradeBuild, { item, buildType, houseType });
  }

  #openTown(): void {
    this.#on('getGovernment', (reply) => (this.government = reply));
    this.#on('getHouse', (reply) => (this.house = reply));
    this.#on('getSupport', (reply) => (this.support = reply));
    this.#on('getCollege', (reply) => (this.college = reply));
    this.#on('getTraining', (reply) => (this.training = reply));
    this.#on('getDrugstore', (reply) => (this.drugstore = reply));
    this.#on('getBlacksmith', (reply) => (this.blacksmith = reply));
    this.#on('getTrainingGround', (reply) => (this.trainingGround = reply));
    // Registered without `#on`, because this callback also has to deal with refusals.
    this.register(city.getUpgradeBuild, this.getUpgradeBuildCallback);
    this.#on('getQuickUpgradeBuild', (reply, { buildType, houseType }) => {
      LabelAlert.Show(text('city_acceleratecardusesuccess'));
      // The answer to this comes later, so the note below still works with the level known before.
      this.askFor(buildType);
      this.#noteUpgrade(buildType, houseType, reply.remainTime);
    });
  }

  /** Asks how a building is doing. */
  askFor(building: number): void {
    // A type that is not named here asks for nothing.
    if (building === Building.hall) this.doGetGovernment();
    else if (building === Building.houses) this.doGetHouse();
    else if (building === Building.platform) this.doGetSupport();
    else if (building === Building.college) this.doGetCollege();
    else if (building === Building.barracks) this.doGetTraining();
    else if (building === Building.sealWorkshop) this.doGetDrugstore();
    else if (building === Building.forge) this.doGetBlacksmith();
    else if (building === Building.formationGround) this.doGetTrainingGround();
  }

  /** The level of a building and the time of its upgrade. */
  levelOf(building: number, houseType = 0): { level: number; upgradeTime: number } | undefined {
    // Gives the stored record itself, not a copy, so callers can write a new time into it.
    // College, forge and seal workshop have no such record and give undefined.
    if (building === Building.hall) return this.government;
    if (building === Building.houses)
      return this.house?.houseInfo.find((house) => house.houseType === houseType);
    if (building === Building.platform) return this.support;
    if (building === Building.barracks) return this.training;
    return building === Building.formationGround ? this.trainingGround : undefined;
  }

  protected getUpgradeBuildCallback(
    reply: UpgradeBuildResponse,
    request?: RequestOf<'getUpgradeBuild'>,
  ): void {
    const { actionResult, remainTime } = reply;
    if (!ActionResultCheck.Check(actionResult, false, false)) {
      // A refusal because the builders are busy gets its own message; either way nothing is stored
      // and no event is fired.
      if (actionResult?.msg === BUSY_BUILDING) LabelAlert.Show(text('city_meanwhileupgradetips'));
      return;
    }
    const { buildType, houseType } = request!;
    const record = this.levelOf(buildType, houseType);
    if (record) {
      record.upgradeTime = remainTime;
      // The new time counts from now. With the old stamp, 600 seconds told to a record that came
      // 100 seconds ago would read as 500.
      arrived(record);
      this.#noteUpgrade(buildType, houseType, remainTime);
    }
    // Fired even when no record was found, as the upgrade was granted all the same.
    this.dispatchEvent('getUpgradeBuildSuccess');
  }

  /** The builders raise one thing at a time, so what they raised before is over. The hall counts for itself. */
  #noteUpgrade(buildType: number, houseType: number, upgradeTime: number): void {
    const { government } = this;
    const record = this.levelOf(buildType, houseType);
    // Without the town's record there is no list to correct, and the next full answer brings one.
    if (buildType === Building.hall || !record || !government) return;
    // The whole list is replaced, so a timer of an earlier upgrade does not go on counting beside
    // the new one.
    government.townBuildTime = [timerOf(buildType, houseType, { level: record.level, upgradeTime })];
  }

  // College

  /** The books of a kind, 1 to 6. */
  doGetCollegeInfo(tacticsType: number): void {
    this.request(city.getCollegeInfo, { tacticsType });
  }
  /** `action` is one of `BookAction`. */
  doGetCollegeInfoUpgrade(type: number, tacticsId: number, action: number): void {
    this.request(city.getCollegeInfoUpgrade, { type, tacticsId, action });
  }
  doGetCollegeShop(): void {
    this.request(city.getCollegeShop);
  }
  doGetCollegeShopBuy(bookId: number): void {
    this.request(city.getCollegeShopBuy, { bookId });
  }

  #openCollege(): void {
    this.#on('getCollegeInfo', (reply) => {
      this.collegeInfo = reply;
      // Collected across answers, because the next kind replaces `collegeInfo`.
      for (const { tacticsId } of reply.tacticsInfo) this.#books.add(tacticsId);
    });
    this.#on('getCollegeInfoUpgrade', (reply, request) => {
      const { collegeInfo } = this;
      const [changed] = reply.tacticsInfo;
      if (collegeInfo) {
        collegeInfo.attrAll = reply.attrAll ?? '';
        // The first book of the answer takes the place of the one asked about, and the others
        // stay. An answer without a book leaves the list as it was, though `attrAll` is still
        // taken over.
        collegeInfo.tacticsInfo = collegeInfo.tacticsInfo.map((book) =>
          changed && book.tacticsId === request.tacticsId ? changed : book,
        );
      }
    });
    this.#on('getCollegeShop', (reply) => (this.collegeShop = reply));
    this.onGranted(city.getCollegeShopBuy, this.getCollegeShopBuyCallback);
  }

  protected getCollegeShopBuyCallback(
    reply: AcademyShopBuyResponse,
    request?: RequestOf<'getCollegeShopBuy'>,
  ): void {
    const good = this.collegeShop?.shops.find(({ bookId }) => bookId === request?.bookId);
    // Counted up here, so the shop shows the purchase without being asked for again. If the shop
    // was not loaded, only the event follows.
    if (good) good.buyNum += 1;
    this.dispatchEvent('getCollegeShopBuySuccess', [reply.values]);
  }

  // Barracks

  doGetTrainingInfo(): void {
    this.request(city.getTrainingInfo);
  }
  doGetTrainingInfoUpgrade(artsId: number): void {
    this.request(city.getTrainingInfoUpgrade, { artsId });
  }

  #openBarracks(): void {
    this.#on('getTrainingInfo', (reply) => (this.trainingInfo = reply));
    this.#on('getTrainingInfoUpgrade', (reply) => {
      const { trainingInfo } = this;
      if (trainingInfo)
        trainingInfo.artsInfo = trainingInfo.artsInfo.map(
          (art) => reply.artsInfo.find(({ artsId }) => artsId === art.artsId) ?? art,
        );
    });
  }

  // Formation ground

  doGetTrainingGroundInfo(temperId: number): void {
    this.request(city.getTrainingGroundInfo, { temperId });
  }
  doGetTrainingGroundInfoUpgrade(temperId: number): void {
    this.request(city.getTrainingGroundInfoUpgrade, { temperId });
  }
  /** The formation that the team fights in from now on. */
  doGetTrainingGroundInfoArraying(temperId: number): void {
    this.request(city.getTrainingGroundInfoArraying, { temperId });
  }

  #openFormations(): void {
    this.#on('getTrainingGroundInfo', (reply) => (this.trainingGroundInfo = reply));
    this.#on('getTrainingGroundInfoUpgrade', (reply) => {
      this.trainingGroundInfo = reply;
    });
    // The answer itself is not read; the request tells which formation was chosen.
    this.#on('getTrainingGroundInfoArraying', (_reply, { temperId }) => {
      if (this.trainingGround) this.trainingGround.upTemper = temperId;
      if (this.trainingGroundInfo) this.trainingGroundInfo.isUp = 1;
    });
  }

  // Support platform

  doGetSupportInfo(): void {
    this.request(city.getSupportInfo);
  }
  /** `changeType` is one of `Stationing`. */
  doGetSupportInfoArraying(changeType: number, upPos: number, heroPid: number): void {
    this.request(city.getSupportInfoArraying, { changeType, upPos, heroPid });
  }

  #openPlatform(): void {
    this.#on('getSupportInfo', (reply) => (this.supportInfo = reply));
    this.#on('getSupportInfoArraying', (_reply, { changeType, heroPid }) => {
      if ((this.supportInfo?.pointHeroHeroInfo.length ?? 0) > MOST_STATIONED) return;
      const hero = DataManager.Heros.find(({ heroValue }) => heroValue?.pid === heroPid);
      // The hero list is kept outside this model, so the state is changed there by hand. Anything
      // but `Stationing.in` makes the hero idle.
      if (hero) hero.state = changeType === Stationing.in ? HeroState.Stationed : HeroState.Idle;
      this.doGetSupportInfo();
    });
  }

  // Forge

  /** `makeType` is one of `Practice`. */
  doGetBlacksmithUpgrade(makeType: number): void {
    this.request(city.getBlacksmithUpgrade, { makeType });
  }
  doGetBlacksmithInfo(): void {
    this.request(city.getBlacksmithInfo);
  }
  doGetBlacksmithMake(
    selectType: number,
    tripodId: number,
    itemId: number,
    drawItemId: number,
    makeNum: number,
  ): void {
    this.request(city.getBlacksmithMake, { selectType, tripodId, itemId, drawItemId, makeNum });
  }
  doGetBlacksmithReward(tripodId: number): void {
    this.request(city.getBlacksmithReward, { tripodId });
  }
  /** Finishes the job of a station at once: 1 in the forge, 2 in the seal workshop. */
  doGetMakeQuick(type: number, quickId: number): void {
    this.request(city.getMakeQuick, { type, quickId });
  }

  #openForge(): void {
    this.#on('getBlacksmithInfo', (reply) => (this.blacksmithInfo = reply));
    this.#on(
      'getBlacksmithUpgrade',
      (reply, { makeType }) => {
        notePractice(this.blacksmith, makeType, reply.remainTime);
      },
      () => this.doGetBlacksmith(),
    );
    this.#on('getBlacksmithMake', (reply, { tripodId, itemId, drawItemId, makeNum }) => {
      // Anvils and moulds share this map, so their ids must not overlap. A new job overwrites
      // whatever count was left.
      this.#begun.set(tripodId, makeNum);
      // `filter` builds a new array of the same station objects, so what `noteJob` writes reaches
      // the stored record.
      const stations = this.blacksmithInfo?.tripodInfo.filter((station) => station.tripodId === tripodId);
      noteJob(stations, { itemId, drawItemId, remainTime: reply.remainTime });
    });
    this.#on(
      'getBlacksmithReward',
      (reply, { tripodId }) => this.#showCollected(tripodId, reply.values),
      () => this.doGetBlacksmithInfo(),
    );
    this.#on(
      'getMakeQuick',
      () => {},
      ({ type }) => (type === 1 ? this.doGetBlacksmithInfo() : this.doGetDrugstoreInfo()),
    );
  }

  // Seal workshop

  /** `makeType` is one of `Practice`. */
  doGetDrugstoreUpgrade(makeType: number): void {
    this.request(city.getDrugstoreUpgrade, { makeType });
  }
  doGetDrugstoreInfo(): void {
    this.request(city.getDrugstoreInfo);
  }
  doGetDrugstoreMake(
    selectType: number,
    furnaceId: number,
    itemId: number,
    drawItemId: number,
    makeNum: number,
  ): void {
    this.request(city.getDrugstoreMake, { selectType, furnaceId, itemId, drawItemId, makeNum });
  }
  doGetDrugstoreReward(furnaceId: number): void {
    this.request(city.getDrugstoreReward, { furnaceId });
  }

  #openSealWorkshop(): void {
    this.#on('getDrugstoreInfo', (reply) => (this.drugstoreInfo = reply));
    this.#on(
      'getDrugstoreUpgrade',
      (reply, { makeType }) => {
        notePractice(this.drugstore, makeType, reply.remainTime);
      },
      () => this.doGetDrugstore(),
    );
    this.#on('getDrugstoreMake', (reply, { furnaceId, itemId, drawItemId, makeNum }) => {
      this.#begun.set(furnaceId, makeNum);
      // Works as in the forge: without a loaded record there are no stations, and `noteJob` does
      // nothing.
      const stations = this.drugstoreInfo?.furnaceInfo.filter((station) => station.furnaceId === furnaceId);
      noteJob(stations, { itemId, drawItemId, remainTime: reply.remainTime });
    });
    this.#on(
      'getDrugstoreReward',
      (reply, { furnaceId }) => this.#showCollected(furnaceId, reply.values),
      () => this.doGetDrugstoreInfo(),
    );
  }

  /** Tells of failures, too, unless the rest only waits for room in the bag. */
  #showCollected(station: number, values: ResourceValue[]): void {
    const made = values.reduce((sum, { num }) => sum + num, 0);
    // Of 10 begun, 7 collected leave 3. With room for each kind received, those 3 are told as
    // failures; with no room, they stay noted for the next collection. When nothing was made the
    // room test passes by itself, so all 10 count as failed. For a station with no noted job the
    // rest turns negative, and no failure is told.
    const rest = (this.#begun.get(station) ?? 0) - made;
    this.#begun.set(station, rest);
    const hasFailed = rest > 0 && values.every(({ bid }) => roomFor(bid) > 0);
    const words = hasFailed ? text('city_failures', made, rest) : text('mail_getreward');
    RewardPopup.Show(values, text('mail_get'), words);
  }

  /** What a granted request brings is stored, then told; `afterwards` asks for what else has changed by it. */
  #on<Name extends keyof Requests>(
    name: Name,
    store: (reply: ReplyOf<Name>, request: RequestOf<Name>) => unknown,
    afterwards?: (request: RequestOf<Name>) => void,
  ): void {
    this.onGranted(city[name] as RequestAddress, (reply, request) => {
      // The order matters: times are stamped before anything can read them, and the record is
      // stored before the event makes views draw it. Further requests come last.
      noteArrival(reply);
      store(reply as never, request as never);
      // The cast lets one event name stand for all those without arguments.
      this.dispatchEvent(`${name}Success` as 'getHouseSuccess');
      afterwards?.(request as never);
    });
  }
}

/** For popups and rows, which are made without it. */
export const cityModel = (): CityModel | undefined =>
  ModuleManager.getModuleByName('City')?.model as CityModel | undefined;

/** Houses, stations and running upgrades have times of their own. */
function noteArrival(reply: object): void {
  arrived(reply);
  // Reaches the answer and the entries of its arrays, but nothing nested deeper.
  for (const part of Object.values(reply)) if (Array.isArray(part)) part.forEach(arrived);
}

function timerOf(
  buildId: number,
  houseNo: number,
  { level, upgradeTime }: { level: number; upgradeTime: number },
): TownBuildTime {
  const timer = new TownBuildTime({ buildId, buildLevel: level, upgradeTime });
  // The house number is filled in for houses alone, as other buildings have none to tell apart.
  if (buildId === Building.houses) timer.houseNo = houseNo;
  arrived(timer);
  return timer;
}

function notePractice(
  workshop: { remainTime: number; makeType: number } | undefined,
  makeType: number,
  remainTime: number,
): void {
  if (!workshop) return;
  // Finishing sets the time to 0 whatever the answer says. Both values are written into the stored
  // workshop, so its other fields stay.
  Object.assign(workshop, { makeType, remainTime: makeType === Practice.finish ? 0 : remainTime });
  arrived(workshop);
}

function noteJob(
  stations: readonly object[] | undefined,
  job: { itemId: number; drawItemId: number; remainTime: number },
): void {
  for (const station of stations ?? []) {
    // Each station needs its own fresh stamp, since the job's time starts with this answer and not
    // with the record's.
    Object.assign(station, job);
    arrived(station);
  }
}
