import { HeroFightSelectPopup } from '#controls/HeroFightSelectPopup';
import { SitesModel } from '#controls/sites/SitesModel';
import { newMine } from '#data/addresses/newMine';
import type { RandomSelectVeinResponse } from '#data/messages/modules/newMine';
import { type Raided, type RivalSite, veins } from '#data/sites';
import { Slot } from '#data/Slot';
import { speaker } from '#framework/speaker';
import { BattleHelper } from '#helpers/BattleHelper';
import { EncodeHelper } from '#helpers/EncodeHelper';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';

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
  #prize: { pid: number | undefined; values: Raided['values'] } | undefined;

  override initialize(): void {
    super.initialize();
    this.onGranted(newMine.getNewMineRandom, this.onDrawn);
  }

  override pictureOf(kind: number): string {
    return `images/Sites/vein_${kind}.png`;
  }

  /** Of the next draw, in gold. */
  get drawPrice(): number {
    const { info: price } = DataManager.getJsonItem('JsonConsumeItem', DRAW) ?? {};
    return this.info?.refreshFreeNum ? 0 : (ResourceHelper.itemStrToValueAtOnce(price)?.num ?? 0);
  }
  draw(): void {
    this.request(newMine.getNewMineRandom);
  }
  protected onDrawn({ veinType }: RandomSelectVeinResponse): void {
    if (!this.info) return;
    speaker.toast(text('newmine_randomselectionsuccess'));
    this.info.drawnKind = veinType;
    this.info.refreshFreeNum = Math.max(0, (this.info.refreshFreeNum ?? 0) - 1);
    this.dispatchEvent('changed');
  }

  override raid({ pid }: RivalSite): void {
    HeroFightSelectPopup.Show(undefined, this, (heroes) => {
      const cpid = BattleHelper.getFightHeroListStr(heroes);
      const signed = { pid, cpid, token: EncodeHelper.SignKey(`${pid}${cpid}`) };
      this.request(this.messages.raid, signed);
    });
  }

  /** The outcome is known when the fight is over. */
  protected override onRaided({ values }: Raided, request?: { pid: number }): void {
    this.#prize = { pid: request?.pid, values };
    GlobalModel.instance.once('battleFinish', this, this.onFought);
  }

  protected onFought(won: boolean): void {
    if (won && this.#prize) this.win(this.#prize.pid, this.#prize.values);
    else this.ask();
  }
}
