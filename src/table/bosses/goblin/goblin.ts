// The goblin runs off with whatever it can carry. The server wants to know when it has got away.
import { FishConfig } from '../../../fish/FishConfig';
import { tell } from '../../../net/requests';
import { ClientCmd } from '../../../proto/ClientCmd';
import type { Boss } from '../Boss';

export default {
  type: FishConfig.fishType.Goblin,
  isNeverLate: true,
  end: () => void tell(ClientCmd.NOTIFY_GOBLIN_OUT_SCREEN),
} satisfies Boss;
