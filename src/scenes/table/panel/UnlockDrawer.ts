// The drawer with the next cannon: it comes out when the player can pay for that, and stays out for as long as he can.

import { PlayerData } from '../../../core/player/PlayerData';
import { ClientCmd } from '../../../core/proto/ClientCmd';
import type { Answer } from '../../../core/proto/messages';
import type { Component } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import { Drawer, Offset } from './Drawer';

type Step = Answer<ClientCmd.GAMESERVER_UNLOCK_CANNON_LIST>['items'][number];

/** A step that the player can take next. */
const CURRENT = 1;

/** Unlocks the cannon, or leads to what helps the player to it: then it gives 0. */
type UnlockWidget = Component & { show(): number };

export class UnlockDrawer extends Drawer {
  protected readonly places = [61, -160] as const;
  protected readonly step = 8;
  /** They make room for it. */
  readonly bulletPanel!: Node;
  private serverData?: Step;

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
    const hasCome = this.offsetType === Offset.out && !this.node.moves();
    if (this.checkEnough() ? !this.isOut() : hasCome) this.slide();
  }

  override slide() {
    this.bulletPanel.active = false;
    super.slide();
  }

  touchStart() {
    if ((this.guest.it as UnlockWidget | undefined)?.show() === 0) this.slide();
  }
}
