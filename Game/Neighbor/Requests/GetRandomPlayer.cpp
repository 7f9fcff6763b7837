#include "Game/Neighbor/Requests/GetRandomPlayer.h"

#include "Engine/Platform/NotBuiltYet.h"

GetRandomPlayer::GetRandomPlayer(int)
{
    NOT_BUILT_YET;
}

void GetRandomPlayer::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
