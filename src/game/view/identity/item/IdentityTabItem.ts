/** Tab of the player profile, with a badge. */
import { eFnId } from '../../../../core/defs/eFnId';
import { RPPath } from '../../../../core/defs/RPPath';
import { ERPIconType } from '../../../../framework/RPFactory';
import { RPMgr } from '../../../../framework/RPMgr';
import { IdentityTabItemUI } from '../../../../gen/ui/ui/identity/item/IdentityTabItemUI';
import { RPPathMgr } from '../../../../redpoint/RPPathMgr';
import type { CmdPlayerPersonalityType } from '../../../../runtime/net/protocol/enums';

export interface IdentityTab {
  name: string;
  /** Type of the decorations on the tab page. Undefined for the tab with the player's data. */
  kind?: CmdPlayerPersonalityType;
  /** ID of the tab's badge, one of `RPPath`. */
  badge: string;
}

export class IdentityTabItem extends IdentityTabItemUI {
  override $varName = 'IdentityTabItem';

  setData({ name, badge }: IdentityTab) {
    this.btnTab.label = name;
    const path = RPPathMgr.p2(RPPathMgr.prePath(eFnId.player), badge);
    const icon = badge === RPPath.Change_Title ? ERPIconType.Default : ERPIconType.NewIcon;
    RPMgr.rebind(this, path, icon);
  }

  select(isSelected: boolean) {
    this.btnTab.selected = isSelected;
  }
}
