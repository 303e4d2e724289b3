import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { settings } from './settings';

/** The text that signs another one. The server computes the same over what it received and compares. */
export const signatureOf = (text: string): string =>
  bytesToHex(hmac(sha256, utf8ToBytes(settings.signKey), utf8ToBytes(text)));

export const digestOf = (text: string): string => bytesToHex(sha256(utf8ToBytes(text)));
