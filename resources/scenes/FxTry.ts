import { bus } from '../../src/engine/events';
import { frame } from '../../src/engine/frame';
import { Node } from '../../src/engine/node';
import { plainPrefab } from '../../src/engine/prefab';
import { EffectLayer } from '../../src/game/jdc/effectLayer/EffectLayer';
import { GoldEffect } from '../../src/game/jdc/effectLayer/GoldEffect';
import { prizeRoad } from '../../src/game/jdc/effectLayer/prizeRoad';
import { tablePools } from '../../src/login/tableNeeds';
import { LoginManger } from '../../src/manager/LoginManger';
import { poolManager } from '../../src/manager/pool/poolManager';
import { heldBack } from '../../src/player/heldBack';
import { bullet, cannon, sea } from '../../src/ui';
import { ConstantVals } from '../../src/util/ConstantVals';
import { GameUtil } from '../../src/util/GameUtil';
import effectLayerPrefab from '../game/jdc/effectLayer';
import { fishArt } from '../game/jdc/fishArt';
import netLayerPrefab from '../game/jdc/netLayer';

export default plainPrefab(() => {
  GameUtil.instance.myChairId = 1;
  GameUtil.instance.myRelativeChairId = 1;
  LoginManger.gameTypeId ||= 1;
  const hub = effectLayerPrefab();
  const nets = netLayerPrefab();
  const field = new Node();
  const node = new Node().add(sea('blue'), field.at(-568, -320), nets, hub);
  [51, 27, 5, 2, 4, 23, 15].forEach((type, i) => field.add(fishArt(type, 1)!.at(200 + i * 130, 180 + ((i * 170) % 300))));
  field.add(cannon('gold').at(307, 20), cannon('blue').at(842, 20));
  const shot = new Node().add(bullet());
  field.add(shot.at(-100, -100));
  const ready = Promise.all(tablePools(LoginManger.gameTypeId).map(([path, count]) => poolManager.createPool(path, count)));
  Object.assign(globalThis, {
    fx: { bus, E: ConstantVals, hub, gold: () => hub.node.get(GoldEffect), GameUtil, LoginManger, prizeRoad, heldBack, ready, shot, frame, poolManager, EffectLayer },
  });
  return node;
});
