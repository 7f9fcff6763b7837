/*
 * Keeps the working folder for voice messages and offers it to scripts.
 */
#include "Game/Common/Audio/IAudioRecordPlayback.h"

#include "Engine/Script/ScriptClass.h"
#include "Library/Util/Text.h"

namespace Zentik
{
bool IAudioRecordPlayback::setWorkingFolder(const char* folder)
{
    return assignUnlessNull(m_workingFolder, folder);
}

// Built during static initialisation, so the class is registered without a call. Scripts use the
// quoted names; changing one breaks them.
static const auto binding = engine::ScriptClass<IAudioRecordPlayback>("Game", "IAudioRecordPlayback")
                                .method("setWorkingFolder", &IAudioRecordPlayback::setWorkingFolder)
                                .method("getWorkingFolder", &IAudioRecordPlayback::getWorkingFolder);
}
