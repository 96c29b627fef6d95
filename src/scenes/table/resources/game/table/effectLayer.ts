// The layer for all effects, with the components that run them.

import { TableConfig } from '#core/fish/TableConfig';
import { i18nMgr } from '#core/i18n/i18nMgr';
import { room } from '#core/player/room';
import { Node } from '#engine/node';
import { addPictures, pictureAt } from '#engine/picture';
import { prefab } from '#engine/prefab';
import { allBosses } from '#scenes/table/bosses/bosses';
import { EffectLayer } from '#scenes/table/effects/EffectLayer';
import { Explosions } from '#scenes/table/effects/explosions';
import { Frost } from '#scenes/table/effects/Frost';
import { GoldEffect } from '#scenes/table/effects/GoldEffect';
import { nameFace } from '#scenes/table/effects/nameFace';
import { PrizeRoad } from '#scenes/table/effects/prizeRoad';
import { IceEffect } from '#scenes/table/points/IceEffect';
import './bosses';
import { layer } from './layer';

addPictures({ 'lang*/game/turntable_inside_game/img/fishname/fn_*_r*': nameFace });

/** Paints the names that badges may show, so that the game does not stutter later. */
const paintNames = () => {
  const names = Object.values(TableConfig.lotteryFishes[room.gameTypeId] ?? {});
  for (const path of names) pictureAt(i18nMgr._getResPath(path));
};

export default prefab(EffectLayer, (hub) => {
  paintNames();
  const [effectNode2, effectNode3] = [new Node(), new Node()];
  const node = layer('effectLayer').add(effectNode2, effectNode3);
  for (const Part of [Explosions, GoldEffect, Frost, PrizeRoad, IceEffect]) node.addComponent(new Part(hub));
  const ofBosses = new Set(allBosses().map(({ Part }) => Part)); // several may share one
  for (const Part of ofBosses) if (Part) node.addComponent(new Part(hub));
  return { node, effectNode2, effectNode3, prizeNode: layer('prizeNode') };
});
