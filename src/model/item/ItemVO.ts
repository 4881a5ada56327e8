/** A quantity of one item, such as 50 diamonds that the player owns, receives or pays. */
import { type ItemRef, ItemRefMgr } from '../../core/config/ItemRefMgr';
import { ItemColor } from '../../core/defs/Colors';
import { eITEM_TYPE } from '../../core/defs/eITEM_TYPE';
import { type Long, longToNumber } from '../../core/util/longToNumber';
import { MathUtil } from '../../core/util/MathUtil';
import { TimerUtils } from '../../core/util/TimerUtils';
import { EventCenter } from '../../framework/EventCenter';
import type { CmdItemAttrVO, CmdItemVO } from '../../gen/proto/item_pb';
import { PathUtil } from '../../runtime/assets/PathUtil';
import { KeLog } from '../../runtime/log/loggers';
import type { Init } from '../../runtime/net/protocol/protocol';
import { DynamicActivityItemProxy } from '../activity/DynamicActivityItemProxy';
import { AttrVO } from './AttrVO';
import { ItemUtils } from './ItemUtils';
import { readGiftCode } from './readGiftCode';

/** Gift in the bag with a code that the player can enter for rewards. */
export interface CdkInfo {
  uuid: string;
  /** Empty until the player reveals the code. */
  cdkey: string;
  expiration?: string | number;
  /** When the code expires; 0 if the server sends no time. */
  exp: number;
}

/** Number with which an item string marks a reward group: "2_301_1" is one random item from group 301. */
const REWARD_GROUP = 2;
const FULL_WEIGHT = 10_000;

export class ItemVO {
  count: number;
  /** Type that the server sends, one of `CmdItemType`. The type from the data table is in `type`. */
  itemType = 0;
  attr: AttrVO[] = [];
  cmdAttr: readonly CmdItemAttrVO[] = [];
  lock = false;
  privilege = false;
  ext = '';
  isNew = false;
  /** True if the item is dimmed on the screen, because the player doesn't own it. */
  isMask = false;
  /** True if `itemRefId` is the ID of a reward group, from which items are drawn by chance. */
  rewardGroup = false;
  /** How likely the item is drawn from its reward group, in ten-thousandths. */
  rewardGroupWeight = FULL_WEIGHT;
  /** Screen from which the player opens the details of the item. */
  fromPage: any;
  extraLog: any;
  extraData: any;
  targetOrder: any;
  private refId = 0;
  private row: ItemRef | null = null;
  private cdk: CdkInfo | null = null;

  constructor(itemRefId = 0, count: Long = 0) {
    this.count = longToNumber(count);
    if (itemRefId) this.itemRefId = itemRefId;
  }

  // ---- reading and copying item data

  server2client(record: Init<CmdItemVO>, isNew = false, masksUnowned = false) {
    this.itemRefId = record.itemRefId ?? 0;
    this.count = longToNumber(record.count);
    this.itemType = record.itemType ?? 0;
    this.lock = record.lock ?? false;
    this.privilege = record.privilege ?? false;
    this.ext = record.ext ?? '';
    if (this.itemType === eITEM_TYPE.cdk) this.cdkInfo = readGiftCode(this.ext);
    this.cmdAttr = (record.attr ?? []) as CmdItemAttrVO[];
    this.attr = this.cmdAttr.map((attr) => new AttrVO().setAttrVO(attr));
    this.isNew = isNew;
    this.isMask = masksUnowned && !this.getBagCount();
    return this;
  }

  /** Reads an entry of an item string, such as "1_100011_5". */
  design2client(entry: string, masksUnowned = false) {
    const [kind, refId, count] = entry.split('_').map((part) => Number.parseInt(part, 10));
    this.itemRefId = refId;
    this.count = count;
    this.rewardGroup = kind === REWARD_GROUP;
    this.isMask = masksUnowned && !this.getBagCount();
    return this;
  }

