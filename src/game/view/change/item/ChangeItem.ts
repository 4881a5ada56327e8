/** List entry of the change log: when and how the player's income or power has changed. */
import { ChangeRefMgr } from '../../../../core/config/ChangeRefMgr';
import { ItemRefMgr } from '../../../../core/config/ItemRefMgr';
import { ItemColor } from '../../../../core/defs/Colors';
import { HtmlTextUtil } from '../../../../core/util/HtmlTextUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { ToolHtmlText } from '../../../../core/util/ToolHtmlText';
import { escapeMarkup } from '../../../../engine';
import type { CmdChangeLog } from '../../../../gen/proto/player_pb';
import { ChangeItemUI } from '../../../../gen/ui/ui/change/item/ChangeItemUI';
import { BuildingRefMgr } from '../../../../model/building/config/BuildingRefMgr';
import { ChangeType } from '../../../../model/change/ChangeProxy';

/**
 * Turns the raw fields of a logged change into the text of one row. `setData` looks up a formatter
 * in `readers` by entry type and field position, applies it to the field, and puts the results
 * into the description that the config holds for `refId`. A field without a formatter is escaped
 * instead, so markup in it shows as plain characters.
 */
const AMOUNT = '#e04545';

/**
 * An ID without a config row gives an empty string, so one unknown item doesn't stop the whole
 * entry from being shown.
 */
function item(id: string) {
  const row = ItemRefMgr.it.getItemRef(id);
  return row ? HtmlTextUtil.color(row.name, ItemColor[row.order]) : '';
}

/**
 * Escapes before colouring. In the opposite order, the colour markup itself would be escaped and
 * appear as text.
 */
const amount = (text: string) => HtmlTextUtil.color(escapeMarkup(text), AMOUNT);
const shop = (id: string) => BuildingRefMgr.it.getBuildingRefById(Number(id))?.name ?? '';

/** Functions that format the fields of a log entry, by entry type and field index. Other fields are plain text. */
const readers: Record<ChangeType, Record<number, (field: string) => string>> = {
  [ChangeType.Power]: { 0: (ids) => ids.split('#').map(item).join(','), 1: amount },
  [ChangeType.Income]: { 1: shop, 2: item, 3: amount },
};

export class ChangeItem extends ChangeItemUI {
  override $varName = 'ChangeItem';

  setData(type: ChangeType, { refId, time, fields }: CmdChangeLog, isNew: boolean) {
    const row = ChangeRefMgr.it.getRefById(refId);
    // The position of a field decides its format. In a Power entry, '5#7' at position 0 becomes
    // two coloured item names joined by a comma, while position 2 has no reader and is escaped.
    const values = fields.map((field, index) => (readers[type][index] ?? escapeMarkup)(field));
    this.lbName.text = row?.name ?? '';
    this.lbTime.text = TimerUtils.format(Number(time));
    this.imgNew.visible = isNew;
    ToolHtmlText.setHtml(this.lbDesc, StringUtil.format(row?.desc ?? '', ...values));
  }
}
