// What players send each other: faces, shown above their own seat, and things that they throw at another seat.
import bang from '@lobehub/fluent-emoji-3d/assets/1f4a5.webp';
import splash from '@lobehub/fluent-emoji-3d/assets/1f4a6.webp';
import poo from '@lobehub/fluent-emoji-3d/assets/1f4a9.webp';
import cracker from '@lobehub/fluent-emoji-3d/assets/1f9e8.webp';
import beer from '@lobehub/fluent-emoji-3d/assets/1f37b.webp';
import thumb from '@lobehub/fluent-emoji-3d/assets/1f44d.webp';
import kiss from '@lobehub/fluent-emoji-3d/assets/1f48b.webp';
import love from '@lobehub/fluent-emoji-3d/assets/1f60d.webp';
import cool from '@lobehub/fluent-emoji-3d/assets/1f60e.webp';
import cry from '@lobehub/fluent-emoji-3d/assets/1f62d.webp';
import thanks from '@lobehub/fluent-emoji-3d/assets/1f64f.webp';
import egg from '@lobehub/fluent-emoji-3d/assets/1f95a.webp';
import rose from '@lobehub/fluent-emoji-3d/assets/1f339.webp';
import tomato from '@lobehub/fluent-emoji-3d/assets/1f345.webp';
import fried from '@lobehub/fluent-emoji-3d/assets/1f373.webp';
import bouquet from '@lobehub/fluent-emoji-3d/assets/1f490.webp';
import hearts from '@lobehub/fluent-emoji-3d/assets/1f495.webp';
import grin from '@lobehub/fluent-emoji-3d/assets/1f600.webp';
import tears from '@lobehub/fluent-emoji-3d/assets/1f602.webp';
import rage from '@lobehub/fluent-emoji-3d/assets/1f621.webp';
import { Sounds } from '#core/sound/Sounds';

/** By `emojiId` of the chat message. */
export const FACES = [grin, tears, love, cool, cry, rage, thumb, thanks] as const;

interface Magic {
  readonly thrown: string;
  /** Picture of the thing after it has hit. */
  readonly impact: string;
  readonly sound: string;
  /** The thing lands beside the cannon and higher up. */
  readonly isTall?: boolean;
}

const magic = (thrown: string, impact: string, sound: string, isTall = false): Magic => ({
  thrown,
  impact,
  sound,
  isTall,
});

export const MAGICS = [
  magic(tomato, splash, Sounds.MAGIC_SOUND1),
  magic(egg, fried, Sounds.MAGIC_SOUND2),
  magic(kiss, hearts, Sounds.MAGIC_SOUND3),
  magic(rose, bouquet, Sounds.MAGIC_SOUND4, true),
  magic(cracker, bang, Sounds.MAGIC_SOUND5),
  magic(beer, beer, Sounds.MAGIC_SOUND6),
  magic(poo, splash, Sounds.MAGIC_SOUND7),
  magic(thumb, hearts, Sounds.MAGIC_SOUND8),
] as const;
