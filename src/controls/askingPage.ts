import type { RequestAddress } from '#data/addresses/address';
import type { Message, Request as Complete } from '#data/codec';
import type { TextKey } from '#data/content';
import type { ResourceValue } from '#data/messages/common';
import { Node } from '#engine/Node';
import type { Made, View, ViewClass } from '#engine/View';
import type { Model } from '#framework/Model';
import { text } from '#helpers/text';
import { partOf } from '#helpers/parts';
import { GlobalModel } from '#managers/GlobalModel';
import { keepAsking } from './Popup';
import { RewardPopup } from './rewards/RewardPopup';

/** Known words, or the name of what they are about. */
export type Title = TextKey | { name?: string };

/** What follows when the server has granted something. */
export interface Granted<Info, Reply> {
  /** Writes into what is shown what has changed. Without it the page asks anew. */
  change?: (info: Info, reply: Reply) => void;
  /** The title and the text above rewards; without them the page shows these in its own way. */
  rewards?: readonly [title: Title, text: TextKey];
  /** Runs when the server has refused it, for whoever has something to take back. */
  refused?: () => void;
}

export interface AskingPage<Info = unknown> extends View {
  /** What the server says. Setting it draws the page. */
  Data: Info;
  model: Model;
  /** What the question says, where it says anything. */
  wish(): object;
  /** Asks for it. It does so by itself whenever it comes on display and after gains; call it when a time is over. */
  ask(): void;
  /** Takes what the server says. Override it for what follows from that beside the drawing. */
  take(info: Info): void;
  /** Asks the server to do something. */
  act<Request extends Message, Reply extends Message & { values?: ResourceValue[] }>(
    address: RequestAddress<Request, Reply>,
    wish: Complete<Request>,
    granted?: Granted<Info, Reply>,
  ): void;
  /** Fires "close", for whoever shows it. Its `BtnClose` does so, if it has one. */
  close(): void;
}

/** Above the rewards of whatever has none for them. */
const ANY_REWARDS = ['puList_hqjl', 'puList_jl'] as const;

/**
 * The base of a page that shows the answer to one request:
 *
 *     export default class UnionShopPopup extends askingPage(unionJoin.familyShopInfoReq, viewOf(…)) {
 */
export function askingPage<Info extends Message, B extends ViewClass>(
  info: RequestAddress<Message, Info>,
  Base: B,
): (new (made: Made) => InstanceType<B> & AskingPage<Info>) & Pick<typeof View, 'create'> {
  class Page extends (Base as unknown as ViewClass<AskingPage<Info>>) {
    /** Until the first answer it takes all taps but that on the way back: there is nothing yet to act on. */
    #cover = Object.assign(new Node(), { left: 0, right: 0, top: 0, bottom: 0, tappable: true });

    constructor(made: Made) {
      super(made);
      keepAsking(this, this.ask);
      this.hear(GlobalModel.instance, 'gained', this.ask);
      this.addChild(this.#cover);
      const back = partOf(this, 'BtnClose');
      if (back) this.addChild(back).addEventListener('click', this, this.close);
    }

    override wish(): object {
      return {};
    }

    override ask(): void {
      this.model.askServer(info, this.wish(), (reply) => {
        if (this.stage) this.take(reply);
      });
    }

    override take(reply: Info): void {
      this.#cover.removeSelf();
      this.Data = reply;
    }

    override act: AskingPage<Info>['act'] = (address, wish, { change, rewards, refused } = {}) => {
      const { Data: shown } = this;
      this.model.askServer(
        address,
        wish,
        (reply) => {
          // Who has turned to another page meanwhile reads of the rewards, too.
          const [title, above] = rewards ?? ANY_REWARDS;
          if (reply.values?.length && (rewards || !this.stage))
            RewardPopup.Show(
              reply.values,
              typeof title === 'string' ? text(title) : (title.name ?? ''),
              text(above),
            );
          if (!this.stage) return;
          // What was renewed on the way doesn't know of it: the change is shown where it was made until a newer answer comes.
          const isRenewed = this.Data !== shown;
          change?.(shown, reply);
          if (change) this.take(shown);
          if (!change || isRenewed) this.ask();
        },
        refused,
      );
    };

    override close(): void {
      this.dispatchEvent('close');
    }
  }
  return Page as never;
}
