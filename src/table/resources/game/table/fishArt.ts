// What a fish looks like, alive but without a will of its own: for the sea, the pay table and whoever else shows one.

import { LOOKS } from '../../../../fish/looks';
import { TableConfig } from '../../../../fish/TableConfig';
import { fish, icon } from '../../../../ui';
import type { Dye } from '../../../../ui/dyes';
import { skinOf } from './skins';

/** What a room does to the colours of the fish that are its own. */
const ROOM_COLOURS: Readonly<Record<number, Dye>> = {
  3: { hue: 24, saturation: 1.15 },
  4: { hue: -24, saturation: 1.1, brightness: 0.96 },
  13: { hue: 12, saturation: 1.3 },
  14: { hue: -10, saturation: 0.8, brightness: 1.14 },
  15: { hue: 40, saturation: 1.1 },
};

/** Bosses keep their colours, because they live in one room only. */
const BOSS = 240;

/** Of a fish that holds another one, the part that this fills. */
const INSIDE = 0.6;

/** The fish of that type as it looks in that room, as wide as `size`; undefined when there is no such type. */
export function fishArt(type: number, room = 1, size = LOOKS[type]?.size ?? 0) {
  const look = LOOKS[type];
  if (!look) return undefined;
  const own = look.size < BOSS && TableConfig.roomFishPaths[room]?.includes(type);
  const local: Dye = (own && ROOM_COLOURS[room]) || {};
  const dye: Dye = {
    hue: (look.hue ?? 0) + (local.hue ?? 0),
    saturation: (look.saturation ?? 1) * (local.saturation ?? 1),
    brightness: (look.brightness ?? 1) * (local.brightness ?? 1),
    gold: look.gold,
  };
  const { glow, crown, company, pace, carries, holds } = look;
  const body = fish(skinOf(look.skin, dye), size, { ...dye, glow, crown, company, pace });
  if (holds) body.put(fishArt(holds, 1, size * INSIDE)!).place({ name: 'inside' });
  return carries ? body.add(icon(carries, size * 0.46).at(size * 0.02, size * 0.34)) : body;
}
