/*
 * Answers a neighbour request and raises a game event for the tasks once an acceptance has
 * succeeded. The reply may come parsed or as text; both forms of process lead to tellTasks, which
 * stays silent after a rejection.
 */
#include "Game/Players/Inbox/Requests/AcceptNeighborWish.h"

#include "Engine/Platform/Clock.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Session/Application/GameApplication.h"

#include <string_view>

AcceptNeighborWish::AcceptNeighborWish(const char* requesterUid, bool accept) : m_isAccepted(accept)
{
    initWithMobile();
    setRequestType("acceptNeighbourWish");
    addActionParams("dealwithNeighbor", true);
    addEntry("fromsnsid", requesterUid);
    addEntry("act", accept ? "accept" : "reject");
    addEntry("localtime", std::to_string(engine::Clock::seconds()).c_str());
}

void AcceptNeighborWish::process(Zentik::IDataObject* root)
{
    // Only the bare text "success" counts; a reply of another kind raises no event.
    if (root->isString() && std::string_view(root->getString()) == "success")
        tellTasks();
}

bool AcceptNeighborWish::process(const char* text)
{
    // The base class judges the text, and its verdict is returned unchanged.
    const bool isDone = CWebService::process(text);
    if (isDone)
        tellTasks();
    return isDone;
}

/// They count the neighbours themselves.
void AcceptNeighborWish::tellTasks()
{
    if (m_isAccepted)
        getApp()->getEventCenter()->sigGameEvent(QMEvent("default", "neighbor"));
}
