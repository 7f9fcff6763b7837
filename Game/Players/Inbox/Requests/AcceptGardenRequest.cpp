/*
 * Takes or rejects one garden message; the flag picks the request type and the action together, so
 * the two match.
 */
#include "Game/Players/Inbox/Requests/AcceptGardenRequest.h"

AcceptGardenRequest::AcceptGardenRequest(const char* messageId, bool reject)
{
    initWithMobile();
    setRequestType(reject ? "rejectGardenReq" : "acceptGardenReq");
    addActionParams(reject ? "rejectGardenMessage" : "getGardenMessageReward", true);
    addEntry("id", messageId);
}
