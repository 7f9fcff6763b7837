/*
 * Defines the life cycle, table and menu members of the layer for changing a name. Apart from the
 * defaulted destructor each runs NOT_BUILT_YET, and those with a result then return null, false,
 * zero or a default value. The text field and name checks of the same class are in
 * CSettingChangeNameLayerNaming.cpp.
 */
#include "Game/Setting/CSettingChangeNameLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

// Gives null, so the result can't be added to a scene untested.
CSettingChangeNameLayer* CSettingChangeNameLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CSettingChangeNameLayer::CSettingChangeNameLayer()
{
    NOT_BUILT_YET;
}

CSettingChangeNameLayer::~CSettingChangeNameLayer() = default;

bool CSettingChangeNameLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CSettingChangeNameLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CSettingChangeNameLayer::onExit()
{
    NOT_BUILT_YET;
}

void CSettingChangeNameLayer::willShow()
{
    NOT_BUILT_YET;
}

void CSettingChangeNameLayer::willClose(float)
{
    NOT_BUILT_YET;
}

void CSettingChangeNameLayer::close()
{
    NOT_BUILT_YET;
}

bool CSettingChangeNameLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CSettingChangeNameLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

engine::Size CSettingChangeNameLayer::cellSizeForTable(engine::TableView*)
{
    NOT_BUILT_YET;
    return {};
}

// The null cell fits the row count of 0 from numberOfCellsInTableView: a table without rows has no
// index to ask for. The two must change together.
engine::TableViewCell* CSettingChangeNameLayer::tableCellAtIndex(engine::TableView*, unsigned int)
{
    NOT_BUILT_YET;
    return nullptr;
}

unsigned int CSettingChangeNameLayer::numberOfCellsInTableView(engine::TableView*)
{
    NOT_BUILT_YET;
    return 0;
}

void CSettingChangeNameLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void CSettingChangeNameLayer::onCloseSCPanel(engine::Object*)
{
    NOT_BUILT_YET;
}

void CSettingChangeNameLayer::onFarmSignChanged(int)
{
    NOT_BUILT_YET;
}

void CSettingChangeNameLayer::setMenuPriority(float)
{
    NOT_BUILT_YET;
}
