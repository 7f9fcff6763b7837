/*
 * Groups the loading and saving of user data with a conversion between three colour bytes and one
 * integer. rgbToInteger returns 0 for each colour, and integerToRGB leaves its three reference
 * parameters unchanged, so the caller must set them before reading them.
 */
#include "Game/ScreenShot/CScreenShotEditor.h"

#include "Engine/Platform/NotBuiltYet.h"

void CScreenShotEditor::restoreUserData()
{
    NOT_BUILT_YET;
}

void CScreenShotEditor::saveUserData()
{
    NOT_BUILT_YET;
}

unsigned int CScreenShotEditor::rgbToInteger(uint8_t, uint8_t, uint8_t)
{
    NOT_BUILT_YET;
    return 0;
}

void CScreenShotEditor::integerToRGB(unsigned int, uint8_t&, uint8_t&, uint8_t&)
{
    NOT_BUILT_YET;
}
