// Lightning between fish, and the sparks at its ends. It is red if a sea bomb takes the fish along.
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { passing } from '#scenes/table/effects/passing';
import { glow, sparkle } from '#ui';
import { strike } from '#ui/table';

/** Colour of the lightning that an eel throws. */
const WHITE = '130,190,255';
/** Colour of a sea bomb's. */
const RED = '255,110,90';

const spark = (colour: string) => passing(new Node().add(glow(46, colour), sparkle(26)), 2);

const PARTS: Readonly<Record<string, () => Node>> = {
  lightning: () => strike(WHITE),
  redlightning: () => strike(RED),
  white_dot: () => spark(WHITE),
  red_dot: () => spark(RED),
};

export default (name: string) => PARTS[name] && plainPrefab(PARTS[name]);
