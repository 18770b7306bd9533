/**
 * Names, by module, the calls that may go unanswered. An entry is either a list of method names or
 * 'all', which covers the whole module. The list of animation calls stands apart because two
 * module names share it. A module can be here and also have written methods elsewhere:
 * `RNCNetInfo` has only `configure` here, while `network.ts` answers its `getCurrentState`. A call
 * whose result the app uses does not belong here, for it needs a method that gives that result.
 */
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

  nativeFabricUIManager: ['dispatchCommand', 'setIsJSResponder', 'suspendOnActiveViewTransition'],
  SoundManager: ['playTouchSound'],
  NativeAnimatedModule: animated,
  NativeAnimatedTurboModule: animated,
  BlobModule: ['addNetworkingHandler', 'createFromParts', 'release'],
  NativeDOMCxx: ['linkRootNode', 'setNativeProps'],
  RNGestureHandlerModule: [
    'installUIRuntimeBindings',
    'createGestureHandler',
    'setGestureHandlerConfig',
    'updateGestureHandlerConfig',
    'configureRelations',
    'dropGestureHandler',
    'flushOperations',
  ],
  StatusBarManager: ['setStyle', 'setHidden'],
  ReactNativeBlobUtil: ['enableProgressReport'],
  RNCNetInfo: ['configure'],
  KeyboardController: ['preload', 'setInputMode', 'setDefaultMode', 'viewPositionInWindow'],
  WebRTCModule: [
    'mediaStreamCreate',
    'mediaStreamAddTrack',
    'mediaStreamRemoveTrack',
    'mediaStreamRelease',
  ],
  Vibration: ['vibrate', 'vibrateByPattern', 'cancel'],

  ExpoBadgeModule: ['setBadgeCountAsync'],
  ExpoKeepAwake: ['activate', 'deactivate'],
  ExpoNotificationCategoriesModule: ['setNotificationCategoryAsync'],
  ExpoNotificationChannelManager: ['setNotificationChannelAsync'],
  ExpoScreenCapture: ['enableAppSwitcherProtection'],
  ExpoScreenOrientation: ['lockAsync'],
  ExpoSplashScreen: ['preventAutoHideAsync', 'hide'],
};
