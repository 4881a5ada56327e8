/**
 * Test player with a high level and plenty of items. The other files of this folder let this player play the game's
 * features, to check which items players can earn there.
 */
import type { ItemRef } from '../../src/core/config/ItemRefMgr';
import { eITEM_TYPE } from '../../src/core/defs/eITEM_TYPE';
import { eItem } from '../../src/core/defs/eItem';
import type { FinishCondition } from '../../src/model/task/MainTaskRefMgr';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import type { CmdEnumActivityType, CmdPayType } from '../../src/runtime/net/protocol/enums';
import type { CommandTypes } from '../../src/runtime/net/protocol/protocol';
import { type Round, roundsOf } from '../game/activities';
import { joined } from '../game/allFeatures';
import { kindOf } from '../game/conditions';
import { pay } from '../game/features/recharge';
import type { GameServer } from '../game/GameServer';
import type { Deed } from '../game/kinds';
import type { OtherPlayer } from '../game/OtherPlayer';
import { products } from '../game/offers';
import type { Outfit } from '../game/outfit';
import type { Player } from '../game/Player';
import { table } from '../tables';

const LEVEL = 40;
const RICH = 1_000_000_000;
const { talent, vehicle, pet, clothes, suit } = eITEM_TYPE;
const items = table<ItemRef>('ItemRef');
/**
 * Items that a test player starts with. Renown is left out, because it would raise the player's level. Items that
 * aren't stored in the bag, such as vehicles, are left out, too.
 */
const wealth = Object.fromEntries(
  items
    .filter(({ type, refId }) => ![talent, vehicle, pet, suit].includes(type) && refId !== eItem.RENOWN)
    .map(({ type, refId }) => [refId, type === clothes ? 2 : RICH]),
);

export class Earner {
  private constructor(
    readonly server: GameServer,
    private readonly openId: string,
    private client: OtherPlayer,
  ) {}

  /** IDs of earned items that never get into the bag, such as vehicles. `note` adds them. */
  private noted: number[] = [];

  static async join(server: GameServer, openId: string, items: Outfit['items'] = wealth) {
    return new Earner(server, openId, await server.join(openId, { level: LEVEL, items }));
  }

  leave() {
    this.server.kick(this.client.id);
  }

  /** Logs out, sets the server's clock forward by `time` milliseconds, and logs in again. */
  async stayAway(time: number) {
    this.leave();
    this.server.ahead(time);
    this.client = await this.server.join(this.openId);
  }

  get player(): Player {
    return this.server.world.byId(this.client.id) as Player;
  }

  /** Returns the IDs of all items that the player earns while `play` runs. */
  async gainsOf(play: (her: Earner) => Promise<unknown>) {
    const before = this.holdings();
    this.noted = [];
    await play(this);
    const now = this.holdings();
    const gained = items.filter((_, index) => now[index].some((count, kind) => count > before[index][kind]));
    return new Set([...gained.map(({ refId }) => refId), ...this.noted]);
  }

  /**
   * Returns two counts for each item: how many the player ever got, and how many are in the bag now. The second count
   * is 0 for items that refill by themselves.
   */
  private holdings() {
    const { server, player } = this;
    const bag = (refId: number) => (joined.refills[refId] ? 0 : (player.items[refId] ?? 0));
    return items.map(({ refId }) => [server.sum(player, 'gain', refId), bag(refId)]);
  }

  /** Gives the player vehicles without counting them as earned. */
  lendVehicles(refId: number, count: number) {
    joined.goods[eITEM_TYPE.vehicle](this.server, this.player, refId, count);
  }

  /** Records that the player has earned an item that never gets into the bag, such as a vehicle. */
  note(refId: number) {
    this.noted.push(refId);
  }

  /** Sends a request. Returns null if the server refuses it. */
  ask<C extends keyof CommandTypes>(code: C, request: CommandTypes[C]['req'] = {}) {
    return this.client.ask(code, request).catch(() => null);
  }

  /** Repeats a request until the server refuses it, at most `most` times. */
  async exhaust(ask: () => Promise<unknown>, most = 100) {
    for (let count = 0; count < most && (await ask()); count++);
  }

  /** Makes the server count tasks as done, although the player hasn't done them. */
  fulfil(conditions: readonly FinishCondition[]) {
    for (const row of conditions) this.server.count(this.player, kindOf(row) as Deed, row.target, row.condition);
  }

  /** Buys everything that is sold for real money under one payment type, such as all top-ups. */
  async pay(payType: CmdPayType) {
    for (const { id: productId, price } of products().filter((product) => product.payType === payType)) {
      const order = await this.ask(CmdCode.GetGameOrderId, { payType, productId });
      if (order) pay(this.server, order.gameOrderId, price);
    }
  }

  /** Claims the items in all mail. */
  receiveLetters() {
    return this.ask(CmdCode.EmailReceive);
  }

  /** Sets the server's clock ahead to `time`. */
  until(time: number) {
    this.server.ahead(Math.max(0, time - this.server.now()));
  }

  /** Returns all timed activities of one type that are open now. */
  rounds(type: CmdEnumActivityType): Round[] {
    return roundsOf(this.server, type);
  }
}
