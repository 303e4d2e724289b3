import type { RoleValue } from '#data/messages/common';

export interface ChatApis {
  model: {
    /** Turns the chat to a private conversation with this player; `openPrivateChat` shows it, too. */
    chatPrivate(partner: RoleValue): void;
    closeChatPrivate(characterId: number): void;
  };
}
