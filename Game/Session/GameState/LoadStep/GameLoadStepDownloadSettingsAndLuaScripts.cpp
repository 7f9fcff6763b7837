/*
 * Downloads scripts, settings and game configurations in one batch, then refreshes the script
 * engine and reads the configurations. An empty batch and a finished one both lead to finish,
 * where the load mode decides what is refreshed and read. If a normal load can't read the
 * configurations, they are fetched once more, and a second failure goes to the delegate as an
 * error. One flag outlives the step and tells a later load that a catalogue still waits to be
 * read.
 */
#include "Game/Session/GameState/LoadStep/GameLoadStepDownloadSettingsAndLuaScripts.h"

#include "Framework/Configuration/CSettingManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/WebService/Configuration/IncrementUpdatable.h"
#include "Library/Debugging/LogTypes.h"

namespace
{
/// A new catalogue that comes on the way to the second farm is read with the next load of the home farm.
bool isCatalogueUnread = false;
}

void GameLoadStepDownloadSettingsAndLuaScripts::execute()
{
    clearDownloads();
    m_hasDownloadedAgain = false;
    CQMResourceManager* const resources = getApp()->getResourceManager();
    resources->addResourcesForLuaScripts(&m_downloads);
    // Taken between the two additions to tell scripts from settings. With 3 files here and 5 after
    // the settings, 2 settings are new and the ones held are cleared. With 3 and 3 they stay.
    const int scripts = m_downloads.getTotalCount();
    m_haveScriptsChanged = scripts > 0;
    resources->addResourcesForJsonSettings(&m_downloads);
    if (m_downloads.getTotalCount() > scripts)
        getApp()->getSettingManager()->clearAll();
    resources->addResourcesForGameConfigs(&m_downloads, false);

    if (m_downloads.getTotalCount())
        return startDownloads();
    getApp()->getEventCenter()->sigReportDownloadSize(0);
    finish(false);
}

void GameLoadStepDownloadSettingsAndLuaScripts::onOneResourceDownloadCompleted(bool success,
                                                                               Zentik::CRemoteResource* resource,
                                                                               Zentik::CResourceWebRequest* request)
{
    if (!endForFailure(success, resource, request) && !m_hasFailed)
        showProgress();
}

void GameLoadStepDownloadSettingsAndLuaScripts::onAllResourceDownloadCompleted(
    Zentik::CResourceDownloadCollection* batch)
{
    // Runs even if a required file failed, to keep note of the files that came. Only finish is
    // held back then.
    getApp()->getResourceManager()->saveLocalVersionInfo();
    if (!batch->getFailedOnRequire())
        finish(true);
}

void GameLoadStepDownloadSettingsAndLuaScripts::finish(bool hasDownloaded)
{
    // A visit leaves the scripts, the configurations and the unread mark untouched.
    if (m_mode == LoadStepMode_Visit)
        return complete();
    // The farm that stays built still needs its scripts.
    const bool staysHomeBuilt = m_mode == LoadStepMode_SecondFarm && GlobalData::instance()->getFastSwitch() &&
                                GameScene::sharedFirstInstance()->getContentValid();
    // After the repeated download the scripts were already refreshed in the first pass, and only
    // configurations have come since.
    if (!m_hasDownloadedAgain && !staysHomeBuilt)
        refreshScripts(hasDownloaded);

    std::string reason;
    // Any download sets the mark, even one of scripts alone. On the way to the second farm it is
    // set but nothing is read, so the next light load finds it, reads, and clears it on success.
    isCatalogueUnread = isCatalogueUnread || hasDownloaded;
    const bool mustRead = m_mode == LoadStepMode_Normal || (m_mode == LoadStepMode_Light && isCatalogueUnread);
    const bool isRead = !mustRead || IncrementUpdatable::loadPMConfigs(reason);
    if (mustRead && isRead)
        isCatalogueUnread = false;
    // A light load goes on even if reading failed. The mark stays set, so the next one tries
    // again.
    if (isRead || m_mode != LoadStepMode_Normal)
        return complete();
    if (!m_hasDownloadedAgain)
        return downloadConfigurationsAgain();

    const std::string message =
        std::string("Failed loading game configs(case") + (hasDownloaded ? "2" : "1") + ")[" + reason + "]";
    reportToMonitoring("Error", message);
    Zentik::CError error(LogCategory::Resource, ErrorCode::ConfigurationUnusable);
    error.setMessage(message.c_str());
    m_delegate->onStepCompleted(&error, this);
}

// Copied scripts always call for a full reset. A normal load that fetched only settings resets
// without copying, while a light one without the reset setting merely renews the Lua data. With
// nothing downloaded, copy and reset go together.
void GameLoadStepDownloadSettingsAndLuaScripts::refreshScripts(bool hasDownloaded)
{
    CQMLuaService* const scripts = getApp()->getLuaService();
    const bool mustReset = m_mode == LoadStepMode_Normal || GlobalData::instance()->getConfigData()->getIsResetLua();
    const bool mustCopy = hasDownloaded ? m_haveScriptsChanged : mustReset;
    if (mustCopy)
        scripts->copyLocalScripts();
    if (mustCopy || mustReset)
        scripts->reset();
    else
        scripts->resetLuaData();
}

void GameLoadStepDownloadSettingsAndLuaScripts::downloadConfigurationsAgain()
{
    // Set before the download starts, because its end comes back to finish, which would otherwise
    // ask for another round.
    m_hasDownloadedAgain = true;
    reportToMonitoring("Warning", "PM Conf failed loading, trying to redownload");
    clearDownloads();
    // Only the game configurations are asked for again, with true where execute passes false.
    getApp()->getResourceManager()->addResourcesForGameConfigs(&m_downloads, true);
    getApp()->getEventCenter()->sigReportDownloadSize(m_downloads.getTotalSize());
    m_downloads.startDownload();
}
