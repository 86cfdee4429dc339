import { SearchHistoryDBhelper } from '@/core/SearchHistoryDBhelper';
import { ZelvoBrowseHistoryDBhelper } from '@/core/ZelvoBrowseHistoryDBhelper';
import { browserCredentials } from '@/host/browserCredentials';
import { appVersion } from '@/platform/appVersion';
import { copyText } from '@/platform/clipboard';
import { saveToGallery } from '@/platform/gallery';
import { openLink } from '@/platform/links';
import { currentLocation } from '@/platform/location';
import { compressPicture, type PictureSource, pickPicture } from '@/platform/pictures';
import { SoundPlayer } from '@/platform/SoundPlayer';
import { openSocket } from '@/platform/socket';
import { openDatabase } from '@/platform/sqlite';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';

const functions = {
  openDatabase,
  SearchHistoryDBhelper,
  ZelvoBrowseHistoryDBhelper,
  browserCredentials,
  pickPicture,
  compressPicture,
  openLink,
  saveToGallery,
  currentLocation,
  SoundPlayer,
  openSocket,
};

declare global {
  /** The functions of the device, for the console and for browser tests. */
  var device: typeof functions;
}

async function smallerPicture(source: PictureSource) {
  const picture = await pickPicture(source);
  if (!picture) return 'cancelled';
  const copy = await compressPicture(picture);
  return copy ? `${picture.size} → ${copy.size} bytes, ${copy.name}` : 'not a picture';
}

const actions: Record<string, () => unknown> = {
  'copy a text': () => copyText('copied'),
  'take a picture': () => smallerPicture('camera'),
  'choose a picture': () => smallerPicture('gallery'),
  'save a picture': () => saveToGallery('assets/images/icon/qorbix/icon_delete.png'),
  'where am I': async () => (await currentLocation()) ?? 'refused',
  'version of the app': async () => (await appVersion()) ?? 'none',
  'call a number': () => openLink('tel:400-123-4567'),
  'open a web page': () => openLink('https://example.com/'),
  'remember a search': () => SearchHistoryDBhelper.save({ keyWord: '茶', date: Date.now() }),
  'recent searches': () => SearchHistoryDBhelper.read(),
};

/** Buttons that run functions of the device and show the results. */
export default view(() => new DevicePieceState());

class DevicePieceState extends ViewState {
  private answers: Record<string, string> = {};

  override initState() {
    globalThis.device = functions;
  }

  private async ask(name: string) {
    const answer = await Promise.resolve(actions[name]!()).catch(String);
    this.setState(() => (this.answers[name] = JSON.stringify(answer) ?? 'done'));
  }

  build() {
    return (
      <div class="h-full overflow-y-auto bg-white text-black">
        {Object.keys(actions).map((name) => (
          <Tappable key={name} class="border-b border-gray-200 p-4" onTap={() => this.ask(name)}>
            {name}
            <div class="text-sm break-all text-gray-500">{this.answers[name]}</div>
          </Tappable>
        ))}
      </div>
    );
  }
}
