// The card of a skin: its cannon, shot and net, with a button that puts it on, or the VIP level that brings it.

import { ConstantVals } from '#core/base/ConstantVals';
import { tell } from '#core/net/requests';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { SkinStatus } from '#core/proto/enums';
import type { Answer } from '#core/proto/messages';
import type { Animation } from '#engine/clips';
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import type { ListItem } from '#ui/lists/ListView';
import { bulletFace, type Cannon, netDye } from '#ui/table';
import { lookOf } from './skins';

declare module '#engine/events' {
  interface Payloads {
    BATTERY_LEVELUP_LISTENER_CLOSE_VIPPRIVILEGE: [];
  }
}

export type Skin = Answer<ClientCmd.GAMESERVER_CANNON_SKIN_LIST>['items'][number];

/** The columns of the table "cannon_skin_list" that the wardrobe uses. */
interface SkinRow {
  name: string;
  /** The VIP level that brings the skin. */
  vip: number;
  /** The icons of the cannon and of its shot. */
  picIcon: string;
  shellIcon: string;
}

/** The rows, by the number of the skin. */
export type SkinTable = Readonly<Record<string, SkinRow>>;

interface Wardrobe {
  /** All skins, each with whether the player has it. */
  readonly jsonData: readonly Skin[];
  /** What they look like. */
  readonly jsonItem: SkinTable;
}

const { VipPrivilegeLayer } = ViewConstantVals;

export class LevelUpBatteryItem extends Component implements ListItem<Wardrobe> {
  itemID = 0;
  readonly cannonNode!: Cannon;
  readonly shotSprite!: Sprite;
  readonly netSprite!: Sprite;
  readonly nameLabel!: Label;
  /** Two marks on the skin that the cannon wears. */
  readonly equipNode!: Node;
  readonly putOnNode!: Node;
  /** The buttons on a skin that the player owns, and on one that he doesn't. */
  readonly haveNode!: Node;
  readonly noHaveNode!: Node;
  readonly vipLabel!: Label;
  readonly lockImg!: Animation;
  private serverData?: Skin;
  private jsonItem?: SkinRow;

  override onLoad() {
    const list = this.node.parent?.parent;
    list?.on('scrollbegin', () => this.lockImg.reset(), this);
    list?.on('scrollend', () => this.lockImg.play(), this);
  }

  initFinish() {
    this.lockImg.play();
  }

  updateItem(_slot: number, row: number, { jsonData: skins, jsonItem: looks }: Wardrobe) {
    const skin = skins[row];
    const item = skin && looks[skin.skinId];
    if (!item) return;
    this.serverData = skin;
    this.jsonItem = item;
    this.dress(item);
    this.showStatus(skin.status);
  }

  private dress({ picIcon, shellIcon, name, vip }: SkinRow) {
    const shot = lookOf(shellIcon);
    this.cannonNode.skin = lookOf(picIcon);
    this.shotSprite.picture = bulletFace(shot);
    this.netSprite.tint = netDye(shot);
    this.nameLabel.text = name;
    this.vipLabel.text = wordsOf('cannon_skinVip', [vip]);
  }

  private showStatus(status: number) {
    this.equipNode.active = this.putOnNode.active = status === SkinStatus.worn;
    this.haveNode.active = status === SkinStatus.owned;
    this.noHaveNode.active = this.lockImg.node.active = status === SkinStatus.locked;
  }

  putOnListener() {
    if (this.serverData) tell(ClientCmd.GAMESERVER_CANNON_SKIN_USE, { skinId: this.serverData.skinId });
  }

  sourceBtnListener() {
    if (!this.jsonItem) return;
    PopLayerManager.popView(VipPrivilegeLayer);
    bus.emit(ConstantVals.BATTERY_LEVELUP_LISTENER_CLOSE_VIPPRIVILEGE);
  }
}
