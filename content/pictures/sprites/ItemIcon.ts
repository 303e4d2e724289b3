/*
 * Merges what symbolsIn makes of seven tables, by their `head_icon` column, into one set.
 */
import JsonArtifact from '../../tables/JsonArtifact';
import JsonFushiNew from '../../tables/JsonFushiNew';
import JsonItemDirect from '../../tables/JsonItemDirect';
import JsonPetgod from '../../tables/JsonPetgod';
import JsonResBase from '../../tables/JsonResBase';
import JsonTreasure from '../../tables/JsonTreasure';
import JsonZhenQi from '../../tables/JsonZhenQi';
import { symbolsIn } from '../kit/symbols';

/**
 * Later spreads win: when two tables yield the same name, the entry from the lower one stays, so
 * order matters.
 */
export default {
  ...symbolsIn(JsonResBase, 'head_icon'),
  ...symbolsIn(JsonItemDirect, 'head_icon'),
  ...symbolsIn(JsonArtifact, 'head_icon'),
  ...symbolsIn(JsonTreasure, 'head_icon'),
  ...symbolsIn(JsonZhenQi, 'head_icon'),
  ...symbolsIn(JsonFushiNew, 'head_icon'),
  ...symbolsIn(JsonPetgod, 'head_icon'),
};
