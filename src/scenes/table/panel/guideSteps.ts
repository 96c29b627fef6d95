// The tour in the novice room, as far as it concerns the panel: buttons appear when their step is reached, and some
// steps point at a button.
import { ITEM } from '#core/items/ids';
import { PlayerData } from '#core/player/PlayerData';
import { guideEventTrigger } from '#features/guide/guideEvents';
import { guideReached } from '#features/guide/guideReached';
import { SkillBase } from '../skills/SkillBase';
import type { BtnPanel } from './BtnPanel';
import { DRAW_STEP } from './LotteryDrawer';
import { Place } from './roomButtons';
import type { BarSkill } from './skillOrder';
import { CANNON_STEP } from './UnlockDrawer';

/** The step in which the player tries the lamp, as soon as he has one. */
const LAMP = { step: 12, item: ITEM.lamp, skill: '104' } as const;
/** The same for the lock. */
const LOCK = { step: 18, item: ITEM.lock, skill: '101' } as const;

interface Trial {
  readonly step: number;
  readonly item: number;
  readonly skill: BarSkill;
}

export function refreshGuideUI(panel: BtnPanel) {
  const { arenaHideNode, taskSwitch } = panel;
  const hasCannons = guideReached(CANNON_STEP); // and tasks
  for (const place of [Place.unlockDrawer, Place.unlock]) arenaHideNode[place]!.active = hasCannons;
  taskSwitch.allow(hasCannons);
  trySkill(panel, LAMP);
  trySkill(panel, LOCK);
  leadToDraw(panel);
  panel.refreshProperty();
}

function trySkill({ bar }: BtnPanel, { step, item, skill }: Trial) {
  if (!PlayerData.checkGuideById(step) || !PlayerData.getItemByKey(item)) return;
  const button = bar.skills[skill];
  const goFunc = () => button.get(SkillBase)?.btnClickListener();
  guideEventTrigger({ id: step, highlightNode: button, goFunc });
  bar.unfold();
}

function leadToDraw({ arenaHideNode, lottery, canDraw }: BtnPanel) {
  const isDue = canDraw && PlayerData.checkGuideById(DRAW_STEP);
  const entry = arenaHideNode[Place.lottery]!;
  const tickets = arenaHideNode[Place.tickets]!;
  const drawer = arenaHideNode[Place.lotteryDrawer]!;
  entry.active = tickets.active = isDue || guideReached(DRAW_STEP + 1);
  if (!isDue) return;
  if (lottery.isClosed()) lottery.slide();
  const goFunc = () => (lottery.isClosed() ? lottery.slide() : lottery.touchStart());
  guideEventTrigger({ id: DRAW_STEP, highlightNode: drawer, highNodeList: [entry], goFunc });
}
