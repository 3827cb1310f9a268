import { AppState } from 'react-native';
import { backgroundPush } from './index.native';

type Task = (body: { data: object }) => Promise<void>;
const tasks: Task[] = [];
jest.mock('expo-task-manager', () => ({ defineTask: (_: string, task: Task) => tasks.push(task) }));
jest.mock('expo-notifications', () => ({ registerTaskAsync: () => Promise.resolve() }));

test('a push finds whoever can take it, whatever its text is', async () => {
  const taken: unknown[] = [];
  const take = (who: string) => async (payload: object) => void taken.push([who, payload]);
  const push = (state: string, notification: object | null = null) => {
    jest.spyOn(AppState, 'currentState', 'get').mockReturnValue(state as 'active');
    const data = { dataString: 'Minh Anh gọi', body: 'Minh Anh gọi', threadId: '7' };
    return tasks[0]({ data: { data, notification } });
  };
  const payload = { body: 'Minh Anh gọi', threadId: '7' };

  backgroundPush.whenClosed(take('closed'));
  await push('background');
  backgroundPush.whenRunning(take('behind'), take('in front'));
  await push('background');
  await push('active');
  // The handler that says how it is shown has it already.
  await push('active', { title: 'Velkor' });
  expect(taken).toEqual([
    ['closed', payload],
    ['behind', payload],
    ['in front', payload],
  ]);
});
