// What a fish looks like, alive but without a will of its own: for the sea, the pay table and whoever else shows one.
import { LOOKS, type Look } from '../../../src/game/jdc/config/looks';
import { JDCConfig } from '../../../src/game/jdc/JDCConfig';
import { fish, icon } from '../../../src/ui';
import { skinOf } from './skins';

type Colours = Pick<Look, 'hue' | 'saturation' | 'brightness'>;

/** What a room does to the colours of the fish that are its own. */
const ROOM_COLOURS: Readonly<Record<number, Colours>> = {
  3: { hue: 24, saturation: 1.15 },
  4: { hue: -24, saturation: 1.1, brightness: 0.96 },
  13: { hue: 12, saturation: 1.3 },
  14: { hue: -10, saturation: 0.8, brightness: 1.14 },
  15: { hue: 40, saturation: 1.1 },
};

/** Bosses keep their colours, because they live in one room only. */
const BOSS = 240;

/** The fish of that type as it looks in that room, as wide as `size`; undefined when there is no such type. */
export function fishArt(type: number, room = 1, size = LOOKS[type]?.size ?? 0) {
  const look = LOOKS[type];
  if (!look) return undefined;
  const own = look.size < BOSS && JDCConfig.roomFishPaths[room]?.includes(type);
  const colours: Colours = (own && ROOM_COLOURS[room]) || {};
  const hue = (look.hue ?? 0) + (colours.hue ?? 0);
  const saturation = (look.saturation ?? 1) * (colours.saturation ?? 1);
  const brightness = (look.brightness ?? 1) * (colours.brightness ?? 1);
  const { glow, crown, company, pace, carries } = look;
  const body = fish(skinOf(look.skin, hue, saturation, brightness), size, {
    hue,
    saturation,
    brightness,
    glow,
    crown,
    company,
    pace,
  });
  return carries ? body.add(icon(carries, size * 0.46).at(size * 0.02, size * 0.34)) : body;
}
