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

export class Bombs {
  /** A nuclear bomb is in use, from the moment it is ready until its catch is paid: no shots meanwhile. */
  checkBomb = false;
  /** A nuclear bomb waits for a touch. */
  private useBoom = false;
  /** The skill of the last warhead. */
  private warhead = '';
  /** The bomb has been dropped, or the server has been asked to: touches do nothing until that is over. */
  private dropping = false;

  constructor(private readonly layer: BulletLayer) {}

  /** A warhead is in use, from the moment it is ready until it has exploded. */
  private get normalBoom() {
    return GameUtil.instance.isNormalTime;
  }

  get isArmed() {
    return this.useBoom || this.normalBoom;
  }

  readonly armNuclear = () => {
    this.useBoom = this.checkBomb = true;
  };

  readonly nuclearDropped = (_point: Point, { chairId }: { chairId: number }) => {
    if (!isOwn(chairId)) return;
    this.useBoom = this.dropping = false;
  };

  /** A nuclear bomb is over. Those of other seats change nothing here. */
  readonly endBomb = ({ chairId }: { chairId: number }) => {
    if (isOwn(chairId)) this.checkBomb = false;
  };

  readonly armNormal = ({ id }: { id: string }, chairId: number) => {
    if (!isOwn(chairId)) return;
    this.warhead = id;
    GameUtil.instance.isNormalTime = true;
  };

  /** The cannon fires again, and the fish lose their target marks. */
  readonly normalOver = (chairId: number) => {
    if (!isOwn(chairId)) return;
    const { instance } = GameUtil;
    this.dropping = instance.isNormalTime = instance.isNormalAct = false;
    bus.emit(ConstantVals.NORMAL_LOCK, false);
  };

  readonly cancelled = ({ chairId }: { chairId: number }) => {
    if (isOwn(chairId)) this.useBoom = this.checkBomb = false;
    this.normalOver(chairId);
  };

  /** Puts the bomb away, unless it has just been dropped. */
  cancel() {
    if (!this.dropping) void this.send(ClientCmd.CANCEL_BOMB_EQUIPED_STATE);
  }

  /** Drops the bomb. While that is under way, further touches are ignored, so that they don't spend a second bomb. */
  drop(point: Point) {
    if (this.dropping) return;
    if (this.normalBoom) this.dropNormal(point);
    else if (this.useBoom) this.dropNuclear(point);
  }

  /**
   * Aims the warhead at the topmost fish under the finger that it may hit in this room. Without one, it stays ready.
   */
  private dropNormal(point: Point) {
    const fish = getFishByPosition(this.layer.fishLayer.fishArray, point)
      .map(fishOf)
      .find(({ fishData }) => FishUtil.isTarget(fishData.iFishType));
    if (!fish) return notices.sayBriefly(Language.lang('bomb_aim'), 'fail');
    const bomb = {
      chairId: GameUtil.instance.myChairId,
      skillId: this.warhead,
      catchFishItems: fish.getFishMainAndSubId(),
    };
    void this.send(ClientCmd.GAMESERVER_BOMB_FISH, bomb);
  }

  private dropNuclear(point: Point) {
    const catchFishItems = getFishByPosition(this.layer.fishLayer.fishArray, point, NUCLEAR_REACH)
      .map(fishOf)
      .filter(({ fishData }) => fishData.iFishType !== FishConfig.fishType.fishTicket)
      .map((fish) => fish.getFishMainAndSubId());
    const bomb = {
      bulletId: -Number(GameUtil.BOMB_SKILL),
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
