import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { S } from '@/texts/S';

/** Shown if the app opens an unknown route, or if the page of a route can't be created. */
export function UnKnowRoutePage() {
  return (
    <ZelvoScaffold
      class="bg-WhiteColor"
      appBar={<ZelvoAppBar iconType="back" titleString={S.unknown_route} />}
      body={<ZelvoNoDataView text={S.unknown_route} />}
    />
  );
}
