/*
 * Sends one neighbour's uid with the action "pullBackUser" and ignores the reply; a null uid
 * becomes empty text.
 */
#include "Game/Players/Neighbours/Requests/NotifyInactiveNeighbor.h"

NotifyInactiveNeighbor::NotifyInactiveNeighbor(const char* uid)
{
    initWithMobile();
    setRequestType("notifyInactiveNeighbor");
    addActionParams("pullBackUser", true);
    addEntry("tosnsid", uid ? uid : "");
}

void NotifyInactiveNeighbor::process(Zentik::IDataObject*) {}
