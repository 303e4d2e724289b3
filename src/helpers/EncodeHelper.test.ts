/*
 * Checks request signatures against an HMAC-SHA256 computed independently by Node, and the form
 * and uniqueness of generated device ids.
 */
import { createHmac } from 'node:crypto';
import { expect, it } from 'vitest';
import { settings } from '#data/settings';
import { EncodeHelper } from './EncodeHelper';

it('signs texts so that any server with the key can check them', () => {
  const expected = createHmac('sha256', settings.signKey).update('刘备1203,1|1187,4').digest('hex');
  expect(EncodeHelper.SignKey('刘备', '1203,1|1187,4')).toBe(expected);
});

it('makes a new device id each time', () => {
  // The fixed 4 marks a random UUID, and 8, 9, a or b its variant.
  const form = /^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/;
  const ids = Array.from({ length: 20 }, EncodeHelper.generateUUID);
  expect(ids.every((id) => form.test(id))).toBe(true);
  expect(new Set(ids).size).toBe(20);
});
