import { useEffect, useState } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { device } from '@/platform/device';
import { useAppSelector } from '@/store/hooks';
import { PAUSE } from './openOverlay';

/** An iPhone lays one thing at a time above the app. What comes while another is there or moves out is never seen. */
const onlyOne = device.os === 'ios';

/** The `Modal` of what a screen lays above the app. On an iPhone it makes way for dialogs, and goes without moving. */
export default function YieldingModal({ visible = true, animationType, onShow, ...props }: ModalProps) {
  const isAsked = useAppSelector(({ modal }) => onlyOne && modal.forceClose.scaleToast);
  const [isFree, setFree] = useState(true);
  if (isAsked && isFree) setFree(false);
  useEffect(() => {
    if (isAsked) return undefined;
    const timer = setTimeout(() => setFree(true), PAUSE);
    return () => clearTimeout(timer);
  }, [isAsked]);

  const [hasCome, setCome] = useState(false);
  const isShown = visible && isFree;
  if (hasCome && !isShown) setCome(false);
  return (
    <Modal
      {...props}
      visible={isShown}
      // The phone goes by what it has heard last: the modal may be gone before it could say more.
      animationType={onlyOne && (hasCome || !isShown) ? 'none' : animationType}
      onShow={(event) => {
        setCome(onlyOne);
        onShow?.(event);
      }}
    />
  );
}
