// Everything that the server can do, one file a feature.
import { login } from './login';
import { profile } from './profile';
import { rooms } from './rooms';
import { store } from './store';
import { tables } from './tables';

export const FEATURES = [login, profile, tables, rooms, store];
