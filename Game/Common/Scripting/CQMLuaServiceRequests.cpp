/*
 * Queues the requests of scripts and sends them. A request enters through syncRequest, waits in
 * m_waiting unless posts are merged, moves to m_inFlight in send, and leaves through
 * onServiceProcessEnd, which starts the next one. A set m_isBusy holds the queue back meanwhile.
 */
#include "Game/Common/Scripting/CQMLuaService.h"

#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/LuaSyncService.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Panel/CLoadingScreen.h"

#include <algorithm>
#include <utility>

CQMLuaService::~CQMLuaService()
{
    dropRequests();
}

void CQMLuaService::syncRequest(LuaSyncService* request)
{
    // A request that already waits or is in flight is ignored, so none is queued twice.
    if (!request || m_inFlight.contains(request) ||
        std::find(m_waiting.begin(), m_waiting.end(), request) != m_waiting.end())
        return;
    request->setOwner(this);
    // The server takes them together with the farm actions, else one by one.
    if (GlobalData::instance()->getConfigData()->getPostMergeEnabled())
        return send(request);
    m_waiting.push_back(request);
    processWaitingPost();
}

void CQMLuaService::processWaitingPost()
{
    if (m_isBusy || m_waiting.empty())
        return;
    LuaSyncService* const request = m_waiting.front();
    m_waiting.pop_front();
    send(request);
}

void CQMLuaService::send(LuaSyncService* request)
{
    constexpr int longestWait = 60;
    if (request->getShowLoading())
        CLoadingScreen::show(true);
    m_inFlight.insert(request);
    m_isBusy = true;
    QMGameStateController::instance()->sendAfterSave(request, longestWait);
}

void CQMLuaService::onServiceProcessEnd(LuaSyncService* request)
{
    // Only a request in flight counts. One deleted while it waits also reports here from its
    // destructor, and must not start the queue.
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
    m_isBusy = false;
    for (LuaSyncService* const request : std::exchange(m_waiting, {}))
        delete request;

    // The set is emptied before the walk. These requests are not deleted here: without owner and
    // handler, they end unheard.
    for (LuaSyncService* const request : std::exchange(m_inFlight, {}))
    {
        request->setOwner(nullptr);
        request->registerScriptHandler(0);
        if (request->getShowLoading())
            CLoadingScreen::dismiss();
    }
}
