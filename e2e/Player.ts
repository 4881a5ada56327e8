/** A player at a real page: sees the top screen, taps, types. */
import { type Browser, chromium, type Page } from 'playwright-core';
import type { Client } from '../src/start/door';

declare const client: Client;

/** For what takes a moment: a machine that does much besides makes minutes of it. */
const LONGEST = 120_000;
/** After that long a tap was lost to something that moved or came up just then: she taps once more, as players do. */
const PATIENCE = 10_000;
const CITY = 'MainCityView';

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
      timeout: LONGEST,
      args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--mute-audio'],
    });
    // Without a graphics card each point and each frame takes the processor's time: all cores would do nothing else.
    const player = new Player(browser, await browser.newPage({ viewport, deviceScaleFactor: 0.5 }));
    await player.page.addInitScript(slowFrames);
    player.page.setDefaultTimeout(LONGEST);
    await player.page.goto(address);
    return player;
  }

  /** Waits until a screen is the top one. */
  async sees(screen: string, timeout = LONGEST) {
    const isTop = (name: string) => typeof client !== 'undefined' && client.screen() === name;
    await this.page.waitForFunction(isTop, screen, { polling: 50, timeout }).catch(async () => {
      throw new Error(`waited for ${screen}, but ${(await this.screen()) || 'no screen'} is on top`);
    });
  }

  /** Lets time pass as the page has it: after a standstill it has still to draw what was due meanwhile. */
  rests(ms: number) {
    return this.page.evaluate(async (ms) => {
      await new Promise((done) => setTimeout(done, ms));
      for (let frame = 0; frame < 5; frame++) await new Promise(requestAnimationFrame);
    }, ms);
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
      const end = performance.now() + 30_000;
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
    await this.page.waitForFunction(isThere, undefined, { polling: 50 }).catch(async () => {
      throw new Error(`waited for the city, but ${await this.screen()} is on top`);
    });
    await this.rests(3000);
  }

  /** A newcomer's way to the city leads through a story, which she taps away unless it has just ended. */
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
        // Some taps lead to a new page.
        if (!/navigation|Target page/.test(error.message)) throw error;
        await this.page.waitForLoadState();
      });
  }

  /** Taps a button until its screen comes. */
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

  /** Goes by some of the city's controls, each of which may open the way to the next. What comes up by itself she closes, and sets out once more. */
  async goesBy(ways: readonly string[], screen: string) {
    for (const end = Date.now() + LONGEST; Date.now() < end; await this.comesHome()) {
      for (const way of ways) {
        await this.page.evaluate(tapFirst, { ways: [way], goal: screen, patience: 3000 });
        await this.rests(500);
      }
      if (await this.comes(screen, PATIENCE)) return;
    }
    throw new Error(`she comes no further than ${await this.screen()}`);
  }

  /** Taps what leads on, screen after screen, until one comes or something holds. */
  async goesOn(ways: readonly string[], goal: string | (() => boolean)) {
    const [screen, isThere] = typeof goal === 'string' ? [goal] : ['', goal];
    for (const end = Date.now() + 2 * LONGEST; Date.now() < end; await this.rests(500)) {
      if (isThere ? isThere() : (await this.screen()) === screen) return;
      // What she would tap may just be leaving.
      const hasTapped = await this.page.evaluate(tapFirst, { ways, goal: screen }).catch(() => true);
      // Some dialogs go on at a tap beside them; who watches loses nothing by it.
      if (!hasTapped) await this.page.mouse.click(3, 3);
    }
    throw new Error(`she comes no further than ${await this.screen()}`);
  }

  /** Closes whatever lies over the city, and what comes up after it. */
  async comesHome() {
    for (const end = Date.now() + LONGEST; Date.now() < end; ) {
      await this.goesOn(['btnOK', 'btnClose', 'btnBack'], CITY);
      if (await this.page.evaluate(stays, CITY)) return;
    }
    throw new Error('something comes up over the city again and again');
  }

  async types(name: string, text: string) {
    // The page's own field comes up over the drawn one.
    const isReady = (timeout: number) =>
      this.page.waitForFunction(() => document.activeElement?.matches('input, textarea'), undefined, { timeout });
    await this.taps(name);
    // A tap on a dialog that is still coming up can be lost: then she taps once more, as players do.
    await isReady(3000).catch(async () => {
      await this.taps(name);
      await isReady(LONGEST);
    });
    // As phones' keyboards do, it leaves the word open: what she taps next closes it.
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

  /** How many points of the page are black: what the game draws has none, a picture that is missing has nothing else. */
  async blackness(): Promise<number> {
    const picture = (await this.page.screenshot()).toString('base64');
    return this.page.evaluate(async (picture) => {
      const image = new Image();
      image.src = `data:image/png;base64,${picture}`;
      await image.decode();
      const pen = new OffscreenCanvas(image.width, image.height).getContext('2d');
      pen?.drawImage(image, 0, 0);
      const points = new Uint32Array(pen?.getImageData(0, 0, image.width, image.height).data.buffer ?? []);
      return points.filter((point) => point === 0xff000000).length;
    }, picture);
  }

  leaves() {
    return this.browser.close();
  }
}

/** In the page: leaves some time between two frames. */
function slowFrames() {
  const next = requestAnimationFrame.bind(globalThis);
  globalThis.requestAnimationFrame = (run) => window.setTimeout(next, 50, run);
}

interface Way {
  ways: readonly string[];
  goal: string;
  patience?: number;
}

/** In the page: taps the first of some controls that a finger reaches, unless she has come where she wants to be. */
async function tapFirst({ ways, goal, patience = 0 }: Way) {
  for (const end = performance.now() + patience; ; await new Promise(requestAnimationFrame)) {
    if (client.screen() === goal) return true;
    const isAsked = client.screen() === 'MainlineDecisionView';
    const way = isAsked ? 'lbSelect' : ways.find((name) => client.reaches(name));
    if (way) await client.tap(way, isAsked ? { list: 'listEvent', row: 0 } : undefined);
    if (way || performance.now() >= end) return !!way;
  }
}

/** In the page: whether nothing comes up over a screen for a second, in which the page must also have drawn something. */
async function stays(screen: string) {
  const end = performance.now() + 1000;
  for (let frame = 0; frame < 10 || performance.now() < end; frame++) {
    if (client.screen() !== screen || client.isBusy()) return false;
    await new Promise(requestAnimationFrame);
  }
  return true;
}
