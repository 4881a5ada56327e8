/**
 * Sample picture for `npm run shot`: short animations that `EffectHelper` plays on a screen, such as stamps for success
 * and failure.
 */
import { EffectHelper } from '../../src/mg/effect/EffectHelper';
import { EffectParams } from '../../src/mg/effect/EffectParams';
import { LayerMgr } from '../../src/mg/view/common/LayerMgr';

export const EffectHelper$stamps = () => {
  const layer = LayerMgr.it.uiLayer;
  EffectHelper.showSuccessStampEffect({ x: 400, y: 300 }, layer);
  EffectHelper.showFailStampEffect({ x: 400, y: 600 }, layer);
  EffectHelper.playOnceAtlas(EffectParams.create('item/order5', { x: 200, y: 900 }, 'lighter', true), layer);
  EffectHelper.playSpine(EffectParams.create('click/dianji_kuai', { x: 550, y: 1000 }, 'lighter', true), layer);
};
