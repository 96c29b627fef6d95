// Watches for new levels of the player. What they bring is in the balance at once, or as soon as a bomb has gone off that has
// earned it; a window celebrates it in its turn, when no boss is fought any more.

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

export class LevelExperience extends MyComponent {
  /** What levels bring whose bomb still flies, by their number. */
  private readonly holds = new Map<number, Hold>();
  private newest?: LevelUp;

  override start() {
    this.regCmd(ClientCmd.GAME_SERVER_LEVEL_UP, (news) => {
      if (!isOwn(news)) return;
      this.holds.set(news.newLevel, heldBack.hold(GameUtil.instance.myChairId, amountsOf(news)));
      if (news.sourceType === LevelUpSourceType.Normal_FishDie) this.reach(news, COINS_HOME);
    });
    this.regEvent(ConstantVals.LEVEL_UP_MSG_KILL_FISH, (_: number, news: LevelUp) => isOwn(news) && this.reach(news));
  }

  /** What it brings is counted in at once; its window waits, and only the newest level has one. */
  private reach(news: LevelUp, after?: number) {
    this.holds.get(news.newLevel)?.release();
    this.holds.delete(news.newLevel);
    this.newest = news;
    const show = () => this.isValid && this.newest === news && celebrate(news);
    void turns.take(show, { isLarge: true, needsCalm: true, after });
  }
}

const amountsOf = ({ awards }: LevelUp) => Object.fromEntries(awards.map(({ id, count }) => [id, count]));

function celebrate({ awards, newLevel }: LevelUp) {
  if (!awards.length) return;
  AudioManager.instance.playEffect(AudioManager.LEVEL_UP);
  const data: LevelUpData = {
    item: awards.map(({ id, count }) => ({ itemId: id, count })),
    title: Language.lang('levelExp_award', '', [newLevel]),
    level: newLevel,
    closeCallBack: flyHome,
  };
  PopLayerManager.popView(awards.length > ROOM ? LIST : LevelExpLayer, data);
}

const isOwn = ({ userid }: LevelUp) => userid === PlayerData.userId;

/** One after the other. */
function flyHome(cells: readonly PropPrefab[]) {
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
