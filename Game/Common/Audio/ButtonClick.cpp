#include "Game/Common/Audio/ButtonClick.h"

#include "Framework/Audio/CAudioService.h"
#include "Game/Session/Application/GameApplication.h"

void playClick()
{
    getApp()->getAudioService()->playEffect("button_click.mp3");
}
