/*
 * Fills this table through the shared refining builder, called with 19040.
 */
import { refining } from '../growth';

export default refining(19040);
