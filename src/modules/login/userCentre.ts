/*
 * Builds the plain objects that are sent to the user centre; nothing is sent from here. Each form
 * is put together by spreading small parts, such as `device` or `login`, around its own fields.
 * Since the order of the fields matters, moving a spread or a key inside a part changes every form
 * that uses it.
 */
import { EncodeHelper } from '#helpers/EncodeHelper';
import { GameConfig } from '#managers/GameConfig';
import type { LoginAccountData } from './LoginAccountData';

// The forms that the user centre reads. It also relies on the order of their fields.

type Account = LoginAccountData;
/**
 * Called without its object from here on, so it must not depend on `this`.
 */
const { SignKey } = EncodeHelper;

/**
 * Goes into the signed token only; `phone_num` is sent without it.
 */
const COUNTRY = '+86';

/** How a phone proves itself: by the code that was sent to it, or by what the last login left behind. */
export const PhoneCheck = { sendCode: 0, byCode: 1, byToken: 2 } as const;

const device = (account: Account) => ({
  udid: account.udid,
  appid: account.appid,
  versionid: account.versionid,
  apptype: account.apptype,
  devicetype: account.devicetype,
  deviceversion: account.deviceversion,
  mac: account.mac,
  platform: account.platform,
  platform_id: account.platform_id,
  channel_id: account.channel_id,
});

const registration = ({ registerSource, registerArea }: Account) => ({
  registersource: registerSource,
  registerarea: registerArea,
});

/**
 * The same two values as in `registration`, under the names that a login uses.
 */
const login = ({ registerSource, registerArea }: Account) => ({
  loginsource: registerSource,
  loginarea: registerArea,
});

const credentials = ({ username, password }: Account) => {
  // The token is made from the signed password, not the plain one, so it matches the `password`
  // field sent beside it.
  const signed = SignKey(password);
  return { username, password: signed, token: SignKey(username, signed) };
};

/**
 * Phone 123 with code 456 signs `+86123&456&` followed by the key.
 */
const phoneToken = (phone: string, code: string): string =>
  SignKey(`${COUNTRY}${phone}&${code}&${GameConfig.MD5_KEY}`);

export const forms = {
  // `account.password` plays no part: the password comes as an argument and only its signed form
  // is included, so the caller must keep the plain one to show it.
  guestRegister: (account: Account, password: string) => ({
    token: SignKey(account.udid),
    ...registration(account),
    ...device(account),
    password: SignKey(password),
  }),

  // The type is sent as a string, unlike `is_check` in the phone forms, which stays a number.
  register: (account: Account, registerType: number) => ({
    ...credentials(account),
    ...registration(account),
    register_type: String(registerType),
    ...device(account),
  }),

  login: (account: Account) => ({ ...credentials(account), ...login(account), ...device(account) }),

  // The four fields are copied by name, so anything else on `sdk` stays out and their order
  // doesn't depend on the caller.
  sdkLogin: (account: Account, sdk: { pid: string; pname: string; ptoken: string; param: string }) => ({
    pid: sdk.pid,
    pname: sdk.pname,
    ptoken: sdk.ptoken,
    param: sdk.param,
    ...login(account),
    ...device(account),
    imei: account.imei,
    Idfa: account.Idfa,
    muid: account.muid,
    oaid: account.oaid,
    track_id: account.track_id,
    android_id: account.android_id,
  }),

  /** `savedToken` is what the last login of this phone left behind; it stands in for a new code. */
  phoneLogin: (account: Account, phone: string, code: string, check: number, savedToken = '') => ({
    phone_num: phone,
    verification_code: code,
    is_check: check,
    token: check === PhoneCheck.byCode ? phoneToken(phone, code) : savedToken,
    ...login(account),
    ...device(account),
    pid: phone,
  }),

  // Unlike in `phoneLogin`, the token is computed on every call and `is_check` is fixed.
  phoneCode: (account: Account, phone: string, code: string) => ({
    phone_num: phone,
    verification_code: code,
    token: phoneToken(phone, code),
    is_check: PhoneCheck.sendCode,
    ...login(account),
    ...device(account),
    pid: phone,
  }),

  deviceData: ({ imei, Idfa, muid, oaid, android_id, android_idy, apptype }: Account) => ({
    imei,
    Idfa,
    muid,
    oaid,
    android_id,
    android_idy,
    apptype,
  }),
};
