import { randomInt } from 'node:crypto';
import { settings } from '#data/settings';
import { digestOf, signatureOf } from '#data/signature';
import { now } from '../core/clock';
import { route } from '../core/http';
import { badSignature, granted, refusal } from './userCentre';
import { addAccount, findAccount, newKey } from './userCentreAccounts';

const COUNTRY = '+86';
const VALID_FOR = 5 * 60;
const TRIES = 5;

/** Codes on their way, by phone number. */
const codes = new Map<string, { code: string; until: number; tries: number }>();

const tokenOf = (phone: string, code: string): string =>
  signatureOf(`${COUNTRY}${phone}&${code}&${settings.loginKey}`);

const phoneFields = ['phone_num', 'verification_code', 'is_check', 'token'] as const;

route(
  'post',
  '/api/ub_dev/normalPhoneSendSMS',
  phoneFields,
  ({ phone_num: phone, verification_code: typed, token }) => {
    if (token !== tokenOf(phone, typed)) return badSignature;
    for (const [other, { until }] of codes) if (until < now()) codes.delete(other);
    const code = String(randomInt(1e5, 1e6));
    codes.set(phone, { code, until: now() + VALID_FOR, tries: TRIES });
    // Nobody here sends text messages: whoever runs the server reads the code out.
    console.info(`The code for ${phone} is ${code}`);
    return { result: 1, msg: '' };
  },
);

route(
  'post',
  '/api/ub_dev/normalPhoneLogin',
  phoneFields,
  ({ phone_num: phone, verification_code: code, is_check: check, token }, { world }) => {
    const known = findAccount(world, { phone });
    if (check === '2') {
      if (!known?.phoneToken || known.phoneToken !== digestOf(token))
        return refusal('登录已过期，请重新获取验证码');
    } else {
      if (token !== tokenOf(phone, code)) return badSignature;
      if (!isRight(phone, code)) return refusal('验证码错误或已过期');
    }
    const account = known ?? addAccount(world, COUNTRY + phone, { phone });
    const ptoken = newKey();
    account.phoneToken = digestOf(ptoken);
    return granted(account, { ptoken });
  },
);

/** A code serves once, and a few wrong tries end it. */
function isRight(phone: string, typed: string): boolean {
  const sent = codes.get(phone);
  if (!sent || now() > sent.until) return false;
  const right = sent.code === typed;
  sent.tries -= 1;
  if (right || sent.tries === 0) codes.delete(phone);
  return right;
}
