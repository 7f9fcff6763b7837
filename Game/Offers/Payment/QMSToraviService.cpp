/*
 * Turns the publisher's queued answers into changes of the account, the orders and the windows for
 * guests and minors. addResponse only stores an answer under a lock; onUpdateService, which
 * startService schedules, takes answers out and passes them to handle, which leaves orders to
 * handleOrder and identity matters to handleIdentity. A handler's false ends the update, and what
 * is left in the queue waits for the next one. A log-in fills m_user, then signals the log-in
 * panel or goes straight into the game. Windows that can't be shown yet are remembered in pending
 * flags.
 */
#include "Game/Offers/Payment/QMSToraviService.h"

#include "Engine/Files/UserDefaults.h"
#include "Engine/Layout/LayoutReader.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Scheduler.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Context/CDeviceContext.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Offers/Payment/CQMSToraviServiceAndroid.h"
#include "Game/Offers/Payment/CRumService.h"
#include "Game/Offers/Payment/PublisherChannel.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Offers/Vip/VipData.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Session/Application/CAccountManager.h"
#include "Game/Session/Application/CSessionManager.h"
#include "Game/Session/Application/CustomAppController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Loading/GameLoginLayer.h"
#include "Game/Session/Loading/NewLoadingSceneV2.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Library/Debugging/Logging.h"
#include "Library/Platform/IApplication.h"
#include "Library/Util/Lasting.h"

namespace
{
constexpr const char* privacyKey = "qms_user_privacy_agreed";
constexpr const char* loginTypeKey = "yyb_login_type";
constexpr const char* realNameKey = "qms_real_name_succeed";

constexpr float secondsUntilNextTry = 5;

// Tells clickedButtonAtIndex which alert was closed. None of the tags is 0, which stands there for
// no window.
enum AlertTag
{
    AlertMinorRestriction = 21,
    AlertTrialOver = 22,
    AlertPlain = 1000
};

/// What the publisher's service answers.
enum Response
{
    // The numbers arrive from Java as they are, so they can't be changed on this side alone. A
    // code that isn't listed passes through all three handlers without effect.
    UserReady = 0,
    LoginFailed = 1,
    LoginCancelled = 2,
    Initialized = 3,
    InitializationFailed = 4,
    LoggedOut = 5,
    LoggedIn = 7,
    PurchasePaidWithDetails = 8,
    PurchaseFailed = 9,
    PurchaseCancelled = 10,
    PurchasePaid = 11,
    PrivacyAgreed = 13,
    PrivacyRefused = 14,
    OpenUserCenter = 15,
    LoggedInOtherwise = 17,
    GuestTimeOver = 18,
    RealNameRequired = 19,
    RealNameDone = 20,
    MinorRestricted = 21,
    TrialOver = 22,
    OrderLeftPaid = 23,
    OrderLeftUnpaid = 24
};

// Null for a channel without a category, such as ChannelPublisher; setupProductInfo then leaves
// the app's category alone.
const char* getCategory(int channel)
{
    switch (channel)
    {
    case ChannelChina:
        return "qms.cn.android";
    case Channel360:
        return "qms.cn.360";
    case ChannelTencent:
        return "qms.cn.android.tencent";
    case ChannelBaidu:
        return "qms.cn.android.baidu";
    case ChannelXiaomi:
        return "qms.cn.android.xiaomi";
    case ChannelOppo:
        return "qms.cn.android.oppo";
    case ChannelVivo:
        return "qms.cn.android.vivo";
    case ChannelHuawei:
        return "qms.cn.android.huawei";
    default:
        return nullptr;
    }
}

void log(Zentik::LogSeverity severity, const std::string& line)
{
    getApp()->getDefaultLogger()->writeLog(severity, LogCategory::IAP, line.c_str());
}

/// Calls use(object) for a text that is a JSON object. False when it is something else.
template <class Use> bool readObject(const std::string& json, Use use)
{
    Zentik::CJSONReader reader;
    if (!reader.parse(json.data(), json.size()) || !reader.getRootDataObject()->isDictionary())
    {
        log(Zentik::LogError, "The publisher's answer is no document");
        return false;
    }
    // The object belongs to the reader and ends with it, so use has to copy whatever it wants to
    // keep.
    use(reader.getRootDataObject());
    return true;
}
}

