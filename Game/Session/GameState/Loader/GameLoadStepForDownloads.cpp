/*
 * Runs the download batch for steps that need many files. A derived step fills the batch after
 * clearDownloads() and calls startDownloads(), which reports the size and either begins or first
 * asks the player. The answer arrives in clickedButtonAtIndex(), which starts the batch or shuts
 * the game down. While files come in, the derived step uses showProgress() and endForFailure() to
 * keep the loading screens and the loader informed.
 */
#include "Game/Session/GameState/Loader/GameLoadStepForDownloads.h"

#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Scene/Director.h"
#include "Framework/Resourcing/CRemoteResource.h"
#include "Framework/Resourcing/CResourceWebRequest.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Loading/LoadingPictures.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Library/Debugging/LogTypes.h"
#include "Library/Platform/IApplication.h"

namespace
{

/// Once is enough, whichever step it was.
bool hasAsked = false;
}

// An open question has this step as its delegate and would otherwise call a destroyed object.
GameLoadStepForDownloads::~GameLoadStepForDownloads()
{
    dropQuestion();
}

Zentik::CError GameLoadStepForDownloads::describeFailure(Zentik::CRemoteResource* resource,
                                                         Zentik::CResourceWebRequest* request)
{
    // The request may be null or without an error, but the resource must exist. Without a request
    // the message ends in ", url=, HTTP Code =0, error=none".
    const Zentik::CError* const cause = request && request->hasError() ? request->getError() : nullptr;
    const std::string message = std::string("Resource download failed on require: ") + resource->getRemotePath() +
                                ", url=" + (request ? request->getServiceURL() : "") +
                                ", HTTP Code =" + std::to_string(cause ? cause->getErrorCode() : 0) +
                                ", error=" + (cause && cause->getMessage() ? cause->getMessage() : "none");
    // The code is DownloadFailed whatever the cause was; the cause's own code and text survive
    // only in the message.
    Zentik::CError error(LogCategory::Resource, ErrorCode::DownloadFailed);
    error.setMessage(message.c_str());
    return error;
}

// Clearing the flag lets the new attempt report a failure again, and an old question must not
// start the new batch.
void GameLoadStepForDownloads::clearDownloads()
{
    m_downloads.clear();
    m_hasFailed = false;
    dropQuestion();
}

void GameLoadStepForDownloads::startDownloads()
{
    // Reported before the question, so listeners know the size even while the player is still
    // deciding.
    getApp()->getEventCenter()->sigReportDownloadSize(m_downloads.getTotalSize());
    if (mustAsk())
        ask();
    else
        m_downloads.startDownload();
}

void GameLoadStepForDownloads::showProgress()
{
    getApp()->getEventCenter()->sigResourceDownloadProgress(m_downloads.getDownloaded(), m_downloads.getTotalCount(), 0,
                                                            0);
}

bool GameLoadStepForDownloads::endForFailure(bool success, Zentik::CRemoteResource* resource,
                                             Zentik::CResourceWebRequest* request)
{
    // Resources that may be ignored never end the step. After the first reported failure the
    // others return false, so the loader gets one report for each attempt.
    if (success || resource->getCanBeIgnore() || m_hasFailed)
        return false;
    m_hasFailed = true;
    Zentik::CError error = describeFailure(resource, request);
    // The error is a local, valid only during this call. The step may be gone afterwards, so
    // nothing below uses a member.
    if (m_delegate)
        m_delegate->onStepCompleted(&error, this);
    return true;
}

// The question

bool GameLoadStepForDownloads::mustAsk() const
{
    const GlobalData* const session = GlobalData::instance();
    // All conditions must hold. Light, fishing, visit and second-farm loads therefore start
    // without asking, as does a load with no running scene to show the window.
    return m_mode == LoadStepMode_Normal && !hasAsked && engine::Director::instance()->getRunningScene() &&
           !QMUtils::isReachableViaWiFi() && session->getConfigData()->getWillAlertOnNonWifiDownload() &&
           session->canDownloadResource();
}

void GameLoadStepForDownloads::ask()
{
    // Set when the question is shown, not when it is answered, and shared by all download steps
    // until the game is closed.
    hasAsked = true;
    // The window needs touches, which a step such as GameLoadWaitPostReturn switches off while it
    // waits.
    engine::Director::instance()->getTouchDispatcher()->setDispatchEvents(true);
    const char* const message = getApp()->getLocalizationManager()->getStringWithString(
        "cellular_internet_download_resource_hints", describeSize(m_downloads.getTotalSize()).c_str());
    m_question = QMAlertWindow::Show(0, message, this, "OK", nullptr, "cancel");
}

void GameLoadStepForDownloads::clickedButtonAtIndex(int index, QMAlertWindow*)
{
    // The window has been answered, so dropQuestion() must find nothing left to remove.
    m_question = nullptr;
    if (index == AlertButtonOk || index == AlertButtonLeft)
        m_downloads.startDownload();
    else
        getApp()->getApplication()->shutdown();
}

void GameLoadStepForDownloads::dropQuestion()
{
    // The strong reference keeps the window alive until the end of the method, even if its parent
    // held the last other one.
    const engine::Ref<QMAlertWindow> question = m_question.get();
    m_question = nullptr;
    if (!question)
        return;
    // Detached first, so that removing the window can't call back into this step.
    question->setDelegate(nullptr);
    question->removeFromParent();
}
