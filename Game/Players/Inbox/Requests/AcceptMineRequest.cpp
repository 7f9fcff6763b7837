/*
 * Takes or rejects a neighbour's mine message, which is identified by the neighbour's uid and the
 * invite time together.
 */
#include "Game/Players/Inbox/Requests/AcceptMineRequest.h"

AcceptMineRequest::AcceptMineRequest(const char* neighborUid, int inviteTime, bool reject)
{
    initWithMobile();
    setRequestType(reject ? "rejectMineReq" : "acceptMineReq");
    addActionParams(reject ? "rejectMineMessage" : "removeMineMessage", true);
    addEntry("neighbor_snsid", neighborUid);
    addEntry("invite_time", std::to_string(inviteTime).c_str());
}
