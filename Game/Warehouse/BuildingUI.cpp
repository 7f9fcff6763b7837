/*
 * Covers the life, touch handling and building steps of BuildingUI. The one query whose answer
 * depends on its input is isWareHouse, which compares a kind name; the others return 0, false or
 * null. The two factories and sharedInstanceVariable return null, so callers must test the
 * pointer. The touch handlers do not consult isAreaBaseTouched or isTouchingBuild.
 */
#include "Game/Warehouse/BuildingUI.h"

#include "Engine/Platform/NotBuiltYet.h"

#include <string_view>

BuildingUI* BuildingUI::createStroage(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

BuildingUI* BuildingUI::createBuildingForUI(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

BuildingUI* BuildingUI::sharedInstanceVariable(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

int BuildingUI::getWareHouseIdByScene()
{
    NOT_BUILT_YET;
    return 0;
}

bool BuildingUI::isWareHouse(const char* kind)
{
    // The null test must come first: building a string_view from a null pointer is undefined
    // behaviour, and && stops before it. The comparison is by content, whole and case-sensitive:
    // "storehouse" gives true, while "Storehouse", "storehouse2", an empty string and null give
    // false.
    return kind && std::string_view(kind) == "storehouse";
}

bool BuildingUI::isCanStorage(const char*)
{
    NOT_BUILT_YET;
    return false;
}

// The record goes to AreaBase before this body runs, so the base part is already constructed when
// the body starts.
BuildingUI::BuildingUI(AreaData* record) : AreaBase(record)
{
    NOT_BUILT_YET;
}

BuildingUI::~BuildingUI() = default;

void BuildingUI::onEnter()
{
    NOT_BUILT_YET;
}

void BuildingUI::onExit()
{
    NOT_BUILT_YET;
}

void BuildingUI::setHide(bool)
{
    NOT_BUILT_YET;
}

bool BuildingUI::loadBuildingSkin()
{
    NOT_BUILT_YET;
    return false;
}

bool BuildingUI::loadCCBI(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

void BuildingUI::initBuild()
{
    NOT_BUILT_YET;
}

void BuildingUI::onSkinChanged(const std::string&, int)
{
    NOT_BUILT_YET;
}

// In the cocos2d convention, false declines the touch, and the moved and ended calls do not follow
// for it.
bool BuildingUI::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void BuildingUI::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void BuildingUI::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool BuildingUI::isAreaBaseTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

// Serves callers that hold coordinates rather than a Touch. Neither overload forwards to the
// other, so a change to the hit test has to be made in both; isTouchingBuild is split the same
// way.
bool BuildingUI::isAreaBaseTouched(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

bool BuildingUI::isTouchingBuild(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool BuildingUI::isTouchingBuild(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

// Returns nothing in spite of its name, so it cannot be used as a test.
void BuildingUI::isSelected()
{
    NOT_BUILT_YET;
}

bool BuildingUI::incompleteBuy()
{
    NOT_BUILT_YET;
    return false;
}

void BuildingUI::finishWarehouse()
{
    NOT_BUILT_YET;
}

// Returns an int rather than a bool; in a condition, its 0 counts as false.
int BuildingUI::canUseMaterial(int)
{
    NOT_BUILT_YET;
    return 0;
}

void BuildingUI::useMaterial(int, int)
{
    NOT_BUILT_YET;
}

bool BuildingUI::checkIfComplete()
{
    NOT_BUILT_YET;
    return false;
}

void BuildingUI::performCustomActions(int)
{
    NOT_BUILT_YET;
}

void BuildingUI::startLevelUpUIAction()
{
    NOT_BUILT_YET;
}

void BuildingUI::initData()
{
    NOT_BUILT_YET;
}
