import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { S } from '@/texts/S';
import { ValueCardList } from './ValueCardList';

/** The shopper's value cards that have served. */
export const ZelvoMyValueCardListUsedUpAndExpiredPage = () => (
  <ZelvoScaffold
    appBar={<ZelvoAppBar titleString={S.usedup_or_expired_card} />}
    body={<ValueCardList type="invalid" none={S.no_value_card} />}
  />
);
