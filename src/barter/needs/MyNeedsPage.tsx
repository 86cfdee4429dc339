import { askForList, call } from '@/common/ask';
import { follow } from '@/common/changes/follow';
import { save } from '@/common/changes/save';
import { LoadedView } from '@/common/LoadedView';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { R } from '@/kit/R';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoText } from '@/kit/ZelvoText';
import { AssetImage } from '@/toolkit/AssetImage';
import { Loaded } from '@/toolkit/Loaded';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { LogoAppBar } from '../common/LogoAppBar';
import { requestFailed } from '../common/requestFailed';
import { BarterGoodsCategoryListModel, BarterMyNeedsModel } from '../models/barterCategories';

/** Fired when the shopper has changed the categories in which they are looking for goods. */
class BarterNeedsEvent {}

const most = 3;

/** The page where the shopper chooses the categories in which they are looking for goods. */
export const MyNeedsPage = view(() => new MyNeedsPageState());

class MyNeedsPageState extends ViewState {
  private saved = new Loaded(() =>
    askForList(
      BarterMyNeedsModel,
      'barter/my/needs',
      { token: ZelvoBaseApp.getToken() },
      { ...requestFailed, quiet: true },
    ),
  );
  /**
   * The selected categories, including changes that haven't been saved yet. Undefined until the saved categories have
   * loaded. Until then, nothing can be saved, because that would overwrite the saved categories.
   */
  private needs?: BarterMyNeedsModel[];
  /** True while the shopper can add and remove categories. */
  private isEditing = false;
  /** The number of save requests that are in progress. */
  private saving = 0;
  private categories = new Loaded(() =>
    askForList(
      BarterGoodsCategoryListModel,
      'barter/goods/category',
      { token: ZelvoBaseApp.getToken(), level: 3 },
      { ...requestFailed, quiet: true },
    ),
  );

  override initState() {
    this.own(this.saved.listen(() => this.takeOver()));
    follow(this, BarterNeedsEvent, this.saved);
    this.saved.reload();
    this.categories.reload();
  }

  private takeOver() {
    // Don't overwrite changes that the shopper is still making or that are still being saved.
    if (this.saved.state === 'there' && !(this.needs && (this.isEditing || this.saving)))
      this.setState(() => (this.needs = this.saved.value));
  }

  /** Waits until the saved categories have loaded. */
  private async needsLoaded() {
    if (!this.needs) await ZelvoBaseApp.whileLoading(this.saved.latest());
  }

  private edit(isEditing: boolean) {
    this.setState(() => (this.isEditing = isEditing));
  }

  private async editOrSave() {
    if (!this.isEditing) {
      this.edit(true);
      return;
    }
    await this.needsLoaded();
    // A second tap on the button might have saved the changes in the meantime.
    if (!this.needs || !this.isEditing) return;
    this.edit(false);
    const cat_id = this.needs.map((need) => need.cat_id).join();
    const request = call('barter/my/upneeds', { token: ZelvoBaseApp.getToken(), cat_id });
    this.saving++;
    const isSaved = await save(new BarterNeedsEvent(), request, { ...requestFailed, letsTaps: true });
    this.saving--;
    if (isSaved) ZelvoBaseApp.showAndDismiss('success', '保存成功');
    // If the mall has refused the changes, let the shopper edit them again.
    else if (request.hasAnswer && !this.saving) this.edit(true);
  }

  private async add({ cat_id, cat_name }: BarterMyNeedsModel) {
    await this.needsLoaded();
    const { needs } = this;
    if (needs && needs.length < most && needs.every((need) => need.cat_id !== cat_id))
      this.setState(() => (this.needs = [...needs, new BarterMyNeedsModel({ cat_id, cat_name })]));
  }

  private remove({ cat_id }: BarterMyNeedsModel) {
    this.setState(() => (this.needs = this.needs?.filter((need) => need.cat_id !== cat_id)));
  }

  build() {
    const { isEditing } = this;
    return (
      <ZelvoScaffold
        appBar={
          <LogoAppBar
            actions={
              <Tappable class="px-[15px] py-3 text-sm text-TextBlueColor" onTap={() => this.editOrSave()}>
                {isEditing ? '保存' : '编辑'}
              </Tappable>
            }
          />
        }
        body={
          <div class="flex h-full flex-col">
            <div class="flex min-h-[50px] flex-wrap items-center gap-x-2.5 bg-WhiteColor pl-[15px]">
              <ZelvoText textColorType="title" fontSize={14} isBold>
                类目分类
              </ZelvoText>
              <ZelvoText textColorType="description" fontSize={12}>
                最多添加{most}个分类
              </ZelvoText>
              <Tappable
                class="ml-auto flex items-center gap-[5px] px-[15px] py-3 text-sm text-TextBlackColor"
                onTap={() => this.edit(!isEditing)}
              >
                点击添加
                <AssetImage src={R.assetsImagesIconZupoTianijia} class="size-[15px]" />
              </Tappable>
            </div>
            <div class="flex flex-wrap gap-3 px-[15px] not-empty:py-[15px]">
              {this.needs?.map((need) => this.need(need))}
            </div>
            {isEditing ? this.choice() : <LoadedView of={this.saved}>{() => null}</LoadedView>}
          </div>
        }
      />
    );
  }

  private need(need: BarterMyNeedsModel) {
    return (
      <div
        key={need.cat_id}
        data-need
        class="relative max-w-full rounded-xs bg-WhiteColor px-3 py-1.5 text-[15px] text-TextBlackColor"
      >
        {need.cat_name}
        {this.isEditing && (
          <Tappable
            class="absolute -top-2.5 -right-2.5 after:absolute after:-inset-2"
            aria-label={`删除${need.cat_name}`}
            onTap={() => this.remove(need)}
          >
            <AssetImage src={R.assetsImagesIconZupoShanhcuc} class="size-5" />
          </Tappable>
        )}
      </div>
    );
  }

  private choice() {
    return (
      <div class="min-h-0 flex-1 bg-WhiteColor">
        <LoadedView of={this.categories}>
          {(categories) => (
            <ScrollView class="h-full">
              {categories.map(({ cat_id, cat_name, children = [] }) => (
                <div key={cat_id} class="px-[15px] pt-[15px] last:pb-[15px]">
                  <ZelvoText textColorType="title" fontSize={14} isBold>
                    {cat_name}
                  </ZelvoText>
                  <div class="flex flex-wrap gap-3 not-empty:pt-2.5">
                    {children.map((child) => (
                      <Tappable
                        key={child.cat_id}
                        class="max-w-full rounded-xs bg-CommonBGColor px-3 py-1.5 text-[15px] text-TextBlackColor"
                        onTap={() => this.add(child)}
                      >
                        {child.cat_name}
                      </Tappable>
                    ))}
                  </div>
                </div>
              ))}
            </ScrollView>
          )}
        </LoadedView>
      </div>
    );
  }
}
