/*
 * Hands the file name to the engine's audio service, which must exist by then.
 */
#include "Game/Common/Audio/PlaySound.h"

#include "Framework/Audio/CAudioService.h"
#include "Framework/Engine/CEngine.h"

void playSound(const char* file)
{
    Zentik::getEngine()->getAudioService()->playEffect(file);
}
