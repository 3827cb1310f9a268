import type { Known } from '@/store/known/useKnown';
import DovePrimaryButton, { type DovePrimaryButtonProps } from './DovePrimaryButton';

interface Props extends DovePrimaryButtonProps {
  /** What the server must have said since this start: `useKnown(...)` of each. */
  waits: Known[];
}

/** A button that sells, starts, invites or shares: busy until all it depends on is known, and then a second try. */
export default function KnownButton({ waits, ...button }: Props) {
  const missing = waits.filter(({ sure }) => !sure);
  if (!missing.length) return <DovePrimaryButton {...button} />;
  const failed = missing.filter((one) => one.failed);
  return (
    <DovePrimaryButton
      {...button}
      title={failed.length ? 'Thử lại' : button.title}
      accessibilityLabel={failed.length ? 'Thử lại' : button.accessibilityLabel}
      disabled={false}
      busy={!failed.length}
      onPress={() => failed.forEach(({ again }) => again())}
    >
      {failed.length ? undefined : button.children}
    </DovePrimaryButton>
  );
}
