/*
 * Hands on artifactStars from growth unchanged, so its rows are edited there.
 */
import { artifactStars } from '../growth';

export default artifactStars;
