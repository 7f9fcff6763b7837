/*
 * Keeps the interface of a group of info bars, from adding a property to folding the list, with
 * bodies that run the NOT_BUILT_YET marker. The calls do not lead into one another: adding a type
 * does not make a later look-up find it. Look-ups return null and questions return false, so a
 * caller has to be ready for a group that yields no bar.
 */
#include "Game/UI/InfoBar/CInfoBarGroup.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"

CInfoBarGroup* CInfoBarGroup::create(float, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

CInfoBarGroup::CInfoBarGroup()
{
    NOT_BUILT_YET;
}

CInfoBarGroup::~CInfoBarGroup() = default;

void CInfoBarGroup::setHUD(HUDLayer*)
{
    NOT_BUILT_YET;
}

void CInfoBarGroup::addInfoType(USER_PROPERTY_TYPE)
{
    NOT_BUILT_YET;
}

void CInfoBarGroup::addInfoTypeHalfWay(USER_PROPERTY_TYPE)
{
    NOT_BUILT_YET;
}

void CInfoBarGroup::displayInfo(USER_PROPERTY_TYPE)
{
    NOT_BUILT_YET;
}

// Null is the answer for any property. getSpecifyButton and getInfoBarFromDropdownMenu answer
// alike, so none of the three can serve as a fallback for another.
CInfoBar* CInfoBarGroup::getInfoBar(USER_PROPERTY_TYPE) const
{
    NOT_BUILT_YET;
    return nullptr;
}

CInfoBar* CInfoBarGroup::getSpecifyButton(USER_PROPERTY_TYPE, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

CInfoBar* CInfoBarGroup::getInfoBarFromDropdownMenu(USER_PROPERTY_TYPE)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CInfoBarGroup::unfoldInfoList()
{
    NOT_BUILT_YET;
}

void CInfoBarGroup::addIconUnfoldMenu()
{
    NOT_BUILT_YET;
}

void CInfoBarGroup::updateIconUnfoldMenu()
{
    NOT_BUILT_YET;
}

void CInfoBarGroup::iconMenuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void CInfoBarGroup::infoBarCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void CInfoBarGroup::onSelectDropdownMenuItem(engine::Node*)
{
    NOT_BUILT_YET;
}

void CInfoBarGroup::pushUpdatingInfoBar(USER_PROPERTY_TYPE)
{
    NOT_BUILT_YET;
}

void CInfoBarGroup::updateDisplayInfoBar()
{
    NOT_BUILT_YET;
}

void CInfoBarGroup::removeUpdatedInfobar(CInfoBar*, int)
{
    NOT_BUILT_YET;
}

void CInfoBarGroup::moveToDisplayLayer()
{
    NOT_BUILT_YET;
}

void CInfoBarGroup::moveBack()
{
    NOT_BUILT_YET;
}

void CInfoBarGroup::adjustGroupPosition()
{
    NOT_BUILT_YET;
}

// The answer is a constant and does not follow what was passed to changeNeedBringToFront.
bool CInfoBarGroup::isNeedBringToFront() const
{
    NOT_BUILT_YET;
    return false;
}

void CInfoBarGroup::changeNeedBringToFront(bool, bool)
{
    NOT_BUILT_YET;
}

void CInfoBarGroup::onEnter()
{
    NOT_BUILT_YET;
}

void CInfoBarGroup::onExit()
{
    NOT_BUILT_YET;
}

void CInfoBarGroup::refresh()
{
    NOT_BUILT_YET;
}

// False tells the caller that the back button was not used up here.
bool CInfoBarGroup::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CInfoBarGroup::clearInfoMap()
{
    NOT_BUILT_YET;
}

void CInfoBarGroup::infoListFoldingFinished()
{
    NOT_BUILT_YET;
}

bool CInfoBarGroup::showMystokenLockHint(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}
