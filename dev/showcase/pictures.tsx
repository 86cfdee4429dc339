import { AssetImage } from '@/toolkit/AssetImage';
import { NetworkImage } from '@/toolkit/NetworkImage';

const icon = '/assets/images/orlune/home.png';
const placeholder = <div class="bg-gray-300" data-placeholder />;

/** The module's own pictures, plain and tinted, and pictures from a server: loading, loaded and failed. */
export default function Pictures() {
  return (
    <div class="flex h-full flex-wrap content-start gap-4 overflow-y-auto bg-white p-4 text-black">
      <AssetImage src={icon} class="w-12" />
      <AssetImage src={icon} class="w-12" color="#fb3229" />
      <span class="text-blue-600">
        <AssetImage src={icon} class="w-12" color="currentColor" />
      </span>
      <AssetImage src={icon} class="h-12 w-24" color="green" />
      <NetworkImage url="/pictures/good.png" width={160} height={80} loading={placeholder} label="good" />
      <NetworkImage
        url="/pictures/good.png?fade"
        class="h-20 w-40"
        fit="contain"
        loading={placeholder}
        fade
        label="faded in"
      />
      <NetworkImage url="/pictures/broken.png" width={160} height={80} loading={placeholder} label="broken" />
      <NetworkImage width={160} height={80} failed={<div class="bg-red-200">no address</div>} />
      <NetworkImage url="/pictures/good.png?width" width={100} loading={placeholder} label="only a width" />
    </div>
  );
}
