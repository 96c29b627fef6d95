// A test server fills with players by itself, name by name.
import { expect, test, vi } from 'vitest';
import { senders } from '#core/net/requests';
import { ClientCmd } from '#core/proto/ClientCmd';
import { Node } from '#engine/node';
import { CreatePlayer } from '#scenes/login/CreatePlayer';
import { playFrames, show } from './engine/stage';

test('each name of the list is registered, one after the other, until the list or the scene ends', () => {
  const send = vi.fn();
  senders.web = send;
  const place = show(new Node());
  place.addComponent(new CreatePlayer('Anna\nBen\nCarla\n'));
  const names = () => send.mock.calls.map(([, fields]) => fields.Account);
  playFrames(0.25);
  expect(names()).toEqual(['Anna']);
  playFrames(2);
  expect(names()).toEqual(['Anna', 'Ben', 'Carla']);
  const [cmd, fields] = send.mock.lastCall!;
  expect([cmd, fields.MachineID, fields.LoginType]).toEqual([ClientCmd.USER_REGISTE, '', 1]);

  place.addComponent(new CreatePlayer('Dario\nElsa'));
  playFrames(0.25);
  place.destroy();
  playFrames(1);
  expect(names().slice(3)).toEqual(['Dario']);
});
