/** List entry for one of the player's outfit duels, no matter who started it. */
import { Lang } from '../../../../core/text/Lang';
import { longToNumber } from '../../../../core/util/longToNumber';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import type { CmdBuildingStarNewReport } from '../../../../gen/proto/buildingStarNew_pb';
import { BuildingNewStarReporItemUI } from '../../../../gen/ui/ui/buildingNewStar/item/BuildingNewStarReporItemUI';
import { opens } from '../../../../mg/view/common/opens';
import { BuildingStarNewRankRefMgr } from '../../../../model/buildingStar/BuildingStarNewRankRefMgr';
import { serverName } from '../../../../model/kfRankActivity/serverName';
import { CmdBuildingStarNewPKResult } from '../../../../runtime/net/protocol/enums';

/**
 * Turns one duel report into texts, colours and pictures. `setData` looks up the result code in a
 * table for the result's text and background, then fills in the heat, role and time. The fields
 * about the opponent come last and are filled only if the report has one. The look button is wired
 * once, in the constructor, with a function that reads the stored ID when it is called, so it
 * follows the latest `setData`.
 */
const { TYPE_PK_WIN, TYPE_PK_DRAW, TYPE_PK_LOST } = CmdBuildingStarNewPKResult;
/**
 * The values are functions so that `Lang` is read when an entry is filled, not when this module
 * loads.
 */
const results: Record<number, () => [text: string, ground: number]> = {
  [TYPE_PK_WIN]: () => [Lang.x173, 2],
  [TYPE_PK_DRAW]: () => [Lang.x175, 3],
  [TYPE_PK_LOST]: () => [Lang.x174, 1],
};
const [GAIN, LOSS] = ['#57a74f', '#fd6969'];

export class BuildingNewStarReporItem extends BuildingNewStarReporItemUI {
  override $varName = 'BuildingNewStarReporItem';
  private uniqueId = 0;

  constructor() {
    super();
    opens(this.btnLook, 'BuildingNewStarSchemePreView', () => this.uniqueId);
  }

  setData({ uniqueId, pkResult, enemy, originHeat, changeHeat, difficulty, time }: CmdBuildingStarNewReport) {
    this.uniqueId = uniqueId;
    // An unknown result code gives no text and background 1, which is also the one for a loss.
    const [result, ground] = results[pkResult]?.() ?? ['', 1];
    this.lbResult.text = result;
    this.imgResult.skin = `ui/common/gg_88_${ground}.png`;
    this.lbHeat.text = String(originHeat);
    // A plus sign has to be added by hand, so the sign and the absolute value are joined: 5 gives
    // "+5", -5 gives "-5", and 0 gives "+0" in the colour for a gain.
    this.lbChange.text = ` ${changeHeat < 0 ? '-' : '+'}${Math.abs(changeHeat)}`;
    this.lbChange.color = changeHeat < 0 ? LOSS : GAIN;
    this.lbRole.text = BuildingStarNewRankRefMgr.it.getDifficultyRef(difficulty)?.name ?? Lang.x183;
    const date = `yyyy${Lang.p182}MM${Lang.p45}dd${Lang.p46} hh:mm:ss`;
    this.lbTime.text = TimerUtils.timeFormat(longToNumber(time), date);
    if (!enemy) return;
    this.lbName.text = this.lbName1.text = enemy.playerName;
    this.viewHead.setData(enemy.playerPersonality, enemy.vipLevel, 0);
    this.lbServer.text = `[${serverName(enemy.serverId)}]`;
    this.lbTotal.text = String(enemy.totalScore);
    this.lbClothing.text = String(enemy.clothingScore);
    // The percentage arrives in hundredths of a percent: 1250 shows as +12.5%.
    this.lbBonus.text = `+${enemy.partnerPercent / 100}%`;
  }
}
