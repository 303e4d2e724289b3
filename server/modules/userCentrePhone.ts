import { randomInt } from 'node:crypto';
import { settings } from '#data/settings';
import { digestOf, signatureOf } from '#data/signature';
import { now } from '../core/clock';
import { route } from '../core/http';
import { log } from '../core/log';
import { badSignature, granted, refusal, register } from './userCentre';
import { type Account, findAccount, newKey } from './userCentreAccounts';

const COUNTRY = '+86';
const VALID_FOR = 5 * 60;
const TRIES = 5;
/** Seconds until a number gets another code, and whoever guesses another few tries. */
const PAUSE = 60;
/** It doubles with every few tries in vain, up to this. */
const LONGEST_PAUSE = 60 * 60;

interface Code {
  code: string;
  sent: number;
  tries: number;
}

/** The last code of each phone number, also when it no longer serves; the oldest ones come first. */
const codes = new Map<string, Code>();

const tokenOf = (phone: string, code: string): string =>
  signatureOf(`${COUNTRY}${phone}&${code}&${settings.loginKey}`);

const phoneFields = ['phone_num', 'verification_code', 'is_check', 'token'] as const;

route(
  'post',
  '/api/ub_dev/normalPhoneSendSMS',
  phoneFields,
  ({ phone_num: phone, verification_code: typed, token }, { world }) => {
    if (token !== tokenOf(phone, typed)) return badSignature;
    if (!/^\d{5,15}$/.test(phone)) return refusal('请输入正确的手机号');
    for (const [other, { sent }] of codes) {
      if (now() <= sent + VALID_FOR) break;
      codes.delete(other);
    }
    const next = findAccount(world, { phone })?.wrongCodes?.next ?? 0;
    const wait = Math.max((codes.get(phone)?.sent ?? 0) + PAUSE, next) - now();
    if (wait > 0) return refusal(`请在${wait}秒后重新获取验证码`);
    const code = String(randomInt(1e5, 1e6));
    codes.delete(phone);
    codes.set(phone, { code, sent: now(), tries: TRIES });
    // Nobody here sends text messages: whoever runs the server reads the code out.
    log.info(`The code for ${phone} is ${code}`);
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
      if (!isRight(phone, code, known)) return refusal('验证码错误或已过期');
    }
    const ptoken = newKey();
    const phoneToken = digestOf(ptoken);
    if (!known) return register(world, COUNTRY + phone, { phone, phoneToken }, { ptoken });
    known.phoneToken = phoneToken;
    return granted(known, { ptoken });
  },
);

/** A code serves once, and a few wrong tries end it. */
function isRight(phone: string, typed: string, account?: Account): boolean {
  const last = codes.get(phone);
  if (!last || last.tries === 0 || now() > last.sent + VALID_FOR) return false;
  const isSame = last.code === typed;
  last.tries = isSame ? 0 : last.tries - 1;
  if (isSame) delete account?.wrongCodes;
  else if (account) delayNext(account, last);
  return isSame;
}

/** At one pace, whoever goes on for weeks, or with the numbers of many players, would guess one in the end. */
function delayNext(account: Account, { sent }: Code): void {
  const count = (account.wrongCodes?.count ?? 0) + 1;
  const pause = Math.min((PAUSE / 2) * 2 ** Math.floor(count / TRIES), LONGEST_PAUSE);
  account.wrongCodes = { count, next: sent + pause };
}
