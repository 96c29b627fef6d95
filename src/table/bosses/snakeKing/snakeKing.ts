// The snake king sheds its skin twice, and is paid for each.

import { bus } from '../../../engine/events';
import { FishConfig } from '../../../fish/FishConfig';
import { fishIdOf } from '../../../fish/FishDataTransfer';
import { AudioManager } from '../../../sound/AudioManager';
import type { Boss } from '../Boss';

export default {
  type: FishConfig.fishType.snakeKing,
  greeting: AudioManager.SNAKEKING_SHOWUP,
  enter: (fish) => bus.emit('showSnakeAppear', fishIdOf(fish)),
  end: (_sea, _fish, isSeen) => void (isSeen && bus.emit('showSnakeLeave')),
  othersWait: true,
  prize: [{ after: 0.7, fromFish: true }],
} satisfies Boss;
