// Bombs that the player has made ready: the next touch drops one instead of firing.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { notices } from '#core/base/notices';
import { FishConfig } from '#core/fish/FishConfig';
import { ask } from '#core/net/requests';
import type { Askable } from '#core/net/roads';
import { GameUtil } from '#core/player/GameUtil';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { RequestFields } from '#core/proto/messages';
import { bus } from '#engine/events';
import type { Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import { isOwn } from '../sea/caught';
import { Fish } from '../sea/Fish';
import { FishUtil } from '../sea/FishUtil';
import { getFishByPosition } from '../sea/findFish';
import type { BulletLayer } from './BulletLayer';

declare module '#engine/events' {
  interface Payloads {
    BOMB_POSITION: [place: Point];
  }
}

/** Reach of a nuclear bomb: the whole sea. */
const NUCLEAR_REACH = 800;

/** A skill that has begun, as the server describes it. */
interface Skill {
  readonly id: string;
}

export class Bombs {
  /** A nuclear bomb is in use, from the moment it is ready until its catch is paid: no shots meanwhile. */
  checkBomb = false;
  /** The skill whose nuclear bomb waits for a touch. */
  private useBoom?: Skill;
  /** The skill whose warhead waits for one. */
  private normalBoom?: Skill;
  /** The bomb has been dropped, or the server has been asked to: touches do nothing until that is over. */
  private dropping = false;

  constructor(private readonly layer: BulletLayer) {}

  get isArmed() {
    return !!(this.useBoom ?? this.normalBoom);
  }

  readonly armNuclear = (skill: Skill) => {
    this.useBoom = skill;
    this.checkBomb = true;
  };

  readonly nuclearDropped = (_point: Point, { chairId }: { chairId: number }) => {
    if (!isOwn(chairId)) return;
    this.useBoom = undefined;
    this.dropping = false;
  };

  /** A nuclear bomb is over. Those of other seats change nothing here. */
  readonly nuclearOver = ({ chairId }: { chairId: number }) => {
    if (isOwn(chairId)) this.checkBomb = false;
  };

  readonly armNormal = (skill: Skill, chairId: number) => {
    if (isOwn(chairId)) this.normalBoom = skill;
  };

  readonly normalOver = (chairId: number) => {
    if (!isOwn(chairId)) return;
    this.normalBoom = undefined;
    this.dropping = false;
  };

  readonly cancelled = ({ chairId }: { chairId: number }) => {
    if (!isOwn(chairId)) return;
    this.useBoom = this.normalBoom = undefined;
    this.checkBomb = this.dropping = false;
    GameUtil.instance.isNormalTime = false;
  };

  /** Puts the bomb away, unless it has just been dropped. */
  cancel() {
    if (!this.dropping) void this.send(ClientCmd.CANCEL_BOMB_EQUIPED_STATE);
  }

  /** Drops the bomb. While that is under way, further touches are ignored, so that they don't spend a second bomb. */
  drop(point: Point) {
    if (this.dropping) return;
    if (this.normalBoom) this.dropNormal(this.normalBoom, point);
    else if (this.useBoom) this.dropNuclear(this.useBoom, point);
  }

  /**
   * Aims the warhead at the topmost fish under the finger that it may hit in this room. Without one, it stays ready.
   */
  private dropNormal({ id }: Skill, point: Point) {
    const fish = getFishByPosition(this.layer.fishLayer.fishArray, point)
      .map(fishOf)
      .find(({ fishData }) => FishUtil.isTarget(fishData.iFishType));
    if (!fish) return notices.sayBriefly(Language.lang('bomb_aim'), 'fail');
    const bomb = { chairId: GameUtil.instance.myChairId, skillId: id, catchFishItems: fish.getFishMainAndSubId() };
    void this.send(ClientCmd.GAMESERVER_BOMB_FISH, bomb);
  }

  private dropNuclear({ id }: Skill, point: Point) {
    const catchFishItems = getFishByPosition(this.layer.fishLayer.fishArray, point, NUCLEAR_REACH)
      .map(fishOf)
      .filter(({ fishData }) => fishData.iFishType !== FishConfig.fishType.fishTicket)
      .map((fish) => fish.getFishMainAndSubId());
    const bomb = {
      bulletId: -Number(id),
      chairId: GameUtil.instance.myChairId,
      bombx: point.x,
      bomby: point.y,
      specialCatchFishItem: catchFishItems.at(-1) ?? {},
      catchFishItems,
    };
    bus.emit(ConstantVals.BOMB_POSITION, point); // Spare: nobody listens
    void this.send(ClientCmd.GAMESERVER_CATCH_SPE_FISH, bomb);
  }

  /** Asks the server. If it refuses or does not answer, the bomb stays ready; otherwise events tell what happens. */
  private async send<C extends Askable>(cmd: C, fields?: RequestFields<C>) {
    this.dropping = true;
    if (!(await ask(cmd, fields))) this.dropping = false;
  }
}

const fishOf = (node: Node) => node.get(Fish)!;
