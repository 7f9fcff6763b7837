/*
 * Defines the constructor and two process overloads, for data and for text, as NOT_BUILT_YET
 * bodies; the text one returns false.
 */
#include "Game/Message/Requests/GetAnnoucementHistory.h"

#include "Engine/Platform/NotBuiltYet.h"

GetAnnoucementHistory::GetAnnoucementHistory()
{
    NOT_BUILT_YET;
}

void GetAnnoucementHistory::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

bool GetAnnoucementHistory::process(const char*)
{
    NOT_BUILT_YET;
    return false;
}
