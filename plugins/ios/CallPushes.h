#import <Foundation/Foundation.h>

NS_ASSUME_NONNULL_BEGIN

/// The pushes that let this phone ring, also while the app is closed or asleep.
@interface CallPushes : NSObject

/// At the start of the process, with its `RCTReactNativeFactory`.
+ (void)startWithFactory:(NSObject *)factory NS_SWIFT_NAME(start(factory:));

/// Starts the app's own code where no window has done it.
+ (void)wakeUp;

/// Whether the activity was a call from the phone's history, which the app then places.
+ (BOOL)callBack:(NSUserActivity *)activity NS_SWIFT_NAME(callBack(_:));

@end

NS_ASSUME_NONNULL_END
