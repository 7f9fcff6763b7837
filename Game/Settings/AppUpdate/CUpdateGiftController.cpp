/*
 * Keeps what the server says about the update gift and compares its version with the running one.
 * A gift for the running version can be enabled, while a newer one can be announced as a reason to
 * update. startShowButton downloads the picture, and success puts the reward button on the HUD.
 */
#include "Game/Settings/AppUpdate/CUpdateGiftController.h"

#include "Framework/Context/CAppContext.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Common/VersionNumber.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"

namespace
{
const std::string& runningVersion()
{
    return getApp()->getAppContext()->getAppMajorVersion();
}
}

void CUpdateGiftController::setEnable(bool enabled)
{
    // The gift's version must be set before this call, since the comparison is made once and its
    // result stored. setNeedUpdate has the same need.
    m_isEnabled = enabled && runningVersion() == m_giftVersion;
}

void CUpdateGiftController::setNeedUpdate(bool check)
{
    m_needUpdate = check && checkVersion();
}

std::string CUpdateGiftController::announceUpdate()
{
    if (!m_needUpdate || m_description.empty())
        return Zentik::localized("NEW_UPDATE");
    m_isUpdating = true;
    return m_description;
}

bool CUpdateGiftController::isVersionMatch(const std::string& version)
{
    return version == m_serverAppVersion && version == runningVersion();
}

bool CUpdateGiftController::checkVersion()
{
    return VersionNumber(runningVersion().c_str()) < VersionNumber(m_giftVersion.c_str());
}

void CUpdateGiftController::startShowButton()
{
    constexpr int updateReward = 0; // in place of a level
    // adopt takes over the reference that new created, and m_downloader keeps the manager alive
    // while the download runs.
    const auto download = engine::Ref<CResourceDownloadManager>::adopt(new CResourceDownloadManager);
    m_downloader = download;
    download->startProcess(this, getApp()->getResourceManager()->getResourceForLevelPreview(updateReward));
}

std::string CUpdateGiftController::getCurrentPreviewContentImg()
{
    // Gift version "5.0" gives "updatereward_5.0/updatereward_5.0.png".
    const std::string name = "updatereward_" + m_giftVersion;
    const std::string file = name + '/' + name + ".png";
    const std::string available = QMUtils::getAvailableResourcePath(file, false);
    return available.empty() ? QMUtils::getResourcePath() + '/' + file : available;
}

void CUpdateGiftController::zipDownloadSuccess(CResourceDownloadManager*)
{
    // The player may have moved on during the download, so the button is added just on their own
    // farm and outside fishing.
    if (!GlobalData::instance()->isMyFarm() || hud::isFishing())
        return;
    if (HUDLayer* const hud = hudOnScreen())
        hud->addUpdatingRewardBtn();
}

/// The next time that the HUD comes, it is tried again.
void CUpdateGiftController::zipDownloadFailure(CResourceDownloadManager*) {}
