// What a `PrizeWheel` looks like: ten prizes, a light for the one that is won, and the button in the middle.
import { Animation } from '#engine/clips';
import { Node } from '#engine/node';
import { Sprite } from '#engine/sprite';
import { clip, glow, group, pressable, pulse, text } from '#ui';
import { wheel } from '#ui/table';
import type { PrizeWheel } from './PrizeWheel';

const SECTORS = 10;
const RADIUS = 238;
/** From the middle of a field, its picture lies so much further out. */
const PICTURE = 24;
/** Its count lies further in. */
const COUNT = -32;

export function prizeDisc(it: PrizeWheel & { startTurnAroundClick(): void }) {
  const AwardSprite = Array.from({ length: SECTORS }, () => new Sprite(undefined, [54, 54]));
  const AwardCount = AwardSprite.map(() => text('', 18, { style: 'white', maxWidth: 62 }));
  const fields = AwardSprite.map((sprite, i) => new Node().add(sprite.at(0, PICTURE), AwardCount[i]!.at(0, COUNT)));
  const disc = wheel(RADIUS, [fields]);
  const bgNode = disc.rings[0]!;
  const light = glow(74, '255,240,140', 1);
  const glowNode = light.addComponent(new Animation({ won: clip(pulse(1.35, 0.45), { length: 1.35 }) }));
  const heart = group([130, 130], text('vipWheel_spin', 40, { style: 'bigWin', maxWidth: 116 }));
  const clickNode = disc.hub.put(pressable(heart, () => it.startTurnAroundClick()));
  return { disc, light, parts: { bgNode, AwardSprite, AwardCount, glowNode, clickNode } };
}
