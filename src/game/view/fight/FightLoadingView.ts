/** Screen before a battle: shows the leaders of both sides while pictures load, then opens the replay. */
import { loader, timer } from '../../../engine';
import type { BattleTalentInfo, CmdBattleLineup } from '../../../gen/proto/battle_pb';
import { FightLoadingViewUI } from '../../../gen/ui/ui/fight/FightLoadingViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { FightProxy } from '../../../model/fight/FightProxy';
import { TalentRefMgr } from '../../../model/talent/config/TalentRefMgr';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { frameFigure } from '../dress/sub/frameFigure';

const ARENA = 'ui/bg/fight.jpg';
/** Milliseconds to wait after the pictures have loaded, and maximum milliseconds to wait for the pictures. */
const [SHORTEST, LONGEST] = [700, 3000];
/** Large pictures in the layout of this screen. */
const SCENERY = ['ui/bg/page_dark.jpg', 'ui/common/rays.png'];
/** Maximum milliseconds until the fighters appear, even if their pictures haven't loaded. */
const CURTAIN = 500;

export class FightLoadingView extends BaseMediator<FightLoadingViewUI> {
  static override readonly NAME = 'FightLoadingView';
  override readonly layout = FightLoadingViewUI;

  override onInitUI() {
    // Cuts off what would be visible beside the game on wide displays, such as tablets.
    timer.callLater(this, () => frameFigure(this.view.boxScene));
    this.begin();
  }

  override onReopen() {
    this.begin();
  }

  private begin() {
    const { selfLineup, enemyLineup } = FightProxy.re.fightReport ?? {};
    const { imgSelf, imgEnemy, txtSelf, txtEnemy } = this.view;
    imgSelf.skin = bustOf(selfLineup);
    imgEnemy.skin = bustOf(enemyLineup);
    txtSelf.text = selfLineup?.player?.nickname ?? '';
    txtEnemy.text = enemyLineup?.player?.nickname ?? '';
    void this.raiseCurtain([...SCENERY, imgSelf.skin, imgEnemy.skin].filter(Boolean));
    timer.once(LONGEST, this, this.open);
    void this.load([selfLineup, enemyLineup].flatMap((side) => side?.talent ?? []));
  }

  /** Shows the two leaders when all of these pictures are there, so that players don't see single parts of the scene. */
  private async raiseCurtain(pictures: readonly string[]) {
    this.view.boxScene.visible = false;
    timer.once(CURTAIN, this, this.showScene);
    await loader.loadAsync(pictures);
    this.showScene();
  }

  private showScene() {
    timer.clear(this, this.showScene);
    if (!this._isClose) this.view.boxScene.visible = true;
  }

  /** Loads the background, and the pictures of all fighters. */
  private async load(fighters: readonly BattleTalentInfo[]) {
    const pictures = fighters.flatMap(({ talentRefId, order }) => {
      const row = TalentRefMgr.it.getTalentRefById(talentRefId);
      const quality = order || row?.order || 1;
      const card = [PathUtil.getCharacterQualityBg(quality), PathUtil.getCharacterBottomQualityBg(quality)];
      return row ? [...card, PathUtil.getPaintingBgOfCfg(row), PathUtil.getPaintingLargeBg(row)] : card;
    });
    await loader.loadAsync([...new Set([ARENA, ...pictures])]);
    if (!this._isClose) timer.once(SHORTEST, this, this.open);
  }

  private open() {
    timer.clear(this, this.open);
    ViewMgr.it.pushByName('FightView');
  }
}

function bustOf(side: CmdBattleLineup | undefined) {
  const talent = TalentRefMgr.it.getTalentRefById(side?.talent[0]?.talentRefId ?? 0);
  return talent ? PathUtil.getPaintingBgOfCfg(talent) : '';
}
