/** Follows links in chat messages, for example to a player's details, a shared suit or a red packet. */
import { ClothingSuitRefMgr } from '../../core/config/ClothingSuitRefMgr';
import { GameServerMsgRefMgr } from '../../core/config/GameServerMsgRefMgr';
import { eFnId } from '../../core/defs/eFnId';
import { eGameServerMsgRefId as Kind } from '../../core/defs/eGameServerMsgRefId';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { EventCenter } from '../../framework/EventCenter';
import type { PlainScreen } from '../../mg/view/common/screenArgs';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import { DressUtil } from '../dress/DressUtil';
import { FriendUtil } from '../friend/FriendUtil';
import { FuncOpenProxy } from '../funcOpen/FuncOpenProxy';
import { OpenMgr } from '../funcOpen/OpenMgr';
import { GuildBargainProxy } from '../guild/GuildBargainProxy';
import { GuildHelper } from '../guild/GuildHelper';
import { GuildProxy } from '../guild/GuildProxy';
import { ObservatoryProxy } from '../observatory/ObservatoryProxy';
import { GlobalData } from '../player/GlobalData';
import { KFStallMgr } from '../stall/KFStallMgr';
import { KFStallProxy } from '../stall/KFStallProxy';
import { StallRefMgr } from '../stall/StallRefMgr';
import { type ChatLine, type ChatLink, linkOf } from './ChatLine';
import { openRedPacket, showTakers } from './redPacketLinks';

/**
 * `href` of links that open something shared in the chat, such as a suit or a red packet. All other links show a
 * player's details.
 */
export const DATA_LINK = 'dataType';

type Follow = (link: ChatLink, chat: ChatLine) => unknown;

const isMember = () => !!GlobalData.player.guildId;
const nothing: Follow = () => {};

const previewSuit: Follow = ({ suitRefId }, { sender }) => {
  const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(suitRefId);
  if (!suit) return UIHelper.showTips(Lang.m203);
  ViewMgr.it.pushByName('DressSuitPreView', [sender, suit]);
};

/** Follows the link only if the player is in a guild. Otherwise shows a tip. */
const inGuild =
  (follow: Follow): Follow =>
  (link, chat) =>
    isMember() ? follow(link, chat) : UIHelper.showTips(Lang.p496);

/** Opens a dialog on top of the guild's main screen. If necessary, opens that screen first. */
const guildScreen = (name: PlainScreen) =>
  inGuild(({ type }) => {
    if (ViewMgr.it.getMediator('GuildMainView')) ViewMgr.it.pushByName(name);
    else GuildHelper.joinGuildModel('ChatDialogView', type);
  });

const joinGuild: Follow = ({ guildId }) => {
  if (!FuncOpenProxy.re.isInOpenList(eFnId.guild)) return UIHelper.showTips(Lang.p171);
  if (!(guildId > 0)) return UIHelper.showTips(Lang.p515);
  const own = Number(GlobalData.player.guildId);
  if (own) return UIHelper.showTips(own === Number(guildId) ? Lang.z24 : Lang.z16);
  GuildProxy.re.sendGuildApplyReqMsg(Number(guildId));
};

const visitStall: Follow = async ({ stallRefId }) => {
  if (!FuncOpenProxy.re.isInOpenList(eFnId.stall)) return UIHelper.showTips(Lang.p171);
  const here = StallRefMgr.it.getStallRefById(stallRefId);
  if (here) {
    const showStall = () => ViewMgr.it.pushByName('StallDetailsView', [stallRefId]);
    return ViewMgr.it.pushByName('StallArenaView', [
      () => ViewMgr.it.pushByName('StallStreetView', [here.stallAreaRefId, here.stallPage, showStall]),
    ]);
  }
  if (!KFStallMgr.it.getKFStallRef(stallRefId)) return UIHelper.showTips(Lang.p515);
  const stallVo = await KFStallProxy.re.findStall(stallRefId);
  const stallPointVO = stallVo?.getInfo(1);
  if (stallVo && stallPointVO)
    ViewMgr.it.pushByName('KFStallStreetView', {
      pushView: { view: 'KFStallChallengeView', args: { stallVo, stallPointVO } },
    });
};

