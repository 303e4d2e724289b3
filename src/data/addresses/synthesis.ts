/*
 * Binds three commands of destination 9, for a single synthesis, a batch and a decomposition.
 */
import {
  SynthesisBatchRequest,
  SynthesisBatchResponse,
  SynthesisDecomRequest,
  SynthesisDecomResponse,
  SynthesisRequest,
  SynthesisResponse,
} from '../messages/modules/synthesis';
import { named, request } from './address';

/**
 * There is no read here: each row is marked as costing and leaves the bar off.
 */
export const synthesis = named({
  synthesis: request(9, 1, SynthesisRequest, SynthesisResponse, { bar: false, costs: true }),
  synthesisbatch: request(9, 2, SynthesisBatchRequest, SynthesisBatchResponse, { bar: false, costs: true }),
  synthesisrecast: request(9, 3, SynthesisDecomRequest, SynthesisDecomResponse, { bar: false, costs: true }),
});
