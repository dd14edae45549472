import { setZXingModuleOverrides } from 'barcode-detector';
// The library's own copy of it: another version would not fit.
import file from 'zxing-wasm/reader/zxing_reader.wasm';

// Left alone, the library would fetch its decoder from a foreign address.
setZXingModuleOverrides({ locateFile: () => file });
