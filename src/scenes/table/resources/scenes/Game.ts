// The scene of the table, with all layers in their order: background, fish, bullets, seats, effects and buttons.

import { TableConfig } from '#core/fish/TableConfig';
import { room } from '#core/player/room';
import { JumpRoom } from '#core/rooms/JumpRoom';
import { Animation } from '#engine/clips';
import { Drawing } from '#engine/drawing';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { HEIGHT } from '#engine/stage';
import { GameSceneGuide } from '#features/guide/GameSceneGuide';
import { GuidePopWaitScene } from '#features/guide/GuidePopWaitScene';
import guidePrefab from '#features/guide/resources/guide/guide';
import { invitation } from '#features/newsStrip/invitation';
import { newsStrip } from '#features/newsStrip/newsStrip';
import { clip, group, pill, text, veil } from '#ui';
import { Backgrounds } from '../../Backgrounds';
import { ArenaManager } from '../../contest/ArenaManager';
import { EffectLayer } from '../../effects/EffectLayer';
import { Standing } from '../../effects/places';
import { FishOffline } from '../../FishOffline';
import { FrameComponent } from '../../FrameComponent';
import { GameScene } from '../../GameScene';
import { LevelExperience } from '../../levels/LevelExperience';
import { rails } from '../../Rails';
import { onRim } from '../../rim';
import { shaker } from '../../Shaker';
import { StepsBack } from '../../StepsBack';
import type { FishLayer } from '../../sea/FishLayer';
import { Lead } from '../../sea/Lead';
import { Spotlight } from '../../sea/Spotlight';
import { awaited } from '../../seats/awaited';
import { SeatLayer } from '../../seats/SeatLayer';
import { SeatTalk } from '../../seats/SeatTalk';
import { BulletLayer } from '../../shots/BulletLayer';
import { BulletTips } from '../../shots/BulletTips';
import { CrazySkill } from '../../skills/CrazySkill';
import { LockSkill } from '../../skills/LockSkill';
import { SkillMessageManager } from '../../skills/SkillMessageManager';
import btnPanelPrefab from '../game/btnpanel/BtnPanel';
import bulletPrefab from '../game/table/bullet';
import effectLayerPrefab from '../game/table/effectLayer';
import fishLayerPrefab from '../game/table/fishLayer';
import { layer } from '../game/table/layer';
import netLayerPrefab from '../game/table/netLayer';
import { bounty, chefBounty, contestTaskBar, contestTitle, taskBar } from '../game/taskBar/gameTask';

const holder = (name: string) => new Node().place({ name });

/** Makes something for each of the four seats, the lower ones first. */
const atSeats = <T>(make: (x: number, y: number, seat: number) => T) =>
  TableConfig.BULLETS_POS.map(({ x, y }, seat) => make(x, y, seat));

/** Moves y away from the nearer edge. */
const inwards = (y: number, by: number) => (y < HEIGHT / 2 ? y + by : y - by);

const seatsPrefab = (fishLayer: FishLayer, purses: Node) =>
  prefab(SeatLayer, () => {
    const waitLayers = atSeats((x, y, seat) =>
      onRim(awaited().at(x, inwards(y, -18)), TableConfig.PLAYERS_POS[seat]!.x),
    );
    purses.add(...waitLayers);
    return { node: layer('batteryLayer'), waitLayers, purses, fishLayer };
  })();

const SPEECH = 'rgba(255,255,255,.95)';
const SPEECH_LINE = '#9fdcff';

/** The tip of a speech bubble, which points at the one who speaks: up (1) or down (-1). */
const pointer = (way: number) =>
  new Drawing()
    .moveTo(-12, way * -3)
    .lineTo(0, way * 17)
    .lineTo(12, way * -3)
    .fill(SPEECH)
    .stroke({ color: SPEECH_LINE, width: 2 });

function addTalk(seats: SeatLayer) {
  const { node } = seats;
  const chatNodes = atSeats((x, y) => {
    const label = text('', 18, { style: 'ink', wrap: 220 });
    const bubble = pill([250, 64], { fill: SPEECH, line: SPEECH_LINE, radius: 22 });
    // a longer text reaches further into the sea, and never covers the cannon
    label.on('sizechange', () => {
      const height = Math.max(44, label.height + 22);
      bubble.setSize(Math.max(70, label.width + 36), height);
      bubble.y = label.y = inwards(y, height / 2) - y;
    });
    const words = new Node()
      .add(bubble, pointer(inwards(y, -1) - y), label)
      .at(x, inwards(y, 128), { active: false, z: 5 });
    node.put(words);
    return { node: words, label };
  });
  const emojiNodes = atSeats((x, y) =>
    node.put(new Sprite(undefined, [96, 96]).at(x, inwards(y, 150), { active: false, z: 5 })),
  );
  node.addComponent(Object.assign(new SeatTalk(), { seats, chatNodes, emojiNodes }));
}

