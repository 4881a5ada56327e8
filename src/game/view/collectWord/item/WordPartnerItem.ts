/** List entry for a friend or guild member, with buttons for swapping collected words. */
import { Lang } from '../../../../core/text/Lang';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent } from '../../../../engine';
import { ERPIconType } from '../../../../framework/RPFactory';
import { RPMgr } from '../../../../framework/RPMgr';
import { WordPartnerItemUI } from '../../../../gen/ui/ui/collectWord/item/WordPartnerItemUI';
import { FriendUtil } from '../../../../model/friend/FriendUtil';
import type { Personality } from '../../../../model/player/PlayerData';
import { countDown, stopCountDown } from '../../common/countDown';

/**
 * Draws what a page supplies in a WordPartner and leaves the meaning of both buttons to the page's
 * act functions. The tap handlers look up the current partner at the moment of the tap, so an
 * entry that is reused never acts for an earlier player. setData resets all that a former partner
 * may have left behind, including a running countdown. Only then does wait block the button, if
 * this partner has a waiting time.
 */
interface Act {
  label: string;
  gray?: boolean;
  act(): unknown;
}

/**
 * A page such as CollectWordApplySub fills in one of these for each entry. A button without its
 * Act is hidden, and a done text hides both.
 */
export interface WordPartner {
  playerId: number;
  name: string;
  personality: readonly Personality[];
  vipLevel: number;
  aside: string;
  color?: string;
  date?: string;
  yes?: Act;
  no?: Act;
  /** Text that replaces the buttons, such as "refused". */
  done?: string;
  /** Server time in milliseconds until which the button is disabled, because the other player was asked recently. */
  waitsUntil?: number;
  isNew?: boolean;
}

const ASIDE = '#8a6a4a';

export class WordPartnerItem extends WordPartnerItemUI {
  override $varName = 'WordPartnerItem';
  private partner!: WordPartner;

  constructor() {
    super();
    this.head.on(NodeEvent.Tap, this, () => FriendUtil.showPlayerDetail(this.partner.playerId, 0));
    this.btnYes.on(NodeEvent.Tap, this, () => this.partner.yes?.act());
    this.btnNo.on(NodeEvent.Tap, this, () => this.partner.no?.act());
  }

  setData(partner: WordPartner) {
    this.partner = partner;
    const { playerId, name, personality, vipLevel, aside, color = ASIDE, date = '', yes, no, done = '' } = partner;
    this.head.setData(personality);
    this.head.setVip(vipLevel, playerId);
    this.lbName.text = name;
    this.lbAside.text = aside;
    this.lbAside.color = color;
    this.lbTime.text = date;
    this.lbDone.text = done;
    this.btnYes.visible = !!yes && !done;
    this.btnNo.visible = !!no && !done;
    this.btnYes.label = yes?.label ?? '';
    this.btnNo.label = no?.label ?? '';
    this.btnYes.gray = !!yes?.gray;
    // A gray button can still be tapped, so its act can explain why nothing happens. The reset is
    // needed because an earlier partner's wait may have left the button disabled.
    this.btnYes.disabled = false;
    RPMgr.setIcon(!!partner.isNew, this, ERPIconType.NewIcon);
    // Must come before wait. Otherwise a former partner's countdown could overwrite the date, and
    // enable the button for the wrong partner when it ends.
    stopCountDown(this.lbTime);
    if (partner.waitsUntil) this.wait(partner.waitsUntil);
  }

  /**
   * The remaining time uses the same label as the date, so it replaces the date while it runs, and
   * the label is empty afterwards.
   */
  private wait(until: number) {
    const { btnYes, lbTime, partner } = this;
    btnYes.disabled = true;
    btnYes.label = Lang.w244;
    // Restores the button from the partner for whom the wait began. If that partner's Act is gray,
    // the button stays disabled.
    const ended = () => {
      btnYes.disabled = !!partner.yes?.gray;
      btnYes.label = partner.yes?.label ?? '';
      lbTime.text = '';
    };
    countDown(lbTime, until, ended, (left) => TimerUtils.leftTime(left, 'hh:mm:ss'));
  }
}
