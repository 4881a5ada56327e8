/** Plot on the farm: locked, empty, or with a tree. */
import { Second } from '../../../../../core/defs/Constants';
import { GameUtil } from '../../../../../core/util/GameUtil';
import { TimerUtils } from '../../../../../core/util/TimerUtils';
import { type Skeleton, Tween, timer } from '../../../../../engine';
import { FarmBlockItemUI } from '../../../../../gen/ui/ui/farm/item/FarmBlockItemUI';
import type { FarmLandVO } from '../../../../../model/farm/FarmLandVO';
import { FarmProxy } from '../../../../../model/farm/FarmProxy';
import { FarmSeedRefMgr } from '../../../../../model/farm/FarmSeedRefMgr';
import { FarmUnlockRefMgr } from '../../../../../model/farm/FarmUnlockRefMgr';
import { ItemUtils } from '../../../../../model/item/ItemUtils';
import { showStack } from '../../../common/component/showStack';

const TREE = 'effect/farm/nc.sk';
const TREE_SIZE = 0.85;
/**
 * Growth stages of a tree, the last one first. Each applies while at most the share `until` of the growing time is
 * left. `motion` is the tree's animation. `above` is how far the tree moves the plot's sign up, in layout pixels.
 */
const growth = [
  { until: 0.3, motion: 'dashu', above: 88 },
  { until: 0.7, motion: 'shumiao', above: 44 },
  { until: Number.POSITIVE_INFINITY, motion: 'shuya', above: 0 },
];
type Stage = (typeof growth)[number];
const [EMPTY, GROWS, RIPE] = ['01', '02', '03'];
const BOB = { way: 5, ms: 500 };

export class FarmBlockItem extends FarmBlockItemUI {
  override $varName = 'FarmBlockItem';

  private index = 0;
  private land: FarmLandVO | undefined;
  private stage: Stage | null = null;
  private tree: Skeleton | null = null;
  /** Y position of the sign that shows whether the plot is empty, growing or ripe. A tree moves the sign up. */
  private readonly signY = this.imgOperate.y;

  setData(land: FarmLandVO | undefined, index: number) {
    this.index = index;
    this.land = land;
    this.reset();
    if (!land) return this.showLock();
    if (land.isEmpty) return this.showSign(EMPTY);
    this.lbSeedName.text = ItemUtils.getItemName(land.seedRefId);
    this.boxSeedName.visible = true;
    if (land.isRipe) return this.showRipe();
    this.showSign(GROWS);
    this.boxTime.visible = true;
    this.tick();
    if (!this.boxReward.visible) timer.loop(Second, this, this.tick);
  }

  private reset() {
    timer.clear(this, this.tick);
    this.stage = null;
    this.showTree(null);
    for (const node of [this.boxSeedName, this.boxTime, this.boxReward, this.imgOperate]) node.visible = false;
    for (const node of [this.imgUnlock, this.boxUnlock]) node.visible = false;
    if (this.index === FarmProxy.re.select) this.select();
    else this.unSelect();
  }

  select() {
    this.imgBlockBg.skin = 'ui/farm/zy_nc_10.png';
  }

  unSelect() {
    this.imgBlockBg.skin = 'ui/farm/zy_nc_10_1.png';
  }

  private showLock() {
    const isNext = FarmProxy.re.nextUnlock() === this.index;
    const [price] = ItemUtils.design2itemList(FarmUnlockRefMgr.it.getFarmUnlockRefById(this.index)?.cost);
    this.imgUnlock.visible = true;
    this.imgUnlock.skin = `ui/farm/zy_nc_js${isNext ? '_1' : ''}.png`;
    this.boxUnlock.visible = isNext && !!price;
    showStack(this.imgPrice, this.lbPrice, price);
  }

  // ---- growth of the tree

  /** Updates the countdown. The tree is shown as ripe one second early, when the server already accepts the harvest. */
  private tick() {
    if (!this.land) return;
    const left = Math.max(0, this.land.harvestTime - TimerUtils.serverTime - Second);
    this.lbCountdown.text = TimerUtils.leftTime(left);
    if (left) this.grow(left);
    else this.showRipe();
  }

  private showRipe() {
    timer.clear(this, this.tick);
    this.boxTime.visible = false;
    this.boxReward.visible = true;
    this.showSign(RIPE);
    this.grow(0);
  }

  private grow(left: number) {
    const time = FarmSeedRefMgr.it.getFarmSeedRefById(this.land?.seedRefId ?? 0)?.time ?? 0;
    const part = time ? left / (Second * time) : 0;
    const stage = growth.find(({ until }) => part <= until) ?? growth[0];
    if (stage === this.stage) return;
    this.stage = stage;
    this.showTree(stage);
    this.bob();
  }

  private showTree(stage: Stage | null) {
    this.tree?.destroy();
    this.tree = null;
    if (!stage) return;
    GameUtil.loadSkFile(TREE, (tree: Skeleton) => {
      // While the animation was loading, the plot may have got another tree.
      if (this.destroyed || this.stage !== stage || this.tree) return tree.destroy();
      this.tree = this.boxTree.addChild(tree);
      tree.scale.set(TREE_SIZE);
      tree.play(stage.motion);
    });
  }

  private showSign(sign: string) {
    this.imgOperate.skin = `ui/farm/zy_nc_${sign}.png`;
    this.imgOperate.visible = true;
    this.bob();
  }

  private bob() {
    const y = this.signY - (this.stage?.above ?? 0);
    Tween.clearAll(this.imgOperate);
    this.imgOperate.y = y;
    Tween.to(this.imgOperate, { y: y - BOB.way }, BOB.ms, { repeat: true, yoyo: true });
  }

  protected override onDestroy() {
    Tween.clearAll(this.imgOperate);
    super.onDestroy();
  }
}
