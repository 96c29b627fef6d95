// Watches for new levels of the player: what they bring is shown in its turn, after the catch that has earned it, or as soon as
// a bomb has gone off. Balances show it when the player has seen it.

import { ConstantVals } from '../../base/ConstantVals';
import { Language } from '../../base/Language';
import { MyComponent } from '../../base/MyComponent';
import { Component } from '../../engine/component';
import { easeIn } from '../../engine/ease';
import { bus } from '../../engine/events';
import { distance } from '../../engine/geometry';
import { call, delay, leave, moveBy, moveTo, scaleTo, sequence } from '../../engine/motion';
import { TableConfig } from '../../fish/TableConfig';
import { GameUtil } from '../../player/GameUtil';
import { type Hold, heldBack } from '../../player/heldBack';
import { PlayerData } from '../../player/PlayerData';
import { PopLayerManager } from '../../popups/PopLayerManager';
import type { PropPrefab } from '../../popups/PropPrefab';
import { turns } from '../../popups/turns';
import { ViewConstantVals } from '../../popups/ViewConstantVals';
import { ClientCmd } from '../../proto/ClientCmd';
import { LevelUpSourceType } from '../../proto/enums';
import type { Answer } from '../../proto/messages';
import { AudioManager } from '../../sound/AudioManager';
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

/** Sits on the place of the pop-up, and tells when that has gone, even if the pop-up itself has never come. */
class Ending extends Component {
  constructor(override readonly onDestroy: () => void) {
    super();
  }
}

export class LevelExperience extends MyComponent {
  /** What each level brings, by its number, is kept back from its news on, also while a bomb still flies. */
  private readonly holds = new Map<number, Hold>();
  private newest?: LevelUp;

  override start() {
    this.regCmd(ClientCmd.GAME_SERVER_LEVEL_UP, (news) => {
      if (!isOwn(news)) return;
      this.holdOf(news);
      if (news.sourceType === LevelUpSourceType.Normal_FishDie) this.showInTurn(news, COINS_HOME);
    });
    this.regEvent(
      ConstantVals.LEVEL_UP_MSG_KILL_FISH,
      (_: number, news: LevelUp) => isOwn(news) && this.showInTurn(news),
    );
  }

  private holdOf({ newLevel, awards }: LevelUp) {
    let hold = this.holds.get(newLevel);
    if (!hold) {
      const amounts = Object.fromEntries(awards.map(({ id, count }) => [id, count]));
      hold = heldBack.hold(GameUtil.instance.myChairId, amounts);
      this.holds.set(newLevel, hold);
    }
    return hold;
  }

  /** The newest only; what the others have brought is simply there. */
  private showInTurn(news: LevelUp, after?: number) {
    this.newest = news;
    void turns.take(
      () => {
        if (this.isValid && this.newest === news) this.show(news);
        else this.holdOf(news).release();
      },
      { isLarge: true, after },
    );
  }

  private show(news: LevelUp) {
    const { awards, newLevel } = news;
    if (!awards.length) return;
    const hold = this.holdOf(news);
    AudioManager.instance.playEffect(AudioManager.LEVEL_UP);
    let flies = false;
    const data: LevelUpData = {
      item: awards.map(({ id, count }) => ({ itemId: id, count })),
      title: Language.lang('levelExp_award', '', [newLevel]),
      level: newLevel,
      closeCallBack: (cells) => {
        flies = cells.length > 0;
        flyHome(cells, hold);
      },
    };
    const place = PopLayerManager.popView(awards.length > ROOM ? LIST : LevelExpLayer, data);
    const end = () => flies || hold.release();
    if (place) place.addComponent(new Ending(end));
    else end();
  }
}

const isOwn = ({ userid }: LevelUp) => userid === PlayerData.userId;

/** One after the other. The seat shows all of it when the first has landed. */
function flyHome(cells: readonly PropPrefab[], hold: Hold) {
  const { myChairId, myRelativeChairId } = GameUtil.instance;
  const seat = TableConfig.CHAIRS_CIRCLE_POS[myRelativeChairId]!;
  const home = { x: seat.x, y: seat.y - BELOW };
  cells.forEach(({ propSprite: thing }, i) => {
    FishLayer.instance.effectLayer.adopt(thing.place({ z: zIndexLevel0 }));
    const back = RUN_UP / Math.max(1, distance(thing, home));
    const landed = call(() => {
      hold.release();
      bus.emit(ConstantVals.GOLD_RETURN_CIRCLE, myChairId);
    });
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
