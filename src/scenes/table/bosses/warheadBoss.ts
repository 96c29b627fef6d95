// What the bosses of the warhead room share: they have sounds and music, but no announcement and no prize game. Their
// sum is shown over the whole table, with the warheads that they pay beside it.
import { AudioManager } from '#core/sound/AudioManager';
import { CENTRE } from '../effects/heights';
import { flyCoins } from '../effects/prizeRoad';
import type { Boss } from './Boss';
import { FADES } from './falling';
import { sumGame } from './kings';
import { WarheadAward } from './WarheadAward';
import { DIES, WarheadFish } from './WarheadFish';
import { winWithWarheads } from './winWithWarheads';

interface Voice {
  readonly comes: string;
  readonly leaves: string;
  readonly dies: string;
}

const say = (clip: string) => AudioManager.instance.playEffect(clip);

export const warheadBoss = (type: number, { comes, leaves, dies }: Voice) =>
  ({
    type,
    Fish: WarheadFish,
    Part: WarheadAward,
    greeting: comes,
    music: AudioManager.warning_boss_music,
    end: (_sea, _fish, isSeen) => void (isSeen && say(leaves)),
    caught: () => {
      AudioManager.stopBg();
      say(dies);
    },
    prize: [
      {
        ...sumGame(type),
        after: DIES - FADES,
        play: (prize) => {
          say(AudioManager.bullet_boss_award);
          return winWithWarheads(prize, prize.hub.node.get(WarheadAward)?.take() ?? []);
        },
        pay: ({ fish, isOwn }, landed) => flyCoins(fish, isOwn ? CENTRE : undefined, { release: landed }),
      },
    ],
  }) satisfies Boss;
