import { digestOf, signatureOf } from '#data/signature';

export const EncodeHelper = {
  /** The token of a signed request: made from the texts of its fields, joined without separators. */
  SignKey: (text: string, second = ''): string => signatureOf(text + second),

  /** Hides a text that only has to be recognised again, such as the number of a device. */
  digest: digestOf,

  /** A new random id for this device. `crypto.randomUUID` is missing on pages opened without https. */
  generateUUID(): string {
    const bytes = crypto.getRandomValues(new Uint8Array(16));
    bytes[6] = (bytes[6]! & 0x0f) | 0x40;
    bytes[8] = (bytes[8]! & 0x3f) | 0x80;
    const hex = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
    return hex.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
  },
};