QMSToraviService::QMSToraviService() = default;

QMSToraviService::~QMSToraviService() = default;

// The one place that chooses the platform's class. C++ callers and scripts see only the base type.
QMSToraviService* QMSToraviService::getInstance()
{
    static Zentik::Lasting<CQMSToraviServiceAndroid> service;
    return service.get();
}

// The update is scheduled first, so answers to the calls that follow are picked up. A log-in type
// stored by an earlier start wins; without one, the Chinese edition starts with LoginPublisher and
// any other channel with LoginChannel.
void QMSToraviService::initialize()
{
    startService();
    setupProductInfo();
    engine::UserDefaults* const defaults = engine::UserDefaults::instance();
    m_isPrivacyAgreed = defaults->getBool(privacyKey);
    const int usual = getChannelId() == ChannelChina ? LoginPublisher : LoginChannel;
    setLoginType(defaults->getInt(loginTypeKey, usual));
}

void QMSToraviService::setupProductInfo()
{
    const int channel = getChannelId();
    if (const char* const category = getCategory(channel))
        getApp()->getAppContext()->setAppCategory(category);
    log(Zentik::LogInfo, "The game comes from channel " + std::to_string(channel));
}

// Only a changed type is written, and it is flushed at once so that the next start finds it.
void QMSToraviService::setLoginType(int type)
{
    if (m_loginType == type)
        return;
    m_loginType = type;
    engine::UserDefaults::instance()->setInt(loginTypeKey, type);
    engine::UserDefaults::instance()->flush();
}

void QMSToraviService::startService()
{
    // Takes away an earlier schedule first, so a second start can't leave two updates running.
    stopService();
    engine::Director::instance()->getScheduler()->schedule({this, &QMSToraviService::onUpdateService}, 0);
}

void QMSToraviService::stopService()
{
    engine::Director::instance()->getScheduler()->unschedule({this, &QMSToraviService::onUpdateService});
}

// Answers

void QMSToraviService::addResponse(int code, bool success, const std::string& data)
{
    // Answers may come from any thread, so each access to the queue takes this lock. It is held
    // just for the queue itself and never while an answer is handled.
    const std::lock_guard lock(m_responseMutex);
    m_responses.push({code, success, data});
}

bool QMSToraviService::hasReponse()
{
    const std::lock_guard lock(m_responseMutex);
    return !m_responses.empty();
}

// Takes out the oldest answer, or leaves the arguments untouched when there is none. The test and
// the removal share one lock; a separate hasReponse before it could be out of date by the time of
// the removal.
bool QMSToraviService::getResponse(int& code, bool& success, std::string& data)
{
    const std::lock_guard lock(m_responseMutex);
    if (m_responses.empty())
        return false;
    code = m_responses.front().code;
    success = m_responses.front().success;
    data = std::move(m_responses.front().data);
    m_responses.pop();
    return true;
}

// Order verification comes first, then the answers in the order of their arrival. Since the lock
// is free while handle runs, an answer added meanwhile is still taken in the same update.
void QMSToraviService::onUpdateService(float)
{
    updateOrderVerification();
    QMSToraviSDKResponse response;
    while (getResponse(response.code, response.success, response.data))
        if (!handle(response))
            return;
}

