/*
 * Defines the out-of-line members of the part strip. Apart from the defaulted destructor, each
 * body is the NOT_BUILT_YET marker, followed by null or false where a value is due. The arguments
 * are unnamed and go unread, so the fields keep the defaults given in the class.
 */
#include "Game/AreaCombine/CPartSelectPanel.h"

#include "Engine/Platform/NotBuiltYet.h"

// A bare nullptr argument doesn't compile, as it fits this overload and the engine::Array one
// equally well; cast it to the wanted type.
CPartSelectPanel* CPartSelectPanel::create(CombineData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CPartSelectPanel* CPartSelectPanel::create(engine::Array*)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The member initialisers have run before this body, so m_record is null and m_selection is -1
// here.
CPartSelectPanel::CPartSelectPanel()
{
    NOT_BUILT_YET;
}

// Members go in reverse order of declaration: m_selectHandler, m_tip, then m_items. m_record is a
// plain pointer and isn't deleted.
CPartSelectPanel::~CPartSelectPanel() = default;

bool CPartSelectPanel::init(CombineData*, engine::Array*)
{
    NOT_BUILT_YET;
    return false;
}

void CPartSelectPanel::onEnter()
{
    NOT_BUILT_YET;
}

void CPartSelectPanel::onExit()
{
    NOT_BUILT_YET;
}

// By the cocos2d convention for targeted touches, false leaves a touch unclaimed, and no moved or
// ended calls follow for it.
bool CPartSelectPanel::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CPartSelectPanel::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CPartSelectPanel::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CPartSelectPanel::willShow()
{
    NOT_BUILT_YET;
}

void CPartSelectPanel::close()
{
    NOT_BUILT_YET;
}

bool CPartSelectPanel::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CPartSelectPanel::willClose(float)
{
    NOT_BUILT_YET;
}

void CPartSelectPanel::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CPartSelectPanel::addItemsView()
{
    NOT_BUILT_YET;
}

void CPartSelectPanel::showDropDownTips()
{
    NOT_BUILT_YET;
}

void CPartSelectPanel::onPartSelected(engine::Node*)
{
    NOT_BUILT_YET;
}
