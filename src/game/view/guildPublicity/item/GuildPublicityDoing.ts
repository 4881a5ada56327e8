/**
 * Panel where the player advertises the guild in a street. Shows their partner, the price, and how many attempts are
 * left.
 */
import { Hour } from '../../../../core/defs/Constants';
import { eFnId } from '../../../../core/defs/eFnId';
import { eItem } from '../../../../core/defs/eItem';
import { GuildPublicityState } from '../../../../core/defs/GuildPublicityState';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { GuildPublicityDoingUI } from '../../../../gen/ui/ui/guildPublicity/item/GuildPublicityDoingUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { OpenMgr } from '../../../../model/funcOpen/OpenMgr';
import { GuildPublicityConfigRefMgr } from '../../../../model/guild/config/GuildPublicityConfigRefMgr';
import type { GuildPublicityRef } from '../../../../model/guild/config/GuildPublicityRefMgr';
import { GuildPublicityProxy } from '../../../../model/guild/GuildPublicityProxy';
import { ItemProxy } from '../../../../model/item/ItemProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { GlobalData } from '../../../../model/player/GlobalData';
import { UserLocalStore } from '../../../../model/player/UserLocalStore';
import { VipProxy } from '../../../../model/vip/VipProxy';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { countDown } from '../../common/countDown';
import { CommonConsumeItemScript } from '../../common/script/CommonConsumeItemScript';

/**
 * Runs the promotion in the current street: it shows the price, the partner and the remaining
 * attempts, and sends the start. The owning screen passes in the street, while state, partner and
 * counts are read from the proxies when needed. Between those calls, global events keep the
 * attempts up to date, and they must be released when the panel is destroyed.
 */
const [NONE_LEFT, SOME_LEFT] = ['#EA4D49', '#57A74F'];
const { GUILD_PUBLICITY_COUNT } = eItem;

export class GuildPublicityDoing extends GuildPublicityDoingUI {
  override $varName = 'GuildPublicityDoing';
  /**
   * Undefined until the first setGuildPublicityDoing. The price and the reward preview depend on
   * it.
   */
  private row: GuildPublicityRef | undefined;

  constructor() {
    super();
    this.btnStart.on(NodeEvent.Tap, this, this.start);
    this.btnReward.on(NodeEvent.Tap, this, this.preview);
    this.checkOneKey.on(NodeEvent.Change, this, this.switchOneKey);
    EventCenter.ED.on(CmdCode.ItemBc, this, this.onItems);
    EventCenter.ED.on(CmdCode.GuildPublicityInfo, this, this.showCounts);
    EventCenter.ED.on(CmdCode.GuildPublicityStart, this, this.showCounts);
  }

  /**
   * The event center outlives the panel. Without this, it would go on calling showCounts on a
   * destroyed panel.
   */
  protected override onDestroy() {
    EventCenter.ED.offAllCaller(this);
    super.onDestroy();
  }

  setGuildPublicityDoing(row: GuildPublicityRef) {
    this.row = row;
    this.lbName.text = row.name;
    this.lbDesc.text = row.desc;
    this.imgStreet.skin = `ui/guildPublicity/${row.img}.png`;
    this.imgOrder.skin = `ui/guildPublicity/shxc_img_pz_0${row.order}.png`;
    const isOneKey = UserLocalStore.getGuildPublicityState();
    // The stored choice only counts while the function is open to the player, so a saved tick
    // can't switch it on by itself.
    this.checkOneKey.selected = isOneKey && OpenMgr.checkOpenId(eFnId.guildPublicityOneKey);
    const { guildPublicityState: state } = GuildPublicityProxy.re;
    // Hides all parts that belong to a running promotion, and showRunning brings back those that
    // apply. In other states they stay hidden, so nothing from an earlier state remains.
    this.boxStart.visible = this.boxCoop.visible = this.boxCoopTips.visible = this.imgAlone.visible = false;
    this.imgFinish.visible = state === GuildPublicityState.FINISH;
    if (state === GuildPublicityState.DOING) this.showRunning();
  }

  /**
   * Picks the price for promoting alone or in pairs, and uses only the first item of it. The
   * result is undefined if the list has no items, so showRunning checks it before use.
   */
  private get cost() {
    const { row } = this;
    const costs = GuildPublicityProxy.re.isGuildPublicityTypeSingle() ? row?.singleCost : row?.coopCost;
    return ItemUtils.design2itemList(costs)[0];
  }