// Says whether the update may go on to the next answer. handleOrder and handleIdentity give true
// for codes that aren't theirs, so an unknown code doesn't hold up the queue.
bool QMSToraviService::handle(const QMSToraviSDKResponse& response)
{
    CQMEventCenter* const events = getApp()->getEventCenter();
    switch (response.code)
    {
    case UserReady:
        m_isLoggingIn = false;
        parseChineseUser(getUserInfo());
        break;
    case LoginFailed:
        onLoginFailed(response.data);
        break;
    case LoginCancelled:
        m_isLoggingIn = false;
        events->sigUserAuth(false);
        break;
    case Initialized:
        m_isInitialized = true;
        logUserLogin(GlobalData::instance()->getLocalSnsId());
        break;
    case InitializationFailed:
        m_isInitialized = false;
        // The game may have started without a network. The log-in panel would wait for ever.
        engine::Director::instance()->getScheduler()->schedule({this, &QMSToraviService::prepare}, secondsUntilNextTry,
                                                               0);
        break;
    case LoggedOut:
        onLoggedOut();
        break;
    case LoggedIn:
        if (response.success)
            return onLoggedIn(true);
        // A failure counts only while a log-in is running. Otherwise there is nothing to end, and
        // the player sees no alert.
        if (m_isLoggingIn)
            onLoginFailed("");
        break;
    case LoggedInOtherwise:
        return onLoggedIn(false);
    case PrivacyAgreed:
        // The consent is stored before the signal goes out, so whoever reacts to it already finds
        // it set.
        setPrivacyAgreed(true, true);
        events->sigResponsePrivacy();
        break;
    case PrivacyRefused:
        events->sigResponsePrivacy();
        getApp()->getApplication()->shutdown();
        break;
    case OpenUserCenter:
        showUserCenter();
        break;
    default:
        return handleOrder(response) && handleIdentity(response);
    }
    return true;
}

bool QMSToraviService::handleOrder(const QMSToraviSDKResponse& response)
{
    switch (response.code)
    {
    // Two codes report a payment: this one wraps the order id in a JSON object, PurchasePaid sends
    // the bare id. Both lead to onOrderPaid.
    case PurchasePaidWithDetails:
    {
        const auto onRead = [this](Zentik::IDataObject* details) { onOrderPaid(details->getString("orderId", "")); };
        if (readObject(response.data, onRead))
            break;
        // Unreadable details name no order to go on with, so the purchase is ended here.
        endPurchase();
        return false;
    }
    case PurchasePaid:
        onOrderPaid(response.data);
        break;
    case PurchaseFailed:
    case PurchaseCancelled:
        endPurchase();
        if (response.code == PurchaseFailed)
            showPurchaseFailedTips(response.data);
        break;
    case OrderLeftPaid:
    case OrderLeftUnpaid:
        return takeOverOrder(response.data, response.code == OrderLeftPaid);
    default:
        break;
    }
    return true;
}

bool QMSToraviService::handleIdentity(const QMSToraviSDKResponse& response)
{
    switch (response.code)
    {
    case GuestTimeOver:
        return onGuestLimit();
    case RealNameRequired:
        return onRealNameRequired();
    case RealNameDone:
        setRealNameSucceed();
        break;
    case MinorRestricted:
        // Kept in a member because the alert may have to wait: without a farm scene the next call
        // shows nothing, and a later one still needs the reason.
        m_minorRestriction = response.data;
        checkAndShowMinorOnlineRestrictionAlert();
        break;
    case TrialOver:
        // The text says that the trial time is over and asks for real-name identification. Closing
        // the alert leads to onTrialTimeOutShowLogin by way of its tag.
        showQueuedAlert("试玩时间已结束，请完成账号实名认证。", AlertTrialOver);
        break;
    default:
        break;
    }
    return true;
}

// The account

bool QMSToraviService::readUser(const std::string& json)
{
    const int channel = getChannelId();
    const auto read = [&](Zentik::IDataObject* user)
    {
        m_user.isLoggedIn = true;
        m_user.channelName = user->getString("channel_name", "");
        m_user.channelId = user->getString("channel_id", "");
        m_user.channelToken = user->getString("channel_token", "");
        m_user.channelUid = user->getString("channel_uid", "");
        m_user.zkid = user->getString("zkid", "");
        m_user.sessionKey = user->getString("session_key", "");
        // On this channel the uid lies in a second JSON object, which "extra" holds as a text. If
        // that can't be read, the channel_uid from above stays and the log-in still counts.
        if (channel == Channel360)
            readObject(user->getString("extra", ""),
                       [this](Zentik::IDataObject* extra) { m_user.channelUid = extra->getString("id", ""); });
    };
    if (!readObject(json, read))
        return false;
    // For the Chinese edition itself the channel id follows from the log-in type. A guest gets
    // "me-trial" with the Android id as both uid and token, so guests are told apart by their
    // device alone.
    if (channel == ChannelChina && getLoginType() == LoginWeChat)
        m_user.channelId = "weixin";
    else if (channel == ChannelChina && getLoginType() == LoginPublisher)
    {
        m_user.channelId = "me-trial";
        m_user.channelUid = m_user.channelToken = getApp()->getDeviceContext()->getAndroidId();
    }
    return true;
}

