#include "Game/Session/Application/CQMErrorHandler.h"

#include "Engine/Files/UserDefaults.h"
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Scheduler.h"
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
#include "Game/Session/WebService/InitData/ParseHelper.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/CError.h"
#include "Library/Debugging/Logging.h"
#include "Library/Platform/IApplication.h"
#include "Library/Tracking/CTrackingService.h"
#include "Library/Util/CEncoding.h"
#include "Library/Util/Text.h"

#include <sstream>

using Zentik::localized;

namespace
{
/// The alerts of a UserError carry its number as their tag. None is lower than this.
constexpr int firstUserError = -1000;

constexpr int fishingLoadingLayerTag = 9876;
constexpr int reloadsBeforeHelp = 2;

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
    return loader && loader->getType() != GameLoadTypeNormal && loader->getType() != GameLoadTypeLight;
}

void saveAndReload()
{
    if (getApp()->isOnLoading())
        return;
    QMGameStateManager* const actions = QMGameStateManager::sharedManager();
    actions->postActions(true);
    // The load saves what has failed. Where none can begin, as in the guide, it is tried again at once.
    if (!getApp()->startLightLoad(false))
        actions->postNow();
}

/// What the scripts say about the error, else its number alone.
std::string describe(const Zentik::CError& error)
{
    const std::string& farmId = GlobalData::instance()->getPlayerData()->getDisplayId();
    const std::string message =
        CLuaHelper::askText("common/util.lua", "GetErrorCodeMsg", {error.getErrorCode(), farmId});
    if (!message.empty())
        return message;
    return getApp()->getLocalizationManager()->getStringWithInt("ALERT_INTERNET_ERROR_CODE", error.getErrorCode());
}
}

CQMErrorHandler::~CQMErrorHandler()
{
    engine::Director::instance()->getScheduler()->unscheduleAll(this);
}

void CQMErrorHandler::onError(Zentik::CError* error)
{
    if (!error)
        return;
    const int category = error->getCategory();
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
    if (wasVisit && category != LogCategory::User && error->getErrorCode() != ErrorCode::Refused)
        QMAlertWindow::Show(0, describe(*error).c_str(), nullptr, "OK");
    else if (category == LogCategory::User)
        onUserError(error);
    else if (category == LogCategory::Network)
        onNetError(error);
    else if (category == LogCategory::Resource || category == LogCategory::UserData)
        onUserDataError(error);
    else
        CErrorHandler::onError(error);
}

void CQMErrorHandler::onUserError(Zentik::CError* error)
{
    switch (error->getErrorCode())
    {
    case ErrorCode::Maintenance:
        return showMessageBox(error->getValue("title"), error->getMessage(), localized("OK"), nullptr,
                              ErrorCode::Maintenance);
    case ErrorCode::UpdateNeeded:
        return showMessageBox(nullptr, localized("NEW_UPDATE"), localized("updateNow"), nullptr,
                              ErrorCode::UpdateNeeded);
    case ErrorCode::LoggedInElsewhere:
        return showMessageBox(nullptr, localized("multi_login_error"), localized("relogin"), nullptr,
                              ErrorCode::LoggedInElsewhere);
    case ErrorCode::ConfigurationUpdated:
        return onConfigurationUpdated();
    case ErrorCode::ReloadNeeded:
    {
        const int reloads = engine::UserDefaults::instance()->getInt("need_reload_times");
        const char* const help = reloads >= reloadsBeforeHelp ? "force_update_contact_us" : nullptr;
        return showAlert(ErrorCode::ReloadNeeded, localized("alert_on_need_reload"), "OK", help);
    }
    case ErrorCode::Cheating:
        return showAlert(ErrorCode::Cheating, localized("cheaters_loadingPop"), "OK");
    default:
        return onNetError(error);
    }
}

void CQMErrorHandler::showAlert(int tag, const char* message, const char* caption1, const char* caption3)
{
    const engine::Scene* const scene = engine::Director::instance()->getRunningScene();
    if (!scene || !scene->childByTag(tag))
        QMAlertWindow::Show(tag, message, this, caption1, nullptr, caption3);
}

