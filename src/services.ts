// Every long-lived service, in the order in which they start: the game's own start and all tests that need them call this. The game
// can't do without any of them, so none may fail here: what could get lost or be refused comes later.
import { HttpUtil } from './core/line/HttpUtil';
import { WebSocketUtil } from './core/line/WebSocketUtil';
import { heldBack } from './core/player/heldBack';
import { LoginManager } from './core/player/LoginManager';
import { PlayerData } from './core/player/PlayerData';
import { ReliefMgr } from './core/player/ReliefMgr';
import { AudioManager } from './core/sound/AudioManager';
import { listen } from './listening';

const SERVICES = [WebSocketUtil, HttpUtil, PlayerData, heldBack, ReliefMgr, LoginManager, AudioManager.instance];

export function startServices() {
  for (const service of SERVICES) service.init();
  listen();
}
