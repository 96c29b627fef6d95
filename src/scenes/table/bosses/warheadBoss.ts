// What the bosses of the warhead room have in common. Nobody announces them, and they leave no game behind; but they are heard,
// and what they pay is more than any other catch: the table goes dark for it.
import { AudioManager } from '../../../core/sound/AudioManager';
import type { Boss } from './Boss';
import { greatWin } from './GreatWin';
import { showBadge } from './tribalPrizes';
import { DIES, WarheadFish } from './WarheadFish';

interface Voice {
  readonly comes: string;
  readonly leaves: string;
  readonly dies: string;
}

const say = (clip: string) => AudioManager.instance.playEffect(clip);

export const warheadBoss = ({ comes, leaves, dies }: Voice) =>
  ({
    Fish: WarheadFish,
    greeting: comes,
    music: AudioManager.warning_boss_music,
    end: (_sea, _fish, isSeen) => void (isSeen && say(leaves)),
    caught: () => {
      AudioManager.stopBg();
      say(dies);
    },
    prize: [
      {
        after: DIES,
        isUntold: true,
        fromFish: true,
        play: (prize) => {
          say(AudioManager.bullet_boss_award);
          return greatWin(prize);
        },
        watch: async ({ fish }) => showBadge(fish),
      },
    ],
  }) satisfies Omit<Boss, 'type'>;
