/** A game server of the server list. */
interface GameServerInfo {
  /** Running number in the list. */
  readonly id: number;
  /** How the server itself and other players call it. */
  readonly serverId: string;
  readonly name: string;
  readonly host: string;
}

export interface LoginApis {
  model: {
    /** The server that the player has chosen; all empty before. */
    readonly channelData: GameServerInfo;
    getChannelByServerId(serverId: number | string): GameServerInfo | undefined;

    /** The account as the user centre has granted it, with what the channel's SDK says of it. */
    readonly accountValue: {
      readonly userid?: string;
      readonly privateKey?: string;
      readonly pId?: string;
      readonly pid?: string;
    };
    /** Ends the step that was under way; the player can try again. Fires "LoginFailure". */
    fail(): void;
    /** Signs the player's number. */
    onIsID(): string;

    // The channel's SDK has logged the player in
    initPlatformDeviceData(): void;
    channelParameters(userid: string, username: string, token: string, param?: string): void;
    doSDKHttpLogin(userid: string, username: string, token: string, param?: string): void;

    /** Sends what a player writes who is not in the game; fires "feedback_success_event" when it was taken. */
    doFeedback(serverId: string, type: number, desc: string, info?: string): void;
  };
  view: {
    /** Lets the player press the enter button again. */
    set isClick(ready: boolean);
  };
  controller: {
    /** Connects to the game server, logs in and enters with the character: the road back after a lost connection. */
    requestLoginSocket(): void;
    /** Enters with the character that `DataManager.characterId` names. */
    requestEnterGame(): void;
    /** The character was just created. */
    isCreate: boolean;
    /** Something was sent on the way into the game: without an answer the player is told and may try again. */
    awaitAnswer(): void;
  };
}
