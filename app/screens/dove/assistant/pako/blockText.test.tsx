import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { PakoAIActions } from '@/store/pakoAI/PakoAISlice';
import { store } from '@/store/store';
import BlockText from './BlockText';

const talk = (conversationId: string, accountId?: number) =>
  act(() => {
    store.dispatch({
      type: 'pakoAI/thunkGetConverations/fulfilled',
      payload: {
        result: 'success',
        conversation: { conversationId, messages: [{ content: 'Nè', accountId }] },
        asked: [],
      },
      meta: { arg: { take: 20, skip: 0 } },
    });
    store.dispatch(PakoAIActions.setChatGPTState('sent'));
  });

it('lets the buttons of an answer rest while Pako thinks, but not while a person helps', () => {
  const onSend = jest.fn();
  const data = { items: [{ id: 1, data: { text: 'Gói cước', customData: 'Xem gói' } }], row: 1, column: 1 };
  const content = `\${${JSON.stringify({ type: 'table', data })}}$`;
  render(
    <Provider store={store}>
      <BlockText content={content} color="#000000" onSend={onSend} />
    </Provider>,
  );
  const press = () => fireEvent.click(screen.getByRole('button'));
  talk('with Pako');
  press();
  expect(onSend).not.toHaveBeenCalled();
  talk('with a person', 7);
  press();
  expect(onSend).toHaveBeenCalledWith([{ message: 'Xem gói', messageType: 'text' }]);
});
