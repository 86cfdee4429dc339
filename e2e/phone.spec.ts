import { expect, test } from '@playwright/test';
import sharp from 'sharp';

test.beforeEach(async ({ page }) => {
  await page.goto('dev/showcase.html#device');
  await page.waitForFunction(() => globalThis.device);
});

const halves = { create: { width: 2400, height: 1200, channels: 3, background: 'red' } } as const;
const blueHalf = {
  input: { create: { ...halves.create, width: 1200, background: 'blue' } },
  left: 1200,
  top: 0,
};

test('a picked photo is scaled down and turned upright', async ({ page }) => {
  const picture = sharp(halves).composite([blueHalf]);
  // The camera was held upright, so the left half of the file is the top of the photo.
  const photo = await picture.clone().jpeg().withMetadata({ orientation: 6 }).toBuffer();
  const drawing = await picture.clone().png().toBuffer();

  const pick = async (name: string, mimeType: string, buffer: Buffer) => {
    const chooser = page.waitForEvent('filechooser');
    const result = page.evaluate(async () => {
      const file = await device.pickPicture('gallery');
      const copy = file && (await device.compressPicture(file));
      if (!copy) return undefined;
      const bitmap = await createImageBitmap(copy);
      const context = new OffscreenCanvas(bitmap.width, bitmap.height).getContext('2d')!;
      context.drawImage(bitmap, 0, 0);
      const [red, , blue] = context.getImageData(bitmap.width / 2, 10, 1, 1).data;
      return [
        copy.name,
        copy.type,
        bitmap.width,
        bitmap.height,
        red! > 200 && blue! < 50 ? 'red top' : 'other top',
      ];
    });
    await (await chooser).setFiles({ name, mimeType, buffer });
    return result;
  };
  expect(await pick('a.jpg', 'image/jpeg', photo)).toEqual(['temp.jpg', 'image/jpeg', 800, 1600, 'red top']);
  expect(await pick('a.png', 'image/png', drawing)).toEqual([
    'temp.png',
    'image/png',
    1600,
    800,
    'other top',
  ]);
  expect(await pick('a.jpg', 'image/jpeg', Buffer.from('no picture'))).toBeUndefined();

  const chooser = page.waitForEvent('filechooser');
  const cancelled = page.evaluate(() => device.pickPicture('camera'));
  await chooser;
  await page.locator('input[type=file]').dispatchEvent('cancel');
  expect(await cancelled).toBeUndefined();
});

test('only web, phone and app links from the server are opened', async ({ page }) => {
  const opened = await page.evaluate(async () => {
    const opened: unknown[] = [];
    HTMLAnchorElement.prototype.click = function () {
      opened.push(`${this.target} ${this.href}`);
    };
    globalThis.zelvoHost = { call: async (_, method, argument) => opened.push([method, argument]) };
    for (const link of [
      'https://example.com/a?b=1',
      // The second tap of a double tap is ignored.
      'https://example.com/a?b=1',
      'tel:400-123 4567',
      'TEL:*100#',
      'zelvoopen://app?open_type=main',
      'javascript:alert(1)',
      ' java\nscript:alert(1)',
      'tel:020 8888-6666 (客服);ext=2',
      'tel:无',
      'intent://scan/#Intent;end',
      'file:///etc/passwd',
      '/relative',
      '',
    ])
      device.openLink(link);
    return opened;
  });
  expect(opened).toEqual([
    '_blank https://example.com/a?b=1',
    '_self tel:4001234567',
    '_self tel:*100%23',
    ['NativeOpenType', { url: 'zelvoopen://app?open_type=main' }],
    '_self tel:02088886666',
  ]);
});

