// The pay table of the room: what its fish are worth, ordinary ones on one page, those with a prize of their own on another.

import { MyCommonpent } from '../../base/MyCommonpent';
import type { Layout } from '../../engine/layout';
import { Node } from '../../engine/node';
import { JDCConfig } from '../../fish/JDCConfig';
import { LoginManger } from '../../player/LoginManger';
import { PopLayerManger } from '../../popups/PopLayerManger';
import { ViewConstantVals } from '../../popups/ViewConstantVals';
import { amount, dictionary, group, pill, text } from '../../ui';
import { bossOf } from '../bosses/bosses';
import { addFish } from './fishPortrait';

/** Kinds of rows in the table: fish with a prize of their own, and gaps. */
const SPECIAL = '3';
const GAP = '-1';
/** Rooms whose table nobody has written have the fish of this one, or their own multiples. */
const FIRST_ROOM = 1;

/** A window into the water: the glow of the dear ones shows there. */
const CELL = { fill: '#1668b8', line: '#6cc4ff', radius: 16 };
const BOSS_CELL = { ...CELL, fill: '#24479c', line: '#ffd764' };

interface Entry {
  readonly type: number;
  readonly pays: string;
  readonly isBoss: boolean;
}

export class FishListLayer extends MyCommonpent {
  readonly normalNode!: Node;
  readonly bossNode!: Node;
  /** Hold the cells of both pages. */
  readonly normalFish!: Layout;
  readonly bossFish!: Layout;

  override onLoad() {
    super.onLoad();
    for (const entry of payTable(LoginManger.gameTypeId)) {
      (entry.isBoss ? this.bossFish : this.normalFish).put(this.cell(entry));
    }
    this.normalBtnClick();
  }

  normalBtnClick() {
    this.show(false);
  }

  bossBtnClick() {
    this.show(true);
  }

  private show(bosses: boolean) {
    this.normalNode.active = !bosses;
    this.bossNode.active = bosses;
  }

  closeBtnClick() {
    PopLayerManger.closeView(ViewConstantVals.FishListLayer);
  }

  private cell({ type, pays, isBoss }: Entry) {
    const [width, height] = isBoss ? CELLS.boss : CELLS.normal;
    const cell = group([width, height], pill([width, height], isBoss ? BOSS_CELL : CELL));
    const place = cell.put(new Node().at(0, isBoss ? 16 : 12));
    void addFish(place, type, [width - 18, height - (isBoss ? 76 : 46)]);
    if (isBoss && `fish_${type}` in dictionary.words) {
      cell.put(text(`fish_${type}`, 18, { maxWidth: width - 20 }).at(0, 42 - height / 2));
    }
    // a bomb is worth what it catches
    if (pays !== '0') cell.put(amount(pays, isBoss ? 22 : 20, { maxWidth: width - 16 }).at(0, 17 - height / 2));
    return cell;
  }
}

export const CELLS = { normal: [118, 112], boss: [190, 176] } as const;

const hasGame = (type: number) => !!bossOf(type)?.prize;

/** As the table of the room has it; where there is none, from what its fish pay, the dearest first. */
function payTable(room: number): Entry[] {
  const pays = JDCConfig.zIndexs[room] ?? JDCConfig.zIndexs[FIRST_ROOM]!;
  const all = Object.entries(pays)
    .map(([type, [multiple]]) => ({
      type: Number(type),
      pays: multiple,
      isBoss: JDCConfig.allBossFish.has(Number(type)) || hasGame(Number(type)),
    }))
    .sort((a, b) => Number.parseInt(b.pays, 10) - Number.parseInt(a.pays, 10));
  const known = JDCConfig.fishLists[room];
  if (known) {
    const rows = known
      .filter(([, kind]) => kind !== GAP)
      .map(([picture, kind, label]) => {
        const type = Number(picture.split('_')[1]);
        const isBoss = kind === SPECIAL || hasGame(type);
        return { type, isBoss, pays: isBoss ? (pays[type]?.[0] ?? '') : label };
      });
    // some tables name no bosses, though the room has them
    const others = all.filter(({ type, isBoss }) => isBoss && !rows.some((row) => row.type === type));
    return [...rows, ...others];
  }
  return all;
}
