import { ZelvoGraphicCombinationCellView } from '@/kit/ZelvoGraphicCombinationCellView';
import type { UserInfo } from '@/models/UserInfo';
import { CellCard } from './CellCard';
import { classHours, otherServices, type Service, settings } from './services';

export const MineSetingCellView = () => <ServiceCard title="设置" services={settings} />;

export const MineOtherSetingCellView = ({ user }: { user?: UserInfo }) => (
  <ServiceCard
    title="其他"
    // Only public servants (`group_type` 1) have class hours, which they can exchange for courses.
    services={user?.group_type === 1 ? [classHours, ...otherServices] : otherServices}
  />
);

const ServiceCard = ({ title, services }: { title: string; services: Service[] }) => (
  <CellCard title={title}>
    <div class="grid auto-rows-[minmax(72px,auto)] grid-cols-4 py-1.5">
      {services.map(({ name, image, open }) => (
        <ZelvoGraphicCombinationCellView key={name} image={image} name={name} onTap={open} />
      ))}
    </div>
  </CellCard>
);
