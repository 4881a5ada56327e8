/** Tables at the guild feast. Players tap them to eat dishes, and to get rewards for staying at the feast. */
import { Second } from '../../../core/defs/Constants';
import { GameUtil } from '../../../core/util/GameUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Image, type Node, NodeEvent, Shape, Tween, timer } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { GuildFeastFoodBubbleUI } from '../../../gen/ui/ui/guildFeast/GuildFeastFoodBubbleUI';
import type { GuildFeastMnaorTableUI } from '../../../gen/ui/ui/guildFeast/GuildFeastMnaorTableUI';
import { SMediator } from '../../../mg/view/common/SMediator';
import { GuildFeastRefMgr, type GuildFeastTaskRef } from '../../../model/guild/config/GuildFeastRefMgr';
import { GuildFeastProxy } from '../../../model/guild/GuildFeastProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { feastHours } from './feastHours';

/**
 * Runs two separate things on one view: bubbles with dishes above the tables, and a round gauge
 * for the rewards for staying. Each has its own one-second timer, serve() for the bubbles and
 * tick() for the gauge, which is cleared and started again whenever its state is worked out anew.
 * A tap only sends a request; a dish's bubble goes when the GuildFeastEnjoyCuisine message comes.
 * Tweens repeat without end, so they must be cleared when a bubble or the script is removed.
 */
const [LAID, BARE] = ['single/guildFeast/hzy_06.png', 'single/guildFeast/hzy_05.png'];
/**
 * `up` and `down` are the two y positions of the base, `way` is how far a bubble rises, and `ms`
 * is the time for one leg.
 */
const BOB = { up: 3, down: 13, way: 10, ms: 500 };
const FOOD = 0.7;
const TOP = -90;

export class GuildFeastMnaorTableScript extends SMediator<GuildFeastMnaorTableUI> {
  static override readonly NAME = 'GuildFeastMnaorTableScript';

  /** Time when the player came to the feast. */
  private readonly since = TimerUtils.serverTime;
  /**
   * Bubbles on view by the refId of their dish. serve() checks it so that no dish gets a second
   * bubble.
   */
  private readonly bubbles = new Map<number, GuildFeastFoodBubbleUI>();
  private bubbleScale = 1;

  override onRegister() {
    const { boxGauge, imgBase } = this.view;
    const radius = boxGauge.width / 2;
    const disc = (fill: string) => new Shape().pos(radius, radius).drawCircle(0, 0, radius, { fill });
    // The dark disc goes to index 0, behind the other children, and shows wherever the gauge's
    // mask hides the light disc. The light one is a child of boxGauge, so the mask cuts it.
    imgBase.addChildAt(disc('#5a1a12').pos(boxGauge.x + radius, boxGauge.y + radius), 0);
    boxGauge.addChild(disc('#ffd977'));
    // Works out `stay` at the moment of the tap, so a reward that has just become due counts, and
    // nothing is sent when none is.
    imgBase.on(NodeEvent.Tap, this, () => this.stay.due > 0 && GuildFeastProxy.re.sendGuildFeastBaseReward());
  }

  override flush() {
    this.showDishes();
    this.showBase();
    this.view.imgBase.y = BOB.up;
    this.bob(this.view.imgBase, BOB.down, BOB.up);
  }

