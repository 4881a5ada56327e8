/** A stack of one item: what a player owns, gets or pays. */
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

/** A gift that hides a code to redeem. */
export interface CdkInfo {
  uuid: string;
  /** Empty as long as it is hidden. */
  cdkey: string;
  expiration?: string | number;
  /** When it expires, 0 when the server doesn't say. */
  exp: number;
}

/** The kind of entry that names a group of rewards instead of an item. */
const REWARD_GROUP = 2;
const FULL_WEIGHT = 10_000;

export class ItemVO {
  count: number;
  /** The server's category, one of `CmdItemType`; the table's is `type`. */
  itemType = 0;
  attr: AttrVO[] = [];
  cmdAttr: readonly CmdItemAttrVO[] = [];
  lock = false;
  privilege = false;
  ext = '';
  isNew = false;
  /** The player owns none of it. */
  isMask = false;
  /** The id is that of a group of rewards. */
  rewardGroup = false;
  rewardGroupWeight = FULL_WEIGHT;
  /** The screen that its detail screen is opened from. */
  fromPage: any;
  /** For whatever the caller wants to keep with it. */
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

  // ---- where it comes from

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

  /** Takes an entry of an item string, such as "1_100011_5". */
  design2client(entry: string, masksUnowned = false) {
    const [kind, refId, count] = entry.split('_').map((part) => Number.parseInt(part, 10));
    this.itemRefId = refId;
    this.count = count;
    this.rewardGroup = kind === REWARD_GROUP;
    this.isMask = masksUnowned && !this.getBagCount();
    return this;
  }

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

  // ---- what the table says

  get itemRefId() {
    return this.refId;
  }

  set itemRefId(refId) {
    this.refId = refId;
    this.row = ItemRefMgr.it.getItemRef(refId);
  }

  /** Nothing for an item that the table doesn't know, which is reported. */
  getItemConfig(): ItemRef | null {
    this.row ??= ItemRefMgr.it.getItemRef(this.refId);
    if (!this.row) {
      const report = `***策划配表错误,道具refId:${this.refId}`;
      KeLog.error(report);
      EventCenter.event('logException', report);
    }
    return this.row;
  }

  /** One of `eITEM_TYPE`, -1 for an unknown item. */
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

  private get activityItem() {
    // Tables are read before anybody plays.
    return DynamicActivityItemProxy.re?.getDyItemVOById(this.refId);
  }

  // ---- what the player owns

  getBagCount() {
    return ItemUtils.getResItemNum(this.refId);
  }

  /** The player owns at least as many. */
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

  /** Its code still waits to be looked at. */
  cdkShowRp() {
    return !!this.cdk && !this.cdk.cdkey;
  }

  isValidity(time = TimerUtils.serverTime) {
    return !!this.cdk && this.cdk.exp > time;
  }
}

const headOf = (item: ItemVO) => PathUtil.getPaintingHeadBase(item.getItemConfig()?.icon);

/** Items whose picture is that of a person or of what players wear. */
const iconOfType: Record<number, (item: ItemVO) => string> = {
  [eITEM_TYPE.talent]: headOf,
  [eITEM_TYPE.talentFragment]: headOf,
  [eITEM_TYPE.avatar]: ({ itemRefId }) => PathUtil.getHeadImgUrl(itemRefId),
  [eITEM_TYPE.headPortrait]: ({ itemRefId }) => PathUtil.getHeadFrameUrl(itemRefId),
  [eITEM_TYPE.chatBubble]: ({ itemRefId }) => PathUtil.getChatBubbleUrl(itemRefId),
  [eITEM_TYPE.playerTitle]: ({ itemRefId }) => PathUtil.getTitleUrl(itemRefId),
};
