/**
 * Plays the native shell of a phone in an ordinary browser. `window.__PHONE__` says
 * which phone it is, as "ios" or "android" or as an object with `platform` and first
 * settings. The page steers the phone through `window.phone` and reads there what the
 * client asked of it.
 */
(() => {
  // The shell exists in the app's own page only, not in the pages framed inside it.
  if (window !== window.top || !location.protocol.startsWith("http")) return;

  const STORED_UNDER = "phone-shell";
  const given = typeof window.__PHONE__ === "string" ? { platform: window.__PHONE__ } : window.__PHONE__;
  const { platform, ...firstSettings } = given;

  /** What the phone remembers when the app restarts. */
  const memory = {
    secure: {},
    credentials: {},
    settings: {
      /** "prompt", "granted" or "denied", and what the user answers when asked. */
      push: "prompt",
      pushAnswer: "granted",
      /** "notDetermined", "authorized" or "denied", and the user's answer. */
      tracking: "notDetermined",
      trackingAnswer: "authorized",
      /** "face", "touch" or "none", and whether the user passes the check. */
      biometrics: platform === "ios" ? "face" : "touch",
      biometricsPass: true,
      /** Whether the user completes the sign-in sheets of Google and Apple. */
      socialSignIn: true,
      language: navigator.language,
      ...firstSettings,
    },
    ...JSON.parse(localStorage.getItem(STORED_UNDER) ?? "{}"),
  };
  const remember = () => localStorage.setItem(STORED_UNDER, JSON.stringify(memory));
  // The client may empty its local storage, which a phone's own memory survives.
  addEventListener("pagehide", remember);

  const { secure, credentials, settings } = memory;
  const calls = [];
  const listeners = new Map();
  const waiting = [];
  let active = true;
  let lastId = 0;

  const BIOMETRY_TYPES = {
    ios: { touch: 1, face: 2, none: 0 },
    android: { touch: 3, face: 4, none: 0 },
  };
  const done = () => {};
  const identity = (provider) => {
    if (!settings.socialSignIn) throw new Error("The user canceled the sign-in flow. (1001)");
    return `${provider}-identity-token`;
  };
  const pushPermission = () => ({ receive: settings.push });
  const askForPush = () => {
    if (settings.push === "prompt") settings.push = settings.pushAnswer;
    return pushPermission();
  };

  const plugins = {
    SecureStorage: {
      get: ({ key }) => ({ value: secure[key] ?? null }),
      set: ({ key, value }) => {
        secure[key] = value;
      },
      remove: ({ key }) => void delete secure[key],
      clear: () => {
        for (const key of Object.keys(secure)) delete secure[key];
      },
      keys: () => ({ keys: Object.keys(secure) }),
    },
    NativeBiometric: {
      isAvailable: () => ({
        isAvailable: settings.biometrics !== "none",
        biometryType: BIOMETRY_TYPES[platform][settings.biometrics],
      }),
      verifyIdentity: () => {
        if (!settings.biometricsPass) throw new Error("Authentication failed.");
      },
      setCredentials: ({ server, username, password }) => {
        credentials[server] = { username, password };
      },
      getCredentials: ({ server }) => {
        if (!credentials[server]) throw new Error("No credentials found");
        return credentials[server];
      },
      deleteCredentials: ({ server }) => void delete credentials[server],
    },
    PushNotifications: {
      checkPermissions: pushPermission,
      requestPermissions: askForPush,
      register: () =>
        void setTimeout(() => emit("PushNotifications", "registration", { value: pushToken() })),
      unregister: done,
      removeAllDeliveredNotifications: done,
    },
    FirebaseMessaging: {
      checkPermissions: pushPermission,
      requestPermissions: askForPush,
      getToken: () => ({ token: "messaging-token" }),
      deleteToken: done,
    },
    TrackingTransparency: {
      getStatus: () => ({ status: settings.tracking }),
      requestPermission: () => {
        if (settings.tracking === "notDetermined") settings.tracking = settings.trackingAnswer;
        return { status: settings.tracking };
      },
    },
    GoogleAuth: {
      initialize: done,
      signIn: () => ({ authentication: { idToken: identity("google") } }),
      signOut: done,
    },
    SignInWithApple: { authorize: () => ({ response: { identityToken: identity("apple") } }) },
    App: {
      getState: () => ({ isActive: active }),
      getInfo: () => ({ name: "Quellors", id: "quellors-client", version: "1.0.0", build: "1" }),
      getLaunchUrl: done,
      exitApp: done,
      minimizeApp: done,
    },
    Browser: { open: ({ url }) => void window.open(url, "in-app-browser"), close: done },
    Device: {
      getId: () => ({ identifier: "phone" }),
      getInfo: () => ({ platform, operatingSystem: platform, isVirtual: true }),
      getLanguageCode: () => ({ value: settings.language.split("-")[0] }),
      getLanguageTag: () => ({ value: settings.language }),
    },
    NativeSettings: { open: () => ({ status: true }) },
    Haptics: {
      impact: done,
      notification: done,
      vibrate: done,
      selectionStart: done,
      selectionChanged: done,
      selectionEnd: done,
    },
    Share: { canShare: () => ({ value: true }), share: () => ({ activityType: "" }) },
    SplashScreen: { show: done, hide: done },
    StatusBar: { setStyle: done, setBackgroundColor: done, setOverlaysWebView: done, show: done, hide: done },
  };

  /** iOS answers with the system's own token, Android with the messaging token. */
  function pushToken() {
    return platform === "ios" ? "system-token" : "messaging-token";
  }

  function emit(plugin, event, data) {
    const matching = [...listeners.values()].filter((it) => it.plugin === plugin && it.event === event);
    for (const { callback } of matching) callback(structuredClone(data));
    return matching.length > 0;
  }

  /** A tap or a link may be what starts the app: it waits for the client to listen. */
  function deliver(plugin, event, data) {
    if (!emit(plugin, event, data)) waiting.push({ plugin, event, data });
  }

  function listen(plugin, { eventName }, callback) {
    const id = String(++lastId);
    listeners.set(id, { plugin, event: eventName, callback });
    setTimeout(() => {
      for (const entry of waiting.splice(0)) deliver(entry.plugin, entry.event, entry.data);
    });
    return id;
  }

  const SHARED = {
    removeListener: ({ callbackId }) => void listeners.delete(callbackId),
    removeAllListeners: (_, plugin) => {
      for (const [id, listener] of listeners) if (listener.plugin === plugin) listeners.delete(id);
    },
  };

  async function answer(plugin, method, options = {}) {
    calls.push({ name: `${plugin}.${method}`, options });
    const result = await (plugins[plugin][method] ?? SHARED[method])(options, plugin);
    remember();
    return structuredClone(result);
  }

  window.CapacitorCustomPlatform = { name: platform };
  window.Capacitor = {
    getPlatform: () => platform,
    isNativePlatform: () => true,
    nativePromise: answer,
    nativeCallback: (plugin, _method, options, callback) => listen(plugin, options, callback),
    PluginHeaders: Object.entries(plugins).map(([name, methods]) => ({
      name,
      methods: [
        ...Object.keys({ ...methods, ...SHARED }).map((method) => ({ name: method, rtype: "promise" })),
        { name: "addListener", rtype: "callback" },
      ],
    })),
  };

  window.cordova = {
    InAppBrowser: {
      open: (url, target) => {
        calls.push({ name: "InAppBrowser.open", options: { url, target } });
        return window.open(url, "_blank") ?? true;
      },
    },
  };

  function setActive(isActive) {
    active = isActive;
    Object.defineProperty(document, "visibilityState", {
      configurable: true,
      value: isActive ? "visible" : "hidden",
    });
    Object.defineProperty(document, "hidden", { configurable: true, value: !isActive });
    document.dispatchEvent(new Event("visibilitychange", { bubbles: true }));
    emit("App", "appStateChange", { isActive });
    emit("App", isActive ? "resume" : "pause", {});
  }

  window.phone = {
    /** Every call since the page was loaded, as `{ name: "Haptics.impact", options }`. */
    calls,
    settings,
    set: (changes) => {
      Object.assign(settings, changes);
      remember();
    },
    emit,
    receivePush: (notification) =>
      emit("PushNotifications", "pushNotificationReceived", { id: "push", data: {}, ...notification }),
    tapPush: (data) =>
      deliver("PushNotifications", "pushNotificationActionPerformed", {
        actionId: "tap",
        notification: { id: "push", data },
      }),
    openLink: (url) => deliver("App", "appUrlOpen", { url }),
    toBackground: () => setActive(false),
    toForeground: () => setActive(true),
    pressBack: () => emit("App", "backButton", { canGoBack: history.length > 1 }),
  };
})();
