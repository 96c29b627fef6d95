// Watches for new levels of the player. A window celebrates what they bring, and the balance counts it in as that closes.
// Several levels that come together share one window; who leaves the table meanwhile finds it in the hall.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { Language } from '../../../core/base/Language';
import { MyComponent } from '../../../core/base/MyComponent';
import { TableConfig } from '../../../core/fish/TableConfig';
import { GameUtil } from '../../../core/player/GameUtil';
import { type Hold, heldBack } from '../../../core/player/heldBack';
import { PlayerData } from '../../../core/player/PlayerData';
import { PopLayerManager } from '../../../core/popups/PopLayerManager';
import type { PropPrefab } from '../../../core/popups/PropPrefab';
import { turns } from '../../../core/popups/turns';
import { ViewConstantVals } from '../../../core/popups/ViewConstantVals';
import { ClientCmd } from '../../../core/proto/ClientCmd';
import { LevelUpSourceType } from '../../../core/proto/enums';
import type { Answer } from '../../../core/proto/messages';
import { AudioManager } from '../../../core/sound/AudioManager';
import { easeIn } from '../../../engine/ease';
import { bus } from '../../../engine/events';
import { distance } from '../../../engine/geometry';
import { call, delay, leave, moveBy, moveTo, scaleTo, sequence } from '../../../engine/motion';
import { zIndexLevel0 } from '../effects/heights';
import { FishLayer } from '../sea/FishLayer';
import type { LevelUpData } from './awards';

type LevelUp = Answer<ClientCmd.GAME_SERVER_LEVEL_UP>;

const { LevelExpLayer } = ViewConstantVals;
/** The usual pop-up has room for so many things; more are shown as a list, under the same name. */
const ROOM = 5;
const LIST = { ...LevelExpLayer, path: 'game/levelExp/levelUpAward' };

/** Seconds until the coins of the catch have landed that has brought the level. */
const COINS_HOME = 3;
/** Seconds between things that fly home, and how far they draw back before. */
const [FOLLOWS, RUN_UP] = [0.2, 10];
/** So far below the ring of light do they land. */
const BELOW = 67.5;

interface Reached extends LevelUp {
  /** Keeps what it brings out of the balance. */
  readonly hold: Hold;
}

/** Levels whose window has not come yet. */
let waiting: Reached[] = [];

export class LevelExperience extends MyComponent {
  /** Those that a bomb has earned which still flies, by their number. */
  private readonly flying = new Map<number, Hold>();

  override start() {
    this.regCmd(ClientCmd.GAME_SERVER_LEVEL_UP, (news) => {
      if (!isOwn(news)) return;
      const hold = heldBack.hold(GameUtil.instance.myChairId, amountsOf(news.awards));
      if (news.sourceType === LevelUpSourceType.Normal_FishDie) reach({ ...news, hold }, COINS_HOME);
      else this.flying.set(news.newLevel, hold);
    });
    this.regEvent(ConstantVals.LEVEL_UP_MSG_KILL_FISH, (_: number, news: LevelUp) => {
      const hold = this.flying.get(news.newLevel);
      this.flying.delete(news.newLevel);
      if (hold) reach({ ...news, hold });
    });
  }
}

const amountsOf = (awards: LevelUp['awards']) => {
  const amounts: Record<number, number> = {};
  for (const { id, count } of awards) amounts[id] = (amounts[id] ?? 0) + count;
  return amounts;
};

function reach(level: Reached, after?: number) {
  waiting.push(level);
  if (waiting.length === 1) void turns.take(celebrate, { isLarge: true, needsCalm: true, outlasts: true, after });
}

/** All that have been reached until now. */
async function celebrate() {
  const levels = waiting;
  waiting = [];
  const awards = Object.entries(amountsOf(levels.flatMap((level) => level.awards)));
  if (awards.length) {
    const level = Math.max(...levels.map(({ newLevel }) => newLevel));
    AudioManager.instance.playEffect(AudioManager.LEVEL_UP);
    const data: LevelUpData = {
      item: awards.map(([id, count]) => ({ itemId: Number(id), count })),
      title: Language.lang('levelExp_award', '', [level]),
      level,
      closeCallBack: flyHome,
    };
    const view = awards.length > ROOM ? LIST : LevelExpLayer;
    PopLayerManager.popView(view, data);
    await PopLayerManager.gone(view);
  }
  for (const { hold } of levels) hold.release();
}

const isOwn = ({ userid }: LevelUp) => userid === PlayerData.userId;

/** One after the other. */
function flyHome(cells: readonly PropPrefab[]) {
  if (!(FishLayer.instance as FishLayer | undefined)) return; // he has left the table
  const { myChairId, myRelativeChairId } = GameUtil.instance;
  const seat = TableConfig.CHAIRS_CIRCLE_POS[myRelativeChairId]!;
  const home = { x: seat.x, y: seat.y - BELOW };
  cells.forEach(({ propSprite: thing }, i) => {
    FishLayer.instance.effectLayer.adopt(thing.place({ z: zIndexLevel0 }));
    const back = RUN_UP / Math.max(1, distance(thing, home));
    const landed = call(() => bus.emit(ConstantVals.GOLD_RETURN_CIRCLE, myChairId));
    thing.run(
      sequence(
        scaleTo(0.2, 1.2),
        scaleTo(0.2, 1),
        delay(i * FOLLOWS),
        moveBy(0.2, (thing.x - home.x) * back, (thing.y - home.y) * back),
        moveTo(0.5, home.x, home.y, easeIn(0.8)),
        landed,
        leave(),
      ),
    );
  });
}
