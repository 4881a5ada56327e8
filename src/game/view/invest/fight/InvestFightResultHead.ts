/**
 * One of the two players in the result of a guild war battle (商会争锋). Shows their team's coins, which are its health,
 * before and after the battle.
 */
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { InvestFightResultHeadUI } from '../../../../gen/ui/ui/invest/fight/InvestFightResultHeadUI';
import type { FightSide } from './InvestFightUtils';

/** Text colour for the light background of this screen. */
const ON_PAPER = '#5a3a22';

export class InvestFightResultHead extends InvestFightResultHeadUI {
  override $varName = 'InvestFightResultHead';

  setResultHead({ playInfo, atk, isAtk, hpBefore, hpAfter }: FightSide, isWin: boolean) {
    const { serverId, playerName, guildName, avatar } = playInfo;
    this.lblName.text = `[S${serverId}] ${playerName}`;
    this.lblGuild.text = `${Lang.p48}: ${guildName}`;
    this.lblAtk.text = `${Lang.p404}: ${MathUtil.brief(atk)}`;
    this.viewHead.setDataById(avatar, 0);
    this.imgResult.skin = `ui/arena/arena_img_${isWin ? 'win' : 'defeat'}.png`;
    this.gray = !isWin;
    this.uiHp.setInvestFightHp(isAtk, hpAfter, hpBefore);
    this.uiHp.lblHpText.color = ON_PAPER;
    this.uiHp.lblHpText.text = `${MathUtil.brief(hpAfter)}/${MathUtil.brief(hpBefore)}`;
    this.visible = true;
  }
}
