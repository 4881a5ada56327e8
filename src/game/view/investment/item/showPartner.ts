/** Shows who owns a product, and the bonus for selling it with a friend or a member of the player's guild. */
import { Lang } from '../../../../core/text/Lang';
import type { Image, Label, Node } from '../../../../engine';
import { InvestmentUtils } from '../../../../model/investment/InvestmentUtils';
import type { InvestmentWorldInfoVO } from '../../../../model/investment/InvestmentWorldInfoVO';
import { GlobalData } from '../../../../model/player/GlobalData';

/**
 * Fills the owner's name, a button and the bonus label from one record. bonusText and isMate
 * supply the label and the guild test; for an owner who is both, friendship wins over the guild.
 */
interface PartnerControls {
  labName: Label;
  imgAdd: Image;
  lblAdd: Label;
  btnSee: Node;
}

export const bonusText = (isFriend: boolean) =>
  `${isFriend ? Lang.p423 : Lang.xf45}+${InvestmentUtils.bonus(isFriend ? 'Friend' : 'Guild')}%`;

export function isMate(guildId: number | bigint) {
  const own = Number(GlobalData.player.guildId);
  // Without own > 0, two players whose guild id is 0 would count as mates. Number() makes the
  // types equal, so 7n matches 7.
  return own > 0 && Number(guildId) === own;
}

export function showPartner(view: PartnerControls, { nickname, friend, guildId, robotRefId }: InvestmentWorldInfoVO) {
  view.labName.text = nickname;
  view.btnSee.visible = !robotRefId;
  const isKnown = friend || isMate(guildId);
  view.imgAdd.visible = view.lblAdd.visible = isKnown;
  view.imgAdd.skin = `ui/investment/gg_${friend ? 119 : 120}.png`;
  view.lblAdd.text = bonusText(friend);
}
