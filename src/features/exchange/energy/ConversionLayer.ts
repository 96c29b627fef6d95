// The exchange of the energy room: the player gives a warhead for magic stones, or stones for a warhead.

import { cutWan } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { getJsonByFileName } from '#core/base/tables';
import { EXCHANGED, ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import { shownCount } from '#core/player/heldBack';
import { PlayerData } from '#core/player/PlayerData';
import { BulletPause } from '#core/popups/BulletPause';
import { tellPlayer } from '#core/popups/messageBox';
import { ClientCmd } from '#core/proto/ClientCmd';
import { EnergyExchange } from '#core/proto/enums';
import { AudioManager } from '#core/sound/AudioManager';
import type { Animation } from '#engine/clips';
import { sineInOut } from '#engine/ease';
import { moveTo } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { pressable, type WordButton } from '#ui';
import type { Cannon } from '#ui/table';
import { lookOf } from '../../cannons/skins/skins';
import { moduleEventClose, moduleEventTrigger } from '../../guide/guideEvents';
import type { BombRow, ConversionLevel } from './ConversionLevel';

/** The guide's step that explains this window. */
const GUIDE = 10017;
/** The seconds in which the two sides change places. */
const TURNS = 0.25;

export class ConversionLayer extends BulletPause {
  readonly conversionPrefab!: Prefab<ConversionLevel>;
  readonly showChosenNode!: Node;
  /** The list of other warheads, which unfolds when the player taps the chosen one. */
  readonly chooseLvNode!: Node;
  readonly chooseLvLayout!: Node;
  readonly arrow!: Node;
  readonly conversionBtn_essence!: WordButton;
  readonly conversionBtn_warhead!: WordButton;
  /** Both sides: the left one shows what the player gives, the right one what he gets. */
  readonly bombSide!: Node;
  readonly stoneSide!: Node;
  readonly curEssenceCount!: Label;
  readonly curBombCount!: Label;
  readonly curBombSprite!: Sprite;
  /** The cannon that fires the stones. */
  readonly cannonNode!: Cannon;
  readonly effectNode!: Animation;
  /** The pictures that fly from one side to the other. */
  readonly gainSprites!: readonly Sprite[];

  private isTurnToEnergy = true;
  /** Where the sides stand at first, from left to right. */
  private places: readonly number[] = [];
  private rows: readonly BombRow[] = [];
  private chosen?: BombRow;
  private isAsking = false;
  /** What the player has got, while it flies over. Here alone it is not counted yet: his seat shows it at once. */
  private incoming?: { readonly item: number; readonly count: number };

  override onLoad() {
    super.onLoad();
    this.places = [this.bombSide.x, this.stoneSide.x];
    this.regEvent(ConstantVals.RESERVE_ITEM_ADD, this.refreshCount);
    this.regEvent(ConstantVals.RESERVE_ITEM_SUB, this.refreshCount);
    this.effectNode.on('finished', () => this.landed(), this);
    this.refreshCount();
  }

  override start() {
    void this.loadLevels();
    void this.showCannon();
  }

  override refreshProperty() {
    this.refreshCount();
  }

  private async loadLevels() {
    const table = await this.alive(getJsonByFileName<Record<string, BombRow>>('bomb'));
    this.rows = Object.values(table ?? {});
    this.chooseOwned(this.bothWays);
  }

  private async showCannon() {
    const row = await this.alive(PlayerData.getCurLockedSecondaryCannonJson<{ picIcon?: string }>());
    if (row?.picIcon) this.cannonNode.skin = lookOf(row.picIcon);
    if (PlayerData.checkModuleGuideById(GUIDE)) {
      moduleEventTrigger({ id: GUIDE, goFunc: () => moduleEventClose(GUIDE) });
    }
  }

  // ── the levels ──

  private get bothWays() {
    return this.rows.filter(({ isExchange }) => isExchange === EXCHANGED.bothWays);
  }

  /** The warheads that can be exchanged in the chosen direction. */
  private get levels() {
    return this.isTurnToEnergy ? this.rows.filter(({ isExchange }) => isExchange) : this.bothWays;
  }

  /** Chooses the greatest warhead that the player has; if he has none, the greatest that there is. */
  private chooseOwned(levels = this.levels) {
    this.chosen = levels.findLast(({ id }) => shownCount(id)) ?? this.bothWays.at(-1);
    this.refreshUI();
  }

  private choose(row: BombRow) {
    this.chosen = row;
    this.fold(false);
    this.refreshUI();
  }

  /** Unfolds or folds the list of warheads. */
  chooseLvBtnClick() {
    this.fold(!this.chooseLvNode.active);
  }

  private fold(isOpen: boolean) {
    this.chooseLvNode.active = isOpen;
    this.arrow.scaleY = isOpen ? -1 : 1;
  }

  private refreshUI() {
    this.showChosenNode.clear();
    this.chooseLvLayout.clear();
    for (const row of this.levels) {
      const cell = this.conversionPrefab().show(row, this.isTurnToEnergy);
      if (row === this.chosen) this.showChosenNode.put(cell);
      else this.chooseLvLayout.put(pressable(cell.node, () => this.choose(row)));
    }
    if (this.chosen) this.curBombSprite.picture = PackManager.loadPropSpriteFrame(this.chosen.id);
    this.refreshCount();
  }

  private refreshCount() {
    const landed = (item: number) => shownCount(item) - (this.incoming?.item === item ? this.incoming.count : 0);
    this.curEssenceCount.text = cutWan(landed(ITEM.magicStone));
    this.curBombCount.text = this.chosen ? landed(this.chosen.id) : 0;
    for (const button of [this.conversionBtn_essence, this.conversionBtn_warhead]) {
      button.interactable = !!this.chosen && !this.isAsking;
    }
  }

  // ── the exchange ──

  /** Turns the direction round. */
  changeBtnClick() {
    if (this.isAsking) return;
    this.isTurnToEnergy = !this.isTurnToEnergy;
    this.conversionBtn_essence.node.active = this.isTurnToEnergy;
    this.conversionBtn_warhead.node.active = !this.isTurnToEnergy;
    const places = this.isTurnToEnergy ? this.places : this.places.toReversed();
    [this.bombSide, this.stoneSide].forEach((side, i) => {
      side.stop(); // it may still be on its way to the other place
      side.run(moveTo(TURNS, places[i]!, side.y, sineInOut));
    });
    this.fold(false);
    this.chooseOwned();
  }

  turnToEnergyBtnClick() {
    if (!this.chosen) return;
    const { id, proportion } = this.chosen;
    if (shownCount(id) < 1) return tellPlayer(Language.lang('Conversion_Bomb_Insufficient'));
    void this.exchange(EnergyExchange.toStones, ITEM.magicStone, proportion);
  }

  turnToBombBtnClick() {
    if (!this.chosen) return;
    const { id, proportion } = this.chosen;
    if (shownCount(ITEM.magicStone) < proportion) return tellPlayer(Language.lang('Conversion_Mj_Insufficient'));
    void this.exchange(EnergyExchange.toWarhead, id, 1);
  }

  private async exchange(exType: number, item: number, count: number) {
    const { id, proportion } = this.chosen!;
    const economy = { economy: proportion, exchangeBomb: `${id},1`, exType };
    this.isAsking = true;
    this.refreshCount();
    const done = () => this.isValid && this.conversionSuccess(item, count);
    await this.ask(ClientCmd.GAMESERVER_ECONOMY_EXCHANGE, economy, { done });
    this.isAsking = false;
    this.refreshCount();
  }

  /** What the player has given leaves this window at once; what he gets is counted when it has flown over. */
  private conversionSuccess(item: number, count: number) {
    this.incoming = { item, count };
    for (const sprite of this.gainSprites) sprite.picture = PackManager.loadPropSpriteFrame(item);
    AudioManager.instance.playEffect(AudioManager.CONVERSION);
    this.effectNode.node.active = true;
    this.effectNode.play();
  }

  private landed() {
    this.effectNode.node.active = false;
    this.incoming = undefined;
    this.refreshCount();
  }
}
