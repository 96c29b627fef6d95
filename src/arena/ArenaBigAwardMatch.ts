// The page of the big-award contest, in which shots cost gold.
import { umCounter } from '../phone/counter';
import { LoginManager } from '../player/LoginManager';
import { ContestPage } from './ContestPage';
import { Contest, ContestList } from './contestKinds';

export class ArenaBigAwardMatch extends ContestPage {
  protected override readonly type = Contest.bigAward;
  protected override readonly listType = ContestList.bigAward;
  protected override isPlaying = () => LoginManager.checkBigAwardArena();
  protected override count = (event: string, label: string) => umCounter(event, label);
}
