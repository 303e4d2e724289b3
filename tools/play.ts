import type { Page } from 'playwright-core';

/** How long a player waits for something to appear. */
const PATIENCE = 60_000;

/** Somebody who plays on a page with `window.inspect`. */
export class Player {
  readonly page: Page;
  /** What went wrong on the page without being caught, as far as somebody notes it. */
  readonly errors: readonly string[];
  #patience: number;

  constructor(page: Page, errors: readonly string[] = [], patience = PATIENCE) {
    this.page = page;
    this.errors = errors;
    this.#patience = patience;
  }

  /** Every text that can be read now. */
  texts(): Promise<string[]> {
    return this.page.evaluate(() => window.inspect?.texts() ?? []);
  }

  /** Everything that can be read or tapped, as a message. */
  async view(): Promise<string> {
    const names = await this.page.evaluate(() => window.inspect?.tappable() ?? []);
    return `To be read: ${(await this.texts()).join(' | ')}\nTo be tapped by name: ${names.join(' | ')}`;
  }

  async waitFor(text: string): Promise<void> {
    await this.#retry(`read "${text}"`, async () => (await this.texts()).includes(text));
  }

  /** Taps a text or a named thing as soon as it is there. */
  async tap(textOrName: string): Promise<void> {
    await this.#retry(`tap "${textOrName}"`, () => this.tapNow(textOrName));
  }

  /** Tells whether it is there. */
  tapNow(textOrName: string): Promise<boolean> {
    return this.page.evaluate((wanted) => window.inspect?.tap(wanted) ?? false, textOrName);
  }

  /** Lets the game's time run ahead until this can be tapped; for what ends a fight. */
  async skipTo(textOrName: string): Promise<void> {
    await this.#retry(`tap "${textOrName}"`, () =>
      this.page.evaluate(async (wanted) => {
        const { screen, tap } = window.inspect!;
        for (let step = 0; step < 50; step++) {
          if (tap(wanted)) return true;
          screen.stage.update(100);
          await new Promise((done) => setTimeout(done));
        }
        return false;
      }, textOrName),
    );
  }

  async type(field: string, text: string): Promise<void> {
    await this.#retry(`type into "${field}"`, () =>
      this.page.evaluate(([name, typed]) => window.inspect!.type(name!, typed!), [field, text]),
    );
  }

  /** Waits until what has just opened stands still, so that taps hit it. */
  async idle(): Promise<void> {
    await this.page.evaluate(() => window.inspect!.idle());
  }

  async #retry(what: string, act: () => Promise<boolean>): Promise<void> {
    for (const end = Date.now() + this.#patience; Date.now() < end;) {
      if (await act()) return;
      await this.page.waitForTimeout(50);
    }
    throw new Error(`Can't ${what}. ${await this.view()}`);
  }
}

/** Closes the notice that greets players on the login screen. */
export async function arrive(player: Player): Promise<void> {
  await player.waitFor('游戏公告');
  await player.idle();
  await player.tap('好的');
}

/** Opens the login window at this tab. */
export async function openLogin(player: Player, tab: 'BtnAccount' | 'BtnFast'): Promise<void> {
  await player.tap('开始游戏');
  await player.idle();
  await player.tap(tab);
  await player.idle();
}

export async function logIn(player: Player, account: string, password = 'sanguo01'): Promise<void> {
  await openLogin(player, 'BtnAccount');
  await player.type('AccountInput', account);
  await player.type('PasswordInput', password);
  await player.tap('BtnAccountLonin');
}

/** What greets players comes one after the other, so much later at most: a cut-off fight is asked about last. */
const NEXT_GREETING = 4000;

/** Logs one of the server's own accounts in, claims what its heroes have earned meanwhile, and closes what greets it. */
export async function enterHome(page: Page, account: string): Promise<void> {
  const player = new Player(page);
  await arrive(player);
  await logIn(player, account);
  await player.waitFor('挑战');
  await player.idle();
  for (let wasQuiet = false; ;) {
    const isGreeted = await answerGreeting(player);
    if (!isGreeted && wasQuiet) return;
    wasQuiet = !isGreeted;
    if (wasQuiet) await letPass(page, NEXT_GREETING);
    await player.idle();
  }
}

const letPass = (page: Page, time: number): Promise<void> =>
  page.evaluate(async (ms) => {
    for (let left = ms; left > 0; left -= 100) {
      window.inspect!.screen.stage.update(100);
      await new Promise((done) => setTimeout(done));
    }
  }, time);

async function answerGreeting(player: Player): Promise<boolean> {
  if (!(await player.tapNow('免费'))) return player.tapNow('点击空白处关闭');
  await player.waitFor('恭喜您获得以下物品');
  return true;
}

/** Lets the game's time run faster than a busy machine draws it. */
export const hurry = (page: Page): Promise<void> =>
  page.evaluate(() => void setInterval(() => window.inspect!.screen.stage.update(100), 20));
