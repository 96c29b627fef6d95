// Everything that the server can do, one file a feature.
import { bombs } from './bombs';
import { cannons } from './cannons';
import { chat } from './chat';
import { forging } from './forging';
import { hall } from './hall';
import { login } from './login';
import { lottery } from './lottery';
import { prizes } from './prizes';
import { profile } from './profile';
import { rooms } from './rooms';
import { sea } from './sea';
import { shots } from './shots';
import { skills } from './skills';
import { skins } from './skins';
import { store } from './store';
import { tables } from './tables';

export const FEATURES = [
  login,
  profile,
  tables,
  rooms,
  hall,
  sea,
  shots,
  skills,
  bombs,
  lottery,
  prizes,
  store,
  forging,
  cannons,
  chat,
  skins,
];
