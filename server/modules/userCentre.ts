/*
 * Registers guests and named accounts and logs them in by password. Each request has its signature
 * checked before anything else is done with it, then ends in a refusal or in granted, which gives
 * the account a new key. Hashing a password takes time during which other requests run, so names
 * are looked up again or chosen only after it.
 */
import { randomInt } from 'node:crypto';
import { signatureOf } from '#data/signature';
import { now } from '../core/clock';
import { route } from '../core/http';
import type { World } from '../core/state';
import {
  type Account,
  addAccount,
  type Details,
  findAccount,
  giveKey,
  hasPassword,
  newKey,
  protect,
} from './userCentreAccounts';

/**
 * The client tells the outcome by result: 0 with a message here, 1 in granted.
 */
export const refusal = (msg: string) => ({ result: 0, msg });
export const badSignature = refusal('请求签名有误，请刷新页面后重试');

/** What the client needs to log in at a game server. */
export const granted = (account: Account, info: object = {}) => ({
  result: 1,
  msg: '',
  data: {
    userid: account.userid,
    username: account.username,
    privatekey: giveKey(account),
    refreshkey: newKey(),
    isguest: Number(account.isGuest),
    time: now(),
    ip: '',
    info,
  },
});

/** A new account that is logged in at once; it is written before anybody hears of it. */
export async function register(world: World, username: string, details: Details, info?: object) {
  // The key is given before saving, so that what recognises it is written along with the account.
  const answer = granted(addAccount(world, username, details), info);
  await world.saveFirst();
  return answer;
}

route(
  'post',
  '/api/ub_dev/guestRegister',
  ['udid', 'password', 'token'],
  async ({ udid, password, token }, { world, left }) => {
    if (!udid || !password || token !== signatureOf(udid)) return badSignature;
    // Hashing comes first because freeName is called after it: from there to the adding of the
    // account nothing waits, so no other request can take the name. If the client leaves
    // meanwhile, protect throws and no account is made.
    const details = { password: await protect(password, left), isGuest: true };
    return register(world, freeName(), details);

    function freeName(): string {
      // The upper bound is excluded, so the number has six digits, from 100000 to 999999.
      const username = `guest${randomInt(1e5, 1e6)}`;
      return findAccount(world, { username }) ? freeName() : username;
    }
  },
);

route(
  'post',
  '/api/ub_dev/normalRegister',
  ['username', 'password', 'token'],
  async ({ username, password, token }, { world, left }) => {
    if (!password || token !== signatureOf(username + password)) return badSignature;
    if (!/^[\w@.\-\u4e00-\u9fff]{2,20}$/.test(username)) return refusal('账号须为2到20个字母、数字或汉字');
    const details = { password: await protect(password, left) };
    // Asked only now: somebody else may have taken the name meanwhile.
    if (findAccount(world, { username })) return refusal('该账号已被注册');
    return register(world, username, details);
  },
);

route(
  'post',
  '/api/ub_dev/normalLogin',
  ['username', 'password', 'token'],
  async ({ username, password, token }, { world, left }) => {
    if (token !== signatureOf(username + password)) return badSignature;
    const account = findAccount(world, { username });
    const isRight = account && (await hasPassword(account, password, left));
    // An unknown name and a wrong password get the same answer.
    return isRight ? granted(account) : refusal('账号或密码错误');
  },
);

// Only the channel itself could tell whether its token is genuine.
route('post', '/api/ub_dev/normalSDKLogin', [], () => refusal('本地服务器不支持渠道账号'));
