/*
 * Sends the player's yes or no to a close-friend request and reports the outcome as a single
 * number. process keeps the answer's status, and onEnd hands it to the event centre, or noAnswer
 * when the request failed.
 */
#include "Game/Players/Inbox/Requests/AcceptCloseFriendWish.h"

#include "Engine/Platform/Clock.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Session/Application/GameApplication.h"

AcceptCloseFriendWish::AcceptCloseFriendWish(const char* requesterUid, const char* ownUid, bool accept)
{
    initWithMobile();
    setRequestType("addCloseFriend");
    addActionParams("addCloseFriend", true);
    addEntry("snsid", ownUid);
    addEntry("fromsnsid", requesterUid);
    addEntry("act", accept ? "accept" : "reject");
    addEntry("localtime", std::to_string(engine::Clock::seconds()).c_str());
}

void AcceptCloseFriendWish::process(Zentik::IDataObject* root)
{
    // An answer without a status counts as 0, which listeners can tell from noAnswer (-1000).
    m_status = root->tryGetInt32("status", 0);
    end(true);
}

void AcceptCloseFriendWish::onEnd(bool success)
{
    getApp()->getEventCenter()->sigAcceptCloseFriend(success ? m_status : noAnswer);
}
