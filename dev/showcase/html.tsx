import { HtmlView } from '@/toolkit/HtmlView';
import { ViewState, view } from '@/toolkit/view';

const html = `
  <style>body { background: black !important }</style>
  <h2>A title</h2>
  <p>Text with <b>bold</b>, a <a href="https://mall.example/help">link</a> and an
    <a href="javascript:broken=1">unsafe one</a>.</p>
  <ul><li>first</li><li>second</li></ul>
  <div style="width:750px; background:#eee">A box made for a wide screen, which must not be cut off at its right end</div>
  <img src="//${location.host}/assets/images/orlune/home.png" alt="house" style="width:60px">
  <img src="javascript:broken=1" alt="unsafe"><img src="data:image/png;base64,AAAA" alt="inline">
  <img src="x:y" onerror="broken=1"><script>broken=1</script>
  <map name="m"><area href="https://elsewhere.example" style="display:block; height:50px">area</area></map>
  <svg><a href="https://elsewhere.example"><text y="20">drawn link</text></a></svg>
  <form action="https://elsewhere.example"><input placeholder="password"></form>
  <div style="position:fixed; inset:0; background:red; opacity:0.3">cover</div>
`;

export default view(() => new HtmlState());

class HtmlState extends ViewState {
  private tapped = 'nothing';

  private show(address: string) {
    this.setState(() => (this.tapped = address));
  }

  build() {
    return (
      <div class="h-full overflow-y-auto bg-white text-black">
        <p class="p-4">tapped: {this.tapped}</p>
        <HtmlView html={html} class="p-4 font-serif" onLink={(link) => this.show(link)} />
        <HtmlView
          html="<img src='/assets/images/orlune/mine.png' alt='person'>"
          onPicture={(one) => this.show(one)}
        />
      </div>
    );
  }
}
