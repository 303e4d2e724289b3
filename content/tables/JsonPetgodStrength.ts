/*
 * Builds the mounts' level table with the 19040 that JsonPetgodRefine also passes.
 */
import { mountLevels } from '../growth';

export default mountLevels(19040);
