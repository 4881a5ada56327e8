/** A player at a real page: sees the top screen, taps, types. */
import { type Browser, chromium, type Page } from 'playwright-core';
import type { Client } from '../src/start/door';

declare const client: Client;

const LONGEST = 120_000;

export class Player {
  /** What went wrong on the page without anybody asking. */
  readonly errors: string[] = [];

  private constructor(
    private readonly browser: Browser,
    readonly page: Page,
  ) {
    page.on('pageerror', (error) => this.errors.push(error.message));
  }

  static async at(address: string, viewport = { width: 390, height: 844 }): Promise<Player> {
    const browser = await chromium.launch({
      executablePath: process.env.BROWSER_PATH,
      args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--mute-audio'],
    });
    const player = new Player(browser, await browser.newPage({ viewport }));
    await player.page.goto(address);
    return player;
  }

  /** Waits until a screen is the top one. */
  async sees(screen: string, timeout = 30_000) {
    const isTop = (name: string) => typeof client !== 'undefined' && client.screen() === name;
    await this.page.waitForFunction(isTop, screen, { polling: 50, timeout }).catch(async () => {
      throw new Error(`waited for ${screen}, but ${(await this.screen()) || 'no screen'} is on top`);
    });
  }

  /** From the account's dialog to the game's door and through it. */
  async logsIn(account: string, isNew = false) {
    await this.sees('AccountDialog');
    await this.clears('inputUsername');
    await this.types('inputUsername', account);
    await this.types('inputPassword', 'a good secret');
    if (isNew) await this.taps('labReg');
    await this.taps('btnLogin');
    await this.sees('NoticeLoginView');
    await this.taps('btnClose');
    await this.sees('LoginView');
    await this.taps('btnLogin');
  }

  screen(): Promise<string> {
    return this.page.evaluate(() => client.screen());
  }

  /** Waits until a control of the top screen shows and stands still, but for a button's slow breath. */
  async finds(name: string) {
    await this.page.waitForFunction(() => typeof client !== 'undefined');
    const found = await this.page.evaluate(async (control) => {
      const end = performance.now() + 10_000;
      for (let before = client.find(control); performance.now() < end; ) {
        await new Promise((done) => setTimeout(done, 60));
        const after = client.find(control);
        if (after?.visible && before && Math.hypot(after.x - before.x, after.y - before.y) < 2) return after;
        before = after;
      }
      return null;
    }, name);
    if (!found) throw new Error(`${await this.screen()} shows no ${name} that stands still`);
    return found;
  }

  async text(name: string) {
    return (await this.finds(name)).text;
  }

  /** The city's tabs answer once the first of them stands. What greets her may lie over them from the first frame on. */
  async arrives() {
    const isThere = () => client.isOpen('MainCityView');
    await this.page.waitForFunction(isThere, undefined, { polling: 50, timeout: 30_000 }).catch(async () => {
      throw new Error(`waited for the city, but ${await this.screen()} is on top`);
    });
    await this.page.waitForTimeout(3000);
  }

  async taps(name: string) {
    await this.finds(name);
    await this.page
      .evaluate((control) => client.tap(control), name)
      .catch(async (error: Error) => {
        // Some taps lead to a new page.
        if (!/navigation|Target page/.test(error.message)) throw error;
        await this.page.waitForLoadState();
      });
  }

  /** Taps one after another. A tap is lost while the city still puts up its tabs: then she taps once more, as players do. */
  async follows(names: readonly string[]) {
    for (const [index, name] of names.entries()) {
      await this.taps(name).catch(async (error: Error) => {
        if (!index) throw error;
        await this.taps(names[index - 1]);
        await this.taps(name);
      });
      await this.page.waitForTimeout(1000);
    }
  }

  /** The same with a button that opens a screen. */
  async opens(button: string, screen: string, patience = 10_000) {
    await this.taps(button);
    await this.sees(screen, patience).catch(async () => {
      await this.taps(button);
      await this.sees(screen);
    });
  }

  /** Taps what leads on, screen after screen. */
  async goesOn(ways: readonly string[], isThere: () => boolean | Promise<boolean>) {
    const end = Date.now() + LONGEST;
    while (!(await isThere())) {
      if (Date.now() > end) throw new Error(`she comes no further than ${await this.screen()}`);
      // What she would tap may just be leaving.
      const hasTapped = await this.page.evaluate(tapFirst, [...ways]).catch(() => true);
      // Some dialogs go on at a tap beside them; who watches loses nothing by it.
      if (!hasTapped) await this.page.mouse.click(3, 3);
      await this.page.waitForTimeout(500);
    }
  }

  /** Closes whatever lies over the city, and what comes up after it. */
  async comesHome() {
    const isHome = async () => (await this.screen()) === 'MainCityView';
    await this.goesOn(['btnOK', 'btnClose', 'btnBack'], async () => {
      if (!(await isHome())) return false;
      await this.page.waitForTimeout(1000);
      return isHome();
    });
  }

  async types(name: string, text: string) {
    // The page's own field comes up over the drawn one.
    const isReady = (timeout: number) =>
      this.page.waitForFunction(() => document.activeElement?.matches('input, textarea'), undefined, { timeout });
    await this.taps(name);
    // A tap on a dialog that is still coming up can be lost: then she taps once more, as players do.
    await isReady(3000).catch(async () => {
      await this.taps(name);
      await isReady(10_000);
    });
    await this.page.keyboard.type(text);
  }

  /** Empties a field. */
  async clears(name: string) {
    await this.types(name, '');
    await this.page.keyboard.press('Control+A');
    await this.page.keyboard.press('Delete');
  }

  leaves() {
    return this.browser.close();
  }
}

async function tapFirst(ways: string[]) {
  const isAsked = client.screen() === 'MainlineDecisionView';
  const way = isAsked ? 'lbSelect' : ways.find((name) => client.find(name)?.visible);
  if (way) await client.tap(way, isAsked ? { list: 'listEvent', row: 0 } : undefined);
  return !!way;
}
