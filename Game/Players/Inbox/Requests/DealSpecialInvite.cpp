/*
 * Accepts or rejects one invitation, named by its inviter and item; the parsed reply is ignored,
 * so it changes nothing here.
 */
#include "Game/Players/Inbox/Requests/DealSpecialInvite.h"

DealSpecialInvite::DealSpecialInvite(const char* inviterUid, int itemId, bool accept)
{
    initWithMobile();
    setRequestType("dealSpecialInvite");
    addActionParams("dealwithSpecialInvites", true);
    addEntry("itemid", std::to_string(itemId).c_str());
    addEntry("fromsnsid", inviterUid);
    addEntry("act", accept ? "accept" : "reject");
}

void DealSpecialInvite::process(Zentik::IDataObject*) {}