void QMSToraviService::parseChineseUser(const std::string& json)
{
    // The log-in has ended, also with an account that can't be read: the panel gives its buttons back.
    getApp()->getEventCenter()->sigUserAuth(readUser(json));
}

// Unlike parseChineseUser, this signals success only: a text that can't be read leaves m_user as
// it was and the panel without a signal. The platform's one id serves as both channel id and uid.
void QMSToraviService::parseUser(const std::string& json)
{
    const auto read = [this](Zentik::IDataObject* user)
    {
        m_user.isLoggedIn = true;
        m_user.channelName = user->getString("sns_platform", "");
        m_user.channelId = m_user.channelUid = user->getString("sns_id", "");
        m_user.channelToken = user->getString("sns_access_token", "");
        m_user.zkid = user->getString("zkid", "");
        m_user.sessionKey = user->getString("session_key", "");
    };
    if (readObject(json, read))
        getApp()->getEventCenter()->sigUserAuth(true);
}

void QMSToraviService::parseHuaweiUser(const std::string& json)
{
    const auto read = [this](Zentik::IDataObject* user)
    {
        // This answer brings only a token and a uid, so the rest of an earlier account is cleared
        // first. Done inside the callback, the clearing is skipped when the text can't be read.
        m_user = {};
        m_user.isLoggedIn = true;
        m_user.channelToken = user->getString("access_token", "");
        m_user.channelUid = user->getString("uid", "");
    };
    if (readObject(json, read))
        getApp()->getEventCenter()->sigUserAuth(true);
}

// The flag is cleared before the signal, so that a new log-in started in reply isn't turned away
// by login. An empty reason gives a general text that asks the player to log in again.
void QMSToraviService::onLoginFailed(const std::string& reason)
{
    m_isLoggingIn = false;
    getApp()->getEventCenter()->sigUserAuth(false);
    showAlert(reason.empty() ? "登陆失败, 请重新登陆" : reason.c_str(), nullptr, nullptr, AlertPlain);
}

// firstWay tells LoggedIn from LoggedInOtherwise. Outside the Chinese edition the second way reads
// no account and enters the game with the m_user already there. An account that can't be read
// gives false, and the game isn't entered.
bool QMSToraviService::onLoggedIn(bool firstWay)
{
    m_isLoggingIn = false;
    if (firstWay || getChannelId() == ChannelChina)
    {
        if (!readUser(getUserInfo()))
        {
            getApp()->getEventCenter()->sigUserAuth(false);
            return false;
        }
        // Replaces the channel id that readUser chose by the stored log-in type: in the Chinese
        // edition the second way counts as WeChat.
        if (!firstWay)
            m_user.channelId = "weixin";
    }
    enterGame(true);
    return true;
}

void QMSToraviService::onLoggedOut()
{
    m_isLoggingIn = false;
    // Whoever logs in next gets neither this player's farm nor their goods, and may be of age. The publisher names paid
    // orders again.
    m_user = {};
    m_orders.clear();
    m_issueOrders.clear();
    m_currentOrderId.clear();
    m_isPurchasing = false;
    m_minorRestriction.clear();
    m_isGuestLimitPending = m_isRealNamePending = false;
    // A load still running is for the player who has left, so it is ended before the log-in scene
    // takes over.
    if (getApp()->getGameLoader())
        getApp()->forceEndLoad();
    getApp()->getAudioService()->stop();
    engine::Director::instance()->replaceScene(GameLoginLayer::scene(true));
}

