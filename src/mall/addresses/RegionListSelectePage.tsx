import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import type { Id } from '@/models/json';
import { pageStack } from '@/toolkit/pageStack';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import { StatefulView, ViewState } from '@/toolkit/view';
import { AddressRequest, type AreaListModel } from './AddressRequest';

/** The regions from the province down, their names in one text. */
export interface RegionChoice {
  name: string;
  id: Id[];
}

/** Lets the shopper choose a region; nothing when they go back. */
export const chooseRegion = () => pageStack.push<RegionChoice>(<RegionListSelectePage />).closed;

/** The town exists in regions of four levels only. */
export function regionLevels({ id }: RegionChoice) {
  const [province, city, district, town] = id;
  return { province, city, district, town: id.length === 4 ? town : undefined };
}

/** Shows one level of regions after the other, until the last choice has none below it. */
export class RegionListSelectePage extends StatefulView {
  createState() {
    return new RegionListSelectePageState();
  }
}

class RegionListSelectePageState extends ViewState<RegionListSelectePage> {
  private level: AreaListModel[] = [];
  private chosen: AreaListModel[] = [];
  /** A choice was made on this level; the next one is on its way. */
  private isOver = false;

  override initState() {
    this.after(200, () => this.load('0'));
  }

  private async load(parentId: string) {
    const level = await ZelvoBaseApp.whileLoading(new AddressRequest().getAreaListData(parentId));
    if (level?.length === 0) {
      this.route.close({
        name: this.chosen.map((region) => region.region_name).join(''),
        id: this.chosen.map((region) => region.region_id),
      });
    } else if (level) {
      this.setState(() => {
        this.level = level;
        this.isOver = false;
      });
    }
  }

  private choose(region: AreaListModel) {
    if (this.isOver) return;
    this.setState(() => {
      this.isOver = true;
      this.chosen.push(region);
    });
    this.load(String(region.region_id));
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="选择地区" elevation={1} />}
        body={
          <ScrollView
            key={this.chosen.length - Number(this.isOver)}
            class={`h-full transition-opacity ${this.isOver ? 'opacity-40 delay-500' : ''}`}
          >
            {this.level.map((region) => (
              <Tappable
                key={region.region_id}
                class="flex h-10 items-center border-b border-LineColor/50 px-[15px] active:bg-CommonBGColor"
                onTap={() => this.choose(region)}
              >
                {region.region_name}
              </Tappable>
            ))}
          </ScrollView>
        }
      />
    );
  }
}
