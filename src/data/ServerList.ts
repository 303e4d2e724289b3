/** What the server-list endpoint answers; nothing of it is sure until it was read with care. */
export interface ServerList {
  dataset: {
    /** Base address of all resources. */
    datapath?: string;
    /** Names the resource manifest. */
    version?: string | number;
    prehost?: string;
    chargeurl?: string;
    pay?: boolean | number;
    vip?: boolean | number;
    skip?: boolean | number;
    /** Servers in one group of the server choice. */
    serrange?: number;
    isfeeback?: boolean | number;
    /** Shows a debug button in the head-up bar. */
    debug?: boolean | number;
    data?: GameServer[];
  };
}

export interface GameServer {
  /** Running number, by which servers are grouped. */
  id: number;
  serverid: number | string;
  name: string;
  host: string;
  port: number;
  chatport: number;
  /** Port of the user centre. */
  ucport: number;
  /** 1 marks the new server, chosen for players who have none yet. */
  flag: number;
}
