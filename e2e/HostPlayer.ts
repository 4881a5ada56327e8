/** A player of the mini-game on its host, where no page can be asked: she sees what the worker's test door tells, and touches the phone. */
import { type Browser, chromium, type Page } from 'playwright-core';
import type { Client } from '../src/start/door';

/** What the host's page offers (`sandbox/hosts/phone.ts`). */
declare const door: (operation: string, ...values: unknown[]) => Promise<unknown>;

type Found = ReturnType<Client['find']>;
type Place = Parameters<Client['find']>[1];

export class HostPlayer {
  readonly errors: string[] = [];

  private constructor(
    private readonly browser: Browser,
    readonly page: Page,
  ) {
    page.on('pageerror', (error) => this.errors.push(error.message));
  }

  static async at(address: string): Promise<HostPlayer> {
    const browser = await chromium.launch({
      executablePath: process.env.BROWSER_PATH,
      args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--mute-audio'],
    });
    const player = new HostPlayer(browser, await browser.newPage({ viewport: { width: 390, height: 844 } }));
    await player.page.goto(address);
    return player;
  }

  ask<T>(operation: string, ...values: unknown[]): Promise<T> {
    return this.page.evaluate(([name, given]) => door(name, ...given), [operation, values] as const) as Promise<T>;
  }

  /** Waits until it holds. */
  private async until<T>(what: string, look: () => Promise<T | false | null>): Promise<T> {
    for (const end = Date.now() + 60_000; Date.now() < end; ) {
      const seen = await look();
      if (seen) return seen;
      await this.page.waitForTimeout(100);
    }
    throw new Error(`waited for ${what} on ${await this.ask('screen')}; ${this.errors.join('; ')}`);
  }

  sees(screen: string) {
    return this.until(screen, async () => (await this.ask('screen')) === screen);
  }

  /** A control that shows and stands still. */
  finds(name: string, place?: Place): Promise<NonNullable<Found>> {
    let before: Found = null;
    return this.until(name, async () => {
      const found = await this.ask<Found>('find', name, place);
      const isStill = found?.visible && before && Math.hypot(found.x - before.x, found.y - before.y) < 2;
      before = found;
      return isStill ? found : null;
    });
  }

  async taps(name: string, place?: Place) {
    const { x, y, width, height } = await this.finds(name, place);
    await this.page.mouse.click(x + width / 2, y + height / 2, { delay: 50 });
  }

  /** Taps until the screen comes: taps are lost while another one goes. */
  async opens(button: string, screen: string) {
    await this.until(screen, async () => {
      if ((await this.ask('screen')) === screen) return true;
      if ((await this.ask<Found>('find', button))?.visible) await this.taps(button);
      await this.page.waitForTimeout(1000);
      return (await this.ask('screen')) === screen;
    });
  }

  /** Walks a guided way: taps that come while the guide still speaks are lost, and made again. */
  follows(names: readonly string[], end: string) {
    return this.until(end, async () => {
      for (const name of names) {
        if ((await this.ask('screen')) === end) return true;
        if ((await this.ask<Found>('find', name))?.visible) await this.taps(name);
        await this.page.waitForTimeout(700);
      }
      return false;
    });
  }

  /** She answers a call, and comes back. */
  async isPutAway() {
    for (const hidden of [true, false]) {
      await this.page.evaluate((isHidden) => {
        Object.defineProperty(document, 'hidden', { configurable: true, value: isHidden });
        document.dispatchEvent(new Event('visibilitychange'));
      }, hidden);
      await this.page.waitForTimeout(500);
    }
  }

  /** The row of a list that shows a name. */
  rowWith(list: string, name: string) {
    return this.until(name, async () => {
      for (let row = 0; ; row++) {
        const found = await this.ask<Found>('find', 'lbName', { list, row });
        if (!found) return null;
        if (found.text === name) return { list, row };
      }
    });
  }

  /** On the line above the keyboard. */
  async types(name: string, text: string) {
    await this.taps(name);
    await this.page.waitForSelector('#keyboard', { state: 'visible' });
    await this.page.keyboard.type(text);
    await this.page.keyboard.press('Enter');
  }

  leaves() {
    return this.browser.close();
  }
}
