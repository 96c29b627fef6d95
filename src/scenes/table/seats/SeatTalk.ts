// What players say and throw at the table: words and faces above their seats, and things that fly from seat to seat.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { StorageKeys } from '#core/base/StorageKeys';
import { TableConfig } from '#core/fish/TableConfig';
import { PlayerData } from '#core/player/PlayerData';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ChatContentType } from '#core/proto/enums';
import type { Answer } from '#core/proto/messages';
import { AudioManager } from '#core/sound/AudioManager';
import { backOut, quadOut, sineIn } from '#engine/ease';
import { bus } from '#engine/events';
import type { Point } from '#engine/geometry';
import { call, delay, fadeOut, hide, leave, moveTo, parallel, rotateBy, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { platform } from '#engine/platform';
import type { Sprite } from '#engine/sprite';
import { HEIGHT, WIDTH } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { icon, pictureOf } from '#ui';
import { FishUtil } from '../sea/FishUtil';
import { FACES, MAGICS } from './emojis';
import type { SeatLayer } from './SeatLayer';

declare module '#engine/events' {
  interface Payloads {
    CHATLAYER_REFRESH: [];
  }
}

type Message = Answer<ClientCmd.SEND_CHAT_MESSAGE>;

/** Seconds for which words and faces are shown. */
const STAYS = 3;
/** Letters in a speech bubble: more would cover the sea. */
const MOST_LETTERS = 80;
/** How many chat lines this device keeps. */
const MOST_LINES = 100;

export class SeatTalk extends MyComponent {
  readonly seats!: SeatLayer;
  /** Speech bubbles, by place on the screen. */
  readonly chatNodes!: readonly { node: Node; label: Label }[];
  readonly emojiNodes!: readonly Sprite[];

  override start() {
    this.regCmd(ClientCmd.SEND_CHAT_MESSAGE, this.receive);
  }

  private receive(message: Message) {
    const { fromid, toid, contentType, emojiId } = message;
    const from = this.placeOf(fromid);
    if (from === undefined) return;
    if (contentType === ChatContentType.Content_MAGIC) {
      const to = this.placeOf(toid);
      if (to !== undefined && fromid !== toid) this.throwMagic(from, to, Number(emojiId));
    } else if (PlayerData.checkChatOpen()) {
      if (contentType === ChatContentType.Content_TEXT) this.say(from, message);
      else if (contentType === ChatContentType.Content_EMOJI) this.showFace(from, Number(emojiId));
    }
  }

  /** Where a player sits on this screen. */
  private placeOf(userId: number) {
    const chair = this.seats.getChairIdByUserId(userId);
    return chair < 0 ? undefined : FishUtil.getRelativeChairId(chair);
  }

  private say(place: number, message: Message) {
    const { node, label } = this.chatNodes[place]!;
    const letters = [...message.content];
    label.text = letters.length > MOST_LETTERS ? `${letters.slice(0, MOST_LETTERS).join('')}…` : message.content;
    showForAWhile(node);
    record(message);
    bus.emit(ConstantVals.CHATLAYER_REFRESH);
  }

  private showFace(place: number, id: number) {
    const face = FACES[id];
    if (!face) return;
    const node = this.emojiNodes[place]!;
    node.picture = pictureOf(face);
    showForAWhile(node);
  }

  /** The thing stays above the thrower for a moment before it flies, so that everybody sees who throws. */
  private throwMagic(from: number, to: number, kind: number) {
    const magic = MAGICS[kind];
    if (!magic) return;
    const start = TableConfig.BULLETS_POS[from]!;
    const target = inwards(TableConfig.BULLETS_POS[to]!, 50);
    if (magic.isTall) {
      target.x += target.x < WIDTH / 2 ? 80 : -80;
      target.y += target.y < HEIGHT / 2 ? 100 : 20;
    }
    const thrown = icon(magic.thrown, 74).at(start.x, inwards(start, 80).y, { scale: 0 });
    thrown.run(
      sequence(
        scaleTo(0.3, 1, 1, backOut),
        delay(0.7),
        parallel(moveTo(1, target.x, target.y, sineIn), rotateBy(1, start.x < WIDTH / 2 ? -720 : 720)),
        call(() => this.impact(target, magic.impact, magic.sound)),
        leave(),
      ),
    );
    this.node.put(thrown);
  }

  private impact({ x, y }: Point, picture: string, sound: string) {
    AudioManager.instance.playEffect(sound);
    const effect = this.node.put(icon(picture, 120).at(x, y, { scale: 0.3 }));
    effect.run(sequence(scaleTo(0.22, 1.15, 1.15, quadOut), scaleTo(0.1, 1), delay(0.8), fadeOut(0.3), leave()));
  }
}

/** A point further from the edge where the seat is. */
const inwards = ({ x, y }: Point, by: number) => ({ x, y: y < HEIGHT / 2 ? y + by : y - by });

/** Shows words or a face. */
function showForAWhile(node: Node) {
  node.stop();
  node.place({ active: true, scale: 0.3 });
  node.run(sequence(scaleTo(0.15, 1, 1, backOut), delay(STAYS - 0.15), scaleTo(0.3, 0), hide()));
}

/** Keeps a line for the chat window. If the storage is broken or full, the old lines are lost, and the game goes on. */
function record({ fromid, tableid, channel, content, fromName }: Message) {
  const { storage } = platform;
  const colorType = fromid === PlayerData.userId ? 0 : 1;
  let lines: unknown[] = [];
  try {
    const kept: unknown = JSON.parse(storage.getItem(StorageKeys.PLAYERCHATRECORD) || '[]');
    if (Array.isArray(kept)) lines = kept;
  } catch {
    console.warn('The lines of the chat cannot be read; they begin anew');
  }
  lines.push({ fromid, tableid, channel, content, fromName, colorType });
  try {
    storage.setItem(StorageKeys.PLAYERCHATRECORD, JSON.stringify(lines.slice(-MOST_LINES)));
  } catch {
    storage.removeItem(StorageKeys.PLAYERCHATRECORD);
  }
}
