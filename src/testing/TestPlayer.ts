/** The one who plays in a test: enters the game, opens screens, taps, reads, and lets time pass. */
import type { GameServer } from '../../sandbox/game/GameServer';
import type { Player } from '../../sandbox/game/Player';
import { NotifyName } from '../core/defs/NotifyName';
import { clock, type Node, stage } from '../engine';
import { pointOf, tap, tapAt } from '../engine/testing/pointer';
import { EventCenter } from '../framework/EventCenter';
import { AccountManager } from '../login/account/AccountManager';
import { EServerState } from '../login/account/EServerState';
import { ServersVO } from '../login/account/ServersVO';
import { ServerVO } from '../login/account/ServerVO';
import { LoginGameProxy } from '../login/LoginGameProxy';
import { LayerMgr } from '../mg/view/common/LayerMgr';
import type { ScreenFor } from '../mg/view/common/screenArgs';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { FloatTips } from '../mg/view/tips/FloatTips';
import { ItemProxy } from '../model/item/ItemProxy';
import { GlobalData } from '../model/player/GlobalData';
import { GameMgr } from '../model/session/GameMgr';
import { CmdGenderEnum } from '../runtime/net/protocol/enums';
import { SocketClient } from '../runtime/net/SocketClient';
import { findControl, isShown, type Place, rowOf, showsBadge, textOf } from './controls';

const FRAME = 20;
const MOST_FRAMES = 1000;
/** The server needs no more turns than these where there is a line. */
const AT_ONCE = 100;
/** After a tap: dialogs have come or gone by then, and tips still stand. */
const PACE = 400;
/** Between the halves of a double tap. */
const DOUBLE_TAP = 250;
/** Whatever comes up by itself is there by then. */
const CALM = 1500;

const SERVER = { id: 1, name: '长安', address: 'localhost', port: 1, state: EServerState.Good, priority: 0 };

export class TestPlayer {
  constructor(private readonly server: GameServer) {}

  get id() {
    return GlobalData.player.playerId;
  }

  // ---- what she has

  /** How many of an item her client counts. */
  owns(itemId: number) {
    return ItemProxy.re.getCount(itemId);
  }

  /** All that the server keeps of her. */
  get record(): Player {
    const record = this.server.world.byId(this.id);
    if (!record) throw new Error('the server knows nobody of her id');
    return record;
  }

  /** What she is told as the server refuses a request; nothing where it doesn't. */
  async refusal(request: Promise<unknown>) {
    const isRefused = await request.then(
      () => false,
      () => true,
    );
    await this.wait(FRAME);
    return isRefused ? this.tip() : undefined;
  }

  // ---- in and out

  /** Logs an account in, with a new role at its first time, and has all start-up data when it resolves. */
  async enter(account: string) {
    const accounts = AccountManager.ins();
    accounts.setAccountInfo({ openId: account });
    ServersVO.curServer = new ServerVO(SERVER);
    accounts.setLoginServer(ServersVO.curServer);
    await SocketClient.it.connect(SERVER.address, SERVER.port);
    await LoginGameProxy.re.sendPlayerLogin();
    if (GlobalData.isNew) await LoginGameProxy.re.sendPlayerReg(CmdGenderEnum.MALE, '');
    let isIn = false;
    EventCenter.ED.once(NotifyName.GameRedPointInit, this, () => {
      isIn = true;
    });
    GameMgr.it.requestGame();
    while (!isIn) await this.wait(FRAME);
  }

  async leave() {
    GameMgr.it.exitGame();
    await this.wait(FRAME);
  }

  // ---- screens

  /** Opens a screen by its registered name. */
  async open(name: string, args?: unknown) {
    if (!ViewMgr.it.pushByName(name as ScreenFor<unknown>, args)) throw new Error(`no screen is called ${name}`);
    await this.wait(PACE);
  }

  /** The top screen's name, empty without one. */
  get screen() {
    return ViewMgr.it.getTop()?.getMediatorName() ?? '';
  }

  /** A control of the top screen by its layout name; `{ row: 2 }` takes that of a list's third row. */
  find<T extends Node = Node>(name: string, place?: Place): T {
    const node = findControl(name, place);
    if (!node) throw new Error(`${this.screen} has no ${nameIn(name, place)}`);
    return node as T;
  }

  sees(name: string, place?: Place) {
    const node = findControl(name, place);
    return !!node && isShown(node);
  }

  text(name: string, place?: Place) {
    return textOf(this.find(name, place));
  }

  /** Whether a badge shows on a control. */
  hasBadge(name: string, place?: Place) {
    return showsBadge(this.find(name, place));
  }

  /** The last tip that still stands. */
  tip(): string | undefined {
    const tips = LayerMgr.it.tipsLayer.children.filter((child) => child instanceof FloatTips);
    return tips.at(-1)?.text;
  }

  /** Taps a control's middle; whatever lies above it takes the tap. */
  async tap(name: string, place?: Place) {
    if (!this.sees(name, place)) throw new Error(`${this.screen} shows no ${nameIn(name, place)}`);
    tap(this.find(name, place));
    await this.wait(PACE);
  }

  /** Taps a control's middle, and the same place once more before the player can read what has changed there. */
  async tapTwice(name: string, place?: Place) {
    const middle = pointOf(this.find(name, place));
    tapAt(middle);
    await this.wait(DOUBLE_TAP);
    tapAt(middle);
    await this.wait(PACE);
  }

  /** Taps a row of a list, counted from 0. */
  async choose(list: string, row: number) {
    const cell = rowOf(this.find(list), row);
    if (!cell || !isShown(cell)) throw new Error(`${this.screen} shows no ${nameIn('cell', { list, row })}`);
    tap(cell);
    await this.wait(PACE);
  }

  /** Closes the top screen by its button, or beside it where it has none. */
  async close() {
    if (!ViewMgr.it.leaveTop()) {
      // One that has just come is locked for a moment.
      await this.wait(PACE);
      if (!ViewMgr.it.leaveTop()) throw new Error(`${this.screen} shows no way to close it`);
    }
    await this.wait(PACE);
  }

  /** Closes what comes up by itself until she stands on a screen again; answers what that was. */
  async closeUntil(screen: string) {
    const seen: string[] = [];
    for (await this.wait(CALM); this.screen !== screen; await this.wait(CALM)) {
      // A feast takes a tap for its end, and one to close.
      if (seen.at(-1) !== this.screen) seen.push(this.screen);
      await this.close();
    }
    return seen;
  }

  // ---- time

  /** Hears what is on its way, then moves the clock frame by frame; resolves when the server has answered everything. */
  async wait(ms: number) {
    await settled();
    // Hours pass in larger steps.
    const frame = Math.max(FRAME, Math.ceil(ms / MOST_FRAMES));
    for (let rest = ms; rest > 0; rest -= frame) {
      clock.move(Math.min(rest, frame));
      stage.step();
      // A heartbeat without an answer would break the line.
      await answered();
    }
    await settled();
  }
}

const nameIn = (name: string, { row, list = 'a list' }: Place = {}) =>
  row === undefined ? name : `${name} in row ${row} of ${list}`;

const turn = () => new Promise((next) => setImmediate(next));

async function settled() {
  do {
    for (let count = 0; count < 3; count++) await turn();
    await answered();
  } while (SocketClient.it.isWaiting);
  stage.step();
}

/** On a broken line an answer takes time, too. */
async function answered() {
  for (let turns = 0; SocketClient.it.isWaiting; turns++) {
    await turn();
    if (turns < AT_ONCE) continue;
    clock.move(FRAME);
    stage.step();
  }
}
