// Offers a room when the player's cannon and gold have just opened it, once for each room. A reward comes first, and what
// follows it waits until the offer has closed.

import { ConstantVals } from '../../core/base/ConstantVals';
import { MyComponent } from '../../core/base/MyComponent';
import { PlayerData } from '../../core/player/PlayerData';
import { room } from '../../core/player/room';
import { PopLayerManager } from '../../core/popups/PopLayerManager';
import { turns } from '../../core/popups/turns';
import { ViewConstantVals } from '../../core/popups/ViewConstantVals';
import type { ClientCmd } from '../../core/proto/ClientCmd';
import type { Answer } from '../../core/proto/messages';
import { checkGuideOpenRoom, roomRules } from '../../core/rooms/rooms';
import { guideData } from './guideData';

/** In this order; an offer ticks off those before it as well. */
const OFFERS = [20003, 20004, 20005, 20006, 20007, 20008];
const NONE = -1;
/** The tour has the novice to itself until this step. */
const TOUR_ENDS = 22;
const AFTER_PURCHASE = 1;
/** Other windows may still be open behind the offer. */
const DARK = 222;

const roomOf = (id: number) => Number(guideData.getDataById(id)!.jumpId);
const isOnTour = () => {
  const step = PlayerData.getGuideId();
  return room.checkFirstMatch() && step !== -1 && step < TOUR_ENDS;
};

type Next = ((params?: unknown) => void) | null;

export class GuidePopWaitScene extends MyComponent {
  private rules: Awaited<ReturnType<typeof roomRules>> = null;
  /** One is due, and comes after the next reward. */
  private popNewGuide = false;

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.TRIGGER_JUMP_SCENE, this.trigger);
    this.regEvent(ConstantVals.UPDATE_VIEW_SCORE, this.trigger1);
    this.regEvent(ConstantVals.TREASURE_UPDATE_NOTIFY, this.updateTreasure);
    void this.learnRules();
  }

  private async learnRules() {
    this.rules = await this.alive(roomRules());
  }

  /** The offer that is due, or -1: one at a time. Open rooms that are no step up are ticked off. */
  checkPopNewScene(gold = 0) {
    if (!this.rules || isOnTour() || PopLayerManager.isPopLayerExists(ViewConstantVals.GuideNewRoom)) return NONE;
    const cannonFor = (id: number) => this.rules?.[roomOf(id)]?.joinCannon ?? 0;
    const pending = OFFERS.filter(PlayerData.checkTriggerGuideById).sort((a, b) => cannonFor(b) - cannonFor(a));
    for (const id of pending) {
      if (!checkGuideOpenRoom(roomOf(id), gold)) continue;
      if (room.gameTypeId < roomOf(id)) return id;
      PlayerData.addTriggerData(id);
    }
    return NONE;
  }

  /** A reward has been taken, and `next` is to follow. */
  private trigger(next?: Next, params?: unknown) {
    const id = this.checkPopNewScene();
    if (id === NONE) return void next?.(params);
    this.offer(id);
    // whoever goes to the room leaves `next` behind
    void this.alive(PopLayerManager.gone(ViewConstantVals.GuideNewRoom)).then(() => next?.(params));
  }

  /** The player sees more gold, or less. A game for a prize is played to its end; the next shot asks again. */
  private trigger1(gold: number) {
    if (room.checkEnergyGame() || this.popNewGuide || turns.isTaken || turns.isCovered) return;
    const id = this.checkPopNewScene(gold);
    if (id !== NONE) this.offer(id);
  }

  private updateTreasure({ type, isSelf, score }: Answer<ClientCmd.TREASURE_UPDATE_NOTIFY>) {
    if (type === AFTER_PURCHASE && isSelf && this.checkPopNewScene(score) !== NONE) this.popNewGuide = true;
  }

  private offer(id: number) {
    this.popNewGuide = false;
    PopLayerManager.popView(ViewConstantVals.GuideNewRoom, { gameTypeId: roomOf(id) }, null, DARK);
    for (const passed of OFFERS.slice(0, OFFERS.indexOf(id) + 1)) PlayerData.addTriggerData(passed);
  }
}
