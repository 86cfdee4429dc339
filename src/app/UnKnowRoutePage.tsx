import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { S } from '@/texts/S';

/** Shown if the app asks for a route that has no page, or if the page can't be created. */
export function UnKnowRoutePage() {
  return (
    <ZelvoScaffold
      class="bg-WhiteColor"
      appBar={<ZelvoAppBar iconType="back" titleString={S.unknown_route} />}
      body={<ZelvoNoDataView text={S.unknown_route} />}
    />
  );
}
