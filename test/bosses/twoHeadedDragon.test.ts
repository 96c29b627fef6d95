// The two-headed dragon, and what he has in common with the queen of the abyss.
import { beforeAll, expect, test } from 'vitest';
import { fireStops } from '#core/popups/fireStops';
import { turns } from '#core/popups/turns';
import { stage } from '#engine/stage';
import { GreatWin } from '#scenes/table/bosses/GreatWin';
import { Fish } from '#scenes/table/sea/Fish';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { FishTrack } from '#scenes/table/sea/FishTrack';
import { CANNONS, FREE } from '#scenes/table/sea/Spotlight';
import { catchBoss } from '../helpers/bossCatch';
import { OTHER, OWN, openGame, openServices, play, shown } from '../helpers/gameScene';

beforeAll(openServices);

/** Circles for hits reach over a body. */
const SLACK = 12;

test.each([801, 802])(
  'the prize of %s is celebrated, then it flies to the seat, and then the balance shows it',
  async (type) => {
    await openGame(12, [type]);
    const { fishScore, balance } = catchBoss(type, 12);
    await play(5);
    const sum = stage.scene!.findBelow('prizeNode')!.getBelow(GreatWin);
    expect([sum?.node.live, turns.isCovered, shown()]).toEqual([true, true, balance - fishScore]);
    expect(fireStops.any).toBe(true); // the cannon rests, so that no shot is wasted
    await play(8);
    expect([turns.isTaken, shown(), fireStops.any]).toEqual([false, balance, false]);
  },
);

test.each([OWN, OTHER])(
  'wherever a great one of this room is caught, he swells below the cannons (seat %i)',
  async (chair) => {
    for (const type of [801, 802]) {
      for (const y of [180, 460]) {
        await openGame(12, [type]);
        const node = FishLayer.instance.getFishByMainID(1, 0)!;
        node.get(FishTrack)!.enabled = false; // he stays where he is put
        node.at(300, y);
        catchBoss(type, 12, chair);
        await play(1.95);
        const fish = node.get(Fish)!;
        const heights = fish.circles().flatMap((spot) => {
          const middle = fish.fishNode.toWorld(spot.x, spot.y).y;
          return [middle - spot.r, middle + spot.r];
        });
        expect(Math.max(...heights), `${type} from ${y}`).toBeLessThan(CANNONS + SLACK);
        expect(Math.min(...heights), `${type} from ${y}`).toBeGreaterThan(FREE.bottom - SLACK);
      }
    }
  },
);
