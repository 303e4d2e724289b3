import JsonItemDirect from '../../tables/JsonItemDirect';
import JsonResBase from '../../tables/JsonResBase';
import { symbolsIn } from '../kit/symbols';

export default { ...symbolsIn(JsonItemDirect, 'head_icon'), ...symbolsIn(JsonResBase, 'head_icon') };
