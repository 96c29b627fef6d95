// Who has caught a boss or a special fish sees it dying in front of the dark layer, of all other fish, and of the explosion that
// hits it. Nobody else's sea becomes dark: a line names the winner of a boss.
import { beforeAll, expect, test } from 'vitest';
import { isBoss } from '#core/fish/species';
import { turns } from '#core/popups/turns';
import { stage } from '#engine/stage';
import { Fish } from '#scenes/table/sea/Fish';
import { catchBoss } from './helpers/bossCatch';
import { OTHER, OWN, openGame, openServices, play } from './helpers/gameScene';
import { living } from './helpers/living';

beforeAll(openServices);

test.each(
  living([
    ['the octopus king', 16, 1],
    ['the crab king', 58, 2],
    ['the marshal prawn', 43, 3],
    ['the abyss shark', 41, 4],
    ['the treasure bowl', 25, 2],
    ['the catch-all fish', 1, 2],
  ] as const),
)('%s dies on the stage, and leaves it free', async (_, type, room) => {
  for (const chair of [OWN, OTHER]) {
    await openGame(room, [type]);
    catchBoss(type, room, chair);
    await play(0.25);
    if (chair === OTHER) {
      const line = isBoss(type) ? 1 : 0; // it says who has caught him
      expect([turns.isStaged(), stage.scene!.findBelow('spotlight')!.children.length]).toEqual([false, line]);
      continue;
    }
    const layers = stage.scene!.findBelow('spotlight')!.children;
    const boss = layers.findIndex((node) => node.get(Fish)?.fishData.iFishType === type);
    expect(boss).toBe(layers.length - 1);
    expect(boss).toBeGreaterThan(0); // what is dark, and what explodes
    expect(turns.isStaged()).toBe(true);
    await play(5);
    expect([stage.scene!.findBelow('spotlight')!.children, turns.isStaged()]).toEqual([[], false]); // no light, no blast
  }
});
