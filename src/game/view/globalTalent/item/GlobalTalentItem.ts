/**
 * List entry for a famous talent (君山会), a person whom players can visit. Locked entries show what unlocks the visits.
 */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { GlobalTalentTalentItemUI } from '../../../../gen/ui/ui/globalTalent/item/GlobalTalentTalentItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { GlobalTalentCityRefMgr } from '../../../../model/globalTalent/config/GlobalTalentCityRefMgr';
import type { GlobalTalentRef } from '../../../../model/globalTalent/config/GlobalTalentRefMgr';
import { GlobalTalentProxy } from '../../../../model/globalTalent/GlobalTalentProxy';
import { SoulmateRefMgr } from '../../../../model/soulmate/config/SoulmateRefMgr';
import { SoulmateProxy } from '../../../../model/soulmate/SoulmateProxy';
import { countText, hasReward, levelOf, showHost, toggleFocus, visit } from '../visits';

/**
 * Connects the taps of one list cell and fills the cell from a talent's config row. The
 * constructor registers the handlers once, and they read `talentRefId` at the moment of the tap,
 * so `setData` can point the same cell at another talent without registering anything again.
 * `setData` then chooses between the open and the locked look, and `open` relies on that choice.
 */
export class GlobalTalentItem extends GlobalTalentTalentItemUI {
  override $varName = 'GlobalTalentItem';
  private talentRefId = 0;

  constructor() {
    super();
    const buy = ({ target }: PointerEvent) => ViewMgr.it.pushFrom(target, 'GlobalTalentBuyGift', this.talentRefId);
    for (const mark of [this.btnFocus, this.imgFocus])
      mark.on(NodeEvent.Tap, this, () => toggleFocus(this.talentRefId));
    this.btnAdd.on(NodeEvent.Tap, this, buy);
    // If no visits are left, `visit` runs the callback, which opens the same purchase dialog as
    // `btnAdd`.
    this.btnGive.on(NodeEvent.Tap, this, (click: PointerEvent) => visit(this.talentRefId, click, () => buy(click)));
    for (const node of [this.boxLevel, this.boxPainting]) node.on(NodeEvent.Tap, this, this.open);
  }

  setData({ talentRefId, cityRefId, soulMateIntimacy }: GlobalTalentRef) {
    this.talentRefId = talentRefId;
    showHost(this, talentRefId);
    const soulmateId = GlobalTalentCityRefMgr.it.getGlobalTalentCityRefById(cityRefId)?.soulMateRefId ?? 0;
    const isKnown = !!SoulmateProxy.re.getSoulmateInfo(soulmateId);
    // The soulmate of the talent's city must be known first. Until then the entry stays locked,
    // even if the proxy already holds data for the talent.
    const talent = isKnown ? GlobalTalentProxy.re.getTalent(talentRefId) : null;
    this.boxGive.visible = !!talent;
    this.boxLock.visible = !talent;
    this.btnFocus.visible = !!talent && !talent.focus;
    this.imgFocus.visible = !!talent?.focus;
    this.imgRed.visible = !!talent && hasReward(talent);
    // A locked entry shows 0, which needs its own case because `levelOf(null)` would return 1.
    this.lbLevel.text = String(talent ? levelOf(talent) : 0);
    this.lbCount.text = talent ? countText(talent) : '';
    const soulmate = SoulmateRefMgr.it.getSoulmateRefById(soulmateId)?.name ?? '';
    this.lbLock.text = `${soulmate}${Lang.p674}${Lang.p225}${soulMateIntimacy}${Lang.Lang.lb52}`;
  }

  private open(click: PointerEvent) {
    const { talentRefId } = this;
    // `boxGive` is visible only after `setData` has found a talent, so tapping a locked entry does
    // nothing.
    if (this.boxGive.visible && GlobalTalentProxy.re.isUnlock(talentRefId))
      ViewMgr.it.pushFrom(click.target, 'GlobalTalentGiveGiftDialog', [talentRefId]);
  }
}
