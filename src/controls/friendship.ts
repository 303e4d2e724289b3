import type { Button } from '#engine/Button';
import { text } from '#helpers/text';
import { ModuleManager } from '#managers/ModuleManager';

/** For the button that asks a player for friendship: a friend isn't asked again. */
export async function offerFriendship(button: Button, id: number): Promise<void> {
  offer(button, id, false);
  await ModuleManager.registerModule('Friend');
  ModuleManager.getModelByName('Friend')?.askWhetherFriend(id, (isFriend) => {
    // Meanwhile the card may show somebody else.
    if (offered.get(button) === id) offer(button, id, isFriend);
  });
}

const offered = new WeakMap<Button, number>();

function offer(button: Button, id: number, isFriend: boolean): void {
  offered.set(button, id);
  button.label = text(isFriend ? 'friend_isfriend' : 'friend_addfriend');
  button.disabled = isFriend;
}
