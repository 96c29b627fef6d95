// The page of the contest that everybody can play, since its shots cost nothing.
import { LoginManager } from '../player/LoginManager';
import { ContestPage } from './ContestPage';
import { Contest, ContestList } from './contestKinds';

export class ArenaAllPeopleMatch extends ContestPage {
  protected override readonly type = Contest.allPeople;
  protected override readonly listType = ContestList.allPeople;
  protected override readonly asksBeforeEnd = true;
  protected override isPlaying = () => LoginManager.checkAllPeopleArena();
}
