/** Somebody rich and far on who plays a place to the end: whatever she gets there, others can earn there, too. */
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
/** Talents, vehicles and pets are no stacks in the bag; renown would raise her further. */
const { talent, vehicle, pet, clothes, suit } = eITEM_TYPE;
const items = table<ItemRef>('ItemRef');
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

  private noted: number[] = [];

  static async join(server: GameServer, openId: string, items: Outfit['items'] = wealth) {
    return new Earner(server, openId, await server.join(openId, { level: LEVEL, items }));
  }

  leave() {
    this.server.kick(this.client.id);
  }

  /** Comes back after so long. */
  async stayAway(time: number) {
    this.leave();
    this.server.ahead(time);
    this.client = await this.server.join(this.openId);
  }

  get player(): Player {
    return this.server.world.byId(this.client.id) as Player;
  }

  /** What a place gave her while she played there. */
  async gainsOf(play: (her: Earner) => Promise<unknown>) {
    const before = this.holdings();
    this.noted = [];
    await play(this);
    const now = this.holdings();
    const gained = items.filter((_, index) => now[index].some((count, kind) => count > before[index][kind]));
    return new Set([...gained.map(({ refId }) => refId), ...this.noted]);
  }

  /** In all, and in her bag: whom she knows already comes as fragments. What refills by itself is no gain. */
  private holdings() {
    const { server, player } = this;
    const bag = (refId: number) => (joined.refills[refId] ? 0 : (player.items[refId] ?? 0));
    return items.map(({ refId }) => [server.sum(player, 'gain', refId), bag(refId)]);
  }

  /** Vehicles to work with, which are no gain. */
  lendVehicles(refId: number, count: number) {
    joined.goods[eITEM_TYPE.vehicle](this.server, this.player, refId, count);
  }

  /** She got something that no bag holds. */
  note(refId: number) {
    this.noted.push(refId);
  }

  /** Null where the server refuses. */
  ask<C extends keyof CommandTypes>(code: C, request: CommandTypes[C]['req'] = {}) {
    return this.client.ask(code, request).catch(() => null);
  }

  /** Again and again, until the server refuses. */
  async exhaust(ask: () => Promise<unknown>, most = 100) {
    for (let count = 0; count < most && (await ask()); count++);
  }

  /** She does what tasks ask for. */
  fulfil(conditions: readonly FinishCondition[]) {
    for (const row of conditions) this.server.count(this.player, kindOf(row) as Deed, row.target, row.condition);
  }

  /** Buys everything that an offer sells for money. */
  async pay(payType: CmdPayType) {
    for (const { id: productId, price } of products().filter((product) => product.payType === payType)) {
      const order = await this.ask(CmdCode.GetGameOrderId, { payType, productId });
      if (order) pay(this.server, order.gameOrderId, price);
    }
  }

  /** Takes the gifts out of all her letters. */
  receiveLetters() {
    return this.ask(CmdCode.EmailReceive);
  }

  /** Lets the time pass until then. */
  until(time: number) {
    this.server.ahead(Math.max(0, time - this.server.now()));
  }

  /** The rounds of an activity that run now. */
  rounds(type: CmdEnumActivityType): Round[] {
    return roundsOf(this.server, type);
  }
}
