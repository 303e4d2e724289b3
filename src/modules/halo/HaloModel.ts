/*
 * Keeps the step on which the player stands and sends the three requests of the halo screen. A
 * granted answer sets the step before its event goes out, so listeners that read the model find
 * the new one. A blessing also puts up a load bar, which its callback takes down whether the
 * blessing was granted or not.
 */
import { GuidePopup } from '#controls/GuidePopup';
import { LoadBar1 } from '#controls/dialogs/LoadBar1';
import { halo } from '#data/addresses/halo';
import { FREE_BLESSING } from '#data/blessing';
import type {
  GenuineInfoResponse,
  GenuineStartResponse,
  GenuineTopResponse,
} from '#data/messages/modules/halo';
import { isGranted, Model } from '#framework/Model';
import { DataManager } from '#managers/DataManager';

interface Events {
  getHaloSuccesEvent: [];
  /** With the ids of the halos that were drawn. */
  getHaloStartSuccesEvent: [ids: number[]];
  getHaloStartTopSuccesEvent: [];
}

/** The guided blessing has been asked for. */
const ASKED = 13304;

/** On which step the player blesses, and the blessings. */
export class HaloModel extends Model<Events> {
  #star = 0;

  /** 0 until the server has told it. */
  get star(): number {
    return this.#star;
  }

  override initialize(): void {
    this.onGranted(halo.getHalo, this.getHaloCallback);
    // Not onGranted, because this callback has to see refusals as well: the bar must go then too,
    // and the guide may have to be hidden.
    this.register(halo.getHaloStart, this.getHaloStartCallback, () => LoadBar1.Hide());
    this.onGranted(halo.getHaloStartTop, this.getHaloStartTopCallback);
  }

  doGetHalo(): void {
    this.request(halo.getHalo);
  }
  protected getHaloCallback({ star }: GenuineInfoResponse): void {
    this.#star = star;
    this.dispatchEvent('getHaloSuccesEvent');
  }

  doGetHaloStart(num: 1 | 30): void {
    this.request(halo.getHaloStart, { num });
    LoadBar1.Show();
  }
  protected getHaloStartCallback(reply: GenuineStartResponse): void {
    LoadBar1.Hide();
    // With 0 here, blessingPrice in the view finds no free blessing any more and names the full
    // price.
    DataManager.userValue.ext_First[FREE_BLESSING] = 0;
    if (isGranted(reply)) {
      this.#star = reply.star;
      // The outer array is the list of arguments, so a listener receives all the ids as one array.
      this.dispatchEvent('getHaloStartSuccesEvent', [reply.values]);
    } else if (DataManager.userValue.step_point === ASKED) GuidePopup.Hide();
  }

  doGetHaloStartTop(): void {
    this.request(halo.getHaloStartTop);
  }
  protected getHaloStartTopCallback({ star }: GenuineTopResponse): void {
    this.#star = star;
    this.dispatchEvent('getHaloStartTopSuccesEvent');
  }
}
