// The layer for all effects, with the components that run them.

import { Highlights } from '#engine/highlight';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { allBosses } from '#scenes/table/bosses/bosses';
import { EffectLayer } from '#scenes/table/effects/EffectLayer';
import { Explosions } from '#scenes/table/effects/explosions';
import { FishNames } from '#scenes/table/effects/FishNames';
import { Frost } from '#scenes/table/effects/Frost';
import { GoldEffect } from '#scenes/table/effects/GoldEffect';
import { BEFORE_COINS, LIGHTS_BEFORE_DUSK, zIndexLevel0 } from '#scenes/table/effects/heights';
import { PrizeRoad } from '#scenes/table/effects/prizeRoad';
import { IceEffect } from '#scenes/table/points/IceEffect';
import { StepsBehind } from '#scenes/table/StepsBack';
import './bosses';
import { layer } from './layer';

export default prefab(EffectLayer, (hub) => {
  const [effectNode2, effectNode3] = [new Node(), new Node().place({ z: zIndexLevel0 })];
  const [lightNode, weaponNode] = [layer('lightNode'), new Node()];
  lightNode.put(weaponNode).addComponent(new StepsBehind(LIGHTS_BEFORE_DUSK));
  const node = layer('effectLayer').add(effectNode2, effectNode3);
  for (const Part of [Explosions, GoldEffect, Frost, PrizeRoad, IceEffect, FishNames]) node.addComponent(new Part(hub));
  const ofBosses = new Set(allBosses().map(({ Part }) => Part)); // several may share one
  for (const Part of ofBosses) if (Part) node.addComponent(new Part(hub));
  return {
    node,
    effectNode2,
    signs: effectNode2.put(new Highlights().place({ z: BEFORE_COINS })),
    effectNode3,
    prizeNode: layer('prizeNode'),
    weatherNode: layer('weatherNode'),
    lightNode,
    weaponNode,
    landingNode: layer('landingNode'),
  };
});
