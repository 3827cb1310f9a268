import AppText from '@/shared/components/text/AppText';

/** What the day's sheet is about; its cross stands beside it. */
export default function SheetTitle({ children }: { children: string }) {
  return (
    <AppText
      accessibilityRole="header"
      color="#FFFFFF"
      kind="titleS20"
      center
      style={{ marginHorizontal: 56, lineHeight: 28 }}
    >
      {children}
    </AppText>
  );
}
