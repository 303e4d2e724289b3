import { heroQueries } from './data/heroes';
import { itemQueries } from './data/items';
import { mapQueries } from './data/map';
import { store } from './data/store';
import { tableQueries } from './data/tables';
import { teamQueries } from './data/teams';

/** All that the running game knows: tables and texts, the player's records, and the questions that screens ask them. */
export const DataManager = Object.assign(store, {
  ...tableQueries,
  ...heroQueries,
  ...teamQueries,
  ...itemQueries,
  ...mapQueries,
});
