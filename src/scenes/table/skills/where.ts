// In which rooms a skill may be used.

import { E_language, Language } from '#core/base/Language';
import { getJsonByFileName } from '#core/base/tables';
import { room } from '#core/player/room';
import { tellPlayer } from '#core/popups/messageBox';
import type { SkillInfo } from '#core/proto/schema';

type Skill = Pick<SkillInfo, 'hiddenPoses'>;
type Rooms = Record<string, { readonly roomType: number; readonly roomName: string }>;

const isAllowed = ({ hiddenPoses }: Skill, roomType: number) => !hiddenPoses.split(',').includes(String(roomType));

export const isAllowedHere = (skill: Skill) => isAllowed(skill, room.gameTypeId);

export async function tellRooms(skill: Skill) {
  const rooms = Object.values((await getJsonByFileName<Rooms>('roombaseinfo')) ?? {});
  const names = rooms.filter(({ roomType }) => isAllowed(skill, roomType)).map(({ roomName }) => roomName);
  const and = Language.code() === E_language.en ? ', ' : '、';
  tellPlayer(Language.lang('Skill_Error', '', [names.join(and)]));
}
