// What is seen of the piranhas beside themselves: the picture before the big one comes, bites, and how it ends.
import type { Point } from '../../../engine/geometry';
import type { DropItem } from '../../../proto/schema';
import type { EffectLayer } from '../../effects/EffectLayer';
import { zIndexLevel1, zIndexLevel4, zIndexLevel5 } from '../../effects/heights';
import { Turntable1 } from '../../effects/Turntable1';
import { EatGold } from './EatGold';

const ROOM = 'game/jdc/room4/';

export const playPiranhaBossLx = (hub: EffectLayer) =>
  hub.announce('game/boss_lx_sry/boss_lx_sry', { z: zIndexLevel5 });

export const showPiranhaMiss = (hub: EffectLayer, place: Point) =>
  hub.show(`${ROOM}missNode`, place, { z: zIndexLevel1 });

/** Across the table it falls instead of rising. */
export const showPiranhaLostGold = (hub: EffectLayer, place: Point, amount: number, isAcross: boolean) =>
  hub.show(ROOM + (isAcross ? 'eatGold2' : 'eatGold'), place, {
    prepare: (node) => node.get(EatGold)!.setContent(`-${amount}`),
  });

export const showPiranhaTaskFail = (hub: EffectLayer) =>
  hub.announce(`${ROOM}piranhaTaskFailNode`, { z: zIndexLevel1 });

/** What the big one has let fall, above the catcher's seat. */
export const showPiranhaTurntable = (hub: EffectLayer, place: Point, drops: readonly (readonly DropItem[])[]) =>
  hub.show('game/turntable_inside_game/turntable1', place, {
    z: zIndexLevel4,
    prepare: (node) => {
      const badge = node.get(Turntable1)!;
      badge.setLabelContent('');
      badge.setPirhanaDrop(drops);
    },
  });
