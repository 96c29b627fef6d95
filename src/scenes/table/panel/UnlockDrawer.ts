// The drawer with the next cannon. It opens when the player has enough diamonds for that cannon, and stays open as long
// as he has: as a small tag, since fish swim behind it. Whoever opens it himself sees all of it.

import { PlayerData } from '#core/player/PlayerData';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { Component } from '#engine/component';
import type { Node } from '#engine/node';
import { DRAWER, DRAWER_TAG } from '#ui/drawers';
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
type UnlockWidget = Component & { show(): number; fold(isFolded: boolean): void };

export class UnlockDrawer extends Drawer {
  protected readonly places = { closed: 61, open: -160 };
  protected readonly step = CANNON_STEP;
  /** The panel of warheads. It closes when the drawer moves. */
  readonly bulletPanel!: Node;
  private serverData?: Step;
  private isFolded = false;

  override start() {
    this.regCmd(ClientCmd.GAMESERVER_UNLOCK_CANNON_LIST, ({ items }) => {
      this.serverData = items.findLast(({ status }) => status === CURRENT) ?? this.serverData;
      this.refreshProperty();
    });
  }

  override update(dt: number) {
    super.update(dt);
    if (this.offsetType === Offset.returning) return; // it goes as it was: all of it would flash up beside the cannon's own news
    this.fold(this.stays() && !this.isWanted());
  }

  private fold(isFolded: boolean) {
    if (isFolded === this.isFolded) return;
    this.isFolded = isFolded;
    this.resize(isFolded ? DRAWER_TAG : DRAWER);
    (this.guest.it as UnlockWidget | undefined)?.fold(isFolded);
  }

  protected override get isSmall() {
    return this.isFolded;
  }

  /** The padlock also unfolds the drawer. */
  override toggle() {
    if (!this.isFolded || !this.isOpen()) return super.toggle();
    this.keepOpen();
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
