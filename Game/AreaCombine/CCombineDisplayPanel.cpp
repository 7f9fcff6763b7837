/*
 * Carries the panel's life cycle, its layout callbacks, its download callbacks and its questions
 * about slots. The bodies run the NOT_BUILT_YET marker and don't call one another. Where a result
 * is due it is the negative one: null, false or an empty handler. The members for buying and
 * saving belong to the same class but have their own source files.
 */
#include "Game/AreaCombine/CCombineDisplayPanel.h"

#include "Engine/Platform/NotBuiltYet.h"

CCombineDisplayPanel* CCombineDisplayPanel::create(AreaBase*, bool)
{
    NOT_BUILT_YET;
    // Also the documented answer for an object that is no base, so callers have to check for null
    // in either case.
    return nullptr;
}

CCombineDisplayPanel::CCombineDisplayPanel(AreaBase*, bool)
{
    NOT_BUILT_YET;
}

CCombineDisplayPanel::~CCombineDisplayPanel() = default;

bool CCombineDisplayPanel::init()
{
    NOT_BUILT_YET;
    // False reports that the panel wasn't set up; a caller must not go on to show it.
    return false;
}

void CCombineDisplayPanel::onEnter()
{
    NOT_BUILT_YET;
}

void CCombineDisplayPanel::onExit()
{
    NOT_BUILT_YET;
}

void CCombineDisplayPanel::update(float)
{
    NOT_BUILT_YET;
}

void CCombineDisplayPanel::close()
{
    NOT_BUILT_YET;
}

void CCombineDisplayPanel::willClose(float)
{
    NOT_BUILT_YET;
}

bool CCombineDisplayPanel::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CCombineDisplayPanel::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

bool CCombineDisplayPanel::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    // False for any name, so no node of the layout is bound to the panel.
    return false;
}

engine::MenuHandler CCombineDisplayPanel::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    // A value-initialised handler, returned for any name; test it before calling it.
    return {};
}

engine::ControlHandler CCombineDisplayPanel::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

void CCombineDisplayPanel::zipDownloadSuccess(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}

void CCombineDisplayPanel::zipDownloadFailure(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}

AreaBase* CCombineDisplayPanel::getBase() const
{
    NOT_BUILT_YET;
    // Doesn't give back the base that went to the constructor, so callers check for null.
    return nullptr;
}

void CCombineDisplayPanel::showBaseOnBg()
{
    NOT_BUILT_YET;
}

void CCombineDisplayPanel::showPosiIndicators()
{
    NOT_BUILT_YET;
}

void CCombineDisplayPanel::showItemOnSlot(int, int)
{
    NOT_BUILT_YET;
}

bool CCombineDisplayPanel::isSlotAvailable(int)
{
    NOT_BUILT_YET;
    // The same for any slot number, including negative ones; no range is checked.
    return false;
}

bool CCombineDisplayPanel::isItemAvailableOnSlot(int, int)
{
    NOT_BUILT_YET;
    // Independent of isSlotAvailable(): neither method asks the other, so a caller that needs both
    // answers has to call both.
    return false;
}

void CCombineDisplayPanel::showSlotUnavailableTip(int, const engine::Point&)
{
    NOT_BUILT_YET;
}

void CCombineDisplayPanel::updateProduct(float)
{
    NOT_BUILT_YET;
}

void CCombineDisplayPanel::onMenuItemHideNum(engine::Object*)
{
    NOT_BUILT_YET;
}

void CCombineDisplayPanel::onMenuItemTips(engine::Object*)
{
    NOT_BUILT_YET;
}
