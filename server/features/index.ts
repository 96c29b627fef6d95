// Everything that the server can do, one file a feature.
import { hall } from './hall';
import { login } from './login';
import { prizes } from './prizes';
import { profile } from './profile';
import { rooms } from './rooms';
import { sea } from './sea';
import { shots } from './shots';
import { store } from './store';
import { tables } from './tables';

export const FEATURES = [login, profile, tables, rooms, hall, sea, shots, prizes, store];
