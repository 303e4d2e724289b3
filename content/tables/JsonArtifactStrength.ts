/*
 * Takes its rows from artifactLevels in growth, called with 19017.
 */
import { artifactLevels } from '../growth';

export default artifactLevels(19017);