const buyTogether: Follow = ({ startTime }) => {
  if (!OpenMgr.checkTipsOpen(eFnId.guildBargain)) return;
  if (!isMember()) return UIHelper.showTips(Lang.p496);
  const activity = GuildBargainProxy.re.findActivityElseFirst(startTime);
  if (activity) ViewMgr.it.pushByName('LocalGuildBargainView', [activity]);
  else UIHelper.showTips(Lang.p510);
};

const joinFeast: Follow = ({ activityId, playerId }) => {
  if (!DynamicActivityProxy.re.getActivityVOById(activityId)) return UIHelper.showTips(Lang.p510);
  const feast = ObservatoryProxy.re.getFeastVO(playerId, activityId);
  if (feast) EventCenter.eventAll(NotifyName.ObservatoryFeastOpen, feast);
  else UIHelper.showTips(Lang.m112);
};

/**
 * Returns the IDs of the linked garments. Ignores unknown ones, because the link comes from another player's client.
 */
const garments = ({ clothingRefIds }: ChatLink) =>
  Array.isArray(clothingRefIds) ? DressUtil.getClothesRefById(clothingRefIds).map(({ refId }) => refId) : [];

/** Functions that run when the player taps a link, by the link's type. */
const ways: Partial<Record<Kind, Follow>> = {
  [Kind.dressShare]: (link, { sender }) =>
    ViewMgr.it.pushByName('DressSuitPreView', [sender, null, garments(link), link.bg]),
  [Kind.clothingShare]: (link) => ViewMgr.it.pushByName('DressShareDialog', [link.bg, garments(link)]),
  [Kind.soulmateShare]: (link) =>
    ViewMgr.it.pushByName('SoulmateShareDialog', [link.soulmateRefId, link.clothingRefId, garments(link)]),
  [Kind.guildRecruit]: joinGuild,
  [Kind.guildCreateRecruit]: joinGuild,
  [Kind.guildConstructTips]: guildScreen('GuildBuildDialog'),
  [Kind.guildBossTips]: guildScreen('GuildDungeonView'),
  [Kind.guildNoctivagant]: () => isMember() && ViewMgr.it.pushByName('GuildNoctivagantMainView'),
  [Kind.guildFeastRaise]: inGuild(() => EventCenter.eventAll('Open_GuildFeastMain')),
  [Kind.stallGuild]: visitStall,
  [Kind.redpacketWorld]: openRedPacket,
  [Kind.redpacketGuild]: openRedPacket,
  [Kind.redpacketWorldSpokesman]: openRedPacket,
  [Kind.redpacketGuildSpokesman]: openRedPacket,
  [Kind.redpacketLootAll]: showTakers,
  [Kind.redpacketMyLootAll]: showTakers,
  [Kind.guildBargain]: buyTogether,
  [Kind.observatoryFeast]: joinFeast,
  [Kind.suitPreview]: previewSuit,
  [Kind.guildName]: () => ViewMgr.it.pushByName('GuildNameView'),
};

/** Returns true if messages of this type are about a suit. */
const isSuit = (type: number) => type >= 23_000 && type < 24_000;

/** Returns the link of a message, or null if there is no link or if the link's type is unknown. */
function known(chat: ChatLine) {
  const link = linkOf(chat);
  return link?.type && GameServerMsgRefMgr.it.getGameServerMsgRefById(link.type) ? link : null;
}

/** Makes the whole text a link if the message shares something. Messages from the server contain their own links. */
export const withLink = (chat: ChatLine, markup: string) =>
  !chat.isMarkup && known(chat) ? `<a href="${DATA_LINK}">${markup}</a>` : markup;

export function followLink(name: string, chat: ChatLine) {
  if (name !== DATA_LINK) return followPlayer(name, chat);
  const link = known(chat);
  if (!link) return;
  const follow = ways[link.type] ?? (isSuit(link.type) ? previewSuit : nothing);
  follow(link, chat);
}

/**
 * Opens the details of the player whose ID is in a link such as "playerId_10001". `msgParams[4]` can list the servers
 * of players: "10001_2" is player 10001 on server 2.
 */
function followPlayer(name: string, { msgParams }: ChatLine) {
  if (!name.includes('playerId')) return;
  const playerId = Number(name.slice('playerId_'.length));
  const servers = (msgParams[4] ?? '').split('#').map((entry) => entry.split('_').map(Number));
  const serverId = servers.find(([id]) => id === playerId)?.[1] ?? 0;
  if (serverId > 0) FriendUtil.showPlayerDetail(playerId, serverId);
  else FriendUtil.showPlayerDetailView(playerId);
}
