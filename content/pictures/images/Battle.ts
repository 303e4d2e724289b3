import { symbol } from '../kit/signs';
export default { vs: symbol('crossed-swords', 40) };
