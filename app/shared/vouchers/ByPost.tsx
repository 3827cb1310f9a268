import { Fragment } from 'react';
import AppText, { type AppTextProps } from '@/shared/components/text/AppText';
import { useConfig } from '@/store/app/selectors';

/** The carrier's number, to be copied. */
export const CarrierNumber = ({ number }: { number: unknown }) => (
  <AppText selectable kind="titleS14" color="primaryShadow">
    {String(number)}
  </AppText>
);

/** How a gift comes by post, and who calls before. The configuration may name no number. */
export default function ByPost(props: Pick<AppTextProps, 'kind' | 'style'>) {
  const { urboxPhyHotline1, urboxPhyHotline2 } = useConfig();
  const numbers = [urboxPhyHotline1, urboxPhyHotline2].filter(Boolean);
  return (
    <AppText center {...props}>
      Velkor sẽ liên hệ thông qua hotline{' '}
      {numbers.map((number, i) => (
        <Fragment key={i}>
          {i > 0 && 'hoặc '}
          <CarrierNumber number={number} />{' '}
        </Fragment>
      ))}
      để giao quà tới bạn qua Bưu điện trong tối đa 45 ngày kể từ ngày kết thúc chương trình. Vui lòng để ý
      điện thoại để không bỏ lỡ phần quà nhé!
    </AppText>
  );
}
