/** List entry for a famous talent whom the player follows, with a button for visiting this character. */
import { NodeEvent, type PointerEvent } from '../../../../engine';
import type { CmdGlobalTalentVO } from '../../../../gen/proto/globalTalent_pb';
import { GlobalTalentFollowTalentItemUI } from '../../../../gen/ui/ui/globalTalent/item/GlobalTalentFollowTalentItemUI';
import { opens } from '../../../../mg/view/common/opens';
import { GlobalTalentCityRefMgr } from '../../../../model/globalTalent/config/GlobalTalentCityRefMgr';
import { GlobalTalentRefMgr } from '../../../../model/globalTalent/config/GlobalTalentRefMgr';
import { countText, hasReward, levelOf, showHost, tellNoneLeft, visit, visitsLeft } from '../visits';

/**
 * Connects its buttons once, in the constructor, and takes its content from setData(), which may
 * be called again with another talent. The handlers therefore look up the stored id at the time of
 * the tap, so they act on the talent currently shown.
 */
export class GlobalTalentFollowTalentItem extends GlobalTalentFollowTalentItemUI {
  override $varName = 'GlobalTalentFollowTalentItem';
  private talentRefId = 0;

  constructor() {
    super();
    // Passed as a function because the id is still 0 while the constructor runs.
    opens(this.btnAdd, 'GlobalTalentBuyGift', () => this.talentRefId);
    this.btnGive.on(NodeEvent.Tap, this, (click: PointerEvent) => visit(this.talentRefId, click, tellNoneLeft));
    opens(this.boxPainting, 'GlobalTalentGiveGiftDialog', () => [this.talentRefId]);
  }

  setData(talent: CmdGlobalTalentVO) {
    this.talentRefId = talent.refId;
    showHost(this, talent.refId);
    // The name takes two lookups, from talent to city id and from there to the city's row. If
    // either finds nothing, a fallback keeps the entry from failing.
    const city = GlobalTalentRefMgr.it.getGlobalTalentRefById(talent.refId)?.cityRefId ?? 0;
    this.lbCity.text = GlobalTalentCityRefMgr.it.getGlobalTalentCityRefById(city)?.name ?? '';
    this.lbLevel.text = String(levelOf(talent));
    this.lbCount.text = countText(talent);
    this.btnAdd.visible = visitsLeft(talent) <= 0;
    this.imgRed.visible = hasReward(talent);
  }
}
