#include "Game/HUD/CInfoBarSetting.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

CInfoBarSetting* CInfoBarSetting::instance()
{
    static Zentik::Lasting<CInfoBarSetting> one;
    return one.get();
}

void CInfoBarSetting::load()
{
    NOT_BUILT_YET;
}

bool CInfoBarSetting::isReady(int)
{
    NOT_BUILT_YET;
    return false;
}
