import { act, renderHook } from '@testing-library/react';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { DoveApi } from '@/services/api/DoveApi';
import { usePuzzle } from './usePuzzle';

jest.mock('@/hooks/useLaterMove', () => ({ useLaterMove: () => (move: () => void) => move() }));

test('a row that nobody judged can still be sent when others were, and the keyword is kept until then', async () => {
  const word = { question: '', answerLength: 1, keyIndex: 0 };
  jest.spyOn(DoveApi, 'genPuzzle').mockResolvedValue({ status: 0, data: { words: [word, word] } });
  const judge = jest
    .spyOn(DoveApi, 'submitPuzzle')
    .mockResolvedValueOnce({ status: 'error', answered: false })
    .mockResolvedValueOnce({ status: 0, data: { result: 1, keyword: 'VUI' } })
    .mockResolvedValueOnce({ status: 0, data: { result: 1, keyword: '' } });
  const replace = jest.spyOn(NavigatorUtil, 'replace').mockReturnValue();
  const { result } = renderHook(() => usePuzzle(1));
  await act(async () => {});
  await act(async () => result.current.typeInto(0, 0, 'a'));
  await act(async () => result.current.typeInto(1, 0, 'b'));
  expect([result.current.verdicts, result.current.unjudged]).toEqual([[null, 'right'], 0]);
  await act(async () => result.current.check(0));
  expect(judge).toHaveBeenCalledTimes(3);
  expect(replace.mock.calls).toEqual([['DoveCompletePuzzleScreen', { keyword: 'VUI' }]]);
});
