/** Screen of the guild feast in the host's manor, with dishes on tables, guests who walk around, and fireworks. */
import { PlayerIdentityRefMgr } from '../../../core/config/PlayerIdentityRefMgr';
import { Hour } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { MGNotifyName } from '../../../core/defs/MGNotifyName';
import { NotifyName } from '../../../core/defs/NotifyName';
import { GameUtil } from '../../../core/util/GameUtil';
import type { ItemCountChangedVO } from '../../../core/util/ItemCountChangedVO';
import { longToNumber } from '../../../core/util/longToNumber';
import { MathUtil } from '../../../core/util/MathUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, Tween } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { onAny, type Reactions } from '../../../framework/Mediator';
import type { CmdGuildFeastEnterOrLeaveBC, CmdGuildFeastFireworkBC } from '../../../gen/proto/guildFeast_pb';
import { GuildFeastMnaorTableUI } from '../../../gen/ui/ui/guildFeast/GuildFeastMnaorTableUI';
import { ManorGuildFeastViewUI } from '../../../gen/ui/ui/guildFeast/ManorGuildFeastViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { LayerMgr } from '../../../mg/view/common/LayerMgr';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ViewTipsHelper } from '../../../mg/view/tips/ViewTipsHelper';
import { GuildFeastRefMgr } from '../../../model/guild/config/GuildFeastRefMgr';
import { GuildFeastProxy } from '../../../model/guild/GuildFeastProxy';
import { identityTag } from '../../../model/guild/GuildMemberListItemShowVO';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { ItemVO } from '../../../model/item/ItemVO';
import { showGains } from '../../../model/item/showGains';
import { ManorProxy } from '../../../model/manor/ManorProxy';
import { roomOf, sceneOf } from '../../../model/manor/manorPlan';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { FireWorksEffectUtils } from '../building/FireWorksEffectUtils';
import { ChatOtherPanelScript } from '../chat/ChatOtherPanelScript';
import { countDown } from '../common/countDown';
import { leadToCard } from '../guild/item/personRow';
import { MaleConfidantManager } from '../manor/view/MaleConfidantManager';
import { ManorFurnitureUtil } from '../manor/view/ManorFurnitureUtil';
import { ManorMapScene } from '../manor/view/ManorMapScene';
import { feastHours } from './feastHours';
import { GuildFeastMnaorTableScript } from './GuildFeastMnaorTableScript';

const MANOR = 'ManorMain';
const MIDDLE = 50;
const BUBBLES = 1.2;
const SLIDE = 300;
/**
 * Position of the feast's tables. `depth` draws them in front of the plants. `below` moves them down from the room's
 * farthest corner, in layout pixels.
 */
const TABLES = { depth: 105, below: 120 };
/** How far the view moves down from the middle of the room, so that the tables are visible, too. */
const BELOW = 76;
/** Where fireworks burst: above the roofs, measured from the middle of the screen. */
const BURST = { x: 0, y: -330 };

export class ManorGuildFeastView extends BaseMediator<ManorGuildFeastViewUI> {
  static override readonly NAME = 'ManorGuildFeastView';
  static override readonly fnId = eFnId.guildFeast;
  override readonly layout = ManorGuildFeastViewUI;
  protected override _atlasNames = Array.from({ length: 6 }, (_, index) => `single/guildFeast/hzy_0${index + 1}.png`);

  private isTaskOpen = true;
  /** Id of the room where the guests are; 0 until the manor has loaded. */
  private areaId = 0;
  /** True while a dialog shows the rewards for fireworks. */
  private isRewarded = false;
  /** How many fireworks are still playing. The dialog with their rewards would cover them, so it waits. */
  private bursting = 0;

  private get host() {
    return GuildFeastProxy.re.getGuildFeastVO()?.host;
  }

  private get scene() {
    return ViewTipsHelper.regScript(this.view.map, ManorMapScene);
  }

  // ---- opening the screen

