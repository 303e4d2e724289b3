/*
 * Adds a bar of chests to a turntable page and lets the player look into them and claim them. Each
 * commitData gives the bar the count of turns and the state of the chests. The bar answers with a
 * position, which lookInto turns into a chest and a popup; closing that with a claim leads to
 * openChest.
 */
import { MilestoneBar } from '#controls/rewards/MilestoneBar';
import { RewardDisplayPopup } from '#controls/rewards/RewardDisplayPopup';
import { ClaimState } from '#data/ClaimState';
import { view } from '#engine/layout';
import type { ViewClass } from '#engine/View';
import { text } from '#helpers/text';
import { BELOW, type Info, type Kind, turntable, type TurntablePage } from './turntable';

/** What so many turns bring. */
export interface Chest {
  /**
   * Names the chest to the server when it is claimed.
   */
  id: number;
  /** How many it takes. */
  pro: number;
  state: number;
  rewards?: string;
}
interface ChestInfo extends Info {
  proValues: readonly Chest[];
}

interface Members {
  PorValue: MilestoneBar;
  openChest(chest: Chest): void;
}

/** A turntable whose turns are counted, as `made` tells: they open chests. */
export function chestTurntable<I extends ChestInfo>(
  kind: Kind<I>,
  made: (info: I) => number,
): ViewClass<TurntablePage<I> & Members> {
  const Base = turntable(kind, view('PorValue', MilestoneBar, { x: 2, y: BELOW }));

  class ChestTurntable extends (Base as unknown as ViewClass<TurntablePage<I> & Members>) {
    override initEvent(): void {
      super.initEvent();
      this.PorValue.addEventListener('look', this, this.lookInto);
    }

    override commitData(): void {
      super.commitData();
      this.PorValue.Data = {
        done: made(this.Data),
        chests: this.Data.proValues.map(({ pro, state }) => ({ at: pro, state })),
        captions: ['', text('puList_lq'), text('puList_ylq')],
      };
    }

    protected lookInto(at: number): void {
      // The bar got its chests in the order of proValues, so its position fits here.
      const chest = this.Data.proValues[at]!;
      RewardDisplayPopup.Show({
        title: text('puList_jdjl'),
        state: chest.state,
        rewards: chest.rewards ?? '',
        text: text('puList_yaocishuhd', chest.pro),
        captions: [text('puList_wdc'), text('puList_lq'), text('puList_ylq')],
        closed: (claims) => claims && this.openChest(chest),
      });
    }

    override openChest(chest: Chest): void {
      // Chests are claimed at the address of the turns; type 2 goes with the id of a chest.
      this.claim(kind.turn, { type: 2, num: chest.id } as never, {
        title: 'puList_hqjl',
        // Changes the chest in place, so openChest needs the object from Data and not a copy.
        change: () => (chest.state = ClaimState.claimed),
      });
    }
  }
  return ChestTurntable as never;
}
