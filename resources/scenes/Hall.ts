import { Node } from '../../src/engine/node';
import { prefab } from '../../src/engine/prefab';
import { SafeArea } from '../../src/engine/safeArea';
import { PopViewLogic } from '../../src/greetings/PopViewLogic';
import { GuidePopWaitScene } from '../../src/guide/GuidePopWaitScene';
import guidePrefab from '../../src/guide/resources/guide/guide';
import { docked } from '../../src/hall/barPieces';
import { HallScene } from '../../src/hall/HallScene';
import { late } from '../../src/hall/Late';
import { PrizeFlights } from '../../src/hall/PrizeFlights';
import createBars from '../../src/hall/resources/hall/Btns';
import { carousel, kinds, tribeRooms } from '../../src/hall/resources/hall/roomLists';
import { Sliding } from '../../src/hall/Sliding';
import { newsStrip } from '../../src/newsStrip/newsStrip';
import { webPanel } from '../../src/popups/WebPanel';
import { JumpRoom } from '../../src/rooms/JumpRoom';
import { button, sea } from '../../src/ui';

export default prefab(HallScene, (hall) => {
  const btns = createBars();
  const allBtns = btns.node;
  const bombBg = late(() => sea('jungle'));

  const back = button('yellow', 'common_back', () => hall.roomListBack(), [118, 46, 24]);
  back.node.name = 'roomListExitBtn';
  const { dock, slide: roomListExitBtn } = docked(back, { right: 76, top: 32 }, [200, 0]);
  allBtns.add(dock);
  allBtns.addComponent(new SafeArea());

  const roomBtns = kinds().at(0, -24);
  const [classicRooms, bombNode] = [late(carousel), late(tribeRooms)];
  const hallBg = sea('lagoon').place({ name: 'hall_bg' });
  const systemMsgNode = newsStrip('Hall').at(0, 228);
  const node = new Node().add(
    hallBg,
    bombBg,
    systemMsgNode,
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
  node.addComponent(new PrizeFlights(allBtns.findBelow('packNode')!));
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
