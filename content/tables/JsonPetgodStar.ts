/*
 * Passes on the star table of mounts, built in growth, unchanged.
 */
import { mountStars } from '../growth';

export default mountStars;