// Clears what the last session left behind, sets the account manager up for the publisher's log-in
// and starts a session. The account settings come before startSession, so that the session begins
// with them. With reload a loading scene follows; without it the current scene stays.
void QMSToraviService::enterGame(bool reload)
{
    engine::LayoutReader::cleanCache();
    GlobalData::instance()->clearTempStoreData();
    CTaskService::instance()->setIsReloading(true);
    CGuideService::sharedInstance()->reset();

    CAccountManager* const accounts = controllers()->getAccountManager();
    accounts->setChannelAlias(CAccountManager::publisherAlias);
    // Reset before the set-up, so that the publisher's parameters don't mix with those of an
    // account used before.
    accounts->resetChannelParams();
    accounts->setupChannelParams(CAccountManager::publisherAlias);
    accounts->setForceReload(true);
    accounts->setUsing3rdPartyAccount(true);
    accounts->setAccountAPI("v1/third_party_login");

    GlobalData::instance()->setIsLoggedIn(true);
    getApp()->getSessionManager()->startSession();
    if (!reload)
        return;
    // One that runs for the player before, or waits for a log-in, would keep the new load from starting.
    if (getApp()->getGameLoader())
        getApp()->forceEndLoad();
    engine::Director::instance()->replaceScene(NewLoadingSceneV2::scene(true, false, false));
    CustomAppController::sharedInstance()->dealWithLoginIds();
}

void QMSToraviService::logUserInfoUpdate()
{
    const PlayerData* const player = GlobalData::instance()->getPlayerData();
    const VipData* const vip = player->getVipData();
    logUserInfoUpdateSdk(player->getSNSID(), player->getName(), vip ? vip->getVipLevel() : 0, player->getLevel(),
                         controllers()->getPromotionController()->getPurchasedTimes() > 0);
}

// The farm scene can already exist while a load runs, so both are asked.
bool QMSToraviService::isOnFarm()
{
    return GameScene::hasInstance() && !getApp()->isOnLoading();
}

// The rules for guests and minors. Their windows wait until no load runs.

bool QMSToraviService::isRealNameIdentified()
{
    // Kept in ServerStoredData and not in the device's defaults, where the privacy consent is. It
    // counts as false until setRealNameSucceed has run.
    return ServerStoredData::instance()->getBoolForKey(realNameKey, false);
}

void QMSToraviService::setRealNameSucceed()
{
    ServerStoredData::instance()->setBoolForKey(realNameKey, true);
}

// QQ, WeChat and LoginOther don't count as guests here. For the rest the limit is noted before
// anything else, so that during a load the early return leaves it for tryShowRealNameAuth. A
// player who is already identified gets no window and loses both pending flags.
bool QMSToraviService::onGuestLimit()
{
    const int type = getLoginType();
    if (type == LoginQQ || type == LoginWeChat || type == LoginOther)
        return false;
    log(Zentik::LogInfo, "The guest's time is over, log-in type " + std::to_string(type));
    m_isGuestLimitPending = true;
    if (getApp()->isOnLoading())
        return true;
    if (isRealNameIdentified())
    {
        m_isGuestLimitPending = m_isRealNamePending = false;
        return false;
    }
    showGuestLimitedWindow();
    m_isGuestLimitPending = false;
    return true;
}

// Waits for the farm and not just for the end of a load; until then the flag leaves the window to
// tryShowRealNameAuth. On the farm the flag is cleared before the identity check, so nothing stays
// pending for an identified player.
bool QMSToraviService::onRealNameRequired()
{
    m_isRealNamePending = true;
    if (!isOnFarm())
        return true;
    m_isRealNamePending = false;
    if (isRealNameIdentified())
        return false;
    showRealNameAuthWindow();
    return true;
}

