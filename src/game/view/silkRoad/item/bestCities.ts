/**
 * Lists up to three cities that pay most for goods of the player's caravan. Leaves out cities that pay less than the
 * goods cost.
 */
import type { Label, List, Node } from '../../../../engine';
import type { CmdSilkRoadCityRatio } from '../../../../gen/proto/silkRoad_pb';
import { SilkRoadProxy } from '../../../../model/silkRoad/SilkRoadProxy';
import { SilkRoadRefMgr } from '../../../../model/silkRoad/SilkRoadRefMgr';

const SHOWN = 3;
const [HERE, ELSEWHERE] = ['#b23a22', '#5a3a22'];

export function showBestCities(list: List, heading: Node, itemRefId: number) {
  const prices = SilkRoadProxy.re.getPrice(itemRefId);
  const made = prices?.produceRatioInfo?.ratio ?? 0;
  const better = (prices?.sellRatioInfo ?? []).filter(({ ratio }) => ratio > made).sort((a, b) => b.ratio - a.ratio);
  heading.visible = better.length > 0;
  list.renderHandler = (cell: Node, index: number) => {
    const { cityId, ratio }: CmdSilkRoadCityRatio = list.array[index];
    const city = cell.getChildByName('lbCity') as Label;
    city.text = SilkRoadRefMgr.it.getCityRef(cityId)?.name ?? '';
    city.color = cityId === SilkRoadProxy.re.getCurCity() ? HERE : ELSEWHERE;
    (cell.getChildByName('lbRatio') as Label).text = `${ratio}%`;
  };
  list.array = better.slice(0, SHOWN);
}
