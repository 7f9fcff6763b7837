/*
 * Turns an error into a box of the device, an alert of the game or the end of a load, and carries
 * out the button the player presses. onError logs and tracks it, breaks off a visit and passes it
 * on by category; the handlers then mostly end in showMessageBox, showAlert or showNetErrorAlert.
 * The tables boxes and alerts tie a code to texts, captions and functions. That code is also the
 * tag of the window, so the answer finds the same row again. m_messageBoxes and the online alert
 * flag in GlobalData keep a question from being put twice.
 */
#include "Game/Session/Application/CQMErrorHandler.h"

#include "Engine/Files/UserDefaults.h"
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Framework/Engine/CFrameworkObjectFactory.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Island/CSecondFarmController.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Fishing/Scene/CFishingLoadingLayer.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Session/Application/CAccountManager.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/Loader/QMGameLoader.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Game/Session/GameState/ServerTime.h"
#include "Game/Settings/AppUpdate/CUpdateGiftController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/CError.h"
#include "Library/Debugging/Logging.h"
#include "Library/Platform/IApplication.h"
#include "Library/Tracking/CTrackingService.h"
#include "Library/Util/CEncoding.h"
#include "Library/Util/Text.h"

#include <algorithm>
#include <sstream>
#include <string_view>
#include <utility>

using Zentik::localized;