  override onInitUI() {
    const { view } = this;
    this.fitItemsTopHeight = [view.boxTitle, view.boxHost, view.boxTask, view.boxRight];
    this.fitItemsBottomHeight = [view.boxBottom];
    // Closes the manor screen if it is open, because both screens draw the same rooms.
    ViewMgr.it.popMediator(ViewMgr.it.getMediator(MANOR), false);
    ManorFurnitureUtil.init();
    leadToCard(view.viewHead, () => this.host?.playerId ?? 0);
    view.boxArrow.on(NodeEvent.Tap, this, this.toggleTask);
    opens(view.btnFirework, 'GuildFeastFireworks');
    ViewTipsHelper.regScriptFlush(view.boxChat, ChatOtherPanelScript);
    view.slider.changeHandler = () => this.scene?.setSceneScale(view.slider.value);
    this.setTitle('花朝宴');
    this.showHost();
    this.showTask();
    const minutes = (left: number) => TimerUtils.leftTimer(left % Hour, 'mm:ss');
    // If the device was asleep when the feast ended, the countdown has stopped above 00:00. So this sets it to 00:00.
    const ended = () => Object.assign(view.lbTime, { text: minutes(0) });
    countDown(view.lbTime, feastHours().end, ended, minutes);
    EventCenter.ED.on(MGNotifyName.EVENT_MEDIATOR_CLOSE, this, this.showRewards);
    this.arrive().catch(() => this.destroy());
  }

  private showHost() {
    const { view, host } = this;
    const [reward] = ItemUtils.design2itemList(GuildFeastRefMgr.it.getConfigRef()?.feastBaseReward);
    view.viewRes.dataSource = reward?.itemRefId ?? 0;
    if (!host) return;
    view.viewHead.setData(host.playerPersonality);
    view.viewHead.setVip(host.vipLevel, host.playerId);
    view.lbHost.text = host.nickname;
    view.lbPower.text = MathUtil.brief(longToNumber(host.power));
    view.lbIdentity.text = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(host.identityRefId)?.name ?? '';
    [view.imgIdentity.skin, view.lbIdentity.strokeColor] = identityTag(host.identityRefId);
  }

  /** Loads the host's manor, then shows its rooms, the tables and the guests. */
  private async arrive() {
    const manor = ManorProxy.re;
    const hostId = this.host?.playerId;
    const isThere = hostId === GlobalData.player.playerId ? manor.requestHomeInfo() : manor.visitOther(hostId ?? 0);
    if ((await isThere) === false) return this.destroy();
    if (this._isClose) return;
    const scene = ViewTipsHelper.regScriptFlush(this.view.map, ManorMapScene);
    this.view.slider.value = MIDDLE;
    scene?.setSceneScale(MIDDLE);
    this.areaId = manor.getLikeArea();
    this.layTables();
    this.lookAround();
    const { displayFeastNum = 0 } = GuildFeastRefMgr.it.getConfigRef() ?? {};
    const guests = GuildFeastProxy.re.getGuildFeastVO()?.getAttendPlayers() ?? [];
    const shown = guests.slice(0, displayFeastNum);
    for (const { playerId, nickname } of shown) this.room.addMaleFeastConfidant(playerId, nickname);
    // Hides the player's own character if they are already shown as a guest, so that they don't appear twice.
    const isShown = shown.some(({ playerId }) => playerId === GlobalData.player.playerId);
    if (scene?.sceneMaleMe) scene.sceneMaleMe.visible = !isShown;
  }

  private get room() {
    return MaleConfidantManager.ins(this.areaId);
  }

  private layTables() {
    const place = roomOf(this.areaId);
    if (!place) return;
    const { x, y } = sceneOf(place.u, place.v);
    const tables = new GuildFeastMnaorTableUI();
    tables.pos(x - tables.width / 2, y + TABLES.below).mouseThrough = true;
    tables.zOrder = TABLES.depth;
    this.view.map.base.addChild(tables);
    ViewTipsHelper.regScriptFlush(tables, GuildFeastMnaorTableScript)?.setBubbleScale(BUBBLES);
  }

  private lookAround() {
    const point = this.view.map.node(`point${this.areaId}`);
    if (point) this.scene?.locationScene(point.x, point.y + BELOW, false);
  }

  // ---- panel that counts eaten dishes

  private showTask() {
    const { re } = GuildFeastProxy;
    const served = GuildFeastRefMgr.it.getTaskRefs().filter(({ refId }) => re.isUnlockEnjoy(refId));
    this.view.lbTask.text = `${re.getEnjoyRefIds().length}/${served.length}`;
  }

