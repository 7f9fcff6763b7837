/*
 * Defines the list layer of the shop and the data source that a table asks for its cells. Neither
 * keeps what it is given: the ShopLayer and the data array are not stored, and the cell request
 * answers null. create likewise returns null, so its result needs a test before setShopLayer is
 * called on it.
 */
#include "Game/Store/ShopListLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

ShopListLayer* ShopListLayer::create(engine::TableViewDataSource*, const engine::Size&, int, int, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

void ShopListLayer::setShopLayer(ShopLayer*)
{
    NOT_BUILT_YET;
}

// The touch is declined with false for every position, without consulting the ShopLayer.
bool ShopListLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void ShopListLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void ShopListLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void ShopListLayer::scrollViewDidScroll(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

ShopListViewDataSource::ShopListViewDataSource(ShopLayer*)
{
    NOT_BUILT_YET;
}

ShopListViewDataSource::~ShopListViewDataSource() = default;

// The array is neither stored nor retained here, so the caller's ownership of it is unchanged.
void ShopListViewDataSource::setShopData(engine::Array*)
{
    NOT_BUILT_YET;
}

void ShopListViewDataSource::clear()
{
    NOT_BUILT_YET;
}

engine::TableViewCell* ShopListViewDataSource::tableCellAtIndex(engine::TableView*, unsigned int)
{
    NOT_BUILT_YET;
    return nullptr;
}
