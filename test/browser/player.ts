import type { Browser, Page } from 'playwright-core';
import { afterAll, expect, inject, onTestFinished } from 'vitest';
import { launchBrowser } from '../../tools/browser';
import { openInspected, viewport } from '../../tools/inspected';

/** How long a player waits for something to appear. */
const PATIENCE = 15_000;

let browser: Promise<Browser> | undefined;
afterAll(async () => (await browser)?.close());

/** Somebody who plays in a browser of their own, against a server of their own. */
export class Player {
  readonly page: Page;
  /** What went wrong on the page without being caught. */
  readonly errors: readonly string[];

  constructor(page: Page, errors: readonly string[]) {
    this.page = page;
    this.errors = errors;
  }

  /** Every text that can be read now. */
  texts(): Promise<string[]> {
    return this.page.evaluate(() => window.inspect!.texts());
  }

  async waitFor(text: string): Promise<void> {
    await expect.poll(() => this.texts(), { timeout: PATIENCE }).toContain(text);
  }

  /** Taps a text or a named thing as soon as it is there. */
  async tap(textOrName: string): Promise<void> {
    await this.#retry(`tap "${textOrName}"`, () =>
      this.page.evaluate((wanted) => window.inspect!.tap(wanted), textOrName),
    );
  }

  async type(field: string, text: string): Promise<void> {
    await this.#retry(`type into "${field}"`, () =>
      this.page.evaluate(([name, typed]) => window.inspect!.type(name!, typed!), [field, text]),
    );
  }

  /** Leaves the game and shows an example of a component. */
  async open(example: string): Promise<void> {
    if (!this.page.url().endsWith('=examples')) {
      await this.page.goto(new URL('?inspect=examples', this.page.url()).href);
      await this.page.waitForFunction(() => window.inspect);
    }
    const found = await this.page.evaluate((name) => window.inspect!.open(name), example);
    expect(found, `There is no example "${example}"`).toBe(true);
    await this.idle();
  }

  /** Waits until what has just opened stands still, so that taps hit it. */
  async idle(): Promise<void> {
    await this.page.evaluate(() => window.inspect!.idle());
  }

  async #retry(what: string, act: () => Promise<boolean>): Promise<void> {
    for (const end = Date.now() + PATIENCE; Date.now() < end;) {
      if (await act()) return;
      await this.page.waitForTimeout(50);
    }
    throw new Error(`Can't ${what}. To be read: ${(await this.texts()).join(' | ')}`);
  }
}

/** Opens the game; page and server end with the test. */
export async function openGame(): Promise<Player> {
  const context = await (await (browser ??= launchBrowser())).newContext({ viewport });
  const errors: string[] = [];
  context.on('weberror', (problem) => errors.push(problem.error().message));
  const { page, close } = await openInspected(context, inject('site'), 'game');
  onTestFinished(close);
  return new Player(page, errors);
}