namespace
{
// onUserDataError finds the fishing layer in GameScene by this tag, so it must be the one the
// layer is added with.
constexpr int fishingLoadingLayerTag = 9876;
// Compared with the stored need_reload_times: at 1 the alert has one button, from 2 on it also
// offers the help page.
constexpr int reloadsBeforeHelp = 2;

QMGameStateManager* actions()
{
    return QMGameStateManager::sharedManager();
}

// What the buttons do

void nothing() {}

void exitGame()
{
    QMUtils::maintainAlert();
}

void shutDown()
{
    getApp()->getApplication()->shutdown();
}

void openHelp()
{
    getApp()->getApplication()->openURL(CQMErrorHandler::instance()->getHelpURL().c_str());
}

// onMessageBoxClosed has freed the tag before this runs, so the new load can put up the same box
// if the update is still needed.
void openStore()
{
    getApp()->getApplication()->openURL(GlobalData::instance()->getConfigData()->getAppPageLink().c_str());
    getApp()->restartLoad();
}

/// From its beginning: what came before the failed step may be the reason.
void restartLoad()
{
    getApp()->restartLoad();
}

void repeatLoadStep()
{
    // Set before the step starts again, so that the step already finds it.
    controllers()->getAccountManager()->setForceReload(true);
    // The Ref holds the loader while it restarts, even if the application lets go of it meanwhile.
    if (const engine::Ref<QMGameLoader> loader = getApp()->getGameLoader())
        loader->restartCurrentStep();
}

void startAnew()
{
    getApp()->startAnew();
}

void saveAndReload()
{
    // A load that is under way is left to finish.
    if (getApp()->isOnLoading())
        return;
    actions()->postActions(true);
    // The load saves what has failed. Where none can begin, as in the guide, it is tried again at once.
    if (!getApp()->startLightLoad(false))
        actions()->postNow();
}

/// The player waits for the answer: the server may refuse these actions, and then all that came after them is lost.
void saveAgain()
{
    actions()->setIsDelayPost(true);
    // Cleared before the post. The loading screen below waits for getCanPlay, and an old true
    // would end the wait before the server has answered.
    actions()->setCanPlay(false);
    actions()->postNow();
    if (getApp()->getGameLoader())
        getApp()->restartLoad();
    else if (GlobalData::instance()->getConfigData()->getDisablePlayWhenNetError())
        CLoadingScreen::showUntil([] { return actions()->getCanPlay(); });
}

void reloadWithNewTime()
{
    // Else it would be refused again after the load.
    forgetServerTime();
    if (!getApp()->isOnLoading())
        getApp()->startLightLoad(false);
}

// A game loader starts over from its first step, and any other load is left alone. Only on the
// idle farm are the layers closed and the actions saved before a light load.
void reload()
{
    if (getApp()->getGameLoader())
        return getApp()->restartLoad();
    if (getApp()->isOnLoading())
        return;
    GameScene::sharedInstance()->closeAllLayers();
    GameScene::sharedInstance()->unregisterAllLayer();
    saveAndReload();
}

struct Button
{
    // showMessageBox passes it through localized, while the alerts hand it on as it stands.
    const char* caption;
    // Null together with the caption when a notice has no second button.
    void (*press)();
};

/// What the player reads of an error and can do about it.
struct Notice
{
    int error; ///< also the tag of its window
    // Among the alerts a null also marks the windows of network errors. clickedButtonAtIndex tells
    // them by it, so a row that is given a text no longer resets the online alert flag.
    const char* text;
    Button first;
    Button second{};
};

// The texts that are missing here come from the server or the scripts.

constexpr int anyOther = 0;

/// The device's own boxes, which also show where the game draws nothing.
constexpr Notice boxes[] = {
    {ErrorCode::Maintenance, nullptr, {"OK", exitGame}},
    {ErrorCode::UpdateNeeded, nullptr, {"updateNow", openStore}},
    {ErrorCode::LoggedInElsewhere, "multi_login_error", {"relogin", exitGame}},
    // The farm could not be loaded
    {anyOther, nullptr, {"server_error_button_forum", exitGame}, {"Load_issue_button", restartLoad}}};

// showAlert takes its texts from here. For a network error only the first caption is read, as
// showNetErrorAlert gets its text from describe.
constexpr Notice alerts[] = {
    {ErrorCode::ConfigurationUpdated,
     "alert_on_config_has_update",
     {"alert_on_config_has_update_ok", saveAndReload},
     {"alert_on_config_has_update_later", nothing}},
    {ErrorCode::ReloadNeeded, "alert_on_need_reload", {"OK", shutDown}, {"force_update_contact_us", openHelp}},
    {ErrorCode::Cheating, "cheaters_loadingPop", {"OK", nothing}},
    {ErrorCode::StartAnew, nullptr, {"RETRY", startAnew}},
    {ErrorCode::LoadStepFailed, nullptr, {"RETRY", repeatLoadStep}},
    {ErrorCode::SavingFailed, nullptr, {"RETRY", saveAgain}},
    {ErrorCode::Refused, nullptr, {"btn_on_get_error_when_save_state", saveAndReload}},
    {ErrorCode::FarmIsOld, nullptr, {"RETRY", reloadWithNewTime}},
    {anyOther, nullptr, {"RETRY", reload}}};

/// The last one stands for all that are not in the list.
template <size_t N> const Notice& find(const Notice (&notices)[N], int error)
{
    // The search stops before the last row, and when nothing matches it returns exactly that end,
    // which is the last row. The row with anyOther must therefore stay last, and a new one goes
    // above it. A box with tag 0 gets it in the same way.
    return *std::find_if(std::begin(notices), std::end(notices) - 1,
                         [=](const Notice& notice) { return notice.error == error; });
}

bool isDetail(const Zentik::CError& error, const char* name, const char* value)
{
    return Zentik::isStringEqual(error.getValue(name), value);
}

void reportToCrashHandler(const std::string& message)
{
    getApp()->getCrashHandler()->reportCrashDebugMessage(LogCategory::CrashDebug, "%s", message.c_str());
}

/// To another place than the player's home.
bool leadsElsewhere(const QMGameLoader* loader)
{
    // No loader counts as not leading elsewhere, so callers may pass getGameLoader() unchecked.
    return loader && loader->getType() != GameLoadTypeNormal && loader->getType() != GameLoadTypeLight;
}

/// What matters more than the fault itself is what it has broken off.
int chooseNotice(const Zentik::CError& error)
{
    // The order decides. Starting anew comes before everything, and a failed save before the load
    // it happened in. During a normal load any other code becomes LoadStepFailed, so even Refused
    // then offers to repeat the step; without such a load Refused keeps its own row.
    if (error.getErrorCode() == ErrorCode::StartAnew)
        return ErrorCode::StartAnew;
    if (isDetail(error, "request_type", "saveState"))
        return ErrorCode::SavingFailed;
    const QMGameLoader* const loader = getApp()->getGameLoader();
    return loader && loader->getType() == GameLoadTypeNormal ? ErrorCode::LoadStepFailed : error.getErrorCode();
}

/// What the scripts say about the error, else its number alone.
std::string describe(const Zentik::CError& error)
{
    const std::string& farmId = GlobalData::instance()->getPlayerData()->getDisplayId();
    // The scripts get the farm's display id along with the code, so that their text can name both.
    const std::string message =
        CLuaHelper::askText("common/util.lua", "GetErrorCodeMsg", {error.getErrorCode(), farmId});
    if (!message.empty())
        return message;
    return getApp()->getLocalizationManager()->getStringWithInt("ALERT_INTERNET_ERROR_CODE", error.getErrorCode());
}

/// The sentence, and what the support asks for, such as the error's number: that follows after an empty line.
std::pair<std::string, std::string> splitDescription(const std::string& message)
{
    constexpr std::string_view emptyLine = "\n\n";
    // "Failed\n\n42" has its empty line at 6 and gives "Failed" and, from 8 on, "42". Without an
    // empty line, end is npos: the first part is the whole message and the second is empty.
    const size_t end = message.find(emptyLine);
    return {message.substr(0, end), end == message.npos ? "" : message.substr(end + emptyLine.size())};
}
}

