/*
 * Handles two kinds of red envelopes. Shared ones come as a list, kept as `redBag` on the model;
 * opening one updates its record there, asks for the list again and announces the gain. Fallen
 * ones are passed straight to listeners and opened by their own request.
 */
import { global } from '#data/addresses/global';
import type { ServerRedGiftGetResponse } from '#data/messages/player';
import type { ServerRedGiftGetRequest } from '#data/messages/red';
import { isGranted } from '#framework/Model';
import { keep, model, onGranted } from './model';
import { signed } from './signed';

/** Red envelopes: those that all players of a server may open, and those that fall over the home screen. */
export const envelopes = {
  doRedBag(): void {
    model.request(global.redBag);
  },
  doRedBagReceive(redgiftPid: number): void {
    model.request(global.redBagReceive, { redgiftPid });
  },
  redBagReceiveCallback(reply: ServerRedGiftGetResponse, request?: ServerRedGiftGetRequest): void {
    // A refused reply changes nothing: no record, no new list, no event.
    if (!isGranted(reply)) return;
    const { giftStatus, remainTime } = reply;
    // The list may not have arrived yet; then there is no record to update and the rest still
    // runs.
    for (const envelope of model.redBag?.redValues ?? [])
      if (envelope.redgiftPid === request?.redgiftPid) Object.assign(envelope, { giftStatus, remainTime });
    envelopes.doRedBag();
    model.dispatchEvent('redBagReceiveSuccessEvent', [reply.values]);
  },
  /** Opens a fallen envelope; what it holds came with its push. */
  doGetPushRedRew(characterId: number, redId: number): void {
    model.request(global.dropRedGet, { characterId, redId, token: signed(characterId, redId) });
  },
};

export function openEnvelopes(): void {
  keep(global.redBag, 'redBag', 'redBagSuccessEvent');
  model.register(global.redBagReceive, envelopes.redBagReceiveCallback);
  // The push serves only as a signal: `doRedBag` takes no arguments and fetches the list.
  model.register(global.pushServerRedGift, envelopes.doRedBag);
  model.register(global.pushDropRed, (envelope) => model.dispatchEvent('pushRedEvent', [envelope]));
  onGranted(global.dropRedGet, () => {});
}