// Makes up for windows that had to wait, at most one with each call. The guest limit goes first,
// and a real-name request pending beside it stays for the next call. Each flag is cleared as it is
// read, so one request doesn't open two windows.
void QMSToraviService::tryShowRealNameAuth()
{
    if (isRealNameIdentified())
        return log(Zentik::LogInfo, "Game account is already identified");
    if (std::exchange(m_isGuestLimitPending, false))
        return showGuestLimitedWindow();
    if (std::exchange(m_isRealNamePending, false) && GameScene::hasInstance())
        showRealNameAuthWindow();
}

// Needs the farm scene and a stored reason. The reason isn't cleared here, so a later call can
// show the alert again; logging out clears it.
void QMSToraviService::checkAndShowMinorOnlineRestrictionAlert()
{
    if (!GameScene::hasInstance() || m_minorRestriction.empty())
        return;
    const char* text = "防沉迷系统启动";
    // "1302" gets the text about hours in which minors can't play, "1303" and "1304" the one about
    // the day's playing time being used up. Any other code keeps the general text, that the
    // protection has started.
    if (m_minorRestriction == "1302")
        text = "抱歉，由于您未满18周岁，该时间段无法进行游戏哦！";
    else if (m_minorRestriction == "1303" || m_minorRestriction == "1304")
        text = "抱歉，由于您未满18周岁，今日已经达到最大游戏时间，请退出游戏，明天早上8点后再试哦！";
    showQueuedAlert(text, AlertMinorRestriction);
}

// With store false the consent holds for this run only, and the defaults keep their old value. An
// unchanged value returns early, so it isn't written whatever store says.
void QMSToraviService::setPrivacyAgreed(bool agreed, bool store)
{
    if (m_isPrivacyAgreed == agreed)
        return;
    m_isPrivacyAgreed = agreed;
    if (!store)
        return;
    engine::UserDefaults::instance()->setBool(privacyKey, agreed);
    engine::UserDefaults::instance()->flush();
}

// Scripts call this with 1 for consent or 2 for refusal; other numbers are ignored. A refusal is
// set before the game exits.
void QMSToraviService::privacyResponse(int type)
{
    constexpr int agreed = 1;
    constexpr int refused = 2;
    if (type != agreed && type != refused)
        return;
    setPrivacyAgreed(type == agreed, true);
    if (type == refused)
        QMUtils::exitGame();
}

// Alerts

void QMSToraviService::showAlert(const char* text, const char* button, const char* secondButton, int tag)
{
    QMAlertWindow::Show(tag, text, this, button ? button : "OK", secondButton);
}

// Puts the alert into the window queue with a very high priority instead of opening it directly.
// The tag has to be set before that, as clickedButtonAtIndex knows the alert only by it.
void QMSToraviService::showQueuedAlert(const char* text, int tag)
{
    constexpr int mostUrgent = 1000000000;
    QMAlertWindow* const window = QMAlertWindow::create(text, this, "OK", nullptr, nullptr, false, true);
    window->setTag(tag);
    controllers()->getNodeQueueManager()->pushNodeToQueue(window, BIGGER_ZORDER, mostUrgent);
}

// Runs the publisher's action that belongs to the closed alert; a plain alert has none. The queue
// is enabled again in every case, also for alerts that didn't come through it.
void QMSToraviService::clickedButtonAtIndex(int, QMAlertWindow* window)
{
    const int tag = window ? window->getTag() : 0;
    if (tag == AlertMinorRestriction)
        onMinorOnlineRestrictionsCloseGame();
    else if (tag == AlertTrialOver)
        onTrialTimeOutShowLogin();
    controllers()->getNodeQueueManager()->enableCheckNode();
}

// Registers the class for scripts while the program's statics are set up. privacyResponse needs
// the object that getInstance gives; the two reporting calls are bound as functions and need none.
static const auto binding = engine::ScriptClass<QMSToraviService, engine::Object>("Game", "QMSToraviService")
                                .function("getInstance", &QMSToraviService::getInstance)
                                .method("privacyResponse", &QMSToraviService::privacyResponse)
                                .function("traceHttp", &QMSToraviService::traceHttp)
                                .function("rumLogEvent", &QMSToraviService::rumLogEvent);
