// The drawer with the next cannon. It opens when the player has enough diamonds for that cannon, and stays open as long
// as he has.

import { PlayerData } from '#core/player/PlayerData';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { Component } from '#engine/component';
import type { Node } from '#engine/node';
import { Drawer, Offset } from './Drawer';

type Step = Answer<ClientCmd.GAMESERVER_UNLOCK_CANNON_LIST>['items'][number];

/** The step of the tour for the first cannon. From then on, the player can unlock others. */
export const CANNON_STEP = 8;

/** Status of the cannon that can be unlocked next. */
const CURRENT = 1;

/**
 * The filling of the drawer. `show` unlocks the cannon. If that is not possible, it opens a window that helps the
 * player, and returns 0.
 */
type UnlockWidget = Component & { show(): number };

export class UnlockDrawer extends Drawer {
  protected readonly places = { closed: 61, open: -160 };
  /** The panel of warheads. It closes when the drawer moves. */
  readonly bulletPanel!: Node;
  serverData?: Step;

  override start() {
    this.regCmd(ClientCmd.GAMESERVER_UNLOCK_CANNON_LIST, ({ items }) => {
      this.serverData = items.findLast(({ status }) => status === CURRENT) ?? this.serverData;
      this.refreshProperty();
    });
  }

  private checkEnough() {
    return !!this.serverData && PlayerData.getDiamond() >= this.serverData.costDiamond;
  }

  protected stays() {
    return this.checkEnough();
  }

  override refreshProperty() {
    const isEnough = this.checkEnough();
    const opens = isEnough && !this.isOpen();
    const closes = !isEnough && this.offsetType === Offset.out && !this.node.moves();
    if (opens || closes) this.slide();
  }

  override slide() {
    this.bulletPanel.active = false;
    super.slide();
  }

  touchStart() {
    if ((this.guest.it as UnlockWidget | undefined)?.show() === 0) this.slide();
  }
}
