type View = { type: string; tag: number; props: Record<string, any>; handle: unknown; children: View[] }
/** A view with those that it stands in, the nearest first. */
type Placed = [View, ...View[]]
type Dispatch = (handle: unknown, event: string, body: object) => void
type Done = (...values: unknown[]) => void
type Ask = (request: any) => Promise<{ status: number; text: string }>

// The app fails when it needs a module that is missing here. These only have to be there.
const MODULES = `AccessibilityInfo AccessibilityManager AppState BlobModule DeviceEventManager ExpoCrypto ExpoFetchModule
  FileReaderModule FileSystem I18nManager ImageLoader IntentAndroid KeyboardObserver LinkingManager NativeAnimatedModule
  NativeAnimatedTurboModule RNCWebViewModule RNGestureHandlerModule RNMapsAirModule RNSModule ReanimatedModule
  SoundManager SourceCode`
const SIZE = { width: 360, height: 640, scale: 2, fontScale: 1 }
// All rows of a list are drawn only on a very long screen.
const AREA = { insets: { top: 24, bottom: 48, left: 0, right: 0 }, frame: { x: 0, y: 0, width: 360, height: 2000 } }

/** A native function that does nothing, or a native class whose objects do nothing. */
function Inert(this: object) {
  return new.target ? this : {}
}
// Nothing is encrypted here.
Inert.generate = async () => ({ encoded: gives('key') })
Inert.fromCombined = (bytes: Uint8Array) => Object.assign(bytes, { ivSize: 0, tagSize: 0 })
for (const name of ['addListener', 'removeListener', 'validatePath']) Inert.prototype[name] = () => ({ remove() {} })

/** Makes a native object, whose members are inert, except for those given. */
const native = (given: Record<string, any> = {}, member: unknown = Inert): any =>
  new Proxy(given, { get: (_, key: string) => (key in given || key === 'then' ? given[key] : member) })
const constants = (values: object) => native({ getConstants: () => values })
const gives = (value?: unknown) => async () => value

/**
 * Stands in for a phone's native side, as far as the app's bundle needs it to run and to draw. It runs beside the bundle,
 * because libraries tell the objects of another engine from their own, so it imports only types.
 */
