#include "Game/Common/Audio/IAudioRecordPlayback.h"

#include "Engine/Platform/NotBuiltYet.h"

namespace Zentik
{
bool IAudioRecordPlayback::setWorkingFolder(const char*)
{
    NOT_BUILT_YET;
    return false;
}

}
