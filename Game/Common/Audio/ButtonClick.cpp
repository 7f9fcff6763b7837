/*
 * Plays the one fixed effect for buttons.
 */
#include "Game/Common/Audio/ButtonClick.h"

#include "Game/Common/Audio/PlaySound.h"

void playClick()
{
    playSound("button_click.mp3");
}
