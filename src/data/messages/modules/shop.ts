// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';

export interface ShopItemValue extends Message, Optional<'id' | 'bnum'> {
  id: number;
  bnum: number;
}
export const ShopItemValue = /* @__PURE__ */ messageClass<ShopItemValue>(
  'com.modules.shop.data.vo.ShopItemValue',
  'id bnum',
);

export interface ShopValue extends Message, Optional<'type'> {
  type: number;
  items: ShopItemValue[];
}
export const ShopValue = /* @__PURE__ */ messageClass<ShopValue>(
  'com.modules.shop.data.vo.ShopValue',
  'type *items@',
  () => [ShopItemValue],
);