  /** Moves a node up and down until its tweens are cleared. */
  private bob(node: Node, y: number, back: number) {
    // The two ends swap on each leg, so the base goes from 3 to 13, back to 3, and so on. The
    // check ends the chain for a node destroyed in the meantime.
    if (!node.destroyed) Tween.to(node, { y }, BOB.ms, { complete: () => this.bob(node, back, y) });
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.GuildFeastEnjoyCuisine]: (refId) => {
      this.clearBubble(refId);
      this.showDishes();
    },
  };

  /**
   * Offsets the scale of the scene: at 0.5 the base is set to 2 and bubbles to 0.7 / 0.5 = 1.4.
   * The scale must not be 0. It is stored because bubbles added later need it too.
   */
  setBubbleScale(scale: number) {
    this.bubbleScale = scale;
    this.view.boxBase.scale.set(1 / scale);
    for (const bubble of this.bubbles.values()) bubble.scale.set(FOOD / scale);
  }

  override onRemove() {
    Tween.clearAll(this.view.imgBase);
    // Copies the keys first, since clearBubble() deletes from the map during the loop.
    for (const refId of [...this.bubbles.keys()]) this.clearBubble(refId);
  }

  // ---- dishes

  private tableOf(refId: number) {
    // Finds the image by name, so refId 3 gives imgTable3. Callers skip a dish that has no such
    // image.
    return this.view[`imgTable${refId}` as keyof GuildFeastMnaorTableUI] as Image | undefined;
  }

  /** Shows which dishes are ready, and serves those that the player hasn't eaten yet. */
  private showDishes() {
    const { re } = GuildFeastProxy;
    const dishes = GuildFeastRefMgr.it.getTaskRefs();
    for (const { refId } of dishes) {
      const table = this.tableOf(refId);
      if (table) table.skin = re.isUnlockEnjoy(refId) ? LAID : BARE;
    }
    const pending = dishes.filter(({ refId }) => re.isUnlockEnjoy(refId) && !re.isEnjoy(refId));
    // Must come before the return below. Otherwise, after the last dish, the old loop would go on
    // with its old list and bring back the bubble of a dish already eaten.
    timer.clear(this, this.serve);
    if (!pending.length) return;
    timer.loop(Second, this, this.serve, [pending]);
    // The loop first fires after a second, so this call shows the dishes that are due now.
    this.serve(pending);
  }

  private serve(pending: readonly GuildFeastTaskRef[]) {
    const passed = TimerUtils.serverTime - (GuildFeastProxy.re.getGuildFeastVO()?.openTime ?? 0);
    const interval = (GuildFeastRefMgr.it.getConfigRef()?.foodIntervalTime ?? 0) * Second;
    // Dishes come one by one, by refId: with an interval of 30 seconds, dish 2 appears 60 seconds
    // after the opening. A player who comes later gets all overdue ones at once.
    for (const dish of pending)
      if (!this.bubbles.has(dish.refId) && passed >= dish.refId * interval) this.addBubble(dish);
  }

  private addBubble({ refId, icon }: GuildFeastTaskRef) {
    const table = this.tableOf(refId);
    if (!table) return;
    const bubble = new GuildFeastFoodBubbleUI();
    bubble.imgFood.skin = `ui/item/${icon}.png`;
    // Puts the pivot at the middle of the lower edge, so that the bubble stays at its table when
    // its scale changes.
    bubble.pivotX = bubble.width / 2;
    bubble.pivotY = bubble.height;
    bubble.scale.set(FOOD / this.bubbleScale);
    const y = table.y + 16;
    bubble.pos(table.x + table.width / 2, y);
    bubble.on(NodeEvent.Tap, this, () => GuildFeastProxy.re.sendGuildFeastEnjoyCuisine(refId));
    this.bubbles.set(refId, this.view.addChild(bubble));
    this.bob(bubble, y - BOB.way, y);
  }

  private clearBubble(refId: number) {
    const bubble = this.bubbles.get(refId);
    this.bubbles.delete(refId);
    if (!bubble) return;
    // Stops the bobbing before the node it moves is destroyed.
    Tween.clearAll(bubble);
    bubble.destroy();
  }

  // ---- rewards for staying

  /** Returns how many rewards the player can claim for staying at the feast, and when the next one is due. */
  private get stay() {
    const config = GuildFeastRefMgr.it.getConfigRef();
    const interval = (config?.feastBaseRewardInterval ?? 1) * Second;
    const most = config?.baseRewardCount ?? 0;
    const { totalOnlineTime = 0, baseRewardCount: given = 0 } = GuildFeastProxy.re.getBaseRewardInfo() ?? {};
    const now = TimerUtils.serverTime;
    const { end } = feastHours();
    // Time since the player came, cut off at the end of the feast, plus the online time in the
    // reward info, which is in seconds.
    const stayed = Math.min(now, end) - this.since + totalOnlineTime * Second;
    // Time not yet paid out. With an interval of 60 seconds, at most 10 rewards, 2 given and 200
    // seconds stayed, it is 200 - 120 = 80 seconds: one reward is due, and the next follows in 60
    // - 20 = 40 seconds.
    const accrued = Math.min(stayed, most * interval) - given * interval;
    const due = Math.floor(accrued / interval);
    return { due, interval, next: now + interval - (accrued % interval), isFull: given + due >= most || now >= end };
  }

  private showBase() {
    const { boxCount, lbCount, imgItem, lbBase, boxGauge } = this.view;
    const { due, interval, next, isFull } = this.stay;
    const [reward] = ItemUtils.design2itemList(GuildFeastRefMgr.it.getConfigRef()?.feastBaseReward);
    boxCount.visible = due > 0;
    lbCount.text = String(due);
    imgItem.skin = reward?.getItemIcon() ?? '';
    // A due reward comes first, so the player is still told to tap after the last one has accrued.
    lbBase.text = due > 0 ? '点击享用' : isFull ? '享用完毕' : '等待享用';
    timer.clear(this, this.tick);
    GameUtil.setCircleMask(boxGauge, isFull ? 1 : 0, TOP);
    // When no more rewards can accrue, the gauge stays full and no timer runs.
    if (isFull) return;
    timer.loop(Second, this, this.tick, [next, interval]);
    this.tick(next, interval);
  }

  private tick(next: number, interval: number) {
    const left = next - TimerUtils.serverTime;
    // With 15 of 60 seconds left, the gauge is at 45 / 60 = 0.75. At 0, showBase() counts the new
    // reward and starts a loop for the next one, whose time always lies ahead, so the two methods
    // don't call each other endlessly.
    if (left > 0) GameUtil.setCircleMask(this.view.boxGauge, (interval - left) / interval, TOP);
    else this.showBase();
  }
}
