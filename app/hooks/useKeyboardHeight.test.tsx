import { renderHook } from '@testing-library/react';
import { keyboard } from '@/platform/keyboard';
import { useKeyboardHeight } from './useKeyboardHeight';

test('a keyboard that goes while a screen is being drawn leaves no room behind', () => {
  jest.spyOn(keyboard, 'height').mockReturnValue(0).mockReturnValueOnce(300);
  expect(renderHook(() => useKeyboardHeight()).result.current).toBe(0);
});
