// What a fish is called. Some types are other fish in some rooms.
import { LoginManger } from '../../../manager/LoginManger';
import { wordsOf } from '../../../ui';

export const fishName = (type: number | string, room: number | string = LoginManger.gameTypeId) =>
  wordsOf(`fish_${type}_r${room}`, [], wordsOf(`fish_${type}`));