CQMErrorHandler* CQMErrorHandler::instance()
{
    return dynamic_cast<CQMErrorHandler*>(getApp()->getErrorHandler());
}

void CQMErrorHandler::onError(Zentik::CError* error)
{
    if (!error)
        return;
    const int category = error->getCategory();
    // Errors of the User category are messages to the player, so they are neither logged nor
    // tracked here.
    if (category != LogCategory::User)
    {
        std::stringstream description;
        error->writeTo(description);
        getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogError, category, "%s", description.str().c_str());
        getApp()->getTrackingService()->fire(error, 1);
    }

    // The player is back on the farm before anything is asked.
    const bool wasVisit =
        isDetail(*error, "sub_category", "loading") && controllers()->getNeighborController()->abandonVisit();
    // After a broken visit there is nothing left to retry, so a plain message is enough. User
    // errors and refused actions still go to their handlers below, because they need buttons that
    // do something.
    if (wasVisit && category != LogCategory::User && error->getErrorCode() != ErrorCode::Refused)
    {
        const auto [sentence, details] = splitDescription(describe(*error));
        // There is no delegate, so pressing OK doesn't reach clickedButtonAtIndex.
        QMAlertWindow::Show(0, sentence.c_str(), nullptr, "OK")->addExtraMsg(details.c_str(), true);
    }
    else if (category == LogCategory::User)
        onUserError(error);
    else if (category == LogCategory::Network)
        onNetError(error);
    else if (category == LogCategory::Resource || category == LogCategory::UserData)
        onUserDataError(error);
    else
        CErrorHandler::onError(error);
}

// Maintenance, an update and a login elsewhere use the device's boxes; the others use the game's
// alerts. The error must not be null, which onError has made sure of.
void CQMErrorHandler::onUserError(Zentik::CError* error)
{
    const int code = error->getErrorCode();
    switch (code)
    {
    case ErrorCode::Maintenance:
        // Title and text come with the error, as the row in boxes has no text of its own.
        return showMessageBox(error->getValue("title"), error->getMessage(), code);
    case ErrorCode::UpdateNeeded:
        return showMessageBox(nullptr, controllers()->getUpdatingGiftController()->announceUpdate().c_str(), code);
    case ErrorCode::LoggedInElsewhere:
        return showMessageBox(nullptr, nullptr, code);
    case ErrorCode::ConfigurationUpdated:
        return onConfigurationUpdated();
    case ErrorCode::ReloadNeeded:
        return showAlert(code, engine::UserDefaults::instance()->getInt("need_reload_times") >= reloadsBeforeHelp);
    case ErrorCode::Cheating:
        return showAlert(code, false);
    default:
        // A code without a case is treated like a network error, and chooseNotice then picks its
        // buttons.
        return onNetError(error);
    }
}

void CQMErrorHandler::showAlert(int code, bool hasSecondButton)
{
    // A child of the scene with this code as its tag means that the same question is still open.
    const engine::Scene* const scene = engine::Director::instance()->getRunningScene();
    if (scene && scene->childByTag(code))
        return;
    const Notice& notice = find(alerts, code);
    // A null caption leaves the second button out, though its row in alerts may have one.
    QMAlertWindow::Show(code, localized(notice.text), this, notice.first.caption, nullptr,
                        hasSecondButton ? notice.second.caption : nullptr);
}

/// Offers a reload where it disturbs nothing.
void CQMErrorHandler::onConfigurationUpdated()
{
    GlobalData* const session = GlobalData::instance();
    // It stays silent without a scene, with the alert switched off in the configuration, at the
    // fishing place, at a neighbour's and during a load.
    if (!engine::Director::instance()->getRunningScene() || !session->getConfigData()->getEnableLightLoadAlert() ||
        controllers()->getFishingController()->getContext()->getIsInFishingScene() || session->isNeighbor() ||
        getApp()->getGameLoader())
        return;

    const auto now = static_cast<int>(QMGameStateController::getServerTime());
    // "Later" is offered only until the next alert time. If that is 1000, the player can still put
    // it off at 999, but at 1000 the reload is the only button. When no reload is asked for, just
    // the time is noted.
    if (session->getReloadWhileConfigUpdate())
        showAlert(ErrorCode::ConfigurationUpdated, now < session->getNextConfigAlertTs());
    else
        session->setLastConfigAlertTs(now);
}

