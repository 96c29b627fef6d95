// What players say at the table, and what they throw at each other.

import { judgeCharacterLength } from '#core/base/texts';
import { KINDS, MAGIC_PRICE } from '#core/fish/throws';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ChatChannelType, ChatContentType } from '#core/proto/enums';
import { type Ask, feature } from '../../core/feature';
import { Refusal } from '../../core/refusal';
import { type Place, placeOf, type Seat } from '../../core/table';
import { coinOf } from '../../tables/rooms';

const { SEND_CHAT_MESSAGE, TREASURE_UPDATE_NOTIFY } = ClientCmd;

/** A Chinese character counts twice. */
const LONGEST = 40;

const { Content_TEXT, Content_EMOJI, Content_MAGIC } = ChatContentType;

/** What of a message is passed on; everything else in it is left out. */
function contentOf(body: Ask<typeof SEND_CHAT_MESSAGE>['body'], { table, seat }: Place) {
  const { contentType, content, emojiId, toid } = body;
  if (contentType === Content_TEXT && content.trim()) return { content: judgeCharacterLength(content.trim(), LONGEST) };
  const isKind = /^\d$/.test(emojiId) && Number(emojiId) < KINDS;
  if (contentType === Content_EMOJI && isKind) return { emojiId };
  if (contentType !== Content_MAGIC || !isKind) throw new Refusal('common_serverError');
  const isAimedAt = ({ player, robot }: Seat) => (player?.id ?? robot?.userId) === toid;
  if (!table.seats.some((other) => other !== seat && isAimedAt(other))) throw new Refusal('chat_magicGone');
  return { emojiId, toid };
}

export default feature({
  commands: {
    /** All at the table hear it, the speaker too: that is his answer. */
    [SEND_CHAT_MESSAGE]: ({ player, session, body }) => {
      const place = placeOf(session);
      const { table, seat } = place;
      const { contentType } = body;
      const message = {
        ...contentOf(body, place),
        fromid: player.id,
        fromName: player.name,
        tableid: table.id,
        channel: ChatChannelType.Channel_TABLE,
        contentType,
      };
      if (contentType === Content_MAGIC) {
        const tr = player.trade({ [coinOf(table.roomType)]: -MAGIC_PRICE });
        session!.push(TREASURE_UPDATE_NOTIFY, tr);
      }
      table.tell(SEND_CHAT_MESSAGE, message, seat);
      return message;
    },
  },
});
