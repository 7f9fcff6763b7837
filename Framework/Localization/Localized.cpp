/*
 * Asks the engine's localization manager, so the engine must exist before the first call.
 */
#include "Framework/Localization/Localized.h"

#include "Framework/Engine/CEngine.h"
#include "Framework/Localization/CLocalizationManager.h"

namespace Zentik
{
const char* localized(const char* key)
{
    return getEngine()->getLocalizationManager()->getString(key, "");
}
}
