/*
 * Defines level-up steps as free functions that get the context, and for all but showPanel() an
 * action, from the caller, so they hold no state of their own. The bodies are the NOT_BUILT_YET
 * macro, with false after it where a result is due.
 */
#include "Game/OuterMapObject/FeatureLevelupSteps.h"

#include "Engine/Platform/NotBuiltYet.h"

namespace FeatureLevelupSteps
{
bool useGift(CLevelupContext*, const FeatureLevelupSteps::Action&, int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool useBarnItem(CLevelupContext*, const FeatureLevelupSteps::Action&, int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool useLabStoreItem(CLevelupContext*, const FeatureLevelupSteps::Action&, int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool buyItem(CLevelupContext*, const FeatureLevelupSteps::Action&, int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool buyItem(CLevelupContext*, const FeatureLevelupSteps::Action&, int, int, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool spendRC(CLevelupContext*, const FeatureLevelupSteps::Action&, int)
{
    NOT_BUILT_YET;
    return false;
}

void showPanel(CLevelupContext*)
{
    NOT_BUILT_YET;
}
}
