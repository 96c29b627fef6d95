// The chat window of the table: the last messages, a field for new ones, and faces.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { StorageKeys } from '#core/base/StorageKeys';
import { stored } from '#core/base/stored';
import { judgeCharacterLength } from '#core/base/texts';
import { tell } from '#core/net/requests';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ChatChannelType, ChatContentType } from '#core/proto/enums';
import type { RequestFields } from '#core/proto/messages';
import type { EditBox } from '#engine/editbox';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import { maskName } from '#features/account/maskName';
import type { ListViewCtrl } from '#ui/lists/ListViewCtrl';
import type { ChatTextNode } from './ChatTextNode';

/** A message, as this device stores it. */
interface Line {
  readonly fromName: string;
  readonly content: string;
  readonly colorType: number;
}

/** Longest message; a Chinese character counts as two. */
const LONGEST = 40;

export class ChatLayer extends MyComponent {
  readonly chatRecordNode!: Node;
  readonly chatRecordList!: ListViewCtrl<ChatTextNode>;
  /** Shown while there are no messages. */
  readonly silence!: Node;
  readonly chatContent!: EditBox;
  readonly allEmojiNode!: Node;
  readonly emojiNodes!: readonly Node[];

  override onLoad() {
    super.onLoad();
    this.chatContent.onChange = (text) => {
      this.chatContent.text = judgeCharacterLength(text, LONGEST);
    };
    this.regEvent(ConstantVals.CHATLAYER_REFRESH, this.showLines);
    this.showLines();
  }

  private showLines() {
    const lines = stored<Line[]>(StorageKeys.PLAYERCHATRECORD, []);
    this.silence.active = !lines.length;
    const refreshData = lines.map(({ fromName, content, colorType }) => ({
      colorType,
      text: `${maskName(String(fromName))}：${content}`,
    }));
    this.chatRecordList.reloadData({ totalCount: lines.length, refreshData, bottom: true });
  }

  // ── buttons ──

  sendClick() {
    const content = this.chatContent.text;
    if (!content.trim()) return;
    this.send({ contentType: ChatContentType.Content_TEXT, content });
    this.chatContent.text = '';
    this.allEmojiNode.active = false;
    bus.emit(`${ConstantVals.HIDE_MINE_FUNCTIONBTNS}${GameUtil.instance.myChairId}`);
  }

  emojiBtnClick() {
    this.allEmojiNode.active = !this.allEmojiNode.active;
  }

  faceClick(id: number) {
    this.send({ contentType: ChatContentType.Content_EMOJI, emojiId: String(id) });
  }

  /** Sends a message. It is shown when the server sends it back to all players. */
  private send(message: RequestFields<ClientCmd.SEND_CHAT_MESSAGE>) {
    const { userId } = PlayerData;
    tell(ClientCmd.SEND_CHAT_MESSAGE, { ...message, fromid: userId, channel: ChatChannelType.Channel_TABLE });
    this.closeBtnClick();
  }
}
