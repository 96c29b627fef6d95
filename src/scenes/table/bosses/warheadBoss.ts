// What the bosses of the warhead room share: they have sounds and music, but no announcement and no prize game. Their
// sum is shown over the whole table, with the warheads that they pay beside it.
import { AudioManager } from '#core/sound/AudioManager';
import { CENTRE } from '../effects/heights';
import type { Prize } from '../effects/Prize';
import { flyCoins } from '../effects/prizeRoad';
import { playerAt } from '../seats/playerAt';
import type { Boss } from './Boss';
import { showBossBadge } from './bossBadge';
import { FADES } from './falling';
import { sumGame } from './kings';
import { WarheadAward } from './WarheadAward';
import { DIES, WarheadFish } from './WarheadFish';
import { warheadWords } from './warheadShow';
import { winWithWarheads } from './winWithWarheads';

interface Voice {
  readonly comes: string;
  readonly leaves: string;
  readonly dies: string;
}

const say = (clip: string) => AudioManager.instance.playEffect(clip);

/** The warheads that the winner of a prize has not seen yet. */
const warheadsOf = ({ fish, hub }: Prize) =>
  hub.node.get(WarheadAward)?.take(playerAt(fish.chairId)?.userId ?? 0) ?? [];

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
          return winWithWarheads(prize, warheadsOf(prize));
        },
        watch: async (prize) => showBossBadge(prize.fish, undefined, warheadWords(warheadsOf(prize))),
        pay: ({ fish, isOwn }, landed) => flyCoins(fish, isOwn ? CENTRE : undefined, { release: landed }),
      },
    ],
  }) satisfies Boss;
