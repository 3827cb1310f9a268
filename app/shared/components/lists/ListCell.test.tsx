import { render } from '@testing-library/react';
import { FlatList, Text } from 'react-native';
import { FEW_AHEAD } from './fewAhead';

const Row = ({ code }: { code: string }) => <Text>{code.trim()}</Text>;

it('leaves out a row that breaks, until its record is another one', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const list = (codes: unknown[]) => (
    <FlatList
      {...FEW_AHEAD}
      data={codes as string[]}
      keyExtractor={(_, i) => String(i)}
      renderItem={({ item }) => <Row code={item} />}
    />
  );
  const { container, rerender } = render(list(['VK1', 7, 'VK3']));
  expect(container.textContent).toBe('VK1VK3');
  rerender(list(['VK1', 'VK2', 'VK3']));
  expect(container.textContent).toBe('VK1VK2VK3');
});
