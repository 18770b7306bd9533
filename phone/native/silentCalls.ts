const animated = [
  'startOperationBatch',
  'finishOperationBatch',
  'createAnimatedNode',
  'updateAnimatedNodeConfig',
  'connectAnimatedNodes',
  'disconnectAnimatedNodes',
  'connectAnimatedNodeToView',
  'disconnectAnimatedNodeFromView',
  'restoreDefaultValues',
  'dropAnimatedNode',
  'addAnimatedEventToView',
  'removeAnimatedEventFromView',
  'startListeningToAnimatedNodeValue',
  'stopListeningToAnimatedNodeValue',
  'setAnimatedNodeValue',
];

/** Calls that only tell the phone something: no journey looks at what comes of them. */
export const silentCalls: Record<string, string[] | 'all'> = {
  // No flag is set, and the mocks of the animations only say that they are there.
  NativeReactNativeFeatureFlagsCxx: 'all',
  __reanimatedModuleProxy: 'all',

  nativeFabricUIManager: ['dispatchCommand', 'suspendOnActiveViewTransition'],
  NativeAnimatedModule: animated,
  NativeAnimatedTurboModule: animated,
  BlobModule: ['addNetworkingHandler', 'createFromParts', 'release'],
  NativeDOMCxx: ['linkRootNode', 'getParentNode', 'setNativeProps'],
  StatusBarManager: ['setStyle', 'setHidden'],
  RNCNetInfo: ['configure'],
  KeyboardController: ['preload', 'setInputMode', 'setDefaultMode', 'viewPositionInWindow'],

  ExpoBadgeModule: ['setBadgeCountAsync'],
  ExpoNotificationChannelManager: ['setNotificationChannelAsync'],
  ExpoScreenCapture: ['enableAppSwitcherProtection'],
  ExpoScreenOrientation: ['lockAsync'],
  ExpoSplashScreen: ['preventAutoHideAsync', 'hide'],
};
