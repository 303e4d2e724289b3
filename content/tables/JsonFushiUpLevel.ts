/*
 * Takes the whole table from `levels`, which gets only the number 19012.
 */
import { levels } from '../growth';

export default levels(19012);
