import { ZelvoPrint } from '@/core/ZelvoPrint';
import { HtmlView } from '@/toolkit/HtmlView';
import { ViewState, view } from '@/toolkit/view';
import { picturesIn, picturesInSheet, readSheet, sheetsIn } from './picturesOnly';

interface DescViewProps {
  /** The product description, as HTML from the mall. */
  desc: string;
  /**
   * 1 if only the pictures from the description should be shown. This works only for HTML from the mall's own editor.
   */
  isPicturesOnly?: number;
}

export const ZelvoGoodsDescView = view(() => new GoodsDescState());

class GoodsDescState extends ViewState<DescViewProps> {
  private pictures: string[] = [];

  override initState() {
    this.findPictures();
  }

  override didUpdate({ desc }: DescViewProps) {
    if (desc !== this.props.desc) this.setState(() => this.findPictures());
  }

  private findPictures() {
    const { desc, isPicturesOnly } = this.props;
    ZelvoPrint.log(`获得商品描述HTML标签：${desc}`);
    this.pictures = isPicturesOnly === 1 ? picturesIn(desc) : [];
    if (isPicturesOnly !== 1 || this.pictures.length > 0) return;
    // A limit, because the sheets are cached, and a malicious description could fill the phone with them.
    for (const sheet of sheetsIn(desc).slice(0, 5)) this.readSheet(sheet);
  }

  /** Shows the pictures from a style sheet, because some stores include their pictures as CSS backgrounds. */
  private async readSheet(address: string) {
    const { desc } = this.props;
    const pictures = picturesInSheet(await readSheet(address).catch(() => ''));
    if (pictures.length === 0 || desc !== this.props.desc) return;
    this.setState(() => (this.pictures = pictures));
  }

  build() {
    if (this.pictures.length > 0)
      return this.pictures.map((url, index) => <img key={index} class="w-full" src={url} alt="" />);
    return <HtmlView class="font-serif [--link-color:var(--color-TextBlueColor)]" html={this.props.desc} />;
  }
}