/** Catches touches between the fish and the seats, even in the largest window. */
function catcher() {
  const node = holder('touches');
  node.setSize(4000, 2400);
  return node;
}

/** The player's task and the bounties of the table. In contests, the chef's bounty. */
const tasks = (seats: SeatLayer) =>
  room.checkArena()
    ? holder('task').add(contestTitle(), chefBounty(), contestTaskBar())
    : holder('task').add(taskBar(), Object.assign(bounty(), { seats }));

const limitTip = prefab(BulletTips, () => {
  const size = [380, 46] as const;
  const node = group(size, pill(size), text('game_tooManyBullets', 18, { maxWidth: 350 }));
  const shown = {
    opacity: [
      [0, 1],
      [1.2, 1],
      [1.5, 0],
    ],
  } as const;
  const tip = node.addComponent(new Animation({ tip: clip(shown) }));
  return { node: node.at(0, -110, { name: 'bullet_tip', opacity: 0 }), tip };
});

export default prefab(GameScene, () => {
  const [effectLayer, netLayer, newNode] = [effectLayerPrefab().node, netLayerPrefab().node, layer('NewNode')];
  const [seaNode, waveNode, btnNode, countDownLayer] = ['seaNode', 'waveNode', 'btnNode', 'countDownLayer'].map(holder);
  const fishLayer = fishLayerPrefab();
  const purses = layer('purses');
  const seatLayer = seatsPrefab(fishLayer, purses);
  addTalk(seatLayer);
  const bulletLayerUtil = catcher();
  const bulletLayer = prefab(BulletLayer, () => ({
    node: layer('bulletLayer'),
    bulletLayerUtil,
    bulletPrefab,
    fishLayer,
    seatLayer,
  }))();
  for (const Loop of [LockSkill, CrazySkill]) bulletLayer.node.addComponent(new Loop(bulletLayer));
  const spotlight = layer('spotlight');
  spotlight.addComponent(new Spotlight());
  const maskNode = veil(200).place({ active: false });
  const backgrounds = seaNode!.put(holder('backgrounds')).addComponent(new Backgrounds());
  newNode.put(fishLayer);
  fishLayer.node.addComponent(new Lead(fishLayer, backgrounds));
  Object.assign(fishLayer, { effectLayer, seatLayer: seatLayer.node, guideNode: btnNode });
  const news = newsStrip('Game');
  const invited = invitation(news).at(462, -126); // clear of the bounty, the badge and the winnings at the lower seat
  invited.addComponent(new Standing());
  // it comes by itself, and may do so under a finger that is firing: that must not lead out of the room
  invited.on('guardstart', () => !bulletLayer.input.claimsTap());
  const taskNode = tasks(seatLayer);
  const node = new Node().add(
    seaNode!,
    effectLayer.get(EffectLayer)!.lightNode,
    netLayer, // behind the fish, which it holds and doesn't cover
    newNode,
    waveNode!,
    bulletLayer,
    effectLayer.get(EffectLayer)!.weatherNode,
    spotlight,
    bulletLayerUtil,
    seatLayer,
    rails(), // the light around a cannon ends there
    purses,
    effectLayer,
    taskNode,
    btnNode!,
    effectLayer.get(EffectLayer)!.prizeNode,
    limitTip(),
    news.at(446, -170), // beside the lower cannons, where nobody aims
    invited,
    maskNode,
    countDownLayer!,
    holder('content'),
    guidePrefab(),
    holder('errorNode'),
  );
  node.addComponent(new FrameComponent());
  node.addComponent(
    new StepsBack(effectLayer.get(EffectLayer)!.prizeNode, [seatLayer.node, purses, effectLayer, taskNode, btnNode!]),
  );
  node.addComponent(new ArenaManager());
  node.addComponent(new JumpRoom());
  node.addComponent(new LevelExperience());
  node.addComponent(new SkillMessageManager());
  node.addComponent(new GameSceneGuide(() => fishLayer.hasGolden()));
  node.addComponent(new GuidePopWaitScene());
  if (import.meta.env.DEV) node.put(holder('offlineCtrl')).addComponent(new FishOffline());
  return {
    node,
    fishLayer,
    bulletLayer,
    seatLayer,
    effectLayer,
    netLayer,
    btnNode: btnNode!,
    btnPanelPrefab,
    maskNode,
    countDownLayer: countDownLayer!,
    waveNode: waveNode!,
    backgrounds,
    seaShaker: seaNode!.addComponent(shaker()),
    fishShaker: newNode.addComponent(shaker()),
    hideNodeList: [btnNode!, taskNode, effectLayer],
  };
});
