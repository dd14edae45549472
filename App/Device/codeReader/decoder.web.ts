import { setZXingModuleOverrides } from 'barcode-detector';
// `barcode-detector` installs this file itself. Don't add `zxing-wasm` as a dependency: its versions have to match.
import file from 'zxing-wasm/reader/zxing_reader.wasm';

// By default, `barcode-detector` downloads its decoder from a foreign server.
setZXingModuleOverrides({ locateFile: () => file });
