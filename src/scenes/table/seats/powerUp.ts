// In the eight-player match, multiples grow during the game: a banner tells the player.

import { AudioManager } from '#core/sound/AudioManager';
import { bring } from '#engine/bring';
import { call, delay, fadeIn, fadeOut, leave, moveTo, parallel, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { CENTRE } from '../effects/heights';

const BANNER = 'game/eightArena/eightArenaUpBattery';
/** The part of the banner that moves to the cannon at the end. */
const WORD = 'qm_u3_powerup';

const rise = sequence(parallel(moveTo(1, 0, 100), fadeIn(1)), parallel(moveTo(1, 0, 150), fadeOut(2)), leave());

export async function powerUp(cannon: Node) {
  const banner = (await bring(BANNER, cannon.parent!, { at: CENTRE, isWanted: () => cannon.isValid }))?.node;
  if (!banner) return;
  const word = banner.find(WORD);
  const moveOn = call(() => {
    if (!cannon.isValid) return;
    AudioManager.instance.playEffect(AudioManager.ARENA_POWERUP);
    if (word) cannon.put(word.at(0, 50, { opacity: 0 })).run(rise);
  });
  banner.run(sequence(delay(2), fadeOut(2), moveOn, leave()));
}
