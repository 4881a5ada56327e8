/** Test player in a real browser, who waits for screens, taps controls and types. */
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { type Browser, chromium, type Page } from 'playwright-core';
import type { Client } from '../src/start/door';

declare const client: Client;

/** Longest time to wait for anything, in milliseconds. On a busy machine, a moment can become minutes. */
const LONGEST = 120_000;
/**
 * Milliseconds until a tap without effect is repeated. Taps are lost if a control moves or is covered at that moment.
 */
const PATIENCE = 10_000;
const CITY = 'MainCityView';

export class Player {
  /** Errors on the page that no code has caught. */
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
      timeout: LONGEST,
      args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--mute-audio'],
    });
    // If the machine has no graphics card, the processor has to draw. Fewer pixels and frames leave it enough time for
    // the game's other work.
    const player = new Player(browser, await browser.newPage({ viewport, deviceScaleFactor: 0.5 }));
    await player.page.addInitScript(slowFrames);
    player.page.setDefaultTimeout(LONGEST);
    await player.page.goto(address);
    return player;
  }

  /** Waits until no other screen covers the given one. */
  async sees(screen: string, timeout = LONGEST) {
    const isTop = (name: string) => typeof client !== 'undefined' && client.screen() === name;
    await this.page.waitForFunction(isTop, screen, { polling: 50, timeout }).catch(async () => {
      throw new Error(`waited for ${screen}, but ${(await this.screen()) || 'no screen'} is on top`);
    });
  }

  /** Waits for some milliseconds, and then for a few frames, so that a page that was blocked can catch up. */
  rests(ms: number) {
    return this.page.evaluate(async (ms) => {
      await new Promise((done) => setTimeout(done, ms));
      for (let frame = 0; frame < 5; frame++) await new Promise(requestAnimationFrame);
    }, ms);
  }

  /** Logs in on the account dialog, closes the notices, and enters the game from the login screen. */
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

  /**
   * Waits until a control of the top screen is visible and has stopped moving. Buttons that pulse slowly count as
   * still.
   */
  async finds(name: string) {
    await this.page.waitForFunction(() => typeof client !== 'undefined');
    const found = await this.page.evaluate(async (control) => {
      const end = performance.now() + 30_000;
      for (let before = client.find(control); performance.now() < end; ) {
        await new Promise((done) => setTimeout(done, 60));
        const after = client.find(control);
        if (after?.visible && before && Math.hypot(after.x - before.x, after.y - before.y) < 2) return after;
        before = after;
      }
      return null;
    }, name);
    if (!found) throw new Error(`${await this.screen()} has no visible ${name}, or it never stops moving`);
    return found;
  }

  async text(name: string) {
    return (await this.finds(name)).text;
  }

  /** Waits until the main city is open, even if a dialog covers it. Then waits until its tabs can be tapped. */
  async arrives() {
    const isThere = () => client.isOpen('MainCityView');
    await this.page.waitForFunction(isThere, undefined, { polling: 50 }).catch(async () => {
      throw new Error(`waited for the city, but ${await this.screen()} is on top`);
    });
    await this.rests(3000);
  }

  /** Taps through the opening story, which new players see before the main city, and closes what covers the city. */
  async seesStory() {
    await this.sees('OpeningView2');
    await this.page.evaluate(tapFirst, { ways: ['imgContinue'], goal: CITY, patience: PATIENCE });
    await this.arrives();
    await this.comesHome();
  }

  async taps(name: string) {
    await this.finds(name);
    await this.page
      .evaluate((control) => client.tap(control), name)
      .catch(async (error: Error) => {
        // Some taps open another web page, which interrupts this call.
        if (!/navigation|Target page/.test(error.message)) throw error;
        await this.page.waitForLoadState();
      });
  }

  /** Taps a button until its screen opens. */
  async opens(button: string, screen: string, patience = PATIENCE) {
    await this.taps(button);
    for (const end = Date.now() + LONGEST; Date.now() < end; ) {
      if (await this.comes(screen, patience)) return;
      await this.page.evaluate(tapFirst, { ways: [button], goal: screen });
    }
    await this.sees(screen, 1);
  }

  private comes(screen: string, patience: number) {
    return this.sees(screen, patience).then(
      () => true,
      () => false,
    );
  }

  /**
   * Taps these controls on the city screen in turn until the given screen opens. If another screen opens by itself,
   * closes it and taps all controls again.
   */
  async goesBy(ways: readonly string[], screen: string) {
    for (const end = Date.now() + LONGEST; Date.now() < end; await this.comesHome()) {
      for (const way of ways) {
        await this.page.evaluate(tapFirst, { ways: [way], goal: screen, patience: 3000 });
        await this.rests(500);
      }
      if (await this.comes(screen, PATIENCE)) return;
    }
    throw new Error(`the test doesn't get beyond ${await this.screen()}`);
  }

  /**
   * Taps the first of these buttons that can be tapped, again and again, until `goal` is reached: the name of a screen
   * that has to open, or a condition.
   */
  async goesOn(ways: readonly string[], goal: string | (() => boolean)) {
    const [screen, isThere] = typeof goal === 'string' ? [goal] : ['', goal];
    for (const end = Date.now() + 2 * LONGEST; Date.now() < end; await this.rests(500)) {
      if (isThere ? isThere() : (await this.screen()) === screen) return;
      // Ignores errors, because the control may disappear just before the tap.
      const hasTapped = await this.page.evaluate(tapFirst, { ways, goal: screen }).catch(() => true);
      // Some dialogs continue only after a tap outside them. On other screens, such a tap does nothing.
      if (!hasTapped) await this.page.mouse.click(3, 3);
    }
    throw new Error(`the test doesn't get beyond ${await this.screen()}`);
  }

  /** Closes all screens that cover the city, including those that open meanwhile. */
  async comesHome() {
    for (const end = Date.now() + LONGEST; Date.now() < end; ) {
      await this.goesOn(['btnOK', 'btnClose', 'btnBack'], CITY);
      if (await this.page.evaluate(stays, CITY)) return;
    }
    throw new Error('new screens keep opening over the city');
  }

  async types(name: string, text: string) {
    // The page puts an HTML input field over the field that the game draws.
    const isReady = (timeout: number) =>
      this.page.waitForFunction(() => document.activeElement?.matches('input, textarea'), undefined, { timeout });
    await this.taps(name);
    // A tap can be lost while a dialog is opening, so tap once more.
    await isReady(3000).catch(async () => {
      await this.taps(name);
      await isReady(LONGEST);
    });
    // Enters the text as unfinished input, as the keyboards of phones do. The next tap finishes it.
    const line = await this.page.context().newCDPSession(this.page);
    const end = text.length;
    await line.send('Input.imeSetComposition', { text, selectionStart: end, selectionEnd: end });
    await line.detach();
  }

  /** Empties a field. */
  async clears(name: string) {
    await this.types(name, '');
    await this.page.keyboard.press('Control+A');
    await this.page.keyboard.press('Delete');
  }

  /** Counts the black pixels on the page. The game itself draws none, but missing pictures are black. */
  async blackness(): Promise<number> {
    return (await this.pixels()).filter((pixel) => pixel === 0xff000000).length;
  }

  /** Returns the colour of each pixel on the page. */
  async pixels(): Promise<Uint32Array> {
    const image = await loadImage(await this.page.screenshot());
    const pen = createCanvas(image.width, image.height).getContext('2d');
    pen.drawImage(image, 0, 0);
    return new Uint32Array(pen.getImageData(0, 0, image.width, image.height).data.buffer);
  }

  leaves() {
    return this.browser.close();
  }
}

