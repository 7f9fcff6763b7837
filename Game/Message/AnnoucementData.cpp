#include "Game/Message/AnnoucementData.h"

#include "Engine/Platform/NotBuiltYet.h"

AnnoucementData* AnnoucementData::create()
{
    NOT_BUILT_YET;
    return nullptr;
}
