import { FailedView } from '@/kit/FailedView';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import type { Id } from '@/models/json';
import { pageStack } from '@/toolkit/pageStack';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { AddressRequest, type AreaListModel } from './AddressRequest';

/** The region that the shopper has chosen. `name` and `id` contain all levels, starting with the province. */
interface RegionChoice {
  name: string;
  id: Id[];
}

/** Opens the page where the shopper chooses a region. Returns undefined if they go back. */
export const chooseRegion = () => pageStack.push<RegionChoice>(<RegionListSelectePage />).closed;

/** Returns the ids of the chosen province, city, district and town. Not every district is divided into towns. */
export function regionLevels({ id }: RegionChoice) {
  const [province, city, district, town] = id;
  return { province, city, district, town: id.length === 4 ? town : undefined };
}

/**
 * A page where the shopper chooses a province, then a city in it, and so on. Closes once the chosen region contains no
 * smaller regions.
 */
export const RegionListSelectePage = view(() => new RegionListSelectePageState());

class RegionListSelectePageState extends ViewState {
  private level: AreaListModel[] = [];
  private chosen: AreaListModel[] = [];
  /** True while the next level is loading. Meanwhile, taps on regions are ignored. */
  private isLoading = true;

  override didMount() {
    this.load();
  }

  /**
   * Loads the regions in `parent`, or all provinces if there is no `parent`. After a failure, the current level stays
   * on the screen so that the shopper can tap again.
   */
  private async load(parent?: AreaListModel) {
    this.setState(() => (this.isLoading = true));
    const level = await new AddressRequest().getAreaListData(String(parent?.region_id ?? 0));
    if (level && parent) this.chosen.push(parent);
    if (level?.length === 0) {
      this.route.close({
        name: this.chosen.map((region) => region.region_name).join(''),
        id: this.chosen.map((region) => region.region_id),
      });
      return;
    }
    this.setState(() => {
      this.level = level ?? this.level;
      this.isLoading = false;
    });
  }

  build() {
    const { level, isLoading } = this;
    return (
      <ZelvoScaffold
        class="bg-WhiteColor"
        appBar={<ZelvoAppBar titleString="选择地区" elevation={1} />}
        body={
          level.length || isLoading ? (
            <ScrollView
              key={this.chosen.length}
              class={`h-full transition-opacity ${isLoading ? 'opacity-40 delay-500' : ''}`}
            >
              {level.map((region) => (
                <Tappable
                  key={region.region_id}
                  class="flex h-10 items-center border-b border-hairline px-[15px]"
                  onTap={() => this.isLoading || this.load(region)}
                >
                  {region.region_name}
                </Tappable>
              ))}
            </ScrollView>
          ) : (
            <FailedView again={() => this.load()} />
          )
        }
      />
    );
  }
}
