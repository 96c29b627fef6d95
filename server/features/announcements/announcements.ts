// The announcements of the board, and which of them a player has not read yet.
import { StateIdEnum } from '#core/proto/enums';
import { RedPointID } from '#core/proto/RedPointID';
import { feature } from '../../core/feature';
import type { Player } from '../../core/player';
import { ANNOUNCEMENTS } from './texts';

const IDS = ANNOUNCEMENTS.map(({ id }) => id);

const NEWEST = Math.max(...IDS);

/** `since` is the newest that there was when he came: what is older is there to be read, but no news. */
const recordOf = (player: Player) => player.keep('announcements', () => ({ read: [] as number[], since: NEWEST }));

const unread = (player: Player) => IDS.filter((id) => !recordOf(player).read.includes(id));

const news = (player: Player) => unread(player).filter((id) => id > recordOf(player).since);

export default feature({
  pages: {
    loadSysAnnouncement: (_query, _world, _player, language) =>
      ANNOUNCEMENTS.map(({ id, words }) => ({ id, theme: words[language][0], content: words[language][1] })),
  },
  notices: {
    marks: { [RedPointID.RP_NoticeUnread]: news },
    seen: {
      [RedPointID.RP_NoticeUnread]: (player, id) =>
        void (unread(player).includes(Number(id)) && recordOf(player).read.push(Number(id))),
    },
    greetings: { [StateIdEnum.State_Announcement]: (player) => news(player).length > 0 },
  },
});
