#include "Game/Common/Scripting/CQMLuaService.h"

#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/LuaSyncService.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Panel/CLoadingScreen.h"

#include <algorithm>
#include <utility>

namespace
{
constexpr int postSeconds = 60;

/// The server takes script requests together with the farm actions.
bool isPostMergeEnabled()
{
    return GlobalData::instance()->getConfigData()->getPostMergeEnabled();
}
}

CQMLuaService::~CQMLuaService()
{
    dropRequests();
}

void CQMLuaService::syncRequest(LuaSyncService* request)
{
    if (!request || m_inFlight.contains(request) ||
        std::find(m_waiting.begin(), m_waiting.end(), request) != m_waiting.end())
        return;
    request->setOwner(this);
    if (!isPostMergeEnabled())
    {
        m_waiting.push_back(request);
        processWaitingPost();
        return;
    }
    if (request->getShowLoading())
        CLoadingScreen::show(true);
    m_inFlight.insert(request);
    m_isBusy = true;
    QMGameStateController::instance()->syncWebService(request);
}

/// What waits already goes out one by one, even if the server has taken to the other way since.
void CQMLuaService::processWaitingPost()
{
    if (m_isBusy || m_waiting.empty())
        return;
    m_isBusy = true;
    if (m_waiting.front()->getShowLoading())
        CLoadingScreen::show(true);
    QMGameStateController::instance()->forcePostAndWaitResponse(this, postSeconds, 0);
}

void CQMLuaService::onForcePostFinished(int /*code*/)
{
    if (!m_isBusy || !m_inFlight.empty() || m_waiting.empty())
        return;
    LuaSyncService* const request = m_waiting.front();
    m_waiting.pop_front();
    m_inFlight.insert(request);
    request->send();
}

void CQMLuaService::onServiceProcessEnd(LuaSyncService* request)
{
    if (!m_inFlight.erase(request))
        return;
    request->setOwner(nullptr);
    if (request->getShowLoading())
        CLoadingScreen::dismiss();
    m_isBusy = false;
    processWaitingPost();
}

void CQMLuaService::dropRequests()
{
    if (m_isBusy)
        QMGameStateController::instance()->cancelCallback(this);
    // The first one that waits has its loading screen already.
    const bool isFirstShown = std::exchange(m_isBusy, false) && m_inFlight.empty() && !m_waiting.empty();
    if (isFirstShown && m_waiting.front()->getShowLoading())
        CLoadingScreen::dismiss();
    for (LuaSyncService* const request : std::exchange(m_waiting, {}))
        delete request;

    for (LuaSyncService* const request : std::exchange(m_inFlight, {}))
    {
        request->setOwner(nullptr);
        request->registerScriptHandler(0);
        if (request->getShowLoading())
            CLoadingScreen::dismiss();
    }
}
