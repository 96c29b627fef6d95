// All that happens over the sea.
import { Node } from '../../../src/engine/node';
import { addPictures, pictureAt } from '../../../src/engine/picture';
import { prefab } from '../../../src/engine/prefab';
import { nameFace } from '../../../src/game/anim/nameFace';
import { EffectLayer } from '../../../src/game/jdc/effectLayer/EffectLayer';
import { Explosions } from '../../../src/game/jdc/effectLayer/explosions';
import { Frost } from '../../../src/game/jdc/effectLayer/Frost';
import { GoldEffect } from '../../../src/game/jdc/effectLayer/GoldEffect';
import { PrizeRoad } from '../../../src/game/jdc/effectLayer/prizeRoad';
import { JDCConfig } from '../../../src/game/jdc/JDCConfig';
import { i18nMgr } from '../../../src/i18n/i18nMgr';
import { LoginManger } from '../../../src/manager/LoginManger';
import { layer } from './layer';

addPictures({ 'lang*/game/turntable_inside_game/img/fishname/fn_*_r*': nameFace });

/** Names that badges may show, before they are needed. */
const paintNames = () => {
  const names = Object.values(JDCConfig.lotteryFishs[LoginManger.gameTypeId] ?? {});
  for (const path of names) pictureAt(i18nMgr._getResPath(path));
};

export default prefab(EffectLayer, (hub) => {
  paintNames();
  const [effectNode2, effectNode3] = [new Node(), new Node()];
  const node = layer('effectLayer').add(effectNode2, effectNode3);
  for (const Part of [Explosions, GoldEffect, Frost, PrizeRoad]) node.addComponent(new Part(hub));
  return { node, effectNode2, effectNode3 };
});
