// The announcements of the board, and which of them a player has not read yet.
import { ClientCmd } from '../../src/proto/ClientCmd';
import { StateIdEnum } from '../../src/proto/enums';
import { RedPointID } from '../../src/proto/RedPointID';
import { feature } from '../feature';
import { isFirstDay } from '../notices';
import type { Player } from '../player';
import { ANNOUNCEMENTS } from '../tables/announcements';

const IDS = ANNOUNCEMENTS.map(({ id }) => id);

const readBy = (player: Player) => player.keep('announcements', () => ({ read: [] as number[] })).read;

const unread = (player: Player) => IDS.filter((id) => !readBy(player).includes(id));

export default feature({
  pages: {
    loadSysAnnouncement: (_query, _world, _player, language) =>
      ANNOUNCEMENTS.map(({ id, words }) => ({ id, theme: words[language][0], content: words[language][1] })),
  },
  commands: {
    [ClientCmd.REDPOINT_CANCEL_SHOW]: ({ player, body: { id, para } }) => {
      if (id === RedPointID.RP_NoticeUnread && unread(player).includes(Number(para))) readBy(player).push(Number(para));
      return undefined;
    },
  },
  notices: {
    badges: { [RedPointID.RP_NoticeUnread]: unread },
    // the newest stands first, and the board opens with it
    greetings: {
      [StateIdEnum.State_Announcement]: (player, world) => !isFirstDay(player, world) && unread(player)[0] === IDS[0],
    },
  },
});
