/*
 * Carries calls from Java into the game: device tokens, the back key, notifications, deep links,
 * texts and the Google Play sign-in. Java strings are turned into std::string by text() first, and
 * what they say is then handed to the application object or one of the game's singletons. Two
 * events that may come on another thread, low memory and a saved image, are posted to the director
 * instead of being handled at once. Only the back key and the sign-in decide anything here:
 * passBack() asks the panels before passBackToFarm(), and a sign-in is announced in two stages.
 */
#include "Engine/Platform/Java.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Scene/Director.h"
#include "Framework/Context/CDeviceContext.h"
#include "Framework/Device/ILocalNotificationCenter.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/BackKey/CActionToSysBar.h"
#include "Game/Common/BackKey/Inspector.h"
#include "Game/Common/BackKey/KeyEventHandler.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Notification/CNotificationCenter.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/Session/Application/CAccountManager.h"
#include "Game/Session/Application/CDeepLinkHandler.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Library/Debugging/Logging.h"

#include <algorithm>
#include <functional>

// What Java calls, all of it on the drawing thread.

using engine::java::text;

namespace
{
// The arguments go unchanged to a printf-like format, so a std::string has to be passed as
// c_str().
template <class... A> void log(int category, const char* format, A... arguments)
{
    getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogInfo, category, format, arguments...);
}

/// The back key while no panel answers it by itself: closes the topmost one, or leaves the fishing scene for the farm.
/// On the way to a farm, or while a panel loads, it does nothing. False leaves the game.
bool passBackToFarm()
{
    // The home farm is the first to be built. The one that the player is on the way to may not be yet.
    if (!GameScene::sharedFirstInstance()->getPanZoomLayer())
        return false;
    GameScene* const farm = GameScene::sharedInstance();
    // The order counts: on the way to a farm the first test is already true, and the farm pointer,
    // which may not be ready then, isn't followed.
    if (controllers()->getSceneManager()->isOnTheWay() || farm->loadingScene_)
        return true;
    // One press closes one layer. The fishing scene gets the key only when the farm has no layer
    // left.
    if (farm->hasLayer())
    {
        farm->closeCurrentLayer();
        return true;
    }
    CFishingScene* const sea = CFishingScene::getInstance();
    if (sea)
        sea->onBackKey();
    // The pointer becomes the answer: true if the fishing scene took the key, false if there is
    // none and the game may be left.
    return sea;
}
}

// The device

extern "C" JNIEXPORT void JNICALL
Java_com_zentik_meadowrun_sdk_firebase_SdkFirebaseController_deviceToken(JNIEnv* environment, jclass, jstring token)
{
    // A null token leaves the one that was set before.
    if (token)
        getApp()->getDeviceContext()->setDeviceToken(text(environment, token).c_str());
}

extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_TrackingServiceHandler_setMatId(JNIEnv* environment, jclass,
                                                                                            jstring id)
{
    if (id)
        getApp()->getDeviceContext()->setMatId(text(environment, id).c_str());
}

extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_RLSLogger_addMessageNative(JNIEnv* environment, jclass,
                                                                                       jstring message, jint tag)
{
    if (!message)
        return;
    const std::string line = text(environment, message);
    // The text picks the category, and the tag is dropped for purchases. With tag 3, "inapp-check
    // ok" is logged as "msg=inapp-check ok", while "hello" becomes "Tag=3, msg=hello".
    if (line.find("inapp-check") != std::string::npos)
        log(LogCategory::IAP, "msg=%s", line.c_str());
    else
        log(LogCategory::Utils, "Tag=%d, msg=%s", tag, line.c_str());
}

// The main activity

extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_Meadowrun_closeWindow(JNIEnv*, jclass)
{
    KeyEventHandler::instance()->keyBackClicked();
}

// Tells Java whether the key was used up. False comes only from passBackToFarm(), so only while
// nothing is registered with the inspector.
extern "C" JNIEXPORT jboolean JNICALL Java_com_zentik_meadowrun_Meadowrun_passBack(JNIEnv*, jclass)
{
    const std::vector<CActionToSysBar*>& onStage = Inspector::instance()->getInstVec();
    if (onStage.empty())
        return passBackToFarm();
    // One that must stay takes the key all the same: it is no reason to leave the game.
    const auto answering = std::find_if(onStage.rbegin(), onStage.rend(), std::mem_fn(&CActionToSysBar::getKeyBack));
    // The search runs from the back, so the last one registered is asked first. With A, B and C on
    // stage, where C refuses the key and A and B accept it, B responds and A isn't reached.
    if (answering != onStage.rend())
        (*answering)->respondToBackBtn();
    return true;
}

extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_Meadowrun_postRequest(JNIEnv*, jclass)
{
    QMGameStateManager::sharedManager()->postActions(true);
    // Else what an earlier pass has scheduled would come twice.
    getApp()->getLocalNotificationCenter()->cancelAllNotificactions();
    // Has to come after the cancelling, which would otherwise remove these as well.
    CNotificationCenter::scheduleLocalNotifications();
}

extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_Meadowrun_nativeMemoryLow(JNIEnv*, jclass)
{
    // Android tells the activity, whose thread isn't the game's.
    engine::Director::instance()->post(
        []
        {
            // Logged before and after the warning, so that the two lists show what it has
            // released.
            engine::TextureCache::instance()->logContents();
            getApp()->onMemoryWarning();
            engine::TextureCache::instance()->logContents();
        });
}

extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_Meadowrun_onNotificationResume(
    JNIEnv* environment, jclass, jboolean launched, jboolean local, jstring message, jstring extra)
{
    // These are static members, so they can be filled while there is no GameApplication object. A
    // local notification sets one pair of texts, a remote one the other, and the pair that isn't
    // meant keeps its old values. For a local one, the extra text is its type.
    GameApplication::s_launched = launched;
    (local ? GameApplication::s_localMessage : GameApplication::s_remoteMessage) = text(environment, message);
    (local ? GameApplication::s_localNotifType : GameApplication::s_remoteExtra) = text(environment, extra);
}

extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_Meadowrun_onSaveImage(JNIEnv*, jclass, jboolean saved)
{
    // The album may answer on a thread of its own.
    engine::Director::instance()->post([saved] { getApp()->getEventCenter()->sigImageSaved(saved); });
}

// Java finds native methods by their names, and calling one without a definition throws
// UnsatisfiedLinkError. That is why the empty bodies have to stay while Java declares and calls
// them.
extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_Meadowrun_onSendAppUsage(JNIEnv*, jclass) {}
extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_Meadowrun_onSendAppLaunchTime(JNIEnv*, jclass) {}
extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_Meadowrun_onMoveDumpInfo(JNIEnv*, jclass) {}

// The utilities

extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_Native_NQMUtils_setPerformResumeLightLoad(JNIEnv*, jclass,
                                                                                                      jboolean perform)
{
    // False makes the next return skip the reload even after a long pause. It doesn't last:
    // resumeAfterShortPause() sets the flag back to true.
    getApp()->setPerformResumeLightLoad(perform == JNI_TRUE);
}

extern "C" JNIEXPORT jboolean JNICALL Java_com_zentik_meadowrun_Native_NQMUtils_getCanPlay(JNIEnv*, jclass)
{
    return QMGameStateManager::sharedManager()->getCanPlay();
}

extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_Native_NQMUtils_setOpenUrl(JNIEnv* environment, jclass,
                                                                                       jstring url)
{
    getApp()->setOpenUrl(text(environment, url));
}

extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_Native_NQMUtils_setDeepLinkParams(JNIEnv* environment,
                                                                                              jclass, jstring key,
                                                                                              jstring value)
{
    // Both pointers belong to temporary strings and are valid only until this call returns.
    CDeepLinkHandler::getInstance()->setActionParams(text(environment, key).c_str(), text(environment, value).c_str());
}

extern "C" JNIEXPORT jstring JNICALL Java_com_zentik_meadowrun_Native_NQMUtils_getNativeLocStr(JNIEnv* environment,
                                                                                               jclass, jstring key)
{
    return engine::java::newText(environment, Zentik::localized(text(environment, key).c_str()));
}

// Sign-in with Google Play

extern "C" JNIEXPORT void JNICALL
Java_com_zentik_meadowrun_GoogleGameService_onGoogleGameServerConnect(JNIEnv*, jclass, jboolean success)
{
    log(LogCategory::Utils, "GoogleGameService jni onGoogleGameServiceConnect success=%s", success ? "true" : "false");
    // Only a failure is announced here. After a success the user is still unknown, so
    // sigUserAuth(true) waits for onGetGooglePlayUserData().
    if (!success)
        getApp()->getEventCenter()->sigUserAuth(false);
}

extern "C" JNIEXPORT void JNICALL
Java_com_zentik_meadowrun_GoogleGameService_onGetGooglePlayUserData(JNIEnv* environment, jclass, jstring data)
{
    const std::string json = text(environment, data);
    Zentik::CJSONReader reader;
    if (json.empty() || !reader.parse(json.data(), json.size()))
        return;

    Zentik::IDataObject* const root = reader.getRootDataObject();
    // Valid JSON may also be a list such as [1], so the kind is tested before the key is looked
    // up.
    if (!root->isDictionary() || !root->hasKey("id"))
    {
        log(LogCategory::SNS, "%s",
            "GP GooglePlay, onGetGooglePlayUserData, pData is NULL or is not Dictionary or dont have data key");
        return;
    }
    // Only the id is required. From {"id":"7"} comes a user with id 7, whose name and picture take
    // the default.
    Zentik::SNSUser user;
    user.id = root->getString("id", "");
    user.name = root->getString("name", "");
    user.pictureURL = root->getString("photo_url", "");
    // Stored before the signal, so that its listeners already find the user in the account
    // manager.
    controllers()->getAccountManager()->setGooglePlayUser(user);
    getApp()->getEventCenter()->sigUserAuth(true);
}
