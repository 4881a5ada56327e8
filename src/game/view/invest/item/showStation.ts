/**
 * Shared code of two list entries for teams in the guild war (商会争锋): one for the player's own teams, one for other
 * players' teams.
 */
import { MathUtil } from '../../../../core/util/MathUtil';
import type { Image, Label, List } from '../../../../engine';
import type { InvestPointInfoVO } from '../../../../model/invest/InvestPointInfoVO';
import type { InvestPointRef } from '../../../../model/invest/InvestTables';
import { InvestUtils } from '../../../../model/invest/InvestUtils';
import { showMembers } from './InvestTeamItemCell';
import { showOutput } from './perMinute';

interface StationRow {
  imgCity: Image;
  lblName: Label;
  imgOutput: Image;
  lblOutput: Label;
  lblOperate: Label;
  lblCoin: Label;
  list: List;
}

export function showStation(row: StationRow, record: InvestPointInfoVO, point: InvestPointRef) {
  row.imgCity.skin = InvestUtils.getCityIcon(point.cityId);
  row.lblName.color = InvestUtils.getPointTypeColor(point.type);
  showOutput(row, point);
  row.lblOperate.text = MathUtil.brief(record.getOperate());
  row.lblCoin.text = MathUtil.brief(record.coin);
  showMembers(row.list, record.teamInfo?.talents);
}
