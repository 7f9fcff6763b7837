#include "Game/Common/Audio/IAudioRecordPlayback.h"

#include "Engine/Script/ScriptClass.h"

namespace Zentik
{
bool IAudioRecordPlayback::setWorkingFolder(const char* folder)
{
    if (folder)
        m_workingFolder = folder;
    return folder;
}

static const auto binding = engine::ScriptClass<IAudioRecordPlayback>("Game", "IAudioRecordPlayback")
                                .method("setWorkingFolder", &IAudioRecordPlayback::setWorkingFolder)
                                .method("getWorkingFolder", &IAudioRecordPlayback::getWorkingFolder);
}