  /** Copies the data of another item. If `count` is given, it replaces the number. */
  setItemVO(other: ItemVO, count = other.count) {
    const { itemRefId, lock, itemType, attr, cmdAttr, privilege, cdk } = other;
    this.itemRefId = itemRefId;
    this.count = count;
    this.lock = lock;
    this.itemType = itemType;
    this.attr = attr;
    this.cmdAttr = cmdAttr;
    this.privilege = privilege;
    this.cdk = cdk;
    return this;
  }

  // ---- data from the item table

  get itemRefId() {
    return this.refId;
  }

  set itemRefId(refId) {
    this.refId = refId;
    this.row = ItemRefMgr.it.getItemRef(refId);
  }

  /** Returns the item's data row. If there is none, logs an error and returns null. */
  getItemConfig(): ItemRef | null {
    this.row ??= ItemRefMgr.it.getItemRef(this.refId);
    if (!this.row) {
      const report = `***策划配表错误,道具refId:${this.refId}`;
      KeLog.error(report);
      EventCenter.event('logException', report);
    }
    return this.row;
  }

  /** One of `eITEM_TYPE`, or -1 for an unknown item. */
  get type(): number {
    return this.row?.type ?? -1;
  }

  get order() {
    return this.row?.order ?? 1;
  }

  get orderColor() {
    return ItemColor[this.order];
  }

  get itemName() {
    return this.activityItem?.name ?? this.row?.name ?? '';
  }

  get itemDesc() {
    return this.activityItem?.desc ?? this.row?.desc ?? '';
  }

  get functionType() {
    return this.row?.functionType;
  }

  get useEffect() {
    return this.row?.effectValue;
  }

  get qualitySkin() {
    return `ui/common/pj/wupin/com_yuan_quality-box_0${this.order}.png`;
  }

  getItemIcon(): string {
    const own = this.activityItem;
    if (own) return PathUtil.getItem(own.icon);
    const pathOf = iconOfType[this.type];
    return pathOf ? pathOf(this) : PathUtil.getItem(this.row?.icon ?? '');
  }

  /** Name, description and icon that a timed activity gives to this item, if any. */
  private get activityItem() {
    // The proxy doesn't exist yet while the data tables are loaded at startup.
    return DynamicActivityItemProxy.re?.getDyItemVOById(this.refId);
  }

  // ---- how many the player has

  getBagCount() {
    return ItemUtils.getResItemNum(this.refId);
  }

  /** True if the player owns at least `count` pieces of this item. */
  get isEnough() {
    return this.count > 0 && this.getBagCount() >= this.count;
  }

  getBriefCount() {
    return MathUtil.brief(this.count);
  }

  getBriefBagCount() {
    return MathUtil.brief(this.getBagCount());
  }

  // ---- gift codes

  get cdkInfo(): CdkInfo | null {
    return this.cdk;
  }

  set cdkInfo(info: Omit<CdkInfo, 'exp'> | null) {
    this.cdk = info && { ...info, exp: Number.parseInt(String(info.expiration ?? 0), 10) || 0 };
  }

  /** Returns true if the item contains a gift code that the player hasn't revealed yet. */
  cdkShowRp() {
    return !!this.cdk && !this.cdk.cdkey;
  }

  /** Returns true if the item contains a gift code that hasn't expired yet. */
  isValidity(time = TimerUtils.serverTime) {
    return !!this.cdk && this.cdk.exp > time;
  }
}

const headOf = (item: ItemVO) => PathUtil.getPaintingHeadBase(item.getItemConfig()?.icon);

/**
 * Functions that return the picture of items such as talents, portraits and titles. Their pictures aren't in the item
 * folder.
 */
const iconOfType: Record<number, (item: ItemVO) => string> = {
  [eITEM_TYPE.talent]: headOf,
  [eITEM_TYPE.talentFragment]: headOf,
  [eITEM_TYPE.avatar]: ({ itemRefId }) => PathUtil.getHeadImgUrl(itemRefId),
  [eITEM_TYPE.headPortrait]: ({ itemRefId }) => PathUtil.getHeadFrameUrl(itemRefId),
  [eITEM_TYPE.chatBubble]: ({ itemRefId }) => PathUtil.getChatBubbleUrl(itemRefId),
  [eITEM_TYPE.playerTitle]: ({ itemRefId }) => PathUtil.getTitleUrl(itemRefId),
};
