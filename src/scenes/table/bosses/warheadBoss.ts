// What the bosses of the warhead room share: they have sounds and music, but no announcement and no prize game.
import { AudioManager } from '#core/sound/AudioManager';
import type { Boss } from './Boss';

interface Voice {
  readonly comes: string;
  readonly leaves: string;
  readonly dies: string;
}

const say = (clip: string) => AudioManager.instance.playEffect(clip);

export const warheadBoss = (type: number, { comes, leaves, dies }: Voice) =>
  ({
    type,
    greeting: comes,
    music: AudioManager.warning_boss_music,
    end: (_sea, _fish, isSeen) => void (isSeen && say(leaves)),
    caught: () => {
      AudioManager.stopBg();
      say(dies);
    },
  }) satisfies Boss;
