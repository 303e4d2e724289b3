import type { TableRow, TextKey } from '#data/content';
import type { ResourceValue } from '#data/messages/common';
import {
  AttackState,
  type Collected,
  type RivalSite,
  type SiteMessages,
  type SitesInfo,
  Way,
} from '#data/sites';
import { Model } from '#framework/Model';
import { arrived } from '#helpers/arrivals';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

type Ending<Prefix extends string> = TextKey extends infer Key
  ? Key extends `${Prefix}_${infer Rest}`
    ? Rest
    : never
  : never;
/** What the texts of altars and of veins end with where both have one. */
type SharedText = Ending<'granary'> & Ending<'newmine'>;

interface Events {
  changed: [];
  raided: [values: ResourceValue[]];
  collected: [values: ResourceValue[]];
}

/** What a raid brings, and the site that it comes from. */
export interface Prize {
  pid: number;
  values: ResourceValue[];
}

/** Six sites, of which one is the player's own. Altars and veins add what tells them apart. */
export abstract class SitesModel extends Model<Events> {
  abstract readonly messages: SiteMessages;
  abstract readonly table: 'JsonGranary' | 'JsonMine';
  abstract readonly prefix: 'granary' | 'newmine';
  /** What is called differently: to choose a kind, to build it, that there is no site at all, and no build left today. */
  abstract readonly texts: Record<'choose' | 'build' | 'nothing' | 'noBuilds', TextKey>;
  /** Counts the builds that are left. */
  abstract readonly slot: number;

  info: SitesInfo | undefined;
  /** The own site was asked for; until the server has told what is there now, it can't be again. */
  isCollecting = false;

  override initialize(): void {
    const { info, refresh, build, collect, speedUp } = this.messages;
    this.onGranted(info, this.onInfo, () => (this.isCollecting = false));
    this.onGranted(refresh, this.onRivals);
    this.onGranted(build, this.ask);
    this.onGranted(collect, this.onCollected, () => (this.isCollecting = false));
    this.onGranted(speedUp, this.ask);
  }

  text(ending: SharedText): string {
    return text(`${this.prefix}_${ending}`);
  }

  rowOf(kind: number): TableRow<'JsonGranary'> | undefined {
    return DataManager.getJsonItem(this.table, kind);
  }

  /** What a site of this kind looks like. */
  abstract pictureOf(kind: number): string;

  ask(): void {
    this.request(this.messages.info);
  }
  protected onInfo(info: SitesInfo): void {
    this.isCollecting = false;
    DataManager.userValue.ext_icon[this.slot] = info.buildsLeft;
    this.info = info;
    arrived(info);
    this.dispatchEvent('changed');
  }

  askForRivals(): void {
    this.request(this.messages.refresh);
  }
  protected onRivals({ rivals }: Pick<SitesInfo, 'rivals'>): void {
    if (!this.info) return;
    this.info.rivals = rivals;
    this.dispatchEvent('changed');
  }

  build(kind: number, way: number = Way.chosen): void {
    this.request(this.messages.build, { way, kind });
  }
  speedUp(): void {
    this.request(this.messages.speedUp);
  }

  /** Why the site can't be raided now. */
  refusalOf({ attackState }: RivalSite): string | undefined {
    if (!this.info?.attactNum) return this.text('notattacknumber');
    return attackState === AttackState.open ? undefined : this.text('dontattack');
  }
  abstract raid(site: RivalSite): void;
  /** Others have changed something meanwhile. */
  protected lookAround(): void {
    this.ask();
    this.askForRivals();
  }
  /** A raid is over; without a prize it has failed. */
  protected endRaid(prize: Prize | undefined): void {
    for (const site of this.info?.rivals ?? [])
      if (site.pid === prize?.pid) site.attackState = AttackState.raided;
    this.dispatchEvent('raided', [prize?.values ?? []]);
  }

  collect(): void {
    this.isCollecting = true;
    this.request(this.messages.collect);
  }
  protected onCollected({ values }: Collected): void {
    this.ask();
    this.dispatchEvent('collected', [values]);
  }
}
