#include "Game/Message/Requests/AcceptAllMessage.h"

#include "Engine/Platform/NotBuiltYet.h"

AcceptAllMessage::AcceptAllMessage()
{
    NOT_BUILT_YET;
}

void AcceptAllMessage::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
