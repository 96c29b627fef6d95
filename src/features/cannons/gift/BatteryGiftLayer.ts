// Offers the pack that brings a higher cannon, with everything in it and its price.
import { getWan } from '#core/base/amounts';
import { ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import { PlayerData } from '#core/player/PlayerData';
import { BulletPause } from '#core/popups/BulletPause';
import { dataOf } from '#core/popups/PopDataLayer';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { setWords, type WordButton, wordsOf } from '#ui';
import type { Cannon } from '#ui/table';
import { packCannon } from '../../shop/packCannon';
import { type HallMallRow, priceOf, realPay } from '../../shop/purchase';

/** A row of the table "recharge_cannongift". */
interface GiftRow {
  /** The cannon in the pack. The offer is the first pack with a higher cannon than the player has. */
  cannonLevel: number;
  /** How many there are of each thing in the pack, by item. */
  awardList: Readonly<Record<string, number>>;
  /** The id of the pack in the store. */
  jFD_ID: string;
}

interface GiftData {
  mallJson: Readonly<Record<string, HallMallRow>> | null;
  batteryJson: Readonly<Record<string, GiftRow>> | null;
  /** Runs when the player closes the offer without buying. */
  call?: () => void;
}

/** Amounts of gold above this are rounded up to a multiple of it. */
const WAN = 10_000;
/** The offer has a look for players whose cannon is below each of these. All others see the first one again. */
const LOOKS = [500, 1000, 5000];

/** Where the first thing of the pack stands; the others follow to the right. */
const START_X = -210.5;
const GAP = 15;

/** How things are shown: rare ones are larger. `half` is half the width of a slot; heights count from its lower edge. */
const RARE = {
  half: 64.5,
  ground: 0,
  icon: { scale: 0.9, y: 66 },
  words: { y: 17, fontSize: 30, maxWidth: 116 },
  strip: [119, 28],
} as const;
const ORDINARY = {
  half: 47,
  ground: 1,
  icon: { scale: 0.6, y: 50 },
  words: { y: 11, fontSize: 20, maxWidth: 84 },
  strip: [90, 21],
} as const;

/** The least room between a slot's words and its lower edge. */
const LEAST_BELOW = 5;

export class BatteryGiftLayer extends BulletPause {
  readonly titleSprite!: Sprite;
  readonly bgSprite!: Sprite;
  readonly discountLabel!: Label;
  readonly countLabel!: Label;
  readonly cannonNode!: Cannon;
  /** The looks' pictures and words: each of these lists has one entry for each look. */
  readonly titleList!: readonly Picture[];
  readonly bgSpList!: readonly Picture[];
  readonly disSpriteList!: readonly string[];
  /** The explanation that only the first look has. */
  readonly tipsNode!: Node;
  /** Grey until the offer is known. */
  readonly buyBtn!: WordButton;
  readonly buyPrice!: Label;

  /** Holds the slots for the things in the pack, and is moved so that they are centred. */
  readonly awardsNode!: Node;
  /** Parts of the slots: each of these lists has one entry for each slot. */
  readonly nodeList!: readonly Node[];
  readonly bgIconList!: readonly Sprite[];
  readonly spIconList!: readonly Sprite[];
  readonly itemNameList!: readonly Label[];
  /** The strips behind the names. */
  readonly maskIconList!: readonly Sprite[];
  /** The grounds of slots: for rare things, and for others. */
  readonly bgSpFrameList!: readonly Picture[];

  private refreshData?: GiftRow;

  override onLoad() {
    super.onLoad();
    this.refresh();
    this.regCmd(ClientCmd.HALL_MALL_PAY_SUCCESS, this.recvPayData);
  }

  private refresh() {
    const { mallJson, batteryJson } = dataOf<GiftData>(this);
    const cannon = PlayerData.getUnLockedCannon();
    if (!mallJson || !batteryJson) return;
    const rows = Object.values(batteryJson).sort((a, b) => a.cannonLevel - b.cannonLevel);
    const row = rows.find(({ cannonLevel }) => cannonLevel > cannon);
    if (!row) return;
    this.refreshData = row;
    this.refreshBg(cannon, row);
    this.buyPrice.text = priceOf(mallJson[row.jFD_ID]);
    this.buyBtn.interactable = true;
    this.refreshItem(row);
  }

  private refreshBg(cannon: number, { cannonLevel }: GiftRow) {
    const isFor = (below: number) => cannon < below;
    const look = Math.max(0, LOOKS.findIndex(isFor));
    this.titleSprite.picture = this.titleList[look]!;
    this.bgSprite.picture = this.bgSpList[look]!;
    setWords(this.discountLabel, this.disSpriteList[look]!);
    this.countLabel.text = wordsOf('batteryGift_upTo', [cannonLevel]);
    this.cannonNode.skin = packCannon(cannonLevel);
    this.tipsNode.active = look === 0;
  }

  private refreshItem({ awardList }: GiftRow) {
    const awards = Object.entries(awardList).sort(([a], [b]) => Number(a) - Number(b));
    let x = START_X;
    for (const [slot, node] of this.nodeList.entries()) {
      const award = awards[slot];
      node.active = !!award;
      if (!award) break;
      const { half } = this.fill(slot, ...award);
      node.x = x + half;
      x += half * 2 + GAP;
    }
    this.awardsNode.x = -(START_X + x - GAP) / 2;
  }

  private fill(slot: number, item: string, count: number) {
    const look = (PackManager.getItem(item)?.quality ?? 0) > 1 ? RARE : ORDINARY;
    const ground = this.bgIconList[slot]!;
    const strip = this.maskIconList[slot]!;
    ground.picture = this.bgSpFrameList[look.ground]!;
    ground.setSize(look.half * 2, look.half * 2);
    ground.y = look.half;
    const icon = this.spIconList[slot]!;
    Object.assign(icon, look.icon, { picture: PackManager.loadPropSpriteFrame(item) });
    const name = this.itemNameList[slot]!;
    Object.assign(name, look.words, { text: wordsFor(item, count) });
    name.y = Math.max(look.words.y, name.height / 2 + LEAST_BELOW); // two lines grow upwards, and stay on the slot
    icon.y += (name.y - look.words.y) / 2;
    strip.setSize(look.strip[0], Math.max(look.strip[1], name.height));
    strip.y = name.y;
    return look;
  }

  pay() {
    if (this.refreshData) realPay(this.refreshData.jFD_ID);
  }

  override closeBtnListener() {
    dataOf<GiftData>(this).call?.();
    this.recvPayData();
  }

  /** Closes the offer after any purchase: the next time, it may be another pack. */
  private recvPayData() {
    this.closeBtnClick();
  }
}

const wordsFor = (item: string, count: number) =>
  Number(item) === ITEM.gold ? goldOf(count) : wordsOf('common_times', [PackManager.getItemName(item), count]);

const goldOf = (count: number) => (count > WAN ? getWan(Math.ceil(count / WAN) * WAN) : count);
