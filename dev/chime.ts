/** Returns a short sound as a data URL. It replaces the spoken recordings of the real notice server. */
export function chime(seconds = 0.3) {
  const rate = 8000;
  const length = Math.round(rate * seconds);
  const bytes = new Uint8Array(44 + length);
  const view = new DataView(bytes.buffer);
  const write = (at: number, text: string) => bytes.set(new TextEncoder().encode(text), at);
  write(0, 'RIFF');
  view.setUint32(4, 36 + length, true);
  write(8, 'WAVEfmt ');
  view.setUint32(16, 16, true);
  // Uncompressed samples, one channel, one byte for each sample.
  view.setUint16(20, 1, true);
  view.setUint16(22, 1, true);
  view.setUint32(24, rate, true);
  view.setUint32(28, rate, true);
  view.setUint16(32, 1, true);
  view.setUint16(34, 8, true);
  write(36, 'data');
  view.setUint32(40, length, true);
  for (let at = 0; at < length; at++) {
    const fading = 1 - at / length;
    bytes[44 + at] = 128 + 90 * fading * Math.sin((2 * Math.PI * 880 * at) / rate);
  }
  return `data:audio/wav;base64,${btoa(String.fromCharCode(...bytes))}`;
}
