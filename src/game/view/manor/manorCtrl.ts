/**
 * Badges (red dots) of the manor (家园): for furniture that the player can learn to make, new pieces and bonuses in the
 * handbook, and rooms to unlock.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eRpSkinType } from '../../../framework/RPFactory';
import type { BadgeExtra } from '../../../framework/RPMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { type FurnitureRef, ManorRefMgr } from '../../../model/manor/config/ManorRefMgr';
import { ManorProxy } from '../../../model/manor/ManorProxy';
import { canUnlock } from '../../../model/manor/roomUnlock';
import { seenIn } from '../../../model/manor/seenFurniture';
import { suitState } from '../../../model/manor/suitState';
import { type Follows, itemCount } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

/**
 * Last number in the path that identifies a badge, if the badge is for a whole group of furniture. For a single piece,
 * the path ends with the piece's id.
 */
const ANY = 0;
const newMark = { skinType: eRpSkinType.newType, isOptional: true };
/**
 * Option for badges that are shown only inside the manor, not on the city screen: those for things that the player can
 * afford.
 */
const option = { isOptional: true };

const parentOf = (type: number) => ManorRefMgr.it.getFurnitureTypeRefById(type)?.type ?? 0;

class ManorFn extends RPBaseFn<ManorCtrl> {
  protected override onCheck() {
    this.checkMake();
    this.checkBook();
    this.checkUnlock();
    return true;
  }

  checkMake() {
    const learnt = ManorProxy.re.getUnlockFormual();
    const canLearn = ({ refId }: FurnitureRef) => {
      const formula = ManorRefMgr.it.getFormulaRef(refId);
      return !!formula && !learnt.includes(formula.refId) && ItemUtils.isCostEnough(formula.unlockCost);
    };
    this.togglePieces(ManorRefMgr.it.getCanMakeFurnitureRefs(), canLearn, this.path('make'), option);
  }

  checkBook() {
    const [seen, seenSuit] = [seenIn('manorNew'), seenIn('manorNewSuit')];
    for (const suit of ManorRefMgr.it.getFurnitureSuitRefs()) {
      const { pieces, owned, canActivate } = suitState(suit);
      const path = this.path('book', 'suit');
      this.toggle(canActivate, RPPathMgr.p3(path, 'effect', suit.refId));
      for (const piece of pieces) {
        const isNew = owned.includes(piece) && !seenSuit.includes(piece);
        this.toggle(isNew, RPPathMgr.p3(path, suit.refId, piece), newMark);
      }
    }
    const isNew = ({ refId, isShow }: FurnitureRef) =>
      isShow && !seen.includes(refId) && ItemUtils.getResItemNum(refId) > 0;
    this.togglePieces(ManorRefMgr.it.getFurnitureRefs(), isNew, this.path('book', 'new'), newMark);
    const canRise = ManorRefMgr.it.getCollectKeys().some((quality) => ManorProxy.re.showRpFurnOrder(quality));
    this.toggle(canRise, this.path('book', 'collect'));
  }

  checkUnlock() {
    const locked = ManorRefMgr.it.getHomeAreaRefs().filter(({ area }) => !ManorProxy.re.isMyAreaUnlock(area));
    this.toggle(locked.some(canUnlock), this.path('lock'), option);
  }

  private path(...parts: string[]) {
    return [this.prePath(), ...parts].join(RPPathMgr.SPLIT);
  }

  /**
   * Shows or hides the badges of pieces of furniture. A parent type, such as garden furniture, has a badge if one of
   * its pieces has one.
   */
  private togglePieces(
    rows: readonly FurnitureRef[],
    isOn: (row: FurnitureRef) => boolean,
    path: string,
    mark?: BadgeExtra,
  ) {
    const parents = new Map<number, boolean>();
    for (const row of rows) {
      const [parent, isRowOn] = [parentOf(row.type), isOn(row)];
      this.toggle(isRowOn, RPPathMgr.p4(path, parent, row.type, row.refId), mark);
      parents.set(parent, isRowOn || !!parents.get(parent));
    }
    for (const [parent, isAnyOn] of parents) this.toggle(isAnyOn, RPPathMgr.p3(path, parent, ANY), mark);
  }
}

class ManorCtrl extends RPFnCtrl {
  override readonly follows: Follows<ManorCtrl> = {
    chechMake: ['HomeInfo', 'HomeUnlockFormula', itemCount(eItem.HOME_LEVEL_UP_COST)],
    checkBook: [
      'HomeFurnitureNew',
      'HomeFurnitureNewClick',
      'HomeFurnitureNewBc',
      'HomeCollectLevelUp',
      'HomeSuitActive',
      'ManorNew',
    ],
    throttleUnlock: ['HomeUnlockArea', 'HomeProsperityBc'],
  };
  protected readonly fn = new ManorFn(this, eFnId.manor);

  chechMake() {
    if (this.fn.isUse()) this.fn.checkMake();
  }

  checkBook() {
    if (this.fn.isUse()) this.fn.checkBook();
  }

  throttleUnlock() {
    if (this.fn.isUse()) this.fn.checkUnlock();
  }
}

export const manorCtrl = new ManorCtrl();
