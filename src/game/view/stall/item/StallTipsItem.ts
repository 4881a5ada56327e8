/**
 * List entry for something that happened to one of the player's stalls (摆摊): its time ended, an opponent took it, or an
 * attack failed.
 */
import { Lang } from '../../../../core/text/Lang';
import { longToNumber } from '../../../../core/util/longToNumber';
import { MathUtil } from '../../../../core/util/MathUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { escapeMarkup, type PointerEvent } from '../../../../engine';
import type { CmdKFStallTip } from '../../../../gen/proto/kfStall_pb';
import { StallTipsItemUI } from '../../../../gen/ui/ui/stall/item/StallTipsItemUI';
import { ClickEffect } from '../../../../mg/view/common/ClickEffect';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { KFStallMgr } from '../../../../model/stall/KFStallMgr';
import { serverTag } from '../../../../model/stall/marketNames';
import { StallRefMgr } from '../../../../model/stall/StallRefMgr';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';
import { marketPicture, stallPicture } from '../stallPictures';

/**
 * Shows one event at a stall, sorted by two flags: `end` means the time ran out and comes first,
 * then `win` tells whether the attacker took the stall or failed. setData fills the labels in
 * every case and lets the visibility of the boxes decide what is seen. It keeps the tip for
 * strikeBack, which opens the attacker's stalls.
 */
const TEAMS = 'StallTeamView';
const NAME = '#b5540f';
/** Y of the box with the total income: alone, or below the income that the opponent took. */
const [ALONE, BELOW] = [102, 130];
const GONE = '00:00:00';

export class StallTipsItem extends StallTipsItemUI {
  private tip: CmdKFStallTip | undefined;

  constructor() {
    super();
    ClickEffect.onTap(this.btnAttack, this, this.strikeBack);
  }

  setData(tip: CmdKFStallTip) {
    this.tip = tip;
    const { isKuaFu, stallRefId, end, win, count, totalCount } = tip;
    const row = StallRefMgr.it.getStallRefById(stallRefId);
    const market = KFStallMgr.it.getKFStallRef(stallRefId);
    // The market's data also serves as a fallback when the id has no local row.
    this.imgStall.skin = isKuaFu || !row ? marketPicture(market) : stallPicture(row);
    this.lbStall.text = isKuaFu || !row ? (market?.name ?? '') : `${row.stallPageName}* ${row.stallLevel}${Lang.hx22}`;
    this.lbTime.text = TimerUtils.timeFormat(longToNumber(tip.time));
    this.imgDot.visible = end;
    this.btnAttack.visible = !end;
    // Three layouts result: after `end` the total stands alone at 102; after a win it moves to
    // 130, with stall time and count shown too; after a failed attack only the strength box is
    // shown.
    this.boxTotal.visible = end || win;
    this.boxTotal.y = end ? ALONE : BELOW;
    this.boxStallTime.visible = this.boxCount.visible = !end && win;
    this.boxStrength.visible = !end && !win;
    // A fixed text is enough, because its box is visible only for a stall that was taken.
    this.lbStallTime.text = GONE;
    this.lbTotal.text = MathUtil.brief(longToNumber(totalCount));
    // Shows 0 if there was no income to take, although the server sends at least 1 as `count`.
    this.lbCount.text = MathUtil.brief(Math.min(longToNumber(count), longToNumber(totalCount)));
    this.lbStrength.text = `${tip.surHpPercent}%(-${tip.decHpPercent}%)`;
    // The bar takes a fraction and the text a percentage: 75 gives 0.75 here and 75% above.
    this.bar.value = tip.surHpPercent / 100;
    this.txtWhat.html = end ? Lang.c121 : this.rival(tip);
  }

  private rival({ isKuaFu, win, atkServerId, atkPlayerName }: CmdKFStallTip) {
    // The server tag is added only for cross-server attackers.
    const name = (isKuaFu ? serverTag(atkServerId) : '') + atkPlayerName;
    // Only the name is escaped, so the font tag around it keeps working as markup.
    return `${win ? Lang.c123 : Lang.c122}<font color="${NAME}">${escapeMarkup(name)}</font>`;
  }

  private strikeBack({ target }: PointerEvent) {
    const { tip } = this;
    if (!tip) return;
    BeMgr.it.bindView(TEAMS, BeTransVO.create(target));
    ViewMgr.it.popByName('StallTipsView');
    ViewMgr.it.pushByName(TEAMS, [tip.atkPlayerId, tip.isKuaFu]);
  }
}
