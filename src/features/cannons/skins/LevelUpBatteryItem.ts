// A skin in the wardrobe: its cannon, shot and net, and the way to it: it can be put on, or it comes with a VIP level.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { tell } from '../../../core/net/requests';
import { PopLayerManager } from '../../../core/popups/PopLayerManager';
import { ViewConstantVals } from '../../../core/popups/ViewConstantVals';
import { ClientCmd } from '../../../core/proto/ClientCmd';
import type { Answer } from '../../../core/proto/messages';
import type { Animation } from '../../../engine/clips';
import { Component } from '../../../engine/component';
import { bus } from '../../../engine/events';
import type { Node } from '../../../engine/node';
import type { Sprite } from '../../../engine/sprite';
import type { Label } from '../../../engine/text/label';
import { wordsOf } from '../../../ui';
import type { ListItem } from '../../../ui/lists/ListView';
import { bulletFace, type Cannon, netDye } from '../../../ui/table';
import { lookOf } from './skins';

declare module '../../../engine/events' {
  interface Payloads {
    BATTERY_LEVELUP_LISTENER_CLOSE_VIPPRIVILEGE: [];
  }
}

export type Skin = Answer<ClientCmd.GAMESERVER_CANNON_SKIN_LIST>['items'][number];

/** As the server tells it. */
export const STATUS = { worn: -1, locked: 0, owned: 1 } as const;

/** A row of the table "cannon_skin_list", as far as the wardrobe shows it. */
interface SkinRow {
  name: string;
  /** The VIP level that it comes with. */
  vip: number;
  /** Barrel and shot. */
  picIcon: string;
  shellIcon: string;
}

/** By the number of the skin. */
export type SkinTable = Readonly<Record<string, SkinRow>>;

interface Wardrobe {
  readonly jsonData: readonly Skin[];
  readonly jsonItem: SkinTable;
}

const { VipPrivilegeLayer } = ViewConstantVals;

export class LevelUpBatteryItem extends Component implements ListItem<Wardrobe> {
  itemID = 0;
  readonly cannonNode!: Cannon;
  readonly shotSprite!: Sprite;
  readonly netSprite!: Sprite;
  readonly nameLabel!: Label;
  /** Both mark the skin that is worn. */
  readonly equipNode!: Node;
  readonly putOnNode!: Node;
  /** What can be done with one that the player has, and with one that he lacks. */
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

  updateItem(_slot: number, row: number, { jsonData, jsonItem }: Wardrobe) {
    const skin = jsonData[row];
    const item = skin && jsonItem[skin.skinId];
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
    this.equipNode.active = this.putOnNode.active = status === STATUS.worn;
    this.haveNode.active = status === STATUS.owned;
    this.noHaveNode.active = this.lockImg.node.active = status === STATUS.locked;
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
