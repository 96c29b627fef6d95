// Shows the goblin's prize pool, at the table and in the hall. The server knows the number; the label counts up to it.
import { formatNum } from '#core/base/amounts';
import { MyComponent } from '#core/base/MyComponent';
import { tell } from '#core/net/requests';
import { LoginManager } from '#core/player/LoginManager';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Label } from '#engine/text/label';
import { countUp } from '#ui';

/** Seconds between two questions to the server. At the tables, the server also tells changes by itself. */
const ASKS_EVERY = 30;
/** Seconds in which the label counts up to a new number. */
const COUNTS_UP = 2.4;

export class GoblinAwardPool extends MyComponent {
  readonly awardLabel!: Label;

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.SYNC_GOBLIN_POOLSCORE, ({ poolScore }) => this.syncGoblinPoolScore(poolScore));
  }

  override onEnable() {
    this.show(LoginManager.goblinAwardPoolNum); // the number that was shown last, here or elsewhere
    this.askPool();
    this.schedule(this.askPool, ASKS_EVERY);
  }

  override onDisable() {
    this.unschedule(this.askPool);
  }

  private readonly askPool = () => tell(ClientCmd.SYNC_GOBLIN_POOLSCORE);

  private syncGoblinPoolScore(pool: number) {
    const { goblinAwardPoolNum: before } = LoginManager;
    if (pool === before) return;
    LoginManager.goblinAwardPoolNum = pool;
    // a player has won the pool, or the label has just opened
    if (pool < before || !before) return this.show(pool);
    this.awardLabel.stop();
    this.awardLabel.run(countUp(pool, COUNTS_UP, formatNum));
  }

  private show(pool: number) {
    this.awardLabel.stop();
    this.awardLabel.text = formatNum(pool);
  }

  showIntroduce() {
    PopLayerManager.popView(ViewConstantVals.goblinIntroduce);
  }
}
