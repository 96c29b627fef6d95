// Lets prizes and items fly into the bag, whose button is in the hall's lower bar.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { getScaleX } from '#core/base/window';
import { PackManager } from '#core/items/PackManager';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { turns } from '#core/popups/turns';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { AudioManager } from '#core/sound/AudioManager';
import { bring } from '#engine/bring';
import { easeIn } from '#engine/ease';
import { bus } from '#engine/events';
import { pause } from '#engine/frame';
import { delay, moveTo, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { openContests } from '#features/arena/openContests';

declare module '#engine/events' {
  interface Payloads {
    EIGHT_MATCH_AWARD: [prize: Prize];
    /** Items that fly into the bag. */
    PROP_TO_PACK: [items: readonly (readonly [id: number, count: number])[]];
  }
}

/** Seconds for which the prize is shown. */
const SHOWN = 1;
/** Seconds in which it then flies to the bag. */
const FLIES = 1;

interface Prize {
  id: number;
  count: number;
}

export class PrizeFlights extends MyComponent {
  /** `packNode` is the button of the bag. */
  constructor(private readonly packNode: Node) {
    super();
  }

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.PROP_TO_PACK, this.flyItems);
    // a new level that the match has brought is shown first
    const fly = (prize: Prize) => turns.take(() => this.isValid && this.flyPrize(prize));
    this.regEvent(ConstantVals.EIGHT_MATCH_AWARD, fly);
  }

  /** If the player comes from a match of eight, its prize flies now. */
  override start() {
    const { instance } = GameUtil;
    const prize = instance.jumpArenaData;
    if (!prize) return;
    instance.jumpArenaData = null;
    bus.emit(ConstantVals.RESERVE_ITEM_ADD, { [prize.id]: prize.count });
    PlayerData.setLeaveType(PlayerData.ENUM_LEAVE.NORMAL_LEAVE);
    bus.emit(ConstantVals.EIGHT_MATCH_AWARD, prize);
  }

  private flyItems(items: readonly (readonly [id: number, count: number])[]) {
    GameUtil.instance.packPoint = this.packNode.toWorld(0, 0);
    PopLayerManager.popView(ViewConstantVals.PropToPackAnimNode, [items], null, 0);
  }

  private async flyPrize({ id, count }: Prize) {
    AudioManager.instance.playEffect(AudioManager.LEVEL_UP);
    const landed = () => bus.emit(ConstantVals.RESERVE_ITEM_SUB, { [id]: count });
    const flight = await bring('game/eightArena/eightAwardNode', this.node);
    if (!flight) return landed();
    const { node } = flight;
    const icon = node.find('icon_01') as Sprite;
    node.find('bg')?.setScale(getScaleX(), 1);
    icon.y += 100;
    icon.picture = PackManager.loadPropSpriteFrame(id);
    (icon.find('label') as Label).text = `x${count}`;
    const { x, y } = icon.parent!.toLocal(this.packNode.toWorld(0, 0));
    icon.run(sequence(scaleTo(0.2, 1.2), scaleTo(0.2, 1), delay(SHOWN), moveTo(FLIES, x, y, easeIn(0.8))));
    await pause(0.4 + SHOWN + FLIES); // also if the player leaves the hall meanwhile
    node.destroy();
    landed();
    if (this.isValid) openContests();
  }
}
