/*
 * Placeholder bodies for the renewal layer, which takes part in binding by name and hears of
 * finished animation sequences. All but the defaulted destructor run NOT_BUILT_YET, and results
 * are null, false or an empty handler. init does not call initTitle or initRenewalView, and the
 * close callback does not wait for an animation.
 */
#include "Game/Promotion/CRcTreeRenewalLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CRcTreeRenewalLayer::~CRcTreeRenewalLayer() = default;

CRcTreeRenewalLayer* CRcTreeRenewalLayer::create()
{
    NOT_BUILT_YET;
    // Null, so the caller must test the result before it adds the layer to a scene.
    return nullptr;
}

bool CRcTreeRenewalLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CRcTreeRenewalLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CRcTreeRenewalLayer::onExit()
{
    NOT_BUILT_YET;
}

bool CRcTreeRenewalLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

engine::MenuHandler CRcTreeRenewalLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler CRcTreeRenewalLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    // Nothing is resolved for any name, just as with the menu item hook above.
    return {};
}

void CRcTreeRenewalLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CRcTreeRenewalLayer::onRcTreeRenewalLayerClose(engine::Object*)
{
    NOT_BUILT_YET;
}

void CRcTreeRenewalLayer::initTitle()
{
    NOT_BUILT_YET;
}

bool CRcTreeRenewalLayer::initRenewalView()
{
    NOT_BUILT_YET;
    return false;
}
