export interface LoginApis {
  controller: {
    /** Connects to the game server, logs in and enters with the character: the road back after a lost connection. */
    requestLoginSocket(): void;
  };
}
