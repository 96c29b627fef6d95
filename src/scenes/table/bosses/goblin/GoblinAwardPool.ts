// The number of the goblin's pool, wherever it is shown: the server keeps it, and what is seen rolls to what he says.
import { formatNum } from '../../../../core/base/amounts';
import { MyComponent } from '../../../../core/base/MyComponent';
import { tell } from '../../../../core/net/requests';
import { LoginManager } from '../../../../core/player/LoginManager';
import { PopLayerManager } from '../../../../core/popups/PopLayerManager';
import { ViewConstantVals } from '../../../../core/popups/ViewConstantVals';
import { ClientCmd } from '../../../../core/proto/ClientCmd';
import type { Label } from '../../../../engine/text/label';
import { countUp } from '../../../../ui';

/** Seconds between two questions; at the tables it is also told unasked. */
const ASKS_EVERY = 30;
const ROLLS = 2.4;

export class GoblinAwardPool extends MyComponent {
  readonly awardLabel!: Label;

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.SYNC_GOBLIN_POOLSCORE, ({ poolScore }) => this.syncGoblinPoolScore(poolScore));
  }

  override onEnable() {
    this.show(LoginManager.goblinAwardPoolNum); // as another display has seen it last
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
    // somebody has won, or it is seen for the first time
    if (pool < before || !before) return this.show(pool);
    this.awardLabel.stop();
    this.awardLabel.run(countUp(pool, ROLLS, formatNum));
  }

  private show(pool: number) {
    this.awardLabel.stop();
    this.awardLabel.text = formatNum(pool);
  }

  showIntroduce() {
    PopLayerManager.popView(ViewConstantVals.goblinIntroduce);
  }
}
