// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue } from '../common';

/**
 * No field is listed in Optional, yet token is declared with ?, so the type alone does not report
 * a request built without it, although the descriptor marks it with !.
 */
export interface SynthesisBatchRequest extends Message {
  quality: number;
  type: number;
  num: number;
  token?: string;
}
export const SynthesisBatchRequest = /* @__PURE__ */ messageClass<SynthesisBatchRequest>(
  'com.modules.synthesis.data.vo.SynthesisBatchRequest',
  '!quality !type !num !token$',
);

/**
 * The batch answer holds ids in arrays (* in the descriptor), where SynthesisResponse has single
 * heroId, equipId and stoneId numbers. heroQualification stays one number for the whole batch.
 */
export interface SynthesisBatchResponse extends Message, Optional<'heroQualification'> {
  actionResult?: ActionResult;
  heroIds: number[];
  equipIds: number[];
  heroQualification: number;
  stoneIds: number[];
  deletePids: number[];
}
export const SynthesisBatchResponse = /* @__PURE__ */ messageClass<SynthesisBatchResponse>(
  'com.modules.synthesis.data.vo.SynthesisBatchResponse',
  '!actionResult@ *heroIds *equipIds heroQualification *stoneIds *deletePids',
  () => [ActionResult],
);

export interface SynthesisDecomRequest extends Message {
  /**
   * One string, not a number array like deletePids in the batch response, so several ids have to
   * be joined before they are assigned.
   */
  pids?: string;
  type: number;
  token?: string;
}
export const SynthesisDecomRequest = /* @__PURE__ */ messageClass<SynthesisDecomRequest>(
  'com.modules.synthesis.data.vo.SynthesisDecomRequest',
  '!pids$ !type !token$',
);

export interface SynthesisDecomResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const SynthesisDecomResponse = /* @__PURE__ */ messageClass<SynthesisDecomResponse>(
  'com.modules.synthesis.data.vo.SynthesisDecomResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * Has the same fields as SynthesisDecomRequest, so TypeScript accepts either one where the other
 * is expected. Only the qualified name given to messageClass tells the two apart.
 */
export interface SynthesisRequest extends Message {
  pids?: string;
  type: number;
  token?: string;
}
export const SynthesisRequest = /* @__PURE__ */ messageClass<SynthesisRequest>(
  'com.modules.synthesis.data.vo.SynthesisRequest',
  '!pids$ !type !token$',
);

export interface SynthesisResponse extends Message, Optional<'heroId' | 'equipId' | 'heroQualification' | 'stoneId'> {
  actionResult?: ActionResult;
  heroId: number;
  equipId: number;
  heroQualification: number;
  stoneId: number;
}
/**
 * The PURE mark lets a bundler drop this call when nothing uses the class.
 */
export const SynthesisResponse = /* @__PURE__ */ messageClass<SynthesisResponse>(
  'com.modules.synthesis.data.vo.SynthesisResponse',
  '!actionResult@ heroId equipId heroQualification stoneId',
  () => [ActionResult],
);