bool CQMErrorHandler::isNetErrorAlertUp() const
{
    // The flag alone isn't enough, since it stays set when the window disappears with its scene.
    // The window must still be running, or its text must be on the way.
    return GlobalData::instance()->getIsOnlineAlertShow() &&
           (m_isNetErrorAlertComing || (m_netErrorAlert && m_netErrorAlert->isRunning()));
}

void CQMErrorHandler::onNetError(Zentik::CError* error)
{
    GlobalData* const session = GlobalData::instance();
    if (!error)
        return;
    // Its button must answer, also when a load has switched the touches off since.
    if (isNetErrorAlertUp())
        return engine::Director::instance()->getTouchDispatcher()->setDispatchEvents(true);
    // Outside a load, a failed message count is not worth a window. onError has logged it by then.
    if (isDetail(*error, "request_type", "getMessageCount") && !isDetail(*error, "sub_category", "loading"))
        return;

    // Both flags are set before the scripts are asked for the text. If that call raises another
    // network error, isNetErrorAlertUp is already true and the inner call returns instead of
    // opening a second window.
    session->setIsOnlineAlertShow(true);
    m_isNetErrorAlertComing = true;
    const std::string message = describe(*error);
    m_isNetErrorAlertComing = false;
    const int code = chooseNotice(*error);
    // If nothing could hold the window, the flag is taken back, so that the next error can try
    // again.
    if (showNetErrorAlert(message, code))
        reportToCrashHandler("net error alert shown, and tag is " + std::to_string(code));
    else
        session->setIsOnlineAlertShow(false);
}

/// Between two scenes it stands in the layer over all of them. Its cross leads home.
bool CQMErrorHandler::showNetErrorAlert(const std::string& message, int code)
{
    engine::Node* parent = engine::Director::instance()->getRunningScene();
    if (!parent)
    {
        reportToCrashHandler("showNetErrorAlert: there is no running scene");
        parent = engine::Director::instance()->getConstantLayer();
    }
    if (!parent)
    {
        reportToCrashHandler("can NOT add alert window in GameController::showNetErrorAlert");
        return false;
    }
    const auto [sentence, details] = splitDescription(message);
    // The cross appears only during a load to another place, where clickedButtonAtIndex can answer
    // it with the way home.
    QMAlertWindow* const window = QMAlertWindow::create(sentence.c_str(), this, find(alerts, code).first.caption,
                                                        leadsElsewhere(getApp()->getGameLoader()) ? "cancel" : nullptr);
    window->addExtraMsg(details.c_str(), true);
    // The code becomes the tag, by which clickedButtonAtIndex finds the row again.
    parent->addChild(window, BIGGER_ZORDER, code);
    // Held weakly: the window belongs to its parent and may go with it, which isNetErrorAlertUp
    // then notices.
    m_netErrorAlert = window;
    return true;
}

// Outside a load this is a network error like others. Within one, the place the load leads to
// decides: fishing and the second farm are told of the failure and deal with it themselves, other
// places get the alert, and the player's own farm gets the device's box.
void CQMErrorHandler::onUserDataError(Zentik::CError* error)
{
    if (!error)
        return;
    if (!isDetail(*error, "sub_category", "loading"))
        return onNetError(error);

    const QMGameLoader* const loader = getApp()->getGameLoader();
    // The load has ended in the meantime, so there is nothing left to report.
    if (!loader)
        return;
    if (loader->getType() == GameLoadTypeFishing)
    {
        engine::Node* const layer = GameScene::sharedInstance()->childByTag(fishingLoadingLayerTag);
        // The layer may be gone or be of another type; the cast gives null for both, and nothing
        // happens.
        if (auto* const fishing = dynamic_cast<CFishingLoadingLayer*>(layer))
            fishing->onLoadingFailed();
    }
    else if (loader->getType() == GameLoadTypeSecondFarm)
        controllers()->getSecondFarmController()->onLoadingFinished(false);
    else if (leadsElsewhere(loader))
        onNetError(error);
    else
        showLoadingFailedMessageBox(error);
}

