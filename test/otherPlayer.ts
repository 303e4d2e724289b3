import type { RequestAddress } from '#data/addresses/address';
import type { Message, Values } from '#data/codec';
import { handlerOf } from '#server/core/handlers';
import type { Player, World } from '#server/core/state';
import { startNewPlayer } from '#server/players/newPlayer';

/** What the server answers to a request of this player, without the client's doing: as from another device. */
export const askAs = <Request extends Message, Reply extends Message>(
  player: Player,
  { dest, cmd }: RequestAddress<Request, Reply>,
  request: Values<Request>,
): Reply => handlerOf(dest, cmd)!.answer(request as never, player as never) as unknown as Reply;

/** Another real player on the same server. `ask` gives what the server answers to a request. */
export function otherPlayer(world: World, nickname: string) {
  const player = world.addPlayer();
  startNewPlayer(player, { nickname, sex: 1, role: 1 });
  const ask = <Request extends Message, Reply extends Message>(
    address: RequestAddress<Request, Reply>,
    request: Values<Request>,
  ): Reply => askAs(player, address, request);
  return { player, ask };
}
