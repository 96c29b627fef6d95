// The player of a seat. A tap on his cannon opens his card, where things can be thrown at him. A tap on the player's
// own cannon opens its menu.
import { create } from '@bufbuild/protobuf';
import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { showFace } from '#core/base/webPictures';
import { MAGIC_PRICE } from '#core/fish/throws';
import { ITEM } from '#core/items/ids';
import { tell } from '#core/net/requests';
import { PlayerData } from '#core/player/PlayerData';
import { GameTypeId, room } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ChatChannelType, ChatContentType } from '#core/proto/enums';
import { LevelMsgSchema } from '#core/proto/schema';
import { backOut } from '#engine/ease';
import { bus } from '#engine/events';
import { scaleTo } from '#engine/motion';
import type { Prefab } from '#engine/prefab';
import { WIDTH } from '#engine/stage';
import { maskName } from '#features/account/maskName';
import { zIndexLevel0 } from '../effects/heights';
import { isOwn } from '../sea/caught';
import { FishLayer } from '../sea/FishLayer';
import { FishUtil } from '../sea/FishUtil';
import type { PlayerCard } from './PlayerCard';
import type { SeatCannon } from './SeatCannon';
import type { SeatMenu } from './SeatMenu';

declare module '#engine/events' {
  interface Payloads {
    CLOSE_PLAYERINFO_NODE: [];
    NO_MONEY_MAGIC: [];
  }
}

/** Height of the plain card above the foot of the cannon. */
const PLAIN_HEIGHT = 200;
/** Height of the card with things to throw, which is large. */
const MAGIC_HEIGHT = 150;
/** How far the large card is moved towards the middle of the screen, away from the buttons at the side. */
const INWARDS = 30;
/** Seconds in which a card opens. */
const OPENS = 0.2;

export class SeatCard extends MyComponent {
  readonly plainCard!: Prefab<PlayerCard>;
  /** The card with things to throw. */
  readonly magicCard!: Prefab<PlayerCard>;
  readonly menuPrefab!: Prefab<SeatMenu>;
  /** The menu of the player's own seat. */
  menu?: SeatMenu;
  private card?: PlayerCard;
  private cannon!: SeatCannon;

  /** Called once, when the cannon has been placed at its seat. */
  init(cannon: SeatCannon) {
    this.cannon = cannon;
    this.regCmd(ClientCmd.GAME_SERVER_LEVEL_UP, ({ userid, newLevel }) => {
      const { userInfo } = cannon.seat!;
      if (userInfo?.userId === userid) userInfo.level = create(LevelMsgSchema, { level: newLevel });
    });
    if (!isOwn(cannon.chairId)) return;
    this.menu = this.node.put(this.menuPrefab());
    this.menu.init(cannon);
  }

  override onDestroy() {
    this.closePlayerInfoNode();
    super.onDestroy();
  }

  /** A tap on the cannon. */
  showPlayerInfo() {
    if (!this.menu) return this.showPlayerInfoNode();
    bus.emit(ConstantVals.CLOSE_PLAYERINFO_NODE);
    this.menu.open();
  }

  showPlayerInfoNode() {
    if (this.card?.isValid) return;
    const { node, chairId } = this.cannon;
    const canThrow = !isOwn(chairId) && room.gameTypeId !== GameTypeId.novice && !room.checkArena();
    this.card = canThrow ? this.magicCard() : this.plainCard();
    const { node: sheet, bgNode } = this.card;
    this.fill(this.card);
    const layer = FishLayer.instance.effectLayer;
    const { x, y } = layer.toLocal(node.toWorld(0, canThrow ? MAGIC_HEIGHT : PLAIN_HEIGHT));
    layer.put(sheet.at(x, y, { name: `userInfoNode${chairId}`, z: zIndexLevel0 + 1, scale: 0.4 }));
    sheet.run(scaleTo(OPENS, 1, 1, backOut));
    if (!canThrow) return;
    // away from the nearest edges
    bgNode.setPosition(x < WIDTH / 2 ? INWARDS : -INWARDS, (bgNode.height / 2) * (FishUtil.isAcross(chairId) ? -1 : 1));
  }

  private fill(card: PlayerCard) {
    const { userInfo, nowSecondaryCannon = 0, maxCanoon = 0 } = this.cannon.seat!;
    const { userId = 0, nickName = '', faceIcon = '0', level, vipLevel = 0 } = userInfo ?? {};
    card.nicknameLabel.text = maskName(nickName);
    showFace(card.playerHeadIcon, userId, faceIcon);
    card.levelLabel.text = level?.level ?? 1;
    card.cannonLabel.text = room.checkEnergyGame() ? nowSecondaryCannon : maxCanoon;
    card.userIdLabel.text = userId;
    card.vipLabel.text = `VIP ${isOwn(this.cannon.chairId) ? PlayerData.getVipLevel() : vipLevel}`;
    card.magicBtns?.forEach((button, kind) => {
      button.onClick = () => this.sendMagic(userId, kind);
    });
  }

  closePlayerInfoNode() {
    this.card?.node.destroy();
  }

  /**
   * Asks the server for a throw. It tells everybody at the table, including the thrower, and only then the thing flies.
   */
  sendMagic(toid: number, kind: number) {
    this.closePlayerInfoNode();
    const energy = room.checkEnergyGame();
    const owned = energy ? PlayerData.getItemByKey(ITEM.magicStone) : PlayerData.getGold();
    if (owned < MAGIC_PRICE) return bus.emit(energy ? ConstantVals.OPEN_CONVERSIONLAYER : ConstantVals.NO_MONEY_MAGIC);
    tell(ClientCmd.SEND_CHAT_MESSAGE, {
      fromid: PlayerData.userId,
      toid,
      channel: ChatChannelType.Channel_TABLE,
      contentType: ChatContentType.Content_MAGIC,
      emojiId: String(kind),
    });
  }
}
