// Shows a window when the player reaches a new level. His balance shows the rewards when the window closes, or when the first
// of them has flown to his seat. If he leaves the table before its turn has come, he reads of them elsewhere.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { TableConfig } from '#core/fish/TableConfig';
import { GameUtil } from '#core/player/GameUtil';
import { type Hold, heldBack } from '#core/player/heldBack';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import type { PropPrefab } from '#core/popups/PropPrefab';
import { popCongratulationsLayer } from '#core/popups/popRewards';
import { turns } from '#core/popups/turns';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { LevelUpSourceType } from '#core/proto/enums';
import type { Answer } from '#core/proto/messages';
import { AudioManager } from '#core/sound/AudioManager';
import { easeIn } from '#engine/ease';
import { bus } from '#engine/events';
import { distance } from '#engine/geometry';
import { call, delay, leave, moveBy, moveTo, scaleTo, sequence } from '#engine/motion';
import { zIndexLevel0 } from '../effects/heights';
import { FishLayer } from '../sea/FishLayer';
import type { LevelUpData } from './awards';

type LevelUp = Answer<ClientCmd.GAME_SERVER_LEVEL_UP>;

const { LevelExpLayer } = ViewConstantVals;
/** The usual window has room for so many items. More are shown as a list, in a window with the same name. */
const ROOM = 5;
const LIST = { ...LevelExpLayer, path: 'game/levelExp/levelUpAward' };

/** Seconds between two items that fly to the seat. */
const FOLLOWS = 0.2;
/** How far an item moves back before it flies. */
const RUN_UP = 10;
/** How far below the ring of light the items land. */
const BELOW = 67.5;

export class LevelExperience extends MyComponent {
  /** By level: keeps the rewards out of the shown balance. */
  private readonly holds = new Map<number, Hold>();
  /** The last level that the player has reached. */
  private latest?: LevelUp;

  override start() {
    this.regCmd(ClientCmd.GAME_SERVER_LEVEL_UP, (news) => {
      if (!isOwn(news)) return;
      this.holds.set(news.newLevel, heldBack.hold(GameUtil.instance.myChairId, amountsOf(news)));
      if (news.sourceType === LevelUpSourceType.Normal_FishDie) this.reach(news);
    });
    // the level that a bomb has brought, when it has landed
    this.regEvent(ConstantVals.LEVEL_UP_MSG_KILL_FISH, (_: number, news: LevelUp) => isOwn(news) && this.reach(news));
  }

  /** The window of a new level takes the place of the last one, also where that still waits. */
  private reach(news: LevelUp) {
    this.latest = news;
    PopLayerManager.closeView(LevelExpLayer, null, true);
    void turns.take(() => (this.isValid ? this.celebrate(news) : this.tellElsewhere(news)));
  }

  private async celebrate(news: LevelUp) {
    const { awards, newLevel } = news;
    const hold = this.holds.get(newLevel);
    let flies = false;
    if (awards.length && news === this.latest) {
      AudioManager.instance.playEffect(AudioManager.LEVEL_UP);
      const data: LevelUpData = {
        item: awards.map(({ id, count }) => ({ itemId: id, count })),
        title: Language.lang('levelExp_award', '', [newLevel]),
        level: newLevel,
        closeCallBack: (cells) => {
          flies = true;
          flyHome(cells, () => hold?.release());
        },
      };
      const view = awards.length > ROOM ? LIST : LevelExpLayer;
      PopLayerManager.popView(view, data);
      await PopLayerManager.gone(view);
    }
    if (!flies) hold?.release();
  }

  /** He has left the table meanwhile, and his balance shows the awards already. */
  private tellElsewhere(news: LevelUp) {
    if (news.awards.length && news === this.latest) popCongratulationsLayer(news.awards, null, { released: true });
  }
}

const amountsOf = ({ awards }: LevelUp) => {
  const amounts: Record<number, number> = {};
  for (const { id, count } of awards) amounts[id] = (amounts[id] ?? 0) + count;
  return amounts;
};

const isOwn = ({ userid }: LevelUp) => userid === PlayerData.userId;

/** Lets the items fly to the seat with their counts, one after the other; `landed` is called for each. */
function flyHome(cells: readonly PropPrefab[], landed: () => void) {
  const { myChairId, myRelativeChairId } = GameUtil.instance;
  const seat = TableConfig.CHAIRS_CIRCLE_POS[myRelativeChairId]!;
  const home = { x: seat.x, y: seat.y - BELOW };
  cells.forEach(({ body: thing, ground, itemName }, i) => {
    for (const part of [ground, itemName]) part.active = false;
    FishLayer.instance.effectLayer.adopt(thing.place({ z: zIndexLevel0 }));
    const back = RUN_UP / Math.max(1, distance(thing, home));
    const arrive = call(() => {
      landed();
      bus.emit(ConstantVals.GOLD_RETURN_CIRCLE, myChairId);
    });
    thing.run(
      sequence(
        scaleTo(0.2, 1.2),
        scaleTo(0.2, 1),
        delay(i * FOLLOWS),
        moveBy(0.2, (thing.x - home.x) * back, (thing.y - home.y) * back),
        moveTo(0.5, home.x, home.y, easeIn(0.8)),
        arrive,
        leave(),
      ),
    );
  });
}
