/*
 * Covers small overlays, several of them in pairs such as addWaittingAnimation() with
 * delWaittingAnimation() and showWaveFx() with hideWaveFx(). The nodes passed in keep the children
 * they have. A result, where there is one, is null or false.
 */
#include "Game/Fx/FX.h"

#include "Engine/Platform/NotBuiltYet.h"

engine::Node* FX::addWaittingAnimation(engine::Node*, float, float, float, int, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void FX::delWaittingAnimation(engine::Node*, int)
{
    NOT_BUILT_YET;
}

void FX::addLoadingAnimation(engine::Node*, float, float, float, int)
{
    NOT_BUILT_YET;
}

void FX::delLoadingAnimation(engine::Node*)
{
    NOT_BUILT_YET;
}

engine::Sprite* FX::createMsgNumTip(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

// False for every sprite and number, so the answer does not tell one tip from another.
bool FX::setMsgNumTip(engine::Sprite*, int)
{
    NOT_BUILT_YET;
    return false;
}

void FX::addMaskBg(engine::Node*)
{
    NOT_BUILT_YET;
}

// The number comes before the node, the reverse of the other add functions here.
bool FX::addLvInfo(int, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void FX::showWaveFx(engine::Node*, const engine::Point&, float)
{
    NOT_BUILT_YET;
}

void FX::hideWaveFx(engine::Node*)
{
    NOT_BUILT_YET;
}

void FX::waitForClickAnim(engine::Node*)
{
    NOT_BUILT_YET;
}

void FX::showBuildingUpgradeAnimation(AreaBase*, engine::Node*, float, float, float)
{
    NOT_BUILT_YET;
}

void FX::addRotatingGearToNode(engine::Node*, float, float, float)
{
    NOT_BUILT_YET;
}

void FX::hideAndShow(engine::Node*, engine::Node*)
{
    NOT_BUILT_YET;
}

void FX::randomDropHandler(engine::Node*, int, int)
{
    NOT_BUILT_YET;
}
