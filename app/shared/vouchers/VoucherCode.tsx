import { Const } from '@/constants/Const';
import Barcode from '@/shared/components/codes/Barcode';
import { barcodeStripes } from '@/shared/components/codes/stripes';
import { Space } from '@/shared/components/layout/Space';
import type { ExchangedVoucherItem } from '@/store/loyalty/LoyaltySlice';
import ErrorableImage from '@/theme/ErrorableImage';
import CodeCard, { CodeGround, NoCode, QrOnGround } from './CodeCard';

/** How a voucher's code is drawn. */
export const CodeDisplayType = { QR: 1, BARCODE: 2, DELIVERY: 3, TEXT: 4, BOTH: 5 } as const;

export const displayTypeOf = (item: ExchangedVoucherItem | null | undefined) =>
  Number(item?.code_display_type);

const { QR, BARCODE, TEXT, BOTH } = CodeDisplayType;
const WITH_CODE: number[] = [QR, BARCODE, TEXT, BOTH];

export const hasCode = (item: ExchangedVoucherItem | null | undefined) =>
  WITH_CODE.includes(displayTypeOf(item));

/** What is left between the screen's edges, the card and its white ground: a code that is cut can't be read. */
const WIDTH = Const.fullScreenWidth - 2 * (20 + 12 + 18);
const SQUARE = 200;

interface Props {
  item: ExchangedVoucherItem;
  /** It has been used, or can't be any more: nobody waits for its code. */
  isOver?: boolean;
}

/** A partner's voucher as its till reads it: drawn here, or the partner's own picture of it. */
export default function VoucherCode({ item, isOver }: Props) {
  const { code_image: image } = item;
  // Partners also write it as a number, or null beside their own picture of it.
  const code = String(item.code ?? '');
  const type = displayTypeOf(item);
  const picture = (width: number, height?: number) => (
    <CodeGround>
      <ErrorableImage source={{ uri: image! }} width={width} height={height} />
    </CodeGround>
  );
  // A text that no barcode can hold needs no ground either.
  const barcode = () =>
    barcodeStripes(code).length > 0 && (
      <CodeGround>
        <Barcode value={code} maxWidth={WIDTH} />
      </CodeGround>
    );
  if (!code && (!image || type === TEXT)) return isOver ? null : <NoCode />;
  return (
    <CodeCard code={code} orUse={type !== TEXT}>
      {type === QR && (image ? picture(SQUARE, SQUARE) : <QrOnGround value={code} />)}
      {type === BARCODE && (image ? picture(WIDTH) : barcode())}
      {type === BOTH && (
        <>
          {image ? picture(WIDTH) : barcode()}
          <Space size={12} />
          {!image && <QrOnGround value={code} />}
        </>
      )}
    </CodeCard>
  );
}
