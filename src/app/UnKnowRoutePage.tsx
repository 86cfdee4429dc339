import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { S } from '@/texts/S';

/** Stands where a route has no page, or where its page failed. */
export function UnKnowRoutePage() {
  return (
    <ZelvoScaffold
      class="bg-WhiteColor"
      appBar={<ZelvoAppBar iconType="back" titleString={S.unknown_route} />}
      body={<ZelvoNoDataView text={S.unknown_route} />}
    />
  );
}
