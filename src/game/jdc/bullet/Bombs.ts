// Bombs that the own seat has armed: the next touch drops them instead of firing.
import { bus } from '../../../engine/events';
import type { Point } from '../../../engine/geometry';
import type { Node } from '../../../engine/node';
import { WebSocketUtil } from '../../../net/WebSocketUtil';
import { ClientCmd } from '../../../proto/ClientCmd';
import { ConstantVals } from '../../../util/ConstantVals';
import { GameUtil } from '../../../util/GameUtil';
import { isOwn } from '../fish/caught';
import { Fish } from '../fish/Fish';
import { FishConfig } from '../fish/FishConfig';
import { FishUtil } from '../fish/FishUtil';
import type { BulletLayer } from './BulletLayer';

/** How far a nuclear bomb reaches: the whole sea. */
const NUCLEAR_REACH = 800;

/** What the server says about a skill that has begun. */
interface Skill {
  readonly id: string;
}

export class Bombs {
  /** A nuclear bomb is in play, from its arming until all is settled: nothing is fired meanwhile. */
  checkBomb = false;
  /** The skills whose bombs wait for a touch. */
  private useBoom?: Skill;
  private normalBoom?: Skill;
  /** A drop has been sent and not been answered yet. */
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
    if (isOwn(chairId)) this.useBoom = undefined;
  };

  readonly nuclearOver = () => {
    this.checkBomb = false;
  };

  readonly armNormal = (skill: Skill, chairId: number) => {
    if (isOwn(chairId)) this.normalBoom = skill;
  };

  readonly normalOver = (chairId: number) => {
    if (isOwn(chairId)) this.normalBoom = undefined;
  };

  readonly cancelled = ({ chairId }: { chairId: number }) => {
    if (!isOwn(chairId)) return;
    this.useBoom = this.normalBoom = undefined;
    this.checkBomb = false;
    GameUtil.instance.isNormalTime = false;
  };

  /** One drop at a time: a second touch must not spend a second bomb. */
  drop(point: Point) {
    if (this.dropping) return;
    if (this.normalBoom) this.dropNormal(this.normalBoom, point);
    else if (this.useBoom) this.dropNuclear(this.useBoom, point);
  }

  /** At the first fish beneath the finger that the room allows; without one, the bomb stays armed. */
  private dropNormal({ id }: Skill, point: Point) {
    const fish = this.layer.fishLayer
      .getFishByPosition(point)
      .map(fishOf)
      .find(({ fishData }) => FishUtil.isTarget(fishData.iFishType));
    if (!fish) return;
    const bomb = { chairId: GameUtil.instance.myChairId, skillId: id, catchFishItems: fish.getFishMainAndSubId() };
    this.dropping = true;
    WebSocketUtil.sendGameMsg(ClientCmd.GAMESERVER_BOMB_FISH, bomb, this.answered, this.answered);
  }

  private dropNuclear({ id }: Skill, point: Point) {
    const catchFishItems = this.layer.fishLayer
      .getFishByPosition(point, NUCLEAR_REACH)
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
    bus.emit(ConstantVals.BOMB_POSITION, point);
    this.dropping = true;
    WebSocketUtil.sendGameMsg(ClientCmd.GAMESERVER_CATCH_SPE_FISH, bomb, this.answered, this.answered);
  }

  private readonly answered = () => {
    this.dropping = false;
  };
}

const fishOf = (node: Node) => node.get(Fish)!;
