/*
 * Sends three kinds of web request about players and turns their replies into event centre
 * signals. The constructors fill in the form, and the process methods read the reply, so whoever
 * sent a request needs no pointer to it. The player search and the naming of an inviter also
 * dismiss the loading screen that their sender put up, on replies and errors alike.
 */
#include "Game/Progress/InviteAwards/PlayerRequests.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/CLoadingScreen.h"

namespace
{
// The constructors call this first and add their own entries to the form afterwards.
void makeForm(CWebService& request, const char* type, const char* action)
{
    request.initWithMobile();
    request.setRequestType(type);
    request.addActionParams(action, true);
}

CQMEventCenter& events()
{
    return *getApp()->getEventCenter();
}
}

// A player

GetPlayerByDisplayId::GetPlayerByDisplayId(const char* displayId)
{
    makeForm(*this, "getPlayerByDisplayId", "getUserByDisplayid");
    addEntry("displayid", displayId);
}

void GetPlayerByDisplayId::process(Zentik::IDataObject* reply)
{
    CLoadingScreen::dismiss();
    // A plain text instead of a dictionary means that nobody has this id, which listeners get as
    // null.
    if (reply && reply->isString())
        return events().sigPlayerSearchResult(nullptr);
    if (!reply || !reply->isDictionary())
        return;
    // The player is autoreleased, so a listener that wants it beyond the signal has to retain it.
    // Fields missing from the reply become an empty string or level 0.
    PlayerData* const player = engine::autoreleased(new PlayerData);
    player->setName(reply->getString("username", ""));
    player->setLevel(reply->tryGetInt32("level", 0));
    player->setPic(reply->getString("pic", ""));
    player->setUid(reply->getString("snsid", ""));
    events().sigPlayerSearchResult(player);
}

bool GetPlayerByDisplayId::process(const char*)
{
    CLoadingScreen::dismiss();
    events().sigPlayerSearchResult(nullptr);
    return true;
}

void GetPlayerByDisplayId::processError()
{
    CLoadingScreen::dismiss();
}

// Neighbours

AddNeighbor::AddNeighbor(engine::Array* uids, const char* from)
{
    makeForm(*this, "addNeighbor", "addNeighbor");
    // Null, objects that are not strings and empty uids are left out. Every other uid adds one
    // more entry under the same array name.
    if (uids)
        for (engine::Object* const object : *uids)
            if (const auto* const uid = dynamic_cast<engine::String*>(object); uid && !uid->text().empty())
                addArrayEntry("tosnsid[]", uid->text().c_str());
    addEntry("from", from);
}

void AddNeighbor::process(Zentik::IDataObject* reply)
{
    if (!reply)
        return;
    Zentik::IDataObject* const data = reply->getObject("data");
    // The status may sit inside "data" or at the top: {"data": {"status": 1}} and {"status": 1}
    // both signal true. A missing status counts as 0 and signals false.
    events().sigAddNeighborRespond((data && data->isDictionary() ? data : reply)->tryGetInt32("status", 0) == 1);
}

// The friend who invited the player

InviteFriend::InviteFriend(const char* inviterId)
{
    makeForm(*this, "inviteFriend", "inviteFriend");
    addEntry("inviterid", inviterId);
    addEntry("inviteeid", GlobalData::instance()->getPlayerData()->getDisplayId().c_str());
}

void InviteFriend::process(Zentik::IDataObject* reply)
{
    CLoadingScreen::dismiss();
    // A dictionary without "status" counts as a refusal.
    if (reply && reply->isDictionary())
        events().sigInviterSearchResult(reply->getBool("status", false));
}

void InviteFriend::processError()
{
    CLoadingScreen::dismiss();
}
