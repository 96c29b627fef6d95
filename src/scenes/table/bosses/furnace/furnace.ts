// The treasure furnace. Whoever catches it gets a heap of prizes, which are added up.

import { AudioManager } from '#core/sound/AudioManager';
import type { Prize } from '../../effects/Prize';
import type { Boss } from '../Boss';
import { showBossBadge, showPlays } from '../bossBadge';
import { caughtWords } from '../caughtTitle';
import { gameForSum } from '../prizeGames';
import { FurnaceBigWin } from './FurnaceBigWin';
import { FurnaceFish } from './FurnaceFish';
import { FurnaceLayer } from './FurnaceLayer';
import { FurnaceOther } from './FurnaceOther';
import { species } from './species';

/** Seconds in which it dies. Its prizes come after that. */
const DIES = 1.6;
/** Seconds in which a neighbour's plate is read that says for how much he plays. */
const PLAYS_READ = 2.6;

async function showSum(prize: Prize) {
  const win = await prize.open('game/furnace/bigwin/bigwin', FurnaceBigWin);
  await win?.showUntilTapped(prize);
}

/** The badge that says who has caught it, and what he can win, adds up his prizes when that has been read. */
async function showFurnaceOther(prize: Prize) {
  const badge = await showPlays(prize, 'game/furnace/ui/furnace_game_bet_bg', FurnaceOther);
  await prize.hub.pause(PLAYS_READ);
  if (badge?.isValid) await badge.play(prize);
  if (badge?.isValid) showBossBadge(prize.fish); // unless the winner has left
}

export default {
  type: species.type,
  Fish: FurnaceFish,
  music: AudioManager.bgm_furnace,
  greeting: AudioManager.furnace_appear,
  arrive: (sea) => sea.scheduleOnce(() => AudioManager.instance.playEffect(AudioManager.furnace_fish_appear), 1.4),
  end: (_sea, _fish, isSeen) => {
    if (isSeen) AudioManager.instance.playEffect(AudioManager.furnace_leaves);
  },
  caught: () => AudioManager.instance.playEffect(AudioManager.furnace_dead),
  prize: [
    gameForSum({
      after: DIES,
      answers: ({ fishType }) => caughtWords(fishType),
      opens: 'game/furnace/ui/furnace_ui',
      Game: FurnaceLayer,
      sum: showSum,
      watch: showFurnaceOther,
      watchedAfter: 0,
      othersDontWait: true,
    }),
  ],
} satisfies Boss;
