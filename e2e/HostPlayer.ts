/** A player of the mini-game on its host, where no page can be asked: she sees what the worker's test door tells, and touches the phone. */
import { type Browser, chromium, type Page } from 'playwright-core';
import type { Client } from '../src/start/door';

/** What the host's page offers (`sandbox/hosts/phone.ts`). */
declare const door: (operation: string, ...values: unknown[]) => Promise<unknown>;

type Found = ReturnType<Client['find']>;
type Place = Parameters<Client['find']>[1];

/** For what takes a moment: a machine that does much besides makes minutes of it. */
const LONGEST = 120_000;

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
      timeout: LONGEST,
      args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--mute-audio'],
    });
    const player = new HostPlayer(browser, await browser.newPage({ viewport: { width: 390, height: 844 } }));
    player.page.setDefaultTimeout(LONGEST);
    await player.page.goto(address);
    return player;
  }

  ask<T>(operation: string, ...values: unknown[]): Promise<T> {
    return this.page.evaluate(([name, given]) => door(name, ...given), [operation, values] as const) as Promise<T>;
  }

  /** Waits until it holds. */
  private async until<T>(what: string, look: () => Promise<T | false | null>): Promise<T> {
    for (const end = Date.now() + LONGEST; Date.now() < end; ) {
      const seen = await look();
      if (seen) return seen;
      await this.page.waitForTimeout(100);
    }
    throw new Error(`waited for ${what} on ${await this.ask('screen')}; ${this.errors.join('; ')}`);
  }

  sees(screen: string) {
    return this.until(screen, async () => (await this.ask('screen')) === screen);
  }

  /** Taps a control where it stands still and a finger reaches it; answers whether it does. */
  private async hits(name: string, place?: Place) {
    const look = async () => ((await this.ask('reaches', name, place)) ? this.ask<Found>('find', name, place) : null);
    const before = await look();
    await this.page.waitForTimeout(100);
    const found = await look();
    if (!found || !before || Math.hypot(found.x - before.x, found.y - before.y) >= 2) return false;
    await this.page.mouse.click(found.x + found.width / 2, found.y + found.height / 2, { delay: 50 });
    return true;
  }

  async taps(name: string, place?: Place) {
    await this.until(name, () => this.hits(name, place));
  }

  /** Taps until the screen comes: taps are lost while another one goes. */
  async opens(button: string, screen: string, place?: Place) {
    await this.until(screen, async () => {
      if ((await this.ask('screen')) === screen) return true;
      if (await this.hits(button, place)) await this.page.waitForTimeout(1000);
      return (await this.ask('screen')) === screen;
    });
  }

  /** Walks a guided way: taps that come while the guide still speaks are lost, and made again. */
  follows(names: readonly string[], end: string) {
    return this.until(end, async () => {
      for (const name of names) {
        if ((await this.ask('screen')) === end) return true;
        if (await this.hits(name)) await this.page.waitForTimeout(700);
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

  /** On the line above the keyboard, which keeps the word open. */
  async types(name: string, text: string) {
    await this.taps(name);
    await this.page.waitForSelector('#keyboard', { state: 'visible' });
    const phone = await this.page.context().newCDPSession(this.page);
    await phone.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length });
  }

  leaves() {
    return this.browser.close();
  }
}
