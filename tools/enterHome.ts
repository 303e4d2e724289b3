import type { Page } from 'playwright-core';

/** Logs one of the server's own accounts in on a page with `window.inspect` and waits for the home screen. */
export async function enterHome(page: Page, account: string): Promise<void> {
  for (const button of ['好的', '开始游戏', 'BtnAccount']) await tap(page, button);
  await type(page, 'AccountInput', account);
  await type(page, 'PasswordInput', 'sanguo01');
  await tap(page, 'BtnAccountLonin');
  await page.waitForFunction(() => window.inspect!.texts().includes('挑战'));
}

/** Waits until everything stands still, so that the tap hits. */
async function tap(page: Page, textOrName: string): Promise<void> {
  await page.waitForFunction(
    (wanted) => window.inspect!.texts().length && window.inspect!.tap(wanted),
    textOrName,
  );
  await page.evaluate(() => window.inspect!.idle());
}

async function type(page: Page, field: string, text: string): Promise<void> {
  await page.waitForFunction(([name, typed]) => window.inspect!.type(name!, typed!), [field, text]);
}
