// Offers the player a room when his cannon and gold have become enough for it, once for each room. Rewards that are still to be
// shown come first.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { turns } from '#core/popups/turns';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import type { ClientCmd } from '#core/proto/ClientCmd';
import { TreasureChangeType } from '#core/proto/enums';
import type { Answer } from '#core/proto/messages';
import { checkGuideOpenRoom, roomRules } from '#core/rooms/rooms';
import { guideData } from './guideData';

/** The offers' ids in the guide's data, from the lowest room on. An offer also marks those before it as seen. */
const OFFERS = [20003, 20004, 20005, 20006, 20007, 20008];
const NONE = -1;
/** The opacity of the shade behind the offer: it is dark, since other windows may be open there. */
const DARK = 222;

const roomOf = (id: number) => Number(guideData.getDataById(id)!.jumpId);

type Next = ((params?: unknown) => void) | null;

export class GuidePopWaitScene extends MyComponent {
  private rules: Awaited<ReturnType<typeof roomRules>> = null;
  /** True if an offer follows the next reward, after a purchase. */
  private popNewGuide = false;
  /** An offer waits for its turn. */
  private isWaiting = false;

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.TRIGGER_JUMP_SCENE, this.offerFirst);
    this.regEvent(ConstantVals.UPDATE_VIEW_SCORE, this.offerInTurn);
    this.regEvent(ConstantVals.TREASURE_UPDATE_NOTIFY, this.updateTreasure);
    void this.learnRules();
  }

  private async learnRules() {
    this.rules = await this.alive(roomRules());
  }

  /** The id of the offer that is due, or -1. Rooms that are no higher than the player's own are marked as seen. */
  checkPopNewScene(gold = 0) {
    if (!this.rules || PopLayerManager.isPopLayerExists(ViewConstantVals.GuideNewRoom)) return NONE;
    const cannonFor = (id: number) => this.rules?.[roomOf(id)]?.joinCannon ?? 0;
    const pending = OFFERS.filter(PlayerData.checkTriggerGuideById).sort((a, b) => cannonFor(b) - cannonFor(a));
    for (const id of pending) {
      if (!checkGuideOpenRoom(roomOf(id), gold)) continue;
      if (room.gameTypeId < roomOf(id)) return id;
      PlayerData.addTriggerData(id);
    }
    return NONE;
  }

  /** Called when the player has taken a reward: makes the offer, if one is due, and then calls `next`. */
  private offerFirst(next?: Next, params?: unknown) {
    const id = this.checkPopNewScene();
    if (id === NONE) return void next?.(params);
    this.offer(id);
    // if the player goes to the room, this scene ends, and `next` is never called
    void this.alive(PopLayerManager.gone(ViewConstantVals.GuideNewRoom)).then(() => next?.(params));
  }

  /** Called when the gold that the player sees has changed: by a great win, which he enjoys first. */
  private offerInTurn(gold: number) {
    if (room.checkEnergyGame() || this.popNewGuide || this.isWaiting || this.checkPopNewScene(gold) === NONE) return;
    this.isWaiting = true;
    const offer = () => {
      this.isWaiting = false;
      const id = this.checkPopNewScene(); // he may have shot it away meanwhile
      if (id !== NONE) this.offer(id);
    };
    void turns.take(() => this.isValid && offer());
  }

  private updateTreasure({ type, isSelf, score }: Answer<ClientCmd.TREASURE_UPDATE_NOTIFY>) {
    if (type === TreasureChangeType.Type_Recharge && isSelf && this.checkPopNewScene(score) !== NONE)
      this.popNewGuide = true;
  }

  private offer(id: number) {
    this.popNewGuide = false;
    PopLayerManager.popView(ViewConstantVals.GuideNewRoom, { gameTypeId: roomOf(id) }, null, DARK);
    for (const passed of OFFERS.slice(0, OFFERS.indexOf(id) + 1)) PlayerData.addTriggerData(passed);
  }
}
