/*
 * The letter scene of CGuideStoryB, from its appearance to the closing of the story; the steps do
 * not call one another.
 */
#include "Game/Guide/CGuideStoryB.h"

#include "Engine/Platform/NotBuiltYet.h"

void CGuideStoryB::showLetter()
{
    NOT_BUILT_YET;
}

void CGuideStoryB::onMoveToFarm()
{
    NOT_BUILT_YET;
}

void CGuideStoryB::letterShake()
{
    NOT_BUILT_YET;
}

void CGuideStoryB::onOpenLetter()
{
    NOT_BUILT_YET;
}

// Does not go on to close(), so the two are independent calls.
void CGuideStoryB::willClose(engine::Object*)
{
    NOT_BUILT_YET;
}

void CGuideStoryB::close()
{
    NOT_BUILT_YET;
}
