/**
 * Test player for the client when it runs as a mini-game inside a host app (another app on the phone). The mini-game
 * runs in a worker without a web page. So this class asks the worker where a control is, and then taps the screen of a
 * simulated phone.
 */
import { type Browser, chromium, type Page } from 'playwright-core';
import type { Client } from '../src/start/door';

/**
 * Global function of the page, defined by `sandbox/hosts/phone.ts`. Calls the test interface (`src/start/door.ts`) in
 * the worker that runs the game.
 */
declare const door: (operation: string, ...values: unknown[]) => Promise<unknown>;

type Found = ReturnType<Client['find']>;
type Place = Parameters<Client['find']>[1];

/** Longest time to wait for anything, in milliseconds. On a busy machine, a moment can become minutes. */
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

  /** Calls `look` again and again until it returns something, and returns this result. */
  private async until<T>(what: string, look: () => Promise<T | false | null>): Promise<T> {
    for (const end = Date.now() + LONGEST; Date.now() < end; ) {
      const seen = await look();
      if (seen) return seen;
      await this.page.waitForTimeout(100);
    }
    throw new Error(`waited in vain for ${what} on ${await this.ask('screen')}; errors: ${this.errors.join('; ')}`);
  }

  sees(screen: string) {
    return this.until(screen, async () => (await this.ask('screen')) === screen);
  }

  /** Taps a control if it isn't moving and nothing covers it. Returns true if it was tapped. */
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

  /** Taps a button again and again until its screen opens, because taps are lost while another screen closes. */
  async opens(button: string, screen: string, place?: Place) {
    await this.until(screen, async () => {
      if ((await this.ask('screen')) === screen) return true;
      if (await this.hits(button, place)) await this.page.waitForTimeout(1000);
      return (await this.ask('screen')) === screen;
    });
  }

  /**
   * Taps the controls that the new-player guide asks for, in turn, until the screen `end` opens. Repeats them, because
   * taps have no effect while the guide explains something.
   */
  follows(names: readonly string[], end: string) {
    return this.until(end, async () => {
      for (const name of names) {
        if ((await this.ask('screen')) === end) return true;
        if (await this.hits(name)) await this.page.waitForTimeout(700);
      }
      return false;
    });
  }

  /** Hides the game for a moment, as a phone call does, and shows it again. */
  async isPutAway() {
    for (const hidden of [true, false]) {
      await this.page.evaluate((isHidden) => {
        Object.defineProperty(document, 'hidden', { configurable: true, value: isHidden });
        document.dispatchEvent(new Event('visibilitychange'));
      }, hidden);
      await this.page.waitForTimeout(500);
    }
  }

  /** Waits until a list has an entry with this name, and returns the list and the entry's index. */
  rowWith(list: string, name: string) {
    return this.until(name, async () => {
      for (let row = 0; ; row++) {
        const found = await this.ask<Found>('find', 'lbName', { list, row });
        if (!found) return null;
        if (found.text === name) return { list, row };
      }
    });
  }

  /**
   * Types into the field above the phone's keyboard. The keyboard still treats the text as unfinished input, as on real
   * phones.
   */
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
