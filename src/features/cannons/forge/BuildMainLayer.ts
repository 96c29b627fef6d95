// Forges the main cannon: shows what its next multiple costs, what the player has of that, and then the hammer and its result.

import { Language } from '#core/base/Language';
import { PackManager } from '#core/items/PackManager';
import { PlayerData } from '#core/player/PlayerData';
import { BulletPause } from '#core/popups/BulletPause';
import { addTips } from '#core/popups/hints';
import { tellPlayer } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { popCongratulationsLayer } from '#core/popups/popRewards';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Toggle } from '#engine/button';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import type { WordButton } from '#ui';
import type { Cannon } from '#ui/table';
import { moduleEventClose, moduleEventTrigger, sendOpenTask } from '../../guide/guideEvents';
import { cannonLook, loadSkins } from '../skins/skins';
import { type CannonRow, canPay } from './forgeState';
import { forge, leaveForge, show } from './forging';
import type { Stage } from './stages';

/** The step of the guide that gives the materials for the first forging. */
const FIRST_FORGING = 10014;
/** The next step, which points at the button. */
const FORGE_NOW = 10015;

/** The colour of how much the player has. */
const COLOUR = { tooLittle: '#ff0000', enough: '#00ff00' } as const;

interface ForgedRow extends CannonRow {
  readonly num: number;
  /** The chance that the forging succeeds, in percent. */
  readonly prob: number;
  /** The item with which it always succeeds, and how many of it. */
  readonly probIncrease: Readonly<Record<string, number>>;
  /** What the cannon adds to the score of a Grand Prix match, in percent. */
  readonly grandPrix: number;
}

type Cost = readonly [item: string, count: number];

const boosterOf = (row?: ForgedRow | null): Cost | undefined => Object.entries(row?.probIncrease ?? {})[0];
const holds = ([item, count]: Cost) => PlayerData.getItemByKey(item) >= count;

export class BuildMainLayer extends BulletPause {
  readonly cannonNode!: Cannon;
  readonly curCannon!: Label;
  readonly nextCannon!: Label;
  readonly curAddDesLabel!: Label;
  readonly addDesLabel!: Label;
  readonly diamondLabel!: Label;
  readonly successRate!: Label;
  /** The places for the materials. */
  readonly itemSpIconList!: readonly Sprite[];
  readonly itemNumList!: readonly Label[];
  /** The place for the item that makes the forging always succeed. */
  readonly increaseIcon!: Sprite;
  readonly increaseLabel!: Label;
  readonly itemDesLabel!: Label;
  readonly checkBox!: Toggle;
  readonly buildBtn!: WordButton;
  readonly successPart1!: Stage;
  readonly successPart2!: Stage;
  readonly failPart!: Stage;
  /** The next cannon; undefined if the player has the highest one, null until the table has loaded. */
  private next: ForgedRow | null | undefined = null;

  override start() {
    this.checkBox.node.on('toggled', this.showChance, this);
    this.addDesLabel.text = Language.lang('BuildMainLayer_addDes', '', [1]);
    this.curAddDesLabel.text = Language.lang('BuildMainLayer_curAddDes', '', [0]);
    this.refreshProperty();
    if (PlayerData.checkModuleGuideById(FIRST_FORGING)) {
      moduleEventTrigger({ id: FIRST_FORGING, goFunc: () => this.takePresent() });
    }
  }

  /** Takes the guide's materials for the first forging; when the player has seen them, the guide points at the button. */
  private takePresent() {
    moduleEventClose(FIRST_FORGING);
    const goFunc = () => {
      void this.buildBtnListener();
      moduleEventClose(FORGE_NOW);
    };
    const next = () => {
      if (this.isValid) moduleEventTrigger({ id: FORGE_NOW, highlightNode: this.buildBtn.node, goFunc });
    };
    void sendOpenTask('MK', FIRST_FORGING, ({ result, giveUserAward }) => {
      if (result === '1') popCongratulationsLayer(giveUserAward?.rewards ?? [], next);
    });
  }

  // ── what it takes ──

  override refreshProperty() {
    void this.fill();
  }

