/*
 * Implements the panel's creation, touch handling, layout binding and content steps. create
 * returns null and init returns false, without going through the title, map, combine or scroll
 * view steps. The binding callbacks claim nothing: one gives an empty handler, the other false.
 */
#include "Game/Warehouse/CPlugUsagePanel.h"

#include "Engine/Platform/NotBuiltYet.h"

CPlugUsagePanel* CPlugUsagePanel::create(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

CPlugUsagePanel::CPlugUsagePanel(int)
{
    NOT_BUILT_YET;
}

// The vector member frees its own storage, so a defaulted destructor is enough for it.
CPlugUsagePanel::~CPlugUsagePanel() = default;

bool CPlugUsagePanel::init()
{
    NOT_BUILT_YET;
    return false;
}

void CPlugUsagePanel::onMenuItemClose(engine::Object*)
{
    NOT_BUILT_YET;
}

bool CPlugUsagePanel::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

bool CPlugUsagePanel::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CPlugUsagePanel::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CPlugUsagePanel::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CPlugUsagePanel::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CPlugUsagePanel::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

// The braces build a default MenuHandler, so the name asked for gets no action.
engine::MenuHandler CPlugUsagePanel::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

// In the CocosBuilder convention, false tells the loader that this object did not take the node
// for that name.
bool CPlugUsagePanel::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

// Has no result in spite of its name, so a caller cannot take a count from it; the counts are
// fields of the panel.
void CPlugUsagePanel::getItemCount()
{
    NOT_BUILT_YET;
}

void CPlugUsagePanel::initTitle()
{
    NOT_BUILT_YET;
}

void CPlugUsagePanel::initOnMapInfo()
{
    NOT_BUILT_YET;
}

void CPlugUsagePanel::initCombineInfo()
{
    NOT_BUILT_YET;
}

void CPlugUsagePanel::initBaseScrollView()
{
    NOT_BUILT_YET;
}
