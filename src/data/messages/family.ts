// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, messageClass } from '../codec';

export interface FamilyApplyRequest extends Message {
  pid: number;
  type: number;
}
export const FamilyApplyRequest = /* @__PURE__ */ messageClass<FamilyApplyRequest>(
  'com.data.vo.family.FamilyApplyRequest',
  '!pid !type',
);