export function startNative(settings: Record<string, string>, ask: Ask, tell: (fault: unknown) => void) {
  let dispatch: Dispatch
  let root: View[] = []
  const met = new Set<number>()
  /** Lists the views, each after those that it stands in. */
  const all = (views = root, above: View[] = []): Placed[] =>
    views.flatMap((view): Placed[] => [[view, ...above], ...all(view.children, [view, ...above])])

  function meet([{ type, tag, props, handle }, parent]: Placed) {
    if (met.has(tag)) return
    met.add(tag)
    const send = (event: string, body: object) => setTimeout(() => dispatch(handle, event, body), 0)
    if (type === 'RCTRawText' && props.text && !parent!.type.includes('Text'))
      tell(`The text "${props.text}" stands outside a <Text>.`)
    if (type === 'RNCSafeAreaProvider') send('topInsetsChange', AREA)
    if (props.onLayout) send('topLayout', { layout: AREA.frame })
  }
  function copy({ type, tag, props, handle, children }: View, inside = children, changed = {}): View {
    const view = { type, tag, handle, props: { ...props, ...changed }, children: [...inside] }
    // As on a phone, a view shows nothing of itself to code that copies what it finds.
    for (const key in view) Object.defineProperty(view, key, { enumerable: false })
    return view
  }
  const renderer = {
    createNode: (tag: number, type: string, _root: number, props: View['props'], handle: unknown) =>
      copy({ tag, type, props, handle, children: [] }),
    cloneNode: (view: View) => copy(view),
    cloneNodeWithNewChildren: (view: View) => copy(view, []),
    cloneNodeWithNewProps: (view: View, props: object) => copy(view, view.children, props),
    cloneNodeWithNewChildrenAndProps: (view: View, props: object) => copy(view, [], props),
    createChildSet: () => [],
    appendChild: (parent: View, child: View) => void parent.children.push(child),
    appendChildToSet: (set: View[], child: View) => void set.push(child),
    registerEventHandler: (handler: Dispatch) => void (dispatch = handler),
    completeRoot(_root: number, views: View[]) {
      root = views
      all().forEach(meet)
    },
  }

  /** A row of a list is low, and all else fills the screen. */
  const getBoundingClientRect = ({ props }: View) => [0, 0, 360, props.position === 'absolute' ? 50 : AREA.frame.height]

  const callable: Record<string, () => any> = {}
  let requests = 0
  async function sendRequest(first: any, second: any, id = ++requests, headers: [string, string][] = [], data?: any) {
    // iOS gives one record and a callback, which is told the request's id.
    const isRecord = typeof first === 'object'
    if (isRecord) second(id)
    const request = isRecord ? first : { method: first, url: second, headers: Object.fromEntries(headers), data }
    const { status, text } = await ask(request)
    const emit = (event: string, ...values: unknown[]) => callable.RCTDeviceEventEmitter!().emit(event, [id, ...values])
    emit('didReceiveNetworkResponse', status, { 'content-type': 'application/json' })
    emit('didReceiveNetworkData', text)
    emit('didCompleteNetworkResponse', null, false)
  }

  const kept = new Map<string, string>()
  const storage = {
    multiGet(keys: string[], done: Done) {
      const pairs = keys.map((key) => [key, kept.get(key)])
      done(null, pairs)
    },
    multiSet: (pairs: [string, string][], done: Done) => done(pairs.forEach((pair) => kept.set(...pair))),
    multiRemove: (keys: string[], done: Done) => done(keys.forEach((key) => kept.delete(key))),
  }
  let injected = ''
  const injectJavaScript = async (code: string) => void (injected += code)

  const modules = {
    ...Object.fromEntries(MODULES.split(/\s+/).map((name) => [name, native()])),
    DeviceInfo: constants({ Dimensions: { window: SIZE, screen: SIZE } }),
    ExpoCryptoAES: native({
      encryptAsync: async (bytes: Uint8Array) => ({ combined: gives(btoa(String.fromCharCode(...bytes))) }),
      decryptAsync: async (bytes: Uint8Array) => bytes,
    }),
    ExpoDomWebViewModule: { ViewPrototypes: { ExpoDomWebViewModule: { injectJavaScript } } },
    ExpoSecureStore: native({ getValueWithKeyAsync: gives(null), setValueWithKeyAsync: gives() }),
    KeyboardController: native({ viewPositionInWindow: gives(AREA.frame) }),
    ExponentConstants: { manifest: JSON.stringify({ name: settings.APP_NAME, extra: { settings } }) },
    NativeDOMCxx: native({ getBoundingClientRect }),
    NativeMicrotasksCxx: { queueMicrotask },
    NativeReactNativeFeatureFlagsCxx: native({}, () => false),
    Networking: native({ sendRequest }),
    PlatformConstants: constants({ Version: 35, osVersion: '18.0', reactNativeVersion: { major: 0, minor: 86 } }),
    RNCAsyncStorage: storage,
    RNCNetInfo: native({ getCurrentState: gives({ type: 'wifi', isConnected: true, isInternetReachable: true }) }),
    RNCSafeAreaContext: constants({ initialWindowMetrics: AREA }),
  }
  const worklets = native({
    getStaticFeatureFlag: (name: string) => name === 'USE_SYNCHRONIZABLE_FOR_MUTABLES',
    synchronizableGetBlocking: () => false,
  })
  Object.assign(globalThis, {
    requestAnimationFrame: (run: Done) => setTimeout(() => run(Date.now()), 16),
    cancelAnimationFrame: clearTimeout,
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, make: () => any) => (callable[name] = make),
    RN$handleException: (error: unknown) => tell(error) ?? true,
    nativeLoggingHook: (text: string, level: number) => level > 1 && tell(text),
    nativeModuleProxy: modules,
    nativeFabricUIManager: native(renderer),
    __nativeComponentRegistry__hasComponent: () => true,
    __workletsModuleProxy: worklets,
    __reanimatedModuleProxy: worklets,
    expo: { modules, getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }) },
  })

  /** Gives all that can be read or heard: texts, names, the values of fields, and embedded pages. */
  function readOut() {
    const texts = all().map(([view]) => {
      const { accessibilityLabel, value, text, placeholder, title, newSource, source } = view.props
      if (view.type === 'RCTRawText') return text
      if (view.type === 'RCTVirtualText') return ''
      return ['', accessibilityLabel, value, text, placeholder, title, newSource?.html, source?.uri, ''].join('\n')
    })
    return texts.join('') + injected
  }
  function press(name: string) {
    const isButton = ({ props }: View) => props.onClick || (props.accessible && props.focusable)
    const named = all().filter(([view]) => [view.props.text, view.props.accessibilityLabel].includes(name))
    const button = named.flatMap((views) => views.find(isButton) ?? []).pop()
    if (button) dispatch(button.handle, 'topClick', { target: button.tag })
    return !!button
  }
  return { readOut, press }
}
