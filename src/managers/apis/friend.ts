export interface FriendApis {
  model: {
    /** Asks for the friends; the handler hears whether this player is one of them. */
    askWhetherFriend(id: number, told: (isFriend: boolean) => void): void;
  };
}