/// Offers a reload where it disturbs nothing.
void CQMErrorHandler::onConfigurationUpdated()
{
    GlobalData* const session = GlobalData::instance();
    const engine::Scene* const scene = engine::Director::instance()->getRunningScene();
    if (!scene || !session->getConfigData()->getEnableLightLoadAlert() ||
        scene->childByTag(ErrorCode::ConfigurationUpdated) ||
        controllers()->getFishingController()->getContext()->getIsInFishingScene() || session->isNeighbor() ||
        getApp()->getGameLoader())
        return;

    const auto now = static_cast<int>(QMGameStateController::getServerTime());
    if (!session->getReloadWhileConfigUpdate())
        return session->setLastConfigAlertTs(now);
    QMAlertWindow::Show(ErrorCode::ConfigurationUpdated, localized("alert_on_config_has_update"), this,
                        "alert_on_config_has_update_ok", nullptr,
                        now < session->getNextConfigAlertTs() ? "alert_on_config_has_update_later" : nullptr);
}

bool CQMErrorHandler::isNetErrorAlertUp() const
{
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
    if (isDetail(*error, "request_type", "getMessageCount") && !isDetail(*error, "sub_category", "loading"))
        return;

    session->setIsOnlineAlertShow(true);
    m_isNetErrorAlertComing = true;
    const std::string message = describe(*error);
    m_isNetErrorAlertComing = false;
    const QMGameLoader* const loader = getApp()->getGameLoader();
    if (loader && loader->getType() == GameLoadTypeNormal && error->getErrorCode() != ErrorCode::StartAnew)
        error->setErrorCode(ErrorCode::LoadStepFailed);

    const int code = error->getErrorCode();
    const bool isSaving = isDetail(*error, "request_type", "saveState") && code != ErrorCode::StartAnew;
    const char* const button = code == ErrorCode::Refused ? "btn_on_get_error_when_save_state" : "RETRY";
    if (!showNetErrorAlert(message, button, isSaving ? ErrorCode::SavingFailed : code))
    {
        session->setIsOnlineAlertShow(false);
        return;
    }
    engine::Director::instance()->getScheduler()->schedule({this, &CQMErrorHandler::schedulePlay}, 1, 0);
    reportToCrashHandler("net error alert shown, and tag is " + std::to_string(code));
}

/// Between two scenes it stands in the layer over all of them. Its cross leads home.
bool CQMErrorHandler::showNetErrorAlert(const std::string& message, const char* button, int tag)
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
    QMAlertWindow* const window = QMAlertWindow::create(message.c_str(), this, button,
                                                        leadsElsewhere(getApp()->getGameLoader()) ? "cancel" : nullptr);
    parent->addChild(window, BIGGER_ZORDER, tag);
    m_netErrorAlert = window;
    return true;
}

