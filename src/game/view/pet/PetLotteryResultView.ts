/** Screen where pets hatch from eggs. A dialog then lists the new pets. */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { type Image, loader } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { PetLotteryResultViewUI } from '../../../gen/ui/ui/pet/PetLotteryResultViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ResLoading } from '../../../mg/view/common/ResLoading';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import type { ItemVO } from '../../../model/item/ItemVO';
import { WishTreeCostType } from '../../../runtime/net/protocol/enums';
import { ItemBox } from '../item/item/ItemBox';
import { PetEggItem } from './item/PetEggItem';

declare global {
  // Both notifications carry the index of an egg, which is also the index of its pet in the items
  // argument.
  interface NewsBodies {
    [NotifyName.PET_LOTTERY_SHOW_ITEM]: number;
    [NotifyName.PET_LOTTERY_SHOW_END]: number;
  }
}

declare global {
  interface ScreenArgs {
    PetLotteryResultView: readonly [costType: WishTreeCostType, items: ItemVO[], isSkipped?: boolean];
  }
}

const TRIES = 4;

/**
 * onInitUI lays one egg for each item, then either shows the results at once or loads the
 * animations. While the eggs hatch, notifications with an egg's index call showItem and then
 * endEgg. When the last egg has ended, the screen destroys itself and opens the dialog with the
 * list.
 */
export class PetLotteryResultView extends BaseMediator<PetLotteryResultViewUI> {
  static override readonly NAME = 'PetLotteryResultView';
  static override readonly fnId = eFnId.pet;
  override readonly layout = PetLotteryResultViewUI;

  /**
   * Index i belongs to items[i]. endEgg replaces an egg with null rather than removing it, so the
   * indexes of the others don't shift.
   */
  private eggs: (PetEggItem | null)[] = [];
  /**
   * Set by the first load to finish while the screen is open. It keeps a second load from starting
   * the animations again.
   */
  private isLoaded = false;

  override init() {
    super.init();
    this.toDialog(true, false);
  }

  override onInitUI() {
    const [, items, isSkipped] = this.getArgs<'PetLotteryResultView'>();
    const { boxEgg1, boxEgg10 } = this.view;
    // The visibility must be set before the eggs are laid, because nest reads it while this.eggs
    // is still empty.
    boxEgg1.visible = items.length === 1;
    boxEgg10.visible = items.length > 1;
    this.eggs = items.map((_, index) => this.layEgg(index));
    if (isSkipped) this.showAll();
    else void this.load();
  }

  private get nest() {
    // While onInitUI is still mapping the items, this.eggs has no entries, so the visibility of
    // boxEgg10 decides. Later the number of entries gives the same answer, as ended eggs stay in
    // the array as null.
    return this.eggs.length > 1 || this.view.boxEgg10.visible ? this.view.boxEgg10 : this.view.boxEgg1;
  }

  private layEgg(index: number) {
    const place = this.nest.getChildByName(`imgEgg${index}`) as Image;
    const egg = this.nest.addChild(new PetEggItem());
    egg.pos(place.x, place.y);
    // One factor scales both directions, so the egg keeps its proportions: a placeholder 120 wide
    // and an egg 200 wide give 0.6.
    egg.scale.set(place.width / egg.width);
    return egg;
  }

  // ---- loading and playing the animations

  private async load() {
    const [, items] = this.getArgs<'PetLotteryResultView'>();
    // The Set avoids loading the same pet twice. Pets with the orders 3, 3 and 7 give petFlash,
    // pet3 and pet7, which makes six files.
    const names = ['petFlash', ...new Set(items.map(({ order }) => `pet${order}`))];
    const files = names.flatMap((name) => [`res/atlas/effect/pet/${name}.atlas`, `ani/pet/${name}.ani`]);
    ResLoading.it.show();
    const isThere = await loader.soon(fetchAll(files));
    // During the wait the player may have closed the screen, or a load started by a reconnect may
    // have finished first. In both cases this result is dropped.
    if (this.view.destroyed || this.isLoaded) return;
    this.isLoaded = true;
    ResLoading.it.hide();
    if (isThere) this.hatch();
    else this.showAll();
  }

  private hatch() {
    const [, items] = this.getArgs<'PetLotteryResultView'>();
    this.eggs.forEach((egg, index) => {
      egg?.setData(index, items[index].order);
      egg?.play();
    });
  }

  // ---- notifications and hatched pets

  protected override readonly reactions: Reactions = {
    [NotifyName.PET_LOTTERY_SHOW_ITEM]: (egg) => this.showItem(egg),
    [NotifyName.PET_LOTTERY_SHOW_END]: (egg) => this.endEgg(egg),
    // A reconnect starts the load again if none has finished yet. Once isLoaded is set, it does
    // nothing.
    [NotifyName.SOCKET_RECONNECT_SUC]: () => this.isLoaded || this.load(),
  };

  /**
   * The pets are placed in a first pass, since showItem needs the egg for its position. Ending the
   * last egg in the second pass destroys the screen.
   */
  private showAll() {
    this.eggs.forEach((_, index) => {
      this.showItem(index);
    });
    for (const index of this.eggs.keys()) this.endEgg(index);
  }

  /** Shows the new pet behind its egg, whose shell is still breaking. */
  private showItem(index: number) {
    const [, items] = this.getArgs<'PetLotteryResultView'>();
    const egg = this.eggs[index];
    if (!egg) return;
    const cell = new ItemBox();
    // Inserting the cell at the egg's own index pushes the egg one place up, so the egg is drawn
    // over the pet.
    this.nest.addChildAt(cell, this.nest.getChildIndex(egg));
    cell.setData(items[index]);
    const size = egg.width * egg.scaleX;
    // Centres the cell on the egg, which is treated as a square of its scaled width. With egg.x
    // 100, size 120 and a cell 80 wide, x becomes 120.
    cell.pos(egg.x + (size - cell.width) / 2, egg.y + (size - cell.height) / 2);
  }

  /**
   * Ends one egg and, if no other is left, moves on to the list. The arguments are read before
   * destroy, as the next dialog needs them.
   */
  private endEgg(index: number) {
    this.eggs[index]?.dispose();
    this.eggs[index]?.destroy();
    this.eggs[index] = null;
    if (this.eggs.some(Boolean)) return;
    const [costType, items] = this.getArgs<'PetLotteryResultView'>();
    this.destroy();
    // Free and paid single draws both count as single here; TenSummon alone gives false.
    ViewMgr.it.pushByName('PetLotteryDetailDialog', [items, null, null, costType !== WishTreeCostType.TenSummon]);
  }

  override onClose() {
    // Covers a screen closed before its eggs have ended. Eggs that endEgg has handled are null and
    // so aren't disposed of twice.
    for (const egg of this.eggs) egg?.dispose();
    super.onClose();
  }
}

/**
 * Makes up to four attempts in a row and stops at the first that succeeds. The result is false if
 * all four report failure.
 */
async function fetchAll(files: readonly string[]): Promise<boolean> {
  for (let tries = 0; tries < TRIES; tries++) if (await loader.loadAsync(files)) return true;
  return false;
}
