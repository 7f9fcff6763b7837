/*
 * Gives the panel layer and its nested mainWarehouseTabNode bodies that run the NOT_BUILT_YET
 * marker and return neutral values. The table callbacks agree with one another: the row count is
 * 0, the cell is null and the size is value-initialised. The factory and the getter of the saved
 * layer give null, and init gives false. No body calls another, so the setters have no effect on
 * what the getters answer.
 */
#include "Game/Warehouse/WarehousePanelLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Warehouse/WarehouseController.h"

void WarehousePanelLayer::mainWarehouseTabNode::initTabSign()
{
    NOT_BUILT_YET;
}

// As a const method it cannot change the node's ordinary members, so it is a pure question to the
// tab.
bool WarehousePanelLayer::mainWarehouseTabNode::validCheck() const
{
    NOT_BUILT_YET;
    return false;
}

void WarehousePanelLayer::mainWarehouseTabNode::setDisplaySign(const std::string&)
{
    NOT_BUILT_YET;
}

// No layer is constructed or initialised on this path; the result is null and has to be tested
// before it is added to a scene.
WarehousePanelLayer* WarehousePanelLayer::create(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

WarehousePanelLayer* WarehousePanelLayer::getSavedWarehouseLayer()
{
    NOT_BUILT_YET;
    return nullptr;
}

// The answer is false whatever was last passed to setPuttingThingsToGround.
bool WarehousePanelLayer::isPuttingThingsToGround()
{
    NOT_BUILT_YET;
    return false;
}

void WarehousePanelLayer::setPuttingThingsToGround(bool)
{
    NOT_BUILT_YET;
}

WarehousePanelLayer::WarehousePanelLayer()
{
    NOT_BUILT_YET;
}

WarehousePanelLayer::~WarehousePanelLayer() = default;

bool WarehousePanelLayer::init(int)
{
    NOT_BUILT_YET;
    return false;
}

void WarehousePanelLayer::onEnter()
{
    NOT_BUILT_YET;
}

void WarehousePanelLayer::onExit()
{
    NOT_BUILT_YET;
}

bool WarehousePanelLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

// The vector is a non-const reference, so the signature would let the caller's ids be changed;
// this body leaves them alone.
void WarehousePanelLayer::sellStorage(StoreData*, int, std::vector<int>&, int)
{
    NOT_BUILT_YET;
}

void WarehousePanelLayer::resumeLayer()
{
    NOT_BUILT_YET;
}

void WarehousePanelLayer::deleteData(StoreData*)
{
    NOT_BUILT_YET;
}

void WarehousePanelLayer::reloadWarehouseData()
{
    NOT_BUILT_YET;
}

void WarehousePanelLayer::resortLayer()
{
    NOT_BUILT_YET;
}

bool WarehousePanelLayer::isScrollMoved()
{
    NOT_BUILT_YET;
    return false;
}

// The braces value-initialise the Size that is returned, so the caller gets an object of its own
// and not a reference.
engine::Size WarehousePanelLayer::cellSizeForTable(engine::TableView*)
{
    NOT_BUILT_YET;
    return {};
}

// Null fits the row count of 0 from numberOfCellsInTableView: with no rows there is no valid
// index. If the count grows, this has to return a cell for each index below it.
engine::TableViewCell* WarehousePanelLayer::tableCellAtIndex(engine::TableView*, unsigned int)
{
    NOT_BUILT_YET;
    return nullptr;
}

unsigned int WarehousePanelLayer::numberOfCellsInTableView(engine::TableView*)
{
    NOT_BUILT_YET;
    return 0;
}

void WarehousePanelLayer::scrollViewDidScroll(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

// Returns a value-initialised handler, which names no method of this layer.
engine::MenuHandler WarehousePanelLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

// The node is not stored, and false tells the caller that no member took it.
bool WarehousePanelLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void WarehousePanelLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void WarehousePanelLayer::initTab()
{
    NOT_BUILT_YET;
}

void WarehousePanelLayer::initWarhouseTabs(WarehouseType)
{
    NOT_BUILT_YET;
}

void WarehousePanelLayer::warehouseChanged(WarehouseType)
{
    NOT_BUILT_YET;
}

void WarehousePanelLayer::resetTableView()
{
    NOT_BUILT_YET;
}

void WarehousePanelLayer::resetData(int, WarehouseType)
{
    NOT_BUILT_YET;
}

void WarehousePanelLayer::updateMachineUpgraderMenus(int)
{
    NOT_BUILT_YET;
}

void WarehousePanelLayer::showGuideLayer()
{
    NOT_BUILT_YET;
}
