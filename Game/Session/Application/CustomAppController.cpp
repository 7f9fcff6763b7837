/*
 * Shows notices with a single button and acts on the answer. m_notice remembers which notice was
 * shown last, and clickedButtonAtIndex decides by it, not by the button's index or the window. The
 * other methods pass on single events, such as the log-in that lets the normal load begin.
 */
#include "Game/Session/Application/CustomAppController.h"

#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Scene/Director.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Application/MainTouchHandler.h"
#include "Game/Settings/AppUpdate/CUpdateGiftController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Library/Debugging/Logging.h"
#include "Library/Platform/IApplication.h"

namespace
{
void log(const char* line)
{
    getApp()->getDefaultLogger()->writeLog(Zentik::LogInfo, LogCategory::Appplication, line);
}
}

CustomAppController* CustomAppController::sharedInstance()
{
    static CustomAppController controller;
    return &controller;
}

void CustomAppController::showServerInMaintainModeAlert(const std::string& message)
{
    log("showServerInMaintainModeAlert");
    showNotice(Notice::Maintenance, message.c_str(), "OK");
}

void CustomAppController::showUpdateAlert()
{
    log("showUpdateAlert");
    showNotice(Notice::Update, controllers()->getUpdatingGiftController()->announceUpdate().c_str(), "updateNow");
}

void CustomAppController::showNotice(Notice notice, const char* message, const char* button)
{
    // Set before the window shows, so that a click finds the right notice.
    m_notice = notice;
    QMAlertWindow::Show(static_cast<int>(notice), message, this, button);
}

void CustomAppController::clickedButtonAtIndex(int, QMAlertWindow*)
{
    if (m_notice == Notice::None)
        return;
    if (m_notice == Notice::Maintenance)
        return QMUtils::maintainAlert();

    // Only the update notice gets this far. restartLoad does nothing when no load is running, so
    // the click is harmless to a farm that is already loaded.
    getApp()->getApplication()->openURL(GlobalData::instance()->getConfigData()->getAppPageLink().c_str());
    QMUtils::maintainAlert();
    getApp()->restartLoad();
}

void CustomAppController::dealWithLoginIds()
{
    // The ids themselves open the farm, so they stay out of the log.
    log("The player is logged in");
    // The flag stays set even if startNormalLoad refuses because another load is still running.
    GlobalData::instance()->setIsLoggedIn(true);
    getApp()->startNormalLoad();
}

void CustomAppController::setTouchThreshold(const engine::Size& screen)
{
    constexpr float wide = 800;
    // Strictly wider: a width of 800 keeps the dispatcher's own threshold, 801 gets 5.
    if (screen.width > wide)
        engine::Director::instance()->getTouchDispatcher()->setTouchThreshold(5);
}

void CustomAppController::registerNoTouchLongTimeLightLoad()
{
    MainTouchHandler::instance()->addTouchTarget();
}
