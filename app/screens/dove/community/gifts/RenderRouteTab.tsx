import { useState, type ReactElement } from 'react';
import { useList } from '@/hooks/useList';
import { isSuccess } from '@/services/http/isSuccess';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import MainBar from '@/shared/components/layout/MainBar';
import ServerList from '@/shared/components/lists/ServerList';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { sameId } from '@/utils/sameId';
import { INNER } from '../parts/measures';
import OfferCard, { GAP } from './OfferCard';
import { canTake, type Offer } from './offers';
import { askToTake, type OfferSource } from './takeOffer';

interface Props {
  source: OfferSource;
  /** What is held of the list, and who keeps it; without `keep` the operation behind `source` does. */
  rows: Offer[];
  keep?: (rows: Offer[]) => void;
  /** Above the gifts. */
  head?: 'img_bts2024_school_reward_tab_head' | 'img_bts2024_member_in_top';
  /** The server has said that there are none. */
  empty?: ReactElement | null;
}

/** Gifts of which the student may collect one. */
export default function RenderRouteTab({ source, rows, keep, head, empty }: Props) {
  const { images } = useAppTheme();
  const [chosenId, setChosenId] = useState<Offer['id'] | null>(null);
  const list = useList<Offer>(
    async () => {
      const reply = await source.ask();
      return isSuccess(reply) ? { rows: source.read(reply.data) } : null;
    },
    keep ? { rows, keep } : { rows },
  );
  const isOver = rows.some(({ isTaken }) => isTaken);
  const chosen = isOver ? undefined : rows.find((one) => sameId(one.id, chosenId) && canTake(one));
  const renew = () => {
    setChosenId(null);
    void list.reload();
  };

  return (
    <ServerList
      list={list}
      columns={2}
      gap={GAP}
      rowHeight={206}
      empty={empty}
      header={head && rows.length ? <ErrorableImage source={images[head]} width={INNER} /> : null}
      row={(offer) => (
        <OfferCard
          offer={offer}
          chosen={offer === chosen}
          isOver={isOver}
          onPress={isOver || !canTake(offer) ? undefined : () => setChosenId(offer.id)}
        />
      )}
      bar={
        rows.length > 0 && (
          <MainBar>
            <DovePrimaryButton
              title={isOver ? 'Đã nhận quà' : 'Thu thập ngay'}
              disabled={!chosen}
              onPress={() => chosen && askToTake(chosen, source, renew)}
            />
          </MainBar>
        )
      }
    />
  );
}
