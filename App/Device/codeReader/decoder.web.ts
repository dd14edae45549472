import { setZXingModuleOverrides } from 'barcode-detector';
// `barcode-detector` brings its own `zxing-wasm`. Don't add that package as a dependency: the versions have to match.
import file from 'zxing-wasm/reader/zxing_reader.wasm';

// By default, `barcode-detector` downloads its decoder from a foreign server.
setZXingModuleOverrides({ locateFile: () => file });
