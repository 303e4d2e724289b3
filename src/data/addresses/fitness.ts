/*
 * Holds a read and a costing upgrade, both with an empty body and a FitnessResponse in reply.
 */
import { FitnessResponse } from '../messages/modules/fitness';
import { Empty, named, request } from './address';

export const fitness = named({
  fitness: request(16, 1, Empty, FitnessResponse),
  fitnessUpgrade: request(16, 2, Empty, FitnessResponse, { costs: true }),
});
