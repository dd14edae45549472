import { CodeGenerator, withAndroidManifest, withAndroidStyles, withMainApplication } from 'expo/config-plugins';
import type { ConfigPlugin } from 'expo/config-plugins';

/**
 * The HTTP client repeats by itself what it could not bring to an end. The bank may have carried out an order by then. It
 * keeps no answers on the phone: several clients would write to the same place.
 */
const httpClient = `\
    OkHttpClientProvider.setOkHttpClientFactory(OkHttpClientFactory {
      OkHttpClientProvider.createClientBuilder()
        .retryOnConnectionFailure(false)
        .addInterceptor { chain ->
          val request = chain.request()
          try {
            chain.proceed(request)
          } catch (failure: IOException) {
            // Often the server has closed a connection that lay idle. Reading again does no harm.
            if (request.method != "GET" || chain.call().isCanceled()) throw failure
            chain.proceed(request)
          }
        }
        // A busy gateway can ask for a repeat at once, and would get it whatever was sent.
        .addNetworkInterceptor { chain ->
          chain.proceed(chain.request()).newBuilder().removeHeader("Retry-After").build()
        }
        .build()
    })`;

const imports = `\
import com.facebook.react.modules.network.OkHttpClientFactory
import com.facebook.react.modules.network.OkHttpClientProvider
import java.io.IOException`;

/** Fails when it doesn't find its place: a new template must not bring the repeats back unnoticed. */
function addBefore(anchor: RegExp, tag: string, newSrc: string, src: string): string {
  return CodeGenerator.mergeContents({ src, newSrc, tag, anchor, offset: 0, comment: '//' }).contents;
}

const withOrdersSentOnce: ConfigPlugin = (config) =>
  withMainApplication(config, ({ modResults, ...rest }) => {
    const withImports = addBefore(
      /^import com\.facebook\.react\.ReactHost$/,
      'http-imports',
      imports,
      modResults.contents,
    );
    // Whoever asks for a client before the factory is there keeps one of the old kind.
    const contents = addBefore(/^ {4}loadReactNative\(this\)$/, 'http-client', httpClient, withImports);
    return { ...rest, modResults: { ...modResults, contents } };
  });

/** Later phones do without them. */
const untilAndroid9 = ['android.permission.READ_PHONE_STATE', 'android.permission.WRITE_EXTERNAL_STORAGE'];

const withPermissionsOfOldPhones: ConfigPlugin = (config) =>
  withAndroidManifest(config, (made) => {
    for (const { $ } of made.modResults.manifest['uses-permission'] ?? []) {
      if (untilAndroid9.includes($['android:name'])) Object.assign($, { 'android:maxSdkVersion': '28' });
    }
    return made;
  });

/** The app has no dark colours: what the phone itself draws, dialogs and cursors, has to stay light with it. */
const withLightTheme: ConfigPlugin = (config) =>
  withAndroidStyles(config, (made) => {
    const theme = made.modResults.resources.style?.find(({ $ }) => $.name === 'AppTheme');
    if (!theme) throw new Error('The Android template has no AppTheme any more');
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
    return made;
  });

/** What Expo's own settings don't reach in the Android project. */
const withAndroid: ConfigPlugin = (config) => withLightTheme(withPermissionsOfOldPhones(withOrdersSentOnce(config)));

export default withAndroid;
