// The scene of the hall: the sea, the cards of the rooms, and the bars around them.

import { webPanel } from '#core/popups/WebPanel';
import { JumpRoom } from '#core/rooms/JumpRoom';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { SafeArea } from '#engine/safeArea';
import { GuidePopWaitScene } from '#features/guide/GuidePopWaitScene';
import guidePrefab from '#features/guide/resources/guide/guide';
import { newsStrip } from '#features/newsStrip/newsStrip';
import { button, pinned, sea } from '#ui';
import { docked } from '../../barPieces';
import { PopViewLogic } from '../../greetings/PopViewLogic';
import { HallScene } from '../../HallScene';
import { late } from '../../Late';
import { PrizeFlights } from '../../PrizeFlights';
import { Sliding } from '../../Sliding';
import createBars from '../hall/Btns';
import { carousel, kinds, tribeRooms } from '../hall/roomLists';

export default prefab(HallScene, (hall) => {
  const btns = createBars();
  const allBtns = btns.node;
  // The jungle is passed as a function and not painted on this line, unlike the lagoon below.
  const bombBg = late(() => sea('jungle'));

  const back = button('yellow', 'common_back', () => hall.roomListBack(), [118, 46, 24]);
  back.node.name = 'roomListExitBtn';
  // Two results with different uses: `dock` goes into the tree with the other bars, while `slide`
  // is handed to the scene among its groups.
  const { dock, slide: roomListExitBtn } = docked(back, { right: 76, top: 32 }, [200, 0]);
  allBtns.add(dock);
  // Because this sits on `allBtns`, it covers the bars, the back button and the news strip. The
  // seas and the cards are siblings of that node and stay outside it.
  allBtns.addComponent(new SafeArea());

  const roomBtns = kinds().at(0, -12);
  // Both builders are passed without being called, whereas `kinds()` above is built at once.
  const [classicRooms, bombNode] = [late(carousel), late(tribeRooms)];
  const hallBg = sea('lagoon').place({ name: 'hall_bg' });
  const systemMsgNode = pinned(newsStrip('Hall'), { top: 85 });
  allBtns.add(systemMsgNode);
  // The children go from back to front: seas, cards, bars, then the places for windows, the guide
  // and errors. Moving one changes what covers what.
  const node = new Node().add(
    hallBg,
    bombBg,
    roomBtns,
    classicRooms,
    bombNode,
    allBtns,
    new Node().place({ name: 'content' }),
    webPanel(),
    guidePrefab(),
    new Node().place({ name: 'errorNode' }),
  );
  node.addComponent(new JumpRoom());
  node.addComponent(new PopViewLogic());
  node.addComponent(new GuidePopWaitScene());
  // The bars must contain a node named `packNode`. The `!` silences the type check, so renaming it
  // there would not be noticed by the compiler.
  node.addComponent(new PrizeFlights(allBtns.findBelow('packNode')!));
  // The two lists are returned twice: as nodes in `lists`, and wrapped for sliding in `groups`.
  // The groups of the bars are spread first, so a key written here wins over one of the same name.
  return {
    node,
    hallBg,
    bombBg: new Sliding(bombBg, [0, 0]),
    btns,
    lists: [classicRooms, bombNode],
    systemMsgNode,
    groups: {
      ...btns.groups,
      roomListExitBtn,
      roomBtns: new Sliding(roomBtns, [300, 0]),
      carousel: new Sliding(classicRooms, [300, 0]),
      bombNode: new Sliding(bombNode, [300, 0]),
    },
  };
});
