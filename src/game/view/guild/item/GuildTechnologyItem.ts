/**
 * List entry with a skill of the guild workshop (百工坊): its effect and its price. If the skill is locked, the entry also
 * shows what unlocks it.
 */
import { Lang } from '../../../../core/text/Lang';
import { ToolHtmlText } from '../../../../core/util/ToolHtmlText';
import { NodeEvent } from '../../../../engine';
import { eRpSkinType } from '../../../../framework/RPFactory';
import { RPMgr } from '../../../../framework/RPMgr';
import { GuildTechnologyItemUI } from '../../../../gen/ui/ui/guild/item/GuildTechnologyItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { GuildProxy } from '../../../../model/guild/GuildProxy';
import type { GuildTechnologyShowVO } from '../../../../model/guild/GuildTechnologyShowVO';
import { showStack } from '../../common/component/showStack';

/**
 * Shows one skill with its level, effect and price, and sends the request to raise it. setData
 * works out the locked, highest and price states once for the whole display. The tap handler asks
 * the stored skill again, so it goes by the state at that moment.
 */
export class GuildTechnologyItem extends GuildTechnologyItemUI {
  override $varName = 'GuildTechnologyItem';
  private skill!: GuildTechnologyShowVO;

  constructor() {
    super();
    this.btnUp.on(NodeEvent.Tap, this, this.raise);
  }

  setData(skill: GuildTechnologyShowVO) {
    this.skill = skill;
    const [isLocked, isHighest, price] = [skill.isLock(), skill.isMaxLevel(), skill.getItem()];
    this.imgIcon.skin = skill.getSkin();
    this.imgIcon.gray = isLocked;
    this.lbTitle.text = skill.getTitle();
    this.lbLevel.text = isLocked ? '' : `${Lang.p445}:${skill.getLevel()}/${skill.getCurrentGuildMaxSkillLevel()}`;
    ToolHtmlText.setHtml(this.lbContent, skill.getContent());
    this.lbUnlock.text = isLocked ? skill.getUnlockTip() : '';
    // The price is hidden at the highest level, even if the skill still returns one.
    this.boxCost.visible = !isHighest && !!price;
    if (price) {
      showStack(this.imgCost, this.lbCost, price);
      this.lbCost.color = price.isEnough ? '#5a3a22' : '#b23a22';
    }
    // A price that the player can't pay doesn't disable the button. The tap then goes through to
    // raise, which explains what is lacking.
    this.btnUp.disabled = this.btnUp.gray = isLocked || isHighest;
    RPMgr.setIcon(skill.canRaise(), this.btnUp, { skinType: eRpSkinType.upType });
  }

  private raise() {
    const { skill } = this;
    if (skill.isLock() || skill.isMaxLevel()) return;
    // A missing price counts as not enough, because the optional chain gives undefined. No request
    // is sent in that case.
    if (!skill.getItem()?.isEnough) return UIHelper.showTips(Lang.p446);
    GuildProxy.re.sendGuildSkillLevelUpReqMsg(skill.getRefId());
  }
}
