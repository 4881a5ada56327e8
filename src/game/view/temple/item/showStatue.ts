/** Shows the statue of a god in the temple. It consists of several pictures that lie on top of each other. */
import type { StatueUI } from '../../../../gen/ui/ui/temple/item/StatueUI';
import type { TempleStageRef } from '../../../../model/temple/TempleRefMgr';

/** The image controls that make up a statue. The layout `ui/temple/item/Statue` defines them. */
type Stand = Pick<StatueUI, 'imgBody' | 'imgShawl' | 'imgHead' | 'imgOrnament' | 'imgRight' | 'imgLeft'>;
export type Statue = Pick<TempleStageRef, 'shenti' | 'pibo' | 'tou' | 'toushi' | 'youshouchi' | 'zuoshouchi'>;

export function showStatue(stand: Stand, statue: Statue) {
  const pictures = [
    [stand.imgBody, 'single', statue.shenti],
    [stand.imgShawl, 'single', statue.pibo],
    [stand.imgHead, 'ui', statue.tou],
    [stand.imgOrnament, 'ui', statue.toushi],
    [stand.imgRight, 'ui', statue.youshouchi],
    [stand.imgLeft, 'ui', statue.zuoshouchi],
  ] as const;
  for (const [image, root, name] of pictures) image.skin = name ? `${root}/temple/${name}.png` : '';
}
