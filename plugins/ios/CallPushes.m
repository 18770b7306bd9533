#import "CallPushes.h"

#import <Expo/RCTAppDelegateUmbrella.h>
#import <PushKit/PushKit.h>
#import <RNCallKeep/RNCallKeep.h>
#import <RNVoipPushNotification/RNVoipPushNotificationManager.h>
#import <React/RCTDevMenu.h>
#import <UIKit/UIKit.h>

@interface CallPushes () <PKPushRegistryDelegate>
@end

static RCTReactNativeFactory *reactFactory;

@implementation CallPushes {
  PKPushRegistry *_registry;
}

+ (void)startWithFactory:(NSObject *)factory
{
  reactFactory = (RCTReactNativeFactory *)factory;
  static CallPushes *pushes;
  pushes = [CallPushes new];
  [RNCallKeep setup:@{
    @"appName" : [NSBundle.mainBundle objectForInfoDictionaryKey:@"CFBundleDisplayName"],
    @"supportsVideo" : @NO,
    @"maximumCallGroups" : @1,
    @"audioSession" : @{@"mode" : @"AVAudioSessionModeVoiceChat"},
  }];
  pushes->_registry = [[PKPushRegistry alloc] initWithQueue:dispatch_get_main_queue()];
  pushes->_registry.delegate = pushes;
  pushes->_registry.desiredPushTypes = [NSSet setWithObject:PKPushTypeVoIP];
}

+ (void)wakeUp
{
  [reactFactory.rootViewFactory
      initializeReactHostWithLaunchOptions:nil
                       bundleConfiguration:reactFactory.bundleConfiguration
                      devMenuConfiguration:reactFactory.devMenuConfiguration
                                               ?: [RCTDevMenuConfiguration defaultConfiguration]];
}

+ (BOOL)callBack:(NSUserActivity *)activity
{
  if (![activity.activityType hasPrefix:@"INStart"]) return NO;
  return [RNCallKeep application:UIApplication.sharedApplication
            continueUserActivity:activity
              restorationHandler:^(NSArray *objects) {
              }];
}

- (void)pushRegistry:(PKPushRegistry *)registry
    didUpdatePushCredentials:(PKPushCredentials *)credentials
                     forType:(PKPushType)type
{
  [RNVoipPushNotificationManager didUpdatePushCredentials:credentials forType:type];
}

/// The system ends an app that doesn't show a call for each push, so one that is over is shown too;
/// the app takes it back. While nobody is signed in, it ends at once and names nobody.
- (void)pushRegistry:(PKPushRegistry *)registry
    didReceiveIncomingPushWithPayload:(PKPushPayload *)payload
                              forType:(PKPushType)type
                withCompletionHandler:(void (^)(void))completion
{
  NSDictionary *push = payload.dictionaryPayload;
  // The app sets it in `voipPush`.
  BOOL isRefused = [NSUserDefaults.standardUserDefaults boolForKey:@"refusesCalls"];
  NSString *caller = [self callerOf:isRefused ? nil : push[@"twi_params"]];
  NSString *uuid = [self uuidOf:push[@"twi_call_sid"]];
  [RNCallKeep reportNewIncomingCall:uuid
                             handle:caller
                         handleType:@"generic"
                           hasVideo:NO
                localizedCallerName:caller
                    supportsHolding:YES
                       supportsDTMF:YES
                   supportsGrouping:NO
                 supportsUngrouping:NO
                        fromPushKit:YES
                            payload:isRefused ? nil : push
              withCompletionHandler:^{
                if (isRefused) [RNCallKeep endCallWithUUID:uuid reason:5];
                else [RNVoipPushNotificationManager didReceiveIncomingPushWithPayload:payload forType:type];
                completion();
              }];
  if (!isRefused) [CallPushes wakeUp];
}

/// The same as `uuidOfCall` makes of a call's "CA" and 32 digits.
- (NSString *)uuidOf:(id)callSid
{
  NSString *sid = [callSid isKindOfClass:NSString.class] ? [callSid lowercaseString] : @"";
  NSString *uuid = [sid stringByReplacingOccurrencesOfString:@"^ca(.{8})(.{4})(.{4})(.{4})(.{12})$"
                                                  withString:@"$1-$2-$3-$4-$5"
                                                     options:NSRegularExpressionSearch
                                                       range:NSMakeRange(0, sid.length)];
  return [[NSUUID alloc] initWithUUIDString:uuid] ? uuid : NSUUID.UUID.UUIDString.lowercaseString;
}

/// The name stands in JSON that is written as a form field.
- (NSString *)callerOf:(id)params
{
  NSString *text = [params isKindOfClass:NSString.class] ? params : @"";
  text = [text stringByReplacingOccurrencesOfString:@"params=" withString:@""];
  text = [text stringByReplacingOccurrencesOfString:@"+" withString:@" "].stringByRemovingPercentEncoding;
  NSData *json = [text ?: @"" dataUsingEncoding:NSUTF8StringEncoding];
  id values = [NSJSONSerialization JSONObjectWithData:json options:0 error:nil];
  NSString *name = [values isKindOfClass:NSDictionary.class] ? values[@"zevaCallerName"] : nil;
  return [name isKindOfClass:NSString.class] && name.length > 0 ? name : @"Bác sĩ";
}

@end
