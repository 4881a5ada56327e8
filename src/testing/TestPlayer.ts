/** Player in tests: logs in, opens screens, taps controls, reads texts, and lets time pass. */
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
import { ENetStatus } from '../runtime/net/ENetStatus';
import { CmdGenderEnum } from '../runtime/net/protocol/enums';
import { SocketClient } from '../runtime/net/SocketClient';
import { findControl, isShown, type Place, rowOf, showsBadge, textOf } from './controls';

/** Milliseconds between two frames. */
const FRAME = 20;
/** Maximum number of frames in one call of `wait`. If the time is long, each frame takes longer. */
const MOST_FRAMES = 1000;
/** If the server hasn't answered after this many turns of Node's event loop, the connection is broken. */
const AT_ONCE = 100;
/** Milliseconds to wait after a tap. By then, dialogs have opened or closed, and tips are still visible. */
const PACE = 400;
/** Milliseconds between the two taps of a double tap. */
const DOUBLE_TAP = 250;
/** Milliseconds to wait for screens that open by themselves. */
const CALM = 1500;

const SERVER = { id: 1, name: '长安', address: 'localhost', port: 1, state: EServerState.Good, priority: 0 };

export class TestPlayer {
  constructor(private readonly server: GameServer) {}

  get id() {
    return GlobalData.player.playerId;
  }

  // ---- items, server data and refused requests

  /** Returns how many of an item the player has, according to the client. */
  owns(itemId: number) {
    return ItemProxy.re.getCount(itemId);
  }

  /** Everything that the server stores about the player. */
  get record(): Player {
    const record = this.server.world.byId(this.id);
    if (!record) throw new Error('the server has no player with this id');
    return record;
  }

  /** Returns the tip that the player reads if the server refuses the request, otherwise undefined. */
  async refusal(request: Promise<unknown>) {
    const isRefused = await request.then(
      () => false,
      () => true,
    );
    await this.wait(FRAME);
    return isRefused ? this.tip() : undefined;
  }

  // ---- login and logout

  /** Logs in, and creates a player if the account is new. Resolves when the client has all startup data. */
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

  // ---- screens and taps

  /** Opens a screen by its registered name. */
  async open(name: string, args?: unknown) {
    if (!ViewMgr.it.pushByName(name as ScreenFor<unknown>, args)) throw new Error(`no screen is called ${name}`);
    await this.wait(PACE);
  }

  /** Name of the top screen, or an empty text if no screen is open. */
  get screen() {
    return ViewMgr.it.getTop()?.getMediatorName() ?? '';
  }

  /**
   * Returns a control of the top screen by its name in the layout. `{ row: 2 }` means the control in a list's third
   * entry.
   */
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

  /** Returns true if a control has a badge. */
  hasBadge(name: string, place?: Place) {
    return showsBadge(this.find(name, place));
  }

  /** Returns the text of the newest tip that is still visible. */
  tip(): string | undefined {
    const tips = LayerMgr.it.tipsLayer.children.filter((child) => child instanceof FloatTips);
    return tips.at(-1)?.text;
  }

  /** Taps the centre of a control. If something covers the control, the tap reaches that instead. */
  async tap(name: string, place?: Place) {
    if (!this.sees(name, place)) throw new Error(`${this.screen} shows no ${nameIn(name, place)}`);
    tap(this.find(name, place));
    await this.wait(PACE);
  }

  /** Taps a control, and quickly taps the same place again, whatever is there by then. */
  async tapTwice(name: string, place?: Place) {
    const middle = pointOf(this.find(name, place));
    tapAt(middle);
    await this.wait(DOUBLE_TAP);
    tapAt(middle);
    await this.wait(PACE);
  }

  /** Taps a list entry. The first entry has number 0. */
  async choose(list: string, row: number) {
    const cell = rowOf(this.find(list), row);
    if (!cell || !isShown(cell)) throw new Error(`${this.screen} shows no ${nameIn('cell', { list, row })}`);
    tap(cell);
    await this.wait(PACE);
  }

  /** Closes the top screen with its button. If it has none, taps beside the screen. */
  async close() {
    if (!ViewMgr.it.leaveTop()) {
      // For a moment after a screen has opened, it can't be closed.
      await this.wait(PACE);
      if (!ViewMgr.it.leaveTop()) throw new Error(`${this.screen} can't be closed`);
    }
    await this.wait(PACE);
  }

  /**
   * Closes all screens that open by themselves, until the given screen is on top. Returns the names of the closed
   * screens.
   */
  async closeUntil(screen: string) {
    const seen: string[] = [];
    for (await this.wait(CALM); this.screen !== screen; await this.wait(CALM)) {
      // Some screens need two taps: one ends the animation, and one closes the screen.
      if (seen.at(-1) !== this.screen) seen.push(this.screen);
      await this.close();
    }
    return seen;
  }

  // ---- letting time pass

  /** Lets time pass, frame by frame. Resolves when the server has answered all requests. */
  async wait(ms: number) {
    await settled();
    // Uses longer frames if the time is long, so that there are at most `MOST_FRAMES`.
    const frame = Math.max(FRAME, Math.ceil(ms / MOST_FRAMES));
    for (let rest = ms; rest > 0; rest -= frame) {
      clock.move(Math.min(rest, frame));
      stage.step();
      // After a lost connection, lets the next one open.
      if (SocketClient.it.netStatus === ENetStatus.Reconnecting) await turn();
      // If the server doesn't answer a heartbeat in time, the client closes the connection.
      await answered();
    }
    await settled();
  }
}

const nameIn = (name: string, { row, list = 'a list' }: Place = {}) =>
  row === undefined ? name : `${name} in row ${row} of ${list}`;

const turn = () => new Promise((next) => setImmediate(next));

/** Waits until the server has answered all requests and the client has handled the replies. */
async function settled() {
  do {
    for (let count = 0; count < 3; count++) await turn();
    await answered();
  } while (SocketClient.it.isWaiting);
  stage.step();
}

/**
 * Waits until no request is waiting for its reply. If the server doesn't answer because the connection is broken, moves
 * the clock forward until the client has reconnected or given up.
 */
async function answered() {
  for (let turns = 0; SocketClient.it.isWaiting; turns++) {
    await turn();
    if (turns < AT_ONCE) continue;
    clock.move(FRAME);
    stage.step();
  }
}
