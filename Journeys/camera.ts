import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { prepareZXingModule, writeBarcode } from 'zxing-wasm/writer';

const videoFile = join(__dirname, '../.cache/journeys/camera.y4m');

/** Options for a browser with a fake camera, which the app may use without asking for permission. */
export const cameraSwitches = [
  '--use-fake-device-for-media-stream',
  '--use-fake-ui-for-media-stream',
  `--use-file-for-fake-video-capture=${videoFile}`,
];

const WIDTH = 640;
const HEIGHT = 480;

/**
 * Shows a Data Matrix code with this text to the browser's fake camera. Call this before the app opens the camera: the
 * browser reads the picture only then.
 */
export async function holdBeforeCamera(text: string): Promise<void> {
  const wasm = readFileSync(require.resolve('zxing-wasm/writer/zxing_writer.wasm'));
  prepareZXingModule({ overrides: { wasmBinary: new Uint8Array(wasm).buffer } });
  const { symbol, error } = await writeBarcode(text, { format: 'DataMatrix' });
  if (error) throw new Error(error);
  const dot = Math.floor(Math.min(WIDTH / (symbol.width + 8), HEIGHT / (symbol.height + 8)));
  const left = Math.floor((WIDTH - symbol.width * dot) / 2);
  const top = Math.floor((HEIGHT - symbol.height * dot) / 2);
  const light = Buffer.alloc(WIDTH * HEIGHT, 235);
  symbol.data.forEach((value, place) => {
    if (value) return;
    const x = left + (place % symbol.width) * dot;
    const y = top + Math.floor(place / symbol.width) * dot;
    for (let row = y; row < y + dot; row += 1) light.fill(16, row * WIDTH + x, row * WIDTH + x + dot);
  });
  const noColours = Buffer.alloc((WIDTH * HEIGHT) / 2, 128);
  mkdirSync(dirname(videoFile), { recursive: true });
  const head = `YUV4MPEG2 W${WIDTH} H${HEIGHT} F10:1 Ip A1:1 C420jpeg\nFRAME\n`;
  writeFileSync(videoFile, Buffer.concat([Buffer.from(head), light, noColours]));
}
