/** Small tags that show the styles and labels of clothes. */
import type { ClothingLabelRef } from '../../../../core/config/ClothingLabelRefMgr';
import { ClothingStageRefMgr } from '../../../../core/config/ClothingStageRefMgr';
import type { ClothingStyleRef } from '../../../../core/config/ClothingStyleRefMgr';
import type { Node } from '../../../../engine';
import { DressUtil } from '../../../../model/dress/DressUtil';
import { DressLabelItem } from './DressLabelItem';
import { DressStyleItem } from './DressStyleItem';

const GAP = 10;

export function tagsOf(styles: readonly ClothingStyleRef[], labels: readonly ClothingLabelRef[]) {
  const styleTags = styles.map((row) => {
    const tag = new DressStyleItem();
    tag.setData(row);
    return tag;
  });
  const labelTags = labels.map((row) => {
    const tag = new DressLabelItem();
    tag.setData(row);
    return tag;
  });
  return [...styleTags, ...labelTags];
}

/** Replaces the content of a box with one row of tags. */
export function showTags(box: Node, styles: readonly ClothingStyleRef[], labels: readonly ClothingLabelRef[]) {
  box.destroyChildren();
  for (const [index, tag] of tagsOf(styles, labels).entries()) box.addChild(tag).pos(index * (tag.width + GAP), 0);
}

/** Shows in a box which styles and labels an outfit contest asks for. */
export function showTaste(box: Node, stageId = 0) {
  const { suggestStyleRefIds: styles = '', suggestLabelRefIds: labels = '' } =
    ClothingStageRefMgr.it.getClothingStageRefById(stageId) ?? {};
  showTags(box, DressUtil.getStyleRefById(styles), DressUtil.getLabelRefById(labels));
}
