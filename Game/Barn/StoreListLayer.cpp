/*
 * Supplies the list's creation, its link to the store window and its touch handlers. The data
 * source, sizes and window passed in are not kept, and the pointer results are nullptr.
 */
#include "Game/Barn/StoreListLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

StoreListLayer* StoreListLayer::create(engine::TableViewDataSource*, const engine::Size&, int, int, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Returns nullptr without consulting m_storeLayer, so check the result even after a call to
// setStoreLayer.
StoreLayer* StoreListLayer::getStoreLayer() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void StoreListLayer::setStoreLayer(StoreLayer*)
{
    NOT_BUILT_YET;
}

// False leaves the touch unclaimed, so under cocos2d rules the two handlers below are not called
// for it.
bool StoreListLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void StoreListLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void StoreListLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}
