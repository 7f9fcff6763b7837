/*
 * Defines the cookbook list layer: creation, touches, loading, paging, favourites and the enabling
 * of its buttons. The search part of the same class sits in KitchenCookbookLayerSearch.cpp. No
 * method here calls another, so a page change or a favourite change doesn't start a reload by
 * itself.
 */
#include "Game/Kitchen/KitchenCookbookLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// Takes the same three arguments as init but reports by pointer, where null stands for no layer.
KitchenCookbookLayer* KitchenCookbookLayer::create(KitchenLayer*, int, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

KitchenCookbookLayer::KitchenCookbookLayer()
{
    NOT_BUILT_YET;
}

KitchenCookbookLayer::~KitchenCookbookLayer() = default;

bool KitchenCookbookLayer::init(KitchenLayer*, int, bool)
{
    NOT_BUILT_YET;
    return false;
}

void KitchenCookbookLayer::onEnter()
{
    NOT_BUILT_YET;
}

void KitchenCookbookLayer::onExit()
{
    NOT_BUILT_YET;
}

void KitchenCookbookLayer::visit()
{
    NOT_BUILT_YET;
}

// By the cocos2d convention that the name follows, false means the touch isn't claimed, and its
// moves and end then don't come to this layer.
bool KitchenCookbookLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void KitchenCookbookLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void KitchenCookbookLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void KitchenCookbookLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void KitchenCookbookLayer::scrollViewDidScroll(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

// An empty handler is the answer for each target and name.
engine::MenuHandler KitchenCookbookLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler KitchenCookbookLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

void KitchenCookbookLayer::loadCookbook()
{
    NOT_BUILT_YET;
}

void KitchenCookbookLayer::loadFavoriteCookbook()
{
    NOT_BUILT_YET;
}

// Chosen by the argument alone: a call with an empty vector still comes here and not to the
// overload without parameters.
void KitchenCookbookLayer::loadCookbook(const std::vector<int>&)
{
    NOT_BUILT_YET;
}

void KitchenCookbookLayer::reloadCookbookIfNeeded()
{
    NOT_BUILT_YET;
}

// Wants the tile itself and not a cookbook id, unlike onFavoriteChanged.
void KitchenCookbookLayer::deleteTLCookbookAndRearrange(KitchenCookbookCell*)
{
    NOT_BUILT_YET;
}

// Gives 0 even after setCookBookPage(3), since neither body names a member to share.
int KitchenCookbookLayer::getCookBookPage()
{
    NOT_BUILT_YET;
    return 0;
}

void KitchenCookbookLayer::setCookBookPage(int)
{
    NOT_BUILT_YET;
}

void KitchenCookbookLayer::showPageIndex(int)
{
    NOT_BUILT_YET;
}

void KitchenCookbookLayer::onSliderValueChanged()
{
    NOT_BUILT_YET;
}

void KitchenCookbookLayer::onSlideEnd()
{
    NOT_BUILT_YET;
}

void KitchenCookbookLayer::onSwitchPage(engine::Object*)
{
    NOT_BUILT_YET;
}

void KitchenCookbookLayer::onOpenFavorite(engine::Object*)
{
    NOT_BUILT_YET;
}

void KitchenCookbookLayer::onCloseFavorite(engine::Object*)
{
    NOT_BUILT_YET;
}

void KitchenCookbookLayer::onCookbookSelected(engine::Object*)
{
    NOT_BUILT_YET;
}

void KitchenCookbookLayer::disableUIAndSchedule()
{
    NOT_BUILT_YET;
}

void KitchenCookbookLayer::disableAllBtn()
{
    NOT_BUILT_YET;
}

void KitchenCookbookLayer::enableAllBtn()
{
    NOT_BUILT_YET;
}

void KitchenCookbookLayer::enableCookbookScissor()
{
    NOT_BUILT_YET;
}

// One switch with a flag, beside the separate pair disableAllBtn and enableAllBtn.
void KitchenCookbookLayer::enableMenu(bool)
{
    NOT_BUILT_YET;
}

void KitchenCookbookLayer::addGuideHandOnLikeBtn()
{
    NOT_BUILT_YET;
}

void KitchenCookbookLayer::removeGuideHand()
{
    NOT_BUILT_YET;
}

// Has the same parameter types as likeCookbook on the tiles, an int and a bool.
void KitchenCookbookLayer::onFavoriteChanged(int, bool)
{
    NOT_BUILT_YET;
}

void KitchenCookbookLayer::onLevelChanged(int)
{
    NOT_BUILT_YET;
}