/** Runs in the page: adds a pause between frames. */
function slowFrames() {
  const next = requestAnimationFrame.bind(globalThis);
  globalThis.requestAnimationFrame = (run) => window.setTimeout(next, 50, run);
}

interface Way {
  ways: readonly string[];
  goal: string;
  patience?: number;
}

/**
 * Runs in the page: taps the first control in `ways` that can be tapped, unless the screen `goal` is already open.
 * Returns false if nothing can be tapped.
 */
async function tapFirst({ ways, goal, patience = 0 }: Way) {
  for (const end = performance.now() + patience; ; await new Promise(requestAnimationFrame)) {
    if (client.screen() === goal) return true;
    // The story shows a list of decisions, and continues only after the player has chosen one.
    const isAsked = client.screen() === 'MainlineDecisionView';
    const way = isAsked ? 'lbSelect' : ways.find((name) => client.reaches(name));
    if (way) await client.tap(way, isAsked ? { list: 'listEvent', row: 0 } : undefined);
    if (way || performance.now() >= end) return !!way;
  }
}

/**
 * Runs in the page: returns true if no other screen opens within a second. On slow machines, waits longer, until
 * several frames have been drawn.
 */
async function stays(screen: string) {
  const end = performance.now() + 1000;
  for (let frame = 0; frame < 10 || performance.now() < end; frame++) {
    if (client.screen() !== screen || client.isBusy()) return false;
    await new Promise(requestAnimationFrame);
  }
  return true;
}
