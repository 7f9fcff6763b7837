/*
 * Reports one neighbour's uid under its own action and ignores the reply; a null uid becomes empty
 * text.
 */
#include "Game/Players/Neighbours/Requests/UserPullBackRequest.h"

UserPullBackRequest::UserPullBackRequest(const char* uid)
{
    initWithMobile();
    setRequestType("userPullBackRequestSent");
    addActionParams("userPullBackRequestSent", true);
    addEntry("tosnsid", uid ? uid : "");
}

void UserPullBackRequest::process(Zentik::IDataObject*) {}
