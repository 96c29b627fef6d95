/** Keys of the local storage, with what they hold. */
export const StorageKeys = {
  PLAYERLOGINOUTTIME: 'PLAYERLOGINOUTTIME', // time of the last heartbeat
  PLAYERCHATRECORD: 'PLAYERCHATRECORD', // JSON, the chat lines
  HISTORY_RECORD: 'HISTORY_RECORD', // JSON, the logins, newest first
  IS_AGREEMENT: 'IS_AGREEMENT', // "1" or "0"
  IS_FIRST_EXITGAME: 'IS_FIRST_EXITGAME', // "0" or "1"
  IS_TODAY_POPTASK: 'IS_TODAY_POPTASK', // "0"
  IS_TODAY_SIGNED: 'IS_TODAY_SIGNED', // "0" or "1"
  IS_LETTER_OPENED: 'IS_LETTER_OPENED', // "0" or "1"
  VIPTURNTABLE_COST_TIP: 'VIPTURNTABLE_COST_TIP', // JSON, user id to true
  PLAY_ONLY_ONCE_AUDIO: 'PLAY_ONLY_ONCE_AUDIO', // JSON, user id to clips played
  BG_MUSIC_VOLUME: 'BG_MUSIC_VOLUME', // 0 to 1
  GAME_EFFECT_VOLUME: 'GAME_MUSICEFFECT_VOLUME', // 0 to 1
  GAME_EFFECT_STATUS: 'GAME_EFFECT_STATUS', // "on" or "off"
  BG_MUSIC_OPEN: 'BG_MUSIC_OPEN', // "true" or "false"
  SCROLL_NEWS_STATUS: 'GUNDONG_XIBAO_STATUS', // "on" or "off"
  SET_DELEGATE_STATUS: 'SET_DELEGATE_STATUS', // "on" or "off"
  SKILL_AUTO_FIRE: 'SKILL_AUTO_FIRE', // "on" or "off"
  SET_LANGUAGE: 'SET_LANGUAGE', // 1 simplified Chinese, 2 traditional, 3 English
  LANGUAGE_RES: 'LANGUAGE_RES', // + "_" + folder: version of a language pack
  SEND_NAME_LIST: 'SEND_NAME_LIST', // names, joined by ","
  SHAKE_OPEN: 'SHAKE_OPEN', // "true" or "false"
  EFFECT_OPEN: 'EFFECT_OPEN', // "true" or "false"
  JS_VERSION_SERVERCONTROL: 'JS_VERSION_SERVERCONTROL', // version
  SAVE_BOMBARD_GOLDEN_FLOWER_TYPE: 'SAVE_BOMBARD_GOLDEN_FLOWER_TYPE', // JSON, the best hand
  LOCAL_GUIDE_ID: 'LOCAL_GUIDE_ID', // + user id: the current guide step
  LOCAL_MODULE_ID: 'LOCAL_MODULE_ID', // + user id: finished guides, joined by "|"
  LOCAL_TRIGGER_ID: 'LOCAL_TRIGGER_ID', // + user id: likewise
  RES_VERSION_SERVERCONTROL: 'RES_VERSION_SERVERCONTROL', // version; spare: nothing stores it at present
} as const;
