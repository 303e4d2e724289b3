import type { Page } from 'playwright-core';

// What players do on a page with `window.inspect`.

/** Logs one of the server's own accounts in and waits for the home screen. */
export async function enterHome(page: Page, account: string): Promise<void> {
  await appears(page, '好的');
  for (const button of ['好的', '开始游戏', 'BtnAccount']) await tap(page, button);
  await type(page, 'AccountInput', account);
  await type(page, 'PasswordInput', 'sanguo01');
  await tap(page, 'BtnAccountLonin');
  await appears(page, '挑战', '离线奖励');
  // Whoever was away is first offered what their heroes have earned meanwhile.
  if (await page.evaluate(() => window.inspect!.tap('Btn_mf'))) await tap(page, '点击空白处关闭');
  await appears(page, '挑战');
}

/** Lets the game's time run faster than a busy machine draws it. */
export const hurry = (page: Page): Promise<void> =>
  page.evaluate(() => void setInterval(() => window.inspect!.screen.stage.update(100), 20));

/** Waits until one of these can be read and nothing moves any more. */
async function appears(page: Page, ...texts: string[]): Promise<void> {
  await page.waitForFunction(
    (wanted) => window.inspect!.texts().some((text) => wanted.includes(text)),
    texts,
  );
  await page.evaluate(() => window.inspect!.idle());
}

async function tap(page: Page, textOrName: string): Promise<void> {
  await page.waitForFunction((wanted) => window.inspect!.tap(wanted), textOrName);
  await page.evaluate(() => window.inspect!.idle());
}

async function type(page: Page, field: string, text: string): Promise<void> {
  await page.waitForFunction(([name, typed]) => window.inspect!.type(name!, typed!), [field, text]);
}
