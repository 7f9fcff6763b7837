/*
 * Asks several neighbours in one request and reports the outcome through a single event, which
 * carries true or false.
 */
#include "Game/Players/Neighbours/Requests/AddCloseFriendService.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Session/Application/GameApplication.h"

AddCloseFriendService::AddCloseFriendService(engine::Array* uids, const char* ownUid)
{
    initWithMobile();
    setRequestType("sendCloseFirendMsg");
    addActionParams("sendCloseFirendMsg", true);
    // Objects that aren't strings and empty uids are left out; the others each get an entry of
    // their own under the same key.
    for (engine::Object* const entry : *uids)
        if (const auto* const uid = dynamic_cast<engine::String*>(entry); uid && !uid->text().empty())
            addArrayEntry("tosnsids[]", uid->text().c_str());
    addEntry("snsid", ownUid);
}

void AddCloseFriendService::process(Zentik::IDataObject* reply)
{
    // A reply without a status counts as success, as the default is 0.
    getApp()->getEventCenter()->sigAddCloseFriendRespond(reply->getInt32("status", 0) == 0);
}

void AddCloseFriendService::processError()
{
    getApp()->getEventCenter()->sigAddCloseFriendRespond(false);
}
