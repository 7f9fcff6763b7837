/*
 * Defines the request's constructor, process and four parsers as NOT_BUILT_YET bodies. None of
 * them calls another, and the array given to parseGifts is left as it was.
 */
#include "Game/Message/Requests/GetGiftRequests.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Message/MessageData.h"

GetGiftRequests::GetGiftRequests()
{
    NOT_BUILT_YET;
}

// Defined here and not in the header, so this one file holds the destructor's code.
GetGiftRequests::~GetGiftRequests() = default;

void GetGiftRequests::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetGiftRequests::parseGifts(Zentik::IDataObject*, TypeMessage, engine::Array*)
{
    NOT_BUILT_YET;
}

void GetGiftRequests::parseSystemMessages(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetGiftRequests::parseSpecialGifts(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetGiftRequests::parseSurvey(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