void CQMErrorHandler::onUserDataError(Zentik::CError* error)
{
    if (!error)
        return;
    if (!isDetail(*error, "sub_category", "loading"))
        return onNetError(error);

    const QMGameLoader* const loader = getApp()->getGameLoader();
    if (!loader)
        return;
    if (loader->getType() == GameLoadTypeFishing)
    {
        engine::Node* const layer = GameScene::sharedInstance()->childByTag(fishingLoadingLayerTag);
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

void CQMErrorHandler::showMessageBox(const char* title, const char* message, const char* button1, const char* button2,
                                     int tag)
{
    if (!m_messageBoxes.insert(tag).second)
        return;
    const auto box = engine::Ref<Zentik::IMessageBox>::adopt(getApp()->getFrameworkFactory()->createMessageBox());
    box->show(title, message, button1, button2, nullptr, tag, nullptr, this);
}

void CQMErrorHandler::showLoadingFailedMessageBox(Zentik::CError* error)
{
    std::string message =
        getApp()->getLocalizationManager()->getStringWithInt("ALERT_INTERNET_ERROR_CODE", error->getErrorCode());
    // Then that is the likely reason, and the number alone would send the player after the network.
    if (QMUtils::isDeviceNearlyFull())
        message += std::string("\n") + localized("alert_when_disk_space_not_engough");
    showMessageBox(nullptr, message.c_str(), localized("server_error_button_forum"), localized("Load_issue_button"), 0);
}

void CQMErrorHandler::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    const int tag = window ? window->getTag() : 0;
    const bool isConfirmed = index == AlertButtonOk || index == AlertButtonLeft;
    switch (tag)
    {
    case ErrorCode::Cheating:
        return;
    case ErrorCode::ReloadNeeded:
        if (isConfirmed)
            getApp()->getApplication()->shutdown();
        else if (index == AlertButtonRight)
            getApp()->getApplication()->openURL(getHelpURL().c_str());
        return;
    case ErrorCode::ConfigurationUpdated:
        if (isConfirmed)
            saveAndReload();
        return;
    default:
        clickedButtonAtIndexForNetError(tag, index);
    }
}

void CQMErrorHandler::clickedButtonAtIndexForNetError(int tag, int index)
{
    reset();
    QMGameStateManager* const actions = QMGameStateManager::sharedManager();
    const engine::Ref<QMGameLoader> loader = getApp()->getGameLoader();
    if (leadsElsewhere(loader) && (index == AlertButtonClose || tag == ErrorCode::Refused))
        return getApp()->returnHome();
    switch (tag)
    {
    case ErrorCode::StartAnew:
        return getApp()->startAnew();
    case ErrorCode::SavingFailed:
        actions->setIsDelayPost(true);
        actions->setCanPlay(false);
        if (index != AlertButtonOk)
            return;
        actions->postNow();
        return getApp()->restartLoad();
    case ErrorCode::LoadStepFailed:
        controllers()->getAccountManager()->setForceReload(true);
        if (loader)
            loader->restartCurrentStep();
        return;
    case ErrorCode::Refused:
        return saveAndReload();
    case ErrorCode::FarmIsOld:
        // Else it would be refused again after the load.
        forgetServerTime();
        if (!getApp()->isOnLoading())
            getApp()->startLightLoad(false);
        return;
    default:
        if (index != AlertButtonOk)
            return;
        if (loader)
            return getApp()->restartLoad();
        if (getApp()->isOnLoading())
            return;
        GameScene::sharedInstance()->closeAllLayers();
        GameScene::sharedInstance()->unregisterAllLayer();
        saveAndReload();
    }
}

void CQMErrorHandler::onMessageBoxClosed(char button, int tag, void*)
{
    m_messageBoxes.erase(tag);
    if (tag >= firstUserError && tag <= ErrorCode::LoggedInElsewhere)
        return onMessageBoxClosedForUserError(button, tag);
    if (button == 0)
        return exitGame();
    // From its beginning: what came before the failed step may be the reason.
    getApp()->restartLoad();
}

void CQMErrorHandler::onMessageBoxClosedForUserError(char button, int tag)
{
    if (tag == ErrorCode::Maintenance || (tag == ErrorCode::LoggedInElsewhere && button == 0))
        exitGame();
    if (tag != ErrorCode::UpdateNeeded)
        return;
    getApp()->getApplication()->openURL(GlobalData::instance()->getConfigData()->getAppPageLink().c_str());
    getApp()->restartLoad();
}

void CQMErrorHandler::schedulePlay(float)
{
    QMGameStateManager::sharedManager()->setCanPlay(true);
}

std::string CQMErrorHandler::getHelpURL() const
{
    const GlobalData* const session = GlobalData::instance();
    if (session->getConfigData()->getHelpShiftEnabled())
        return localized("forumlead_settingpanel_differentlanguage");

    constexpr const char* hostKey = "setting_help_url";
    std::string url = localized(hostKey);
    if (url.empty() || url == hostKey)
        url = HELP_URL;

    std::string model;
    std::string system;
    QMUtils::getDeviceModel(model);
    QMUtils::getDeviceVersion(system);
    const PlayerData* const player = session->getPlayerData();
    const std::pair<const char*, std::string> facts[] = {
        {"?game=farm_mobile&lang=", getApp()->getLocalizationManager()->getCurrentLanguage()},
        {"&farmid=", player->getDisplayId()},
        {"&uname=", player->getName()},
        {"&snsid=", player->getUid()},
        {"&device=2&device_model=", model},
        {"&system_version=", system},
        {"&app_version=", getApp()->getAppContext()->getAppVersion()},
        {"&product_id=", getApp()->getAppContext()->getAppCategory()}};
    for (const auto& [name, value] : facts)
        url += name + Zentik::urlEncode(value);
    return url;
}

void CQMErrorHandler::exitGame()
{
    QMUtils::maintainAlert();
}