  private showRunning() {
    const { re } = GuildPublicityProxy;
    const { cost } = this;
    if (cost) this.boxConsume.getComponent(CommonConsumeItemScript)?.setData(cost.itemRefId, `${cost.count}/次`);
    this.boxStart.visible = true;
    this.showCounts();
    const partner = re.playerGuildPublicityInfo?.coopPlayer;
    const isCoop = re.isGuildPublicityTypeCoop();
    this.boxCoop.visible = this.boxCoopTips.visible = isCoop;
    this.imgAlone.visible = !isCoop;
    if (!isCoop) return;
    const { playerId, nickname } = GlobalData.player;
    this.player1.setPlayerItem(playerId);
    // The partner's data is passed along because it comes with the promotion info. It may be
    // undefined, and the name below is then empty.
    this.player2.setPlayerItem(playerId, partner);
    this.player1.hideName();
    this.player2.hideName();
    this.lbName1.text = nickname;
    this.lbName2.text = partner?.nickname ?? '';
  }

  // ---- remaining attempts

  private onItems(ids: readonly number[]) {
    // Item messages concern many items, so the counts are redrawn only if the attempts changed.
    if (ids.includes(GUILD_PUBLICITY_COUNT)) this.showCounts();
  }

  /**
   * Shows either the free daily attempts or the restorable ones, never both. With 3 free attempts
   * and 2 used, it shows 1 of 3. When the free ones are used up, it shows the owned attempt items
   * out of costCount, and the price appears.
   */
  private showCounts() {
    const config = GuildPublicityConfigRefMgr.it.getGuildPublicityConfig();
    if (!config) return;
    const { re } = GuildPublicityProxy;
    const isFree = re.hasFreeCount();
    const used = re.playerGuildPublicityInfo?.freeUseCount ?? 0;
    const count = isFree ? config.freeCount - used : ItemProxy.re.getCount(GUILD_PUBLICITY_COUNT);
    this.boxConsume.visible = !isFree;
    this.lbCountTitle.text = `${isFree ? '每日免费次数' : '次数'}:`;
    this.lbCount.text = String(count);
    this.lbCount.color = count ? SOME_LEFT : NONE_LEFT;
    this.lbTotal.text = `/${isFree ? config.freeCount : config.costCount}`;
    // Restoring matters only below the limit. While free attempts remain or the stock is full, the
    // end time is 0 and no time is counted down.
    const isWaiting = !isFree && count < config.costCount;
    const end = () => (isWaiting ? VipProxy.re.getModuleLeftRestoreTime(GUILD_PUBLICITY_COUNT) : 0);
    countDown(this.lbRestore, end, '', (left) =>
      StringUtil.format('({0}后恢复1次)', TimerUtils.leftTime1(left, left < Hour ? 'mm:ss' : 'hh:mm:ss')),
    );
  }

  // ---- buttons

  private start() {
    const { re } = GuildPublicityProxy;
    if (re.guildPublicityState !== GuildPublicityState.DOING) return;
    // Free attempts skip both checks. Otherwise the player needs an attempt item first and then
    // the price, so a lack of attempts is reported before a lack of goods.
    if (!re.hasFreeCount()) {
      if (!ItemProxy.re.getCount(GUILD_PUBLICITY_COUNT)) return UIHelper.showTips(Lang.p728);
      if (!ItemUtils.checkAndShowConsumeEnough([this.cost])) return;
    }
    re.sendGuildPublicityStart(this.checkOneKey.selected);
  }

  private preview({ target }: PointerEvent) {
    const itemList = ItemUtils.getPreviewItem(this.row?.publicityReward ?? '');
    if (!itemList.length) return;
    // Ties the dialog to the tapped button by name, so this comes before the dialog is opened
    // under the same name.
    BeMgr.it.bindView('CommonRewardPreviewDialog', BeTransVO.create(target));
    // Tells the preview whether the player promotes in a pair, which it receives as the double
    // flag.
    const double = GuildPublicityProxy.re.isGuildPublicityTypeCoop();
    ViewMgr.it.pushByName('CommonRewardPreviewDialog', { desc: '每次宣传均有可能获得以下奖励', itemList, double });
  }

  private switchOneKey() {
    const { checkOneKey } = this;
    // Checks only when the box is being ticked, so clearing it is always possible. A refused tick
    // is taken back before the choice is stored, so it is never saved as on.
    if (checkOneKey.selected && !OpenMgr.checkTipsOpen(eFnId.guildPublicityOneKey)) checkOneKey.selected = false;
    UserLocalStore.setGuildPublicityState(checkOneKey.selected);
  }
}
