/*
 * Defines SendAllGift's constructor and reply handler, both marked NOT_BUILT_YET.
 */
#include "Game/WebService/Delegate/SendAllGift.h"

#include "Engine/Platform/NotBuiltYet.h"

SendAllGift::SendAllGift(engine::Array*, const char*, const char*, bool)
{
    NOT_BUILT_YET;
}

void SendAllGift::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
