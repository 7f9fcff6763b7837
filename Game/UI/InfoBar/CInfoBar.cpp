/*
 * Gives the info bars their common base, on which the property, experience and resort bars build
 * by overriding its hooks. The methods here run the NOT_BUILT_YET marker, and those with a result
 * then return null, false or an empty size or rectangle. An override that calls its base method
 * therefore gets no panel, label or number from it.
 */
#include "Game/UI/InfoBar/CInfoBar.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"

// Both forms of create return null for any property, so the pointer has to be tested before use.
CInfoBar* CInfoBar::create(USER_PROPERTY_TYPE, engine::MenuHandler, float)
{
    NOT_BUILT_YET;
    return nullptr;
}

CInfoBar* CInfoBar::create(USER_PROPERTY_TYPE, float)
{
    NOT_BUILT_YET;
    return nullptr;
}

CInfoBar::CInfoBar(USER_PROPERTY_TYPE)
{
    NOT_BUILT_YET;
}

CInfoBar::~CInfoBar() = default;

bool CInfoBar::init(engine::MenuHandler, float)
{
    NOT_BUILT_YET;
    return false;
}

void CInfoBar::onEnter()
{
    NOT_BUILT_YET;
}

void CInfoBar::onExit()
{
    NOT_BUILT_YET;
}

void CInfoBar::refresh()
{
    NOT_BUILT_YET;
}

// The result is a reference, so it needs an object that outlives the call. The function-local
// static gives one; a local variable would leave the caller with a dangling reference. It is built
// at the first call and shared by the bars that do not override this method.
const engine::Size& CInfoBar::getContentSize() const
{
    NOT_BUILT_YET;
    static engine::Size none;
    return none;
}

engine::Rect CInfoBar::getBoundingRect() const
{
    NOT_BUILT_YET;
    return {};
}

void CInfoBar::infoChanged(int)
{
    NOT_BUILT_YET;
}

void CInfoBar::waittingAnimation(bool, int)
{
    NOT_BUILT_YET;
}

void CInfoBar::setTouchEnabled(bool)
{
    NOT_BUILT_YET;
}

void CInfoBar::activate()
{
    NOT_BUILT_YET;
}

bool CInfoBar::isPanelClicked(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

void CInfoBar::selected()
{
    NOT_BUILT_YET;
}

void CInfoBar::unselected()
{
    NOT_BUILT_YET;
}

// The touch is not claimed, whether or not it lies on the panel, because isPanelClicked is not
// asked.
bool CInfoBar::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CInfoBar::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CInfoBar::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CInfoBar::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CInfoBar::showAddBtn()
{
    NOT_BUILT_YET;
}

void CInfoBar::hideAddBtn()
{
    NOT_BUILT_YET;
}

void CInfoBar::shakeIcon()
{
    NOT_BUILT_YET;
}

void CInfoBar::setPanelColor(const engine::Color3B&)
{
    NOT_BUILT_YET;
}

void CInfoBar::setPanelOpacity(uint8_t)
{
    NOT_BUILT_YET;
}

void CInfoBar::addPanel(float)
{
    NOT_BUILT_YET;
}

void CInfoBar::addPlusBtn()
{
    NOT_BUILT_YET;
}

void CInfoBar::addLabel()
{
    NOT_BUILT_YET;
}

void CInfoBar::updateNum()
{
    NOT_BUILT_YET;
}