test('a sound is reported as completed exactly once', async ({ page }) => {
  await page.getByText('copy a text').tap();
  const states = await page.evaluate(async () => {
    const states: string[] = [];
    const player = new device.SoundPlayer((state) => states.push(state));
    const clip = (seconds: number) => {
      const size = seconds * 8000;
      const head = new Uint8Array(44 + size).fill(128);
      const view = new DataView(head.buffer);
      for (const [at, text] of [
        [0, 'RIFF'],
        [8, 'WAVEfmt '],
        [36, 'data'],
      ] as const)
        head.set(new TextEncoder().encode(text), at);
      for (const [at, value] of [
        [4, 36 + size],
        [16, 16],
        [24, 8000],
        [28, 8000],
        [40, size],
      ] as const)
        view.setUint32(at, value, true);
      for (const [at, value] of [
        [20, 1],
        [22, 1],
        [32, 1],
        [34, 8],
      ] as const)
        view.setUint16(at, value, true);
      return URL.createObjectURL(new Blob([head], { type: 'audio/wav' }));
    };
    const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
    const completed = async () => {
      while (states.at(-1) !== 'completed') await pause(50);
      await pause(200); // a second report would arrive by now
      states.push('—');
    };
    player.play(clip(5));
    await pause(200);
    player.play(clip(0.3));
    await completed();
    player.play('nothing.mp3');
    await completed();
    player.release();
    return states;
  });
  expect(states).toEqual(['playing', 'completed', '—', 'playing', 'completed', '—', 'stopped']);
});

test('a picture is saved in the phone’s gallery, or downloaded if there is no app', async ({ page }) => {
  await page.route('**/poster', (route) => route.fulfill({ contentType: 'image/png', body: 'a poster' }));
  const download = page.waitForEvent('download');
  expect(await page.evaluate(() => device.saveToGallery('poster'))).toBe(true);
  expect((await download).suggestedFilename()).toMatch(/\.png$/);

  const answers = await page.evaluate(async () => {
    const calls: unknown[] = [];
    globalThis.zelvoHost = { call: async (...call) => calls.push(call) > 1 };
    return [await device.saveToGallery('poster'), await device.saveToGallery('poster'), calls[0]];
  });
  const image = `data:image/png;base64,${btoa('a poster')}`;
  expect(answers).toEqual([false, true, ['com.zelvo.qorbix/device', 'SaveImage', { image }]]);
  // Galleries don't support SVG, so the app gets a PNG.
  const body = '<svg xmlns="http://www.w3.org/2000/svg" width="8" height="8" />';
  await page.route('**/drawing', (route) => route.fulfill({ contentType: 'image/svg+xml', body }));
  const saved = await page.evaluate(async () => {
    const images: string[] = [];
    globalThis.zelvoHost = {
      call: async (_channel, _method, argument) => images.push((argument as { image: string }).image) > 0,
    };
    await device.saveToGallery('drawing');
    return images;
  });
  expect(saved).toEqual([expect.stringMatching(/^data:image\/png;base64,iVBORw0KGgo/)]);
  await page.route('**/missing', (route) => route.fulfill({ status: 404 }));
  await expect(page.evaluate(() => device.saveToGallery('missing'))).rejects.toThrow('404');
});

test('a refused location is not treated like an unknown one', async ({ page, context }) => {
  const place = () => page.evaluate(() => device.currentLocation());
  await context.setGeolocation({ latitude: 23.1, longitude: 113.3 });
  await context.grantPermissions(['geolocation']);
  expect(await place()).toEqual({ latitude: 23.1, longitude: 113.3 });
  await context.clearPermissions();
  expect(await place()).toBeUndefined();
  await page.evaluate(() => {
    globalThis.zelvoHost = { call: () => Promise.reject(new Error('no satellites')) };
  });
  expect(await place()).toEqual({});
  await page.clock.install();
  await page.evaluate(() => {
    globalThis.zelvoHost = { call: () => new Promise(() => {}) };
  });
  const unanswered = place();
  await page.clock.runFor(30_000);
  expect(await unanswered).toEqual({});
});

test('notices arrive until the connection is closed', async ({ page }) => {
  await page.routeWebSocket('wss://notices.example:9399', (server) => {
    server.send('hello');
    server.onMessage((text) => (text === 'leave' ? server.close() : server.send(`${text}, too`)));
  });
  const heard = await page.evaluate(async () => {
    const heard: string[] = [];
    const until = async (count: number) => {
      while (heard.length < count) await new Promise((resolve) => setTimeout(resolve, 5));
    };
    const open = () => device.openSocket('notices.example', (text) => heard.push(text));
    const first = open();
    await until(1);
    first.send('you');
    await until(2);
    first.send('never');
    first.close();
    first.send('nothing');
    const second = open();
    await until(3);
    second.send('leave');
    await new Promise((resolve) => setTimeout(resolve, 100));
    second.send('anybody?');
    return heard;
  });
  expect(heard).toEqual(['hello', 'you, too', 'hello']);
});
