/*
 * Adds raids and drawn kinds to what SitesModel does for sites. A draw goes out as a request, and
 * its answer is written into the info already held, after which 'changed' tells the listeners. A
 * raid goes through the fight request, which keeps the prize from the beginning of the fight until
 * its end.
 */
import { FightRequest } from '#controls/FightRequest';
import { type Prize, SitesModel } from '#controls/sites/SitesModel';
import { newMine } from '#data/addresses/newMine';
import type { RandomSelectVeinResponse } from '#data/messages/modules/newMine';
import { type RivalSite, veins } from '#data/sites';
import { Slot } from '#data/Slot';
import { speaker } from '#framework/speaker';
import { amountAt } from '#helpers/prices';
import { text } from '#helpers/text';

/** The price of a draw. */
const DRAW = 7102;

/** Mining veins. They are fought for, and their kind can be drawn. */
export class NewMineModel extends SitesModel {
  readonly messages = veins;
  readonly table = 'JsonMine';
  readonly prefix = 'newmine';
  readonly slot = Slot.veinMining;
  readonly texts = {
    choose: 'newmine_directexploitation',
    build: 'newmine_exploitation',
    nothing: 'newmine_nonenewmine',
    noBuilds: 'newmine_noneexploitationtimes',
  } as const;
  /** What the fight that is under way is for. */
  #prize: Prize | undefined;
  #fight = new FightRequest(this, veins.raid, {
    signed: ({ pid }, cpid) => [pid, cpid],
    refused: () => this.lookAround(),
    // The prize comes with the beginning of the fight, before anybody has won, so it is put by
    // until the end.
    begun: ({ values }, request) => (this.#prize = { pid: request?.pid ?? 0, values }),
    // A lost fight ends the raid as well, but with no prize.
    over: (won) => this.endRaid(won ? this.#prize : undefined),
  });

  override initialize(): void {
    super.initialize();
    this.onGranted(newMine.getNewMineRandom, this.onDrawn);
  }

  override pictureOf(kind: number): string {
    return `images/Sites/vein_${kind}.png`;
  }

  /** Of the next draw, in gold. */
  get drawPrice(): number {
    // Free draws go first. With none left, or before the info is there, the table's price holds.
    return this.info?.refreshFreeNum ? 0 : amountAt(DRAW);
  }
  draw(): void {
    this.request(newMine.getNewMineRandom);
  }
  protected onDrawn({ veinType }: RandomSelectVeinResponse): void {
    if (!this.info) return;
    speaker.toast(text('newmine_randomselectionsuccess'));
    this.info.drawnKind = veinType;
    // Counted here without asking for the info again: 3 becomes 2, while 0 or a missing count
    // stays 0 after a paid draw.
    this.info.refreshFreeNum = Math.max(0, (this.info.refreshFreeNum ?? 0) - 1);
    // Sent last, so that listeners find the new kind and the new count.
    this.dispatchEvent('changed');
  }

  override raid({ pid }: RivalSite): void {
    this.#fight.send({ pid });
  }
}
