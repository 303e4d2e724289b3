import { arena } from './addresses/arena';

/** Every address, for the server and for tests. Client code imports its module's own table, to load no other. */
export const addresses = { arena };
