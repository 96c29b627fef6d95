// The window of the value packs lists the activities that are claimed there.
import { ClientCmd } from '#core/proto/ClientCmd';
import { feature } from '../../core/feature';
import { activitiesAt } from '../activities/claims';

export default feature({
  commands: {
    [ClientCmd.SUPER_PACK_LIST]: ({ language }) => ({ LoginQueryActivity: activitiesAt('valuePacks', language) }),
  },
});