  private async fill() {
    const [current, next] = await this.alive(
      Promise.all([
        PlayerData.getCurLockedCannonJson<ForgedRow>(),
        PlayerData.getNextLockedCannonJson<ForgedRow>(),
        loadSkins(),
      ]),
    );
    this.next = next;
    this.showChance();
    if (current) {
      this.curCannon.text = current.num;
      this.curAddDesLabel.text = Language.lang('BuildMainLayer_curAddDes', '', [current.grandPrix]);
      this.cannonNode.skin = cannonLook(PlayerData.getCurSkin());
    }
    const shown = next ?? current; // whoever has the highest cannon sees that one
    if (shown) this.showNeeds(shown);
  }

  private showNeeds(row: ForgedRow) {
    this.nextCannon.text = row.num;
    this.addDesLabel.text = Language.lang('BuildMainLayer_addDes', '', [row.grandPrix]);
    this.diamondLabel.text = row.diamondCost;
    Object.entries(row.costItems).forEach((cost, i) => {
      const icon = this.itemSpIconList[i];
      const count = this.itemNumList[i];
      if (icon && count) this.showCost(icon, count, cost);
    });
    const booster = boosterOf(row);
    if (!booster) return;
    this.showCost(this.increaseIcon, this.increaseLabel, booster);
    this.itemDesLabel.text = Language.lang('BuildMainLayer_itemDes', '', [booster[1]]);
  }

  private showChance() {
    this.successRate.text = `${this.checkBox.isChecked ? 100 : (this.next?.prob ?? 0)}%`;
  }

  private showCost(icon: Sprite, label: Label, cost: Cost) {
    const [item, count] = cost;
    icon.picture = PackManager.loadPropSpriteFrame(item);
    addTips(icon, item);
    label.text = `${PlayerData.getItemByKey(item)}/${count}`;
    label.color = holds(cost) ? COLOUR.enough : COLOUR.tooLittle;
  }

  /** Shows everything about the item in a slot; the last slot is that of the item that makes the forging always succeed. */
  showPropItemLayer(slot: number) {
    const { next, itemSpIconList } = this;
    const id = slot < itemSpIconList.length ? Object.keys(next?.costItems ?? {})[slot] : boosterOf(next)?.[0];
    if (id) PopLayerManager.popView(ViewConstantVals.bagItemLayer, { id, hideBtn: true });
  }

  /** The switch for that item stays on only if the player has enough of it. */
  toggleListener(isOn: boolean) {
    const booster = boosterOf(this.next);
    const hasEnough = !!booster && holds(booster);
    this.checkBox.isChecked = isOn && hasEnough;
    if (!isOn || !booster || hasEnough) return;
    const source = Language.lang('BuildMainLayer_LackIncreaseDes');
    PopLayerManager.popView(ViewConstantVals.levelUpSource, { source });
  }

  // ── the forging ──

  async buildBtnListener() {
    const { next, buildBtn, checkBox } = this;
    if (!buildBtn.interactable) return;
    if (next === null) return this.refreshProperty();
    if (!next) return tellPlayer(Language.lang('Build_Max_Cannon'));
    if (!canPay({ ...next, diamondCost: 0 })) return this.refuse('BuildMainLayer_LackDes');
    if (!canPay(next)) return this.refuse('BuildMainLayer_diamondInsufficient');
    buildBtn.interactable = false;
    const fields = { cannon: next.num, streng: checkBox.isChecked };
    const forging = forge(ClientCmd.GAMESERVER_FORGING_CANNON_LIST, fields, 'unlockedCannon', next.num);
    const isBetter = await this.alive(forging);
    if (isBetter !== null) {
      checkBox.isChecked = false;
      const look = this.cannonNode.skin;
      await this.alive(this.successPart1.play(look));
      await show(this, [this.successPart2, this.failPart], isBetter, look, PlayerData.getUnLockedCannon());
    }
    buildBtn.interactable = true;
  }

  private refuse(key: string) {
    PopLayerManager.popView(ViewConstantVals.levelUpSource, { source: Language.lang(key), hideCloseBtn: true });
  }

  clickBtnListener() {
    leaveForge(this);
  }
}