  private toggleTask() {
    const { boxPanel, boxArrow, imgArrow } = this.view;
    this.isTaskOpen = !this.isTaskOpen;
    const out = this.isTaskOpen ? 0 : -boxPanel.width;
    const rotation = this.isTaskOpen ? 0 : 180;
    Tween.to(boxPanel, { x: out }, SLIDE);
    Tween.to(boxArrow, { x: out + boxPanel.width }, SLIDE, { complete: () => Object.assign(imgArrow, { rotation }) });
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    ...onAny([CmdCode.GuildFeastFirework, CmdCode.GuildFeastFireworkBc], () => this.burst()),
    [CmdCode.GuildFeastEnterOrLeaveBc]: (news) => this.onGuest(news),
    [NotifyName.ITEM_COUNT_CHANGED]: ([changes]) => this.flyItems(changes),
    [CmdCode.HourRefreshBc]: (hour) => hour === 0 && this.destroy(),
    [CmdCode.GuildFeastEnjoyCuisine]: () => this.showTask(),
    [CmdCode.GuildExit]: () => this.destroy(),
    // The manor screen draws the same rooms, so this screen must close at once, without fading out.
    [NotifyName.OpenView]: (name) => name === MANOR && ViewMgr.it.popMediator(this, false),
  };

  private onGuest({ isEnter, player }: CmdGuildFeastEnterOrLeaveBC) {
    if (!player || !this.areaId) return;
    if (isEnter) this.room.addMaleFeastConfidant(player.playerId, player.nickname);
    else this.room.removeMaleFeastConfidant(player.playerId);
  }

  private flyItems(changes: readonly ItemCountChangedVO[]) {
    const { viewRes } = this.view;
    const target = () => GameUtil.localToGlobal(viewRes, viewRes.width / 2, viewRes.height / 2);
    const find = (itemId: number) => (itemId === viewRes.refId ? target() : null);
    GameUtil.showBatchItemCountFlyEffect(changes, find, false, () => UIHelper.doBlin(viewRes));
  }

  // ---- fireworks and their rewards

  private burst() {
    const { width, height } = LayerMgr.it.container;
    this.bursting++;
    const next = () => {
      this.bursting--;
      this.showRewards();
    };
    FireWorksEffectUtils.playCyclicityFire({ x: width / 2 + BURST.x, y: height / 2 + BURST.y }, next);
  }

  /** Shows the rewards for the player's own fireworks first, then those for all fireworks of other players together. */
  private showRewards() {
    // If another screen covers this one, for example the chat, the rewards wait until it closes.
    if (this.isRewarded || this.bursting || this._isClose || ViewMgr.it.getTop() !== this) return;
    const { re } = GuildFeastProxy;
    const own = re.getReward();
    const fireworks = re.getFireworkBC();
    if (own) {
      const caption = StringUtil.format('你燃放了{0}个烟花', re.getCount());
      re.clearReward();
      re.clearCount();
      this.reward(own, caption);
    } else if (fireworks.length) {
      re.clearFireworkBC();
      this.reward(
        fireworks.flatMap(({ reward }) => reward),
        captionOf(fireworks),
      );
    }
  }

  private reward(items: Parameters<typeof ItemUtils.server2itemList>[0], caption: string) {
    const next = () => {
      this.isRewarded = false;
      this.showRewards();
    };
    const stacks: ItemVO[] = [];
    ItemUtils.addItem(stacks, ItemUtils.server2itemList(items));
    this.isRewarded = true;
    showGains(stacks, { closed: next, text: caption });
  }

  // ---- closing

  override onClose() {
    EventCenter.ED.off(MGNotifyName.EVENT_MEDIATOR_CLOSE, this, this.showRewards);
    Tween.clearAll(this.view.boxPanel);
    Tween.clearAll(this.view.boxArrow);
    ManorProxy.re.backToMyHome();
    GuildFeastProxy.re.sendGuildFeastLeave();
    super.onClose();
  }
}

function captionOf(fireworks: readonly CmdGuildFeastFireworkBC[]) {
  const [{ playerName, count }] = fireworks;
  if (fireworks.length === 1) return StringUtil.format('你观看了{0}燃放的{1}个烟花', playerName, count);
  const sum = fireworks.reduce((total, one) => total + one.count, 0);
  return StringUtil.format('你观看了{0}个烟花', sum);
}
