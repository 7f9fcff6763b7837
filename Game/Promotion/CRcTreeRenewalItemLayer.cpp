/*
 * Placeholder bodies for one item of the renewal view, including the hooks that bind nodes and
 * handlers by name. Except for the defaulted destructor, each method runs NOT_BUILT_YET. The
 * binding hooks report nothing bound, and create gives null.
 */
#include "Game/Promotion/CRcTreeRenewalItemLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CRcTreeRenewalItemLayer* CRcTreeRenewalItemLayer::create(int, int, CRcTreeRenewalLayer*)
{
    NOT_BUILT_YET;
    // The renewal layer passed in is neither stored nor called, so this call creates no tie
    // between the item and its owner.
    return nullptr;
}

CRcTreeRenewalItemLayer::~CRcTreeRenewalItemLayer() = default;

bool CRcTreeRenewalItemLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CRcTreeRenewalItemLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CRcTreeRenewalItemLayer::onExit()
{
    NOT_BUILT_YET;
}

bool CRcTreeRenewalItemLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    // False for each name: the node passed in is not stored in a member.
    return false;
}

engine::MenuHandler CRcTreeRenewalItemLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    // A value-initialised handler for each name, so no method of this class gets attached to a
    // menu item.
    return {};
}

engine::ControlHandler CRcTreeRenewalItemLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

const char* CRcTreeRenewalItemLayer::getCurrencyPrice()
{
    NOT_BUILT_YET;
    // A string literal lives as long as the program, so the pointer stays valid and the caller
    // must not free it. Returning c_str() of a local string here would leave the pointer dangling.
    return "";
}

void CRcTreeRenewalItemLayer::onBuyRenewalItem(engine::Object*)
{
    NOT_BUILT_YET;
}

void CRcTreeRenewalItemLayer::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CRcTreeRenewalItemLayer::setItemIcon(engine::Node*, const char*, const engine::Size&, const engine::Point&, bool,
                                          int)
{
    NOT_BUILT_YET;
}