void CQMErrorHandler::reset()
{
    GlobalData::instance()->setIsOnlineAlertShow(false);
}

void CQMErrorHandler::showMessageBox(const char* title, const char* message, int tag)
{
    // insert reports false when the tag is already waiting. onMessageBoxClosed and
    // onMessageBoxesGone take tags out again; a tag left behind would suppress its box from then
    // on.
    if (!m_messageBoxes.insert(tag).second)
        return;
    const Notice& notice = find(boxes, tag);
    const auto box = engine::Ref<Zentik::IMessageBox>::adopt(getApp()->getFrameworkFactory()->createMessageBox());
    // The row's own text wins over the message. The tag goes along and comes back in
    // onMessageBoxClosed.
    box->show(title, notice.text ? localized(notice.text) : message, localized(notice.first.caption),
              notice.second.caption ? localized(notice.second.caption) : nullptr, nullptr, tag, nullptr, this);
}

void CQMErrorHandler::showLoadingFailedMessageBox(Zentik::CError* error)
{
    std::string message =
        getApp()->getLocalizationManager()->getStringWithInt("ALERT_INTERNET_ERROR_CODE", error->getErrorCode());
    // Then that is the likely reason, and the number alone would send the player after the network.
    if (QMUtils::isDeviceNearlyFull())
        message += std::string("\n") + localized("alert_when_disk_space_not_engough");
    // The tag anyOther leads to the last row of boxes, with the forum and the new load.
    showMessageBox(nullptr, message.c_str(), anyOther);
}

void CQMErrorHandler::onMessageBoxesGone()
{
    // The set is emptied in the same step as it is tested. Otherwise the new load could not show a
    // box whose tag was still listed. With no box waiting, no load is disturbed.
    if (!std::exchange(m_messageBoxes, {}).empty())
        getApp()->restartLoad();
}

void CQMErrorHandler::onMessageBoxClosed(char button, int tag, void*)
{
    // Erased before the button acts, because its action may lead to the same box again.
    m_messageBoxes.erase(tag);
    // Any button other than 0 is the second one, if the row has an action for it; else the first
    // acts. A box with one button thus works whatever number it reports.
    const Notice& notice = find(boxes, tag);
    (button && notice.second.press ? notice.second : notice.first).press();
}

void CQMErrorHandler::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    const int tag = window ? window->getTag() : anyOther;
    const Notice& notice = find(alerts, tag);
    // These are the rows without a text, the last one included.
    const bool isNetError = !notice.text;
    // Done before the action, so that an error which the action causes is shown.
    if (isNetError)
        reset();
    // On the way to another place, the cross and a refusal both end the trip, whatever action the
    // row has.
    if (isNetError && leadsElsewhere(getApp()->getGameLoader()) &&
        (index == AlertButtonClose || tag == ErrorCode::Refused))
        return getApp()->returnHome();
    (index == AlertButtonRight ? notice.second : notice.first).press();
}

std::string CQMErrorHandler::getHelpURL() const
{
    const GlobalData* const session = GlobalData::instance();
    if (session->getConfigData()->getHelpShiftEnabled())
        return localized("forumlead_settingpanel_differentlanguage");

    constexpr const char* hostKey = "setting_help_url";
    std::string url = localized(hostKey);
    // Getting the key itself back means there is no translation, so the built-in address is used,
    // as for an empty one.
    if (url.empty() || url == hostKey)
        url = HELP_URL;

    std::string model;
    std::string system;
    QMUtils::getDeviceModel(model);
    QMUtils::getDeviceVersion(system);
    const PlayerData* const player = session->getPlayerData();
    // The names carry their own separators. The first begins with "?", so it must stay first, and
    // the others with "&".
    const std::pair<const char*, std::string> facts[] = {
        {"?game=farm_mobile&lang=", getApp()->getLocalizationManager()->getCurrentLanguage()},
        {"&farmid=", player->getDisplayId()},
        {"&uname=", player->getName()},
        {"&snsid=", player->getUid()},
        {"&device=2&device_model=", model},
        {"&system_version=", system},
        {"&app_version=", getApp()->getAppContext()->getAppVersion()},
        {"&product_id=", getApp()->getAppContext()->getAppCategory()}};
    // Only the values are encoded. A player's name with "&" in it would otherwise begin a new
    // parameter.
    for (const auto& [name, value] : facts)
        url += name + Zentik::urlEncode(value);
    return url;
}
