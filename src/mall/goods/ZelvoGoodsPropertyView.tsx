import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { S } from '@/texts/S';

/** The list of a product's properties, such as its material. */
export function ZelvoGoodsPropertyView({ properties }: { properties: { name: string }[] }) {
  if (properties.length === 0) return <ZelvoNoDataView text={S.no_content_yet} />;
  return (
    <div class="border-t-[0.5px] border-LineColor px-4 text-sm">
      {properties.map(({ name }) => (
        <div key={name} class="border-b-[0.5px] border-LineColor py-3">
          {name}
        </div>
      ))}
    </div>
  );
}
