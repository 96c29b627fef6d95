// Tells a player who has outgrown the novice room, and takes him to the first classic one that admits him. Lives on the table's root node.

import type { Component } from '#engine/component';
import { ConstantVals } from '../base/ConstantVals';
import { Language } from '../base/Language';
import { MyComponent } from '../base/MyComponent';
import { getJsonByFileName } from '../base/tables';
import { errorNode } from '../line/errors';
import { PlayerData } from '../player/PlayerData';
import { GameTypeId, room } from '../player/room';
import { boxData } from '../popups/messageBox';
import { PopLayerManager } from '../popups/PopLayerManager';
import { turns } from '../popups/turns';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { changeRoom } from './changeRoom';
import { checkJoinRoom, Entry, type RoomBaseInfoRow } from './rooms';

/** The next room expects at least this cannon. */
const GROWN_UP_CANNON = 100;
const HIGHER_ROOMS: readonly number[] = [GameTypeId.treasure, GameTypeId.dragonPalace, GameTypeId.abyss];

/** The guide on the same node: the id of a room that has just opened for that much gold, or -1. */
type RoomGuide = Component & { checkPopNewScene?(gold: number): number };

export class ListenerGameScene extends MyComponent {
  /** The most gold that the novice room admits, 0 for any; unknown at first. */
  private joinGoldMax?: number;
  private gold = 0;

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.UPDATE_VIEW_SCORE, (gold: number) => this.check(gold));
    void this.readLimit();
  }

  private async readLimit() {
    const table = getJsonByFileName<Record<string, RoomBaseInfoRow & { roomType: number }>>('roombaseinfo');
    const rows = Object.values((await this.alive(table)) ?? {});
    this.joinGoldMax = rows.findLast(({ roomType }) => Number(roomType) === GameTypeId.novice)?.joinGoldMax;
    this.check(this.gold);
  }

  private check(gold: number) {
    this.gold = gold;
    if (this.joinGoldMax === undefined || !this.enabled) return;
    if (this.isGuided(gold)) return this.node.removeComponent(this); // the guide leads on by itself
    const isGrownUp = PlayerData.getUnLockedCannon() >= GROWN_UP_CANNON;
    if (!this.joinGoldMax || gold <= this.joinGoldMax || !isGrownUp) return;
    this.enabled = false; // said once
    const text = Language.lang('listenerGameScene_enterOther');
    const box = boxData({ text, yes: () => void this.moveOn(), isSingle: true, answers: ['broadcast_go'] });
    const tell = () => {
      PopLayerManager.popView(ViewConstantVals.TipsLayer_1, box, errorNode(), undefined, 'listener');
      return PopLayerManager.gone(ViewConstantVals.TipsLayer_1);
    };
    void turns.take(() => this.isValid && tell());
  }

  private isGuided(gold: number) {
    const offers = (this.node.components as RoomGuide[]).some((it) => (it.checkPopNewScene?.(gold) ?? -1) !== -1);
    return offers || PopLayerManager.isPopLayerExists(ViewConstantVals.GuideNewRoom);
  }

  /** Who has bought much gold may be too rich for the next room, too. */
  private async moveOn() {
    const rooms = room.roomInfoResp?.serverRoomInfoItems ?? [];
    for (const type of HIGHER_ROOMS) {
      const next = rooms.find(({ roomType }) => roomType === type);
      if (!next) continue;
      const { result } = await this.alive(checkJoinRoom(type));
      if (result === Entry.free) return changeRoom(next.servierId);
    }
  }
}
