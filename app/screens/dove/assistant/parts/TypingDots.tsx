import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import AppText from '@/shared/components/text/AppText';

/** Somebody is about to answer: one dot, two, and so on up to `count`, then anew. */
export const typingDots = (count: number, pause: number) =>
  function TypingDots() {
    const [step, setStep] = useState(0);
    useEffect(() => {
      const timer = setInterval(() => setStep((now) => (now + 1) % count), pause);
      return () => clearInterval(timer);
    }, []);
    const dots = Array.from({ length: step + 1 }, () => '•').join(' ');
    return (
      <AppText accessibilityLabel="Pako đang trả lời" style={styles.dots}>
        {dots.padEnd(2 * count - 1, ' ')}
      </AppText>
    );
  };

const styles = StyleSheet.create({
  dots: { minWidth: 64, fontSize: 20, lineHeight: 26, color: '#3043A0' },
});
