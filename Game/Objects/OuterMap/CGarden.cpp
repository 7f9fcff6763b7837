/*
 * Connects the game with the garden, whose rules live in scripts. Most questions and actions go
 * through ask(), which calls a global script function and turns its answer into a number. The C++
 * side keeps the little state that has to last between two calls: a touched pot, the cost of a
 * flower and the icon of the shop, each of which is taken out when it is read. It also leads the
 * player to the garden, with a blinking arrow, a move of the view and tips over a mask.
 */
#include "Game/Objects/OuterMap/CGarden.h"

#include "Engine/Action/Flow.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/Expansion/GameMapExpandBlock.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Tip/HudTip.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Library/Util/Lasting.h"

#include <utility>

using engine::Point;

namespace
{
constexpr Point gardenPlace{48, -24}; ///< on the map
constexpr Point windowPart{0.5f, 0.4f};
constexpr float moveSeconds = 0.5f;
// Both tags are the only link to their nodes. The arrow is looked up on the map and the mask on
// the scene, with no pointer kept here.
constexpr int arrowTag = 2015032616;
constexpr int maskTag = 2015031811;

/// What a function of the garden's scripts answers, as a whole number. 0 while the garden has no scripts.
int ask(const char* function, const engine::LuaValue::List& arguments = {})
{
    engine::LuaStack& stack = engine::luaStack();
    // Checked before any argument is pushed, so a missing function leaves no stray arguments on
    // the stack.
    if (!stack.pushGlobalFunction(function))
        return 0;
    for (const engine::LuaValue& argument : arguments)
        stack.pushValue(argument);
    // The count must match what was pushed. Callers that return bool treat every answer other than
    // 0 as yes.
    return stack.executeFunction(static_cast<int>(arguments.size()));
}

MapTileController* getLand()
{
    // Asks for the tiles of the default scene, whichever farm is on screen.
    return controllers()->getMapTileController(SceneTypeDefault);
}
}

CGarden* CGarden::sharedInstance()
{
    static Zentik::Lasting<CGarden> one;
    return one.get();
}

CGarden::~CGarden() = default;

void CGarden::setTouchedGardenPotNow()
{
    m_isPotTouched = true;
}

bool CGarden::isTouchedGardenPotNow()
{
    // Reading takes the flag down: after one touch the first call gives true and the next gives
    // false.
    return std::exchange(m_isPotTouched, false);
}

// What only the scripts know

bool CGarden::isGardenUnlocked()
{
    // On the home farm the answer is false, and the scripts are not asked.
    return !isOnHomeFarm() && ask("isGardenUnlocked");
}

void CGarden::onMapStatusToNormal()
{
    if (!isOnHomeFarm())
        ask("onMapStatusToNormal");
}

// Also the callback at the end of the move that moveToAndFocusGarden() starts, which is how the
// scripts learn that the view has arrived.
void CGarden::onMoveToCenter()
{
    ask("onGardenUnlock");
}

bool CGarden::useGiftToGarden(int itemId, int count)
{
    return ask("gardenUseGift", {itemId, count});
}

int CGarden::getGiftItemUseNum(int itemId)
{
    return ask("gardenGetNumForToolsExNum", {itemId});
}

int CGarden::getPotCount(const char* kind)
{
    // The count can be wanted before the garden's scripts are loaded, so they are loaded here. If
    // that fails there are 0 pots.
    if (!getApp()->getFeatureManager()->loadScript("garden", "controller.lua"))
        return 0;
    return ask("gardenGetPotCount", {kind, ""});
}

bool CGarden::onGardenUnlockArea(int x, int y)
{
    return GlobalData::instance()->isMyFarm() && ask("gardenOnTouchUnlockArea", {x, y});
}

void CGarden::showGuideLayer()
{
    ask("gardenStartGuide");
}

void CGarden::stopGuideLayer()
{
    ask("gardenStopGuide");
}

// Flowers from the token store

bool CGarden::buyNewItem(int itemId, int count, int tradeId, int tokenId, const char* storeKind)
{
    GameMap* const map = mapOnScreen();
    // Without a map on screen or a garden layer the purchase is refused before the scripts hear of
    // it.
    if (!map || !GameScene::sharedInstance()->getGardenLayer())
        return false;
    const Point place = map->convertToWorldSpace(map->convertToScreen(gardenPlace));
    const engine::Size& window = engine::Director::instance()->getWindowSize();
    // The view moves only when the garden's place lies outside the window, so a player who already
    // sees it is not pulled away.
    if (!engine::Rect(0, 0, window.width, window.height).contains(place))
        GameUtil::gameSceneMoveToMapPos(gardenPlace, windowPart, getApp()->getGraphicsContext()->adjustedScale(0.5f),
                                        moveSeconds);
    return ask("gardenBuyNewItems", {itemId, count, tradeId, tokenId, storeKind});
}

// Remembers the price until decreaseCost() takes it. There is room for one, so a second call
// replaces a price that was not yet paid.
void CGarden::setFlowerItemOnGroundCost(int kind, int tradeId, int amount, int tokenId, const char* storeKind)
{
    m_cost = {kind, tradeId, amount, tokenId, storeKind ? storeKind : ""};
}

bool CGarden::decreaseCost()
{
    constexpr int tradeCurrency = -5;
    // Taken out before anything is checked, so one price cannot be charged twice. It is gone after
    // a refusal too, and must be set again before the next try.
    const Cost cost = std::exchange(m_cost, {});
    // A kind outside the range from CostPremium to CostToken has nothing to pay and counts as
    // success.
    if (cost.kind < CostPremium || cost.kind > CostToken)
        return true;
    const RewardKind* const token = findToken(cost.tokenId);
    // A cost in coins can mean two currencies: the token id -5 selects the trade currency, any
    // other id the ordinary coins.
    const USER_PROPERTY_TYPE coins = cost.tokenId == tradeCurrency ? kPropertyTradeCurrency : kPropertyCoins;
    // A token uses the counter of its own kind. An unknown one ends up with the invalid property,
    // which canPay() is then asked about.
    const USER_PROPERTY_TYPE currency = cost.kind == CostPremium ? kPropertyRc
                                        : cost.kind == CostCoins ? coins
                                        : token                  ? token->counter
                                                                 : kPropertyInvaild;
    // Nothing has been taken or marked up to here, so a refusal leaves the player's property and
    // the store as they were.
    if (!canPay({currency, cost.amount}))
        return false;
    // Listeners receive the change and not the new total: paying 3 tokens sends -3.
    if (cost.kind == CostToken)
        getApp()->getEventCenter()->sigMysteryTokenChanged(cost.tokenId, -cost.amount);
    controllers()->getMysteryStoreController()->setHasTradedToday(cost.storeKind, cost.tradeId);
    GlobalData* const session = GlobalData::instance();
    // Amounts are negated because these methods add: a price of 30 coins adds -30 gold.
    if (currency == kPropertyRc)
        session->addMoney(-cost.amount);
    else if (currency == kPropertyTradeCurrency)
        session->addTradeCurrency(-cost.amount);
    else if (currency == kPropertyCoins)
        session->addGold(-cost.amount);
    return true;
}

void CGarden::addMysteryIDToShow(const char* storeKind, int tradeId)
{
    // An entry needs both a store and a trade. Calls that lack either are ignored, so scripts need
    // not check first.
    if (storeKind && *storeKind && tradeId != 0)
        controllers()->getMysteryStoreController()->addTradeIdToShow(storeKind, tradeId);
}

void CGarden::setMysteryShopIconNode(engine::Node* node)
{
    m_shopIcon = node;
}

Point CGarden::getMysteryShopIconPositionAndRelease()
{
    // The local reference keeps the icon alive until its place is worked out, although the member
    // is already empty. A second call gives the zero point.
    const engine::Ref<engine::Node> icon = std::exchange(m_shopIcon, nullptr);
    if (!icon)
        return {};
    const engine::Size& size = icon->getContentSize();
    // The middle of the icon in world coordinates: for a size of 80 by 60 it converts the icon's
    // point (40, 30).
    return icon->convertToWorldSpace({size.width / 2, size.height / 2});
}

// The way to the garden

bool CGarden::isFarmExpanded(int tile)
{
    // Tiles count from 1 for callers and from 0 in the controller, so tile 5 is asked for as 4.
    return getLand()->isUnlocked(tile - 1);
}

void CGarden::bindTile(int tile)
{
    setDelegateExpandTile(tile);
}

void CGarden::showGuideToExpand(int)
{
    constexpr int growTheFarm = 20;
    GameScene::sharedInstance()->showLightHouseKeyEvent(growTheFarm);
}

void CGarden::moveToGuideToUnlockGarden()
{
    constexpr int tileToGrow = 5;
    // Neither the tip nor the arrow appears while the scene is in an interaction.
    if (GameScene::sharedInstance()->getIsSceneInteractionState())
        return;
    showFarmTip(Zentik::localized("garden_need_expandtile"));
    if (GameMapExpandBlock* const block = getLand()->getGameMapExpandBlock())
        block->showArrowToTile(tileToGrow);
}

/// These two are there for scripts and do nothing. showArrowGuideToUnlock() lets the arrow come and go.
void CGarden::showUnlockArrow() {}

void CGarden::stopUnlockArrow() {}

void CGarden::showArrow()
{
    GameMap* const map = mapOnScreen();
    if (!map)
        return;
    // The arrow is made once and then found by its tag, so each turn of the blinking shows the
    // same node again.
    engine::Node* arrow = map->childByTag(arrowTag);
    if (!arrow)
    {
        // The arrow has a place of its own, a little beside gardenPlace. Moving the garden means
        // changing both.
        arrow = GameUtil::showArrowToMapPosition(45, -26);
        if (!arrow)
            return;
        arrow->setTag(arrowTag);
        arrow->setScale(engine::Director::instance()->getContentScaleFactor());
    }
    arrow->setVisible(true);
}

void CGarden::hideArrow()
{
    GameMap* const map = mapOnScreen();
    // Hidden and not removed, so that showArrow() can use it again.
    if (engine::Node* const arrow = map ? map->childByTag(arrowTag) : nullptr)
        arrow->setVisible(false);
}

void CGarden::showArrowGuideToUnlock(float delay, float shown, float pause)
{
    GameMap* const map = mapOnScreen();
    if (!map || !GlobalData::instance()->isMyFarm())
        return;
    // An arrow left from before would be visible during the first delay.
    map->removeChildByTag(arrowTag);
    // It is on no scene, and its actions would wait for one.
    if (!isRunning())
        onEnter();
    // One turn lasts as long as the three times together. With 1, 3 and 2 seconds the arrow shows
    // from second 1 to 4, then from 7 to 10, and so on until moveToAndFocusGarden() stops it.
    runAction(engine::RepeatForever::create(engine::Sequence::create(
        {engine::Delay::create(delay), engine::CallFunction::create({this, &CGarden::showArrow}),
         engine::Delay::create(shown), engine::CallFunction::create({this, &CGarden::hideArrow}),
         engine::Delay::create(pause)})));
}

void CGarden::moveToAndFocusGarden()
{
    GameMap* const map = mapOnScreen();
    if (!map)
        return;
    map->removeChildByTag(arrowTag);
    // Removing the arrow is not enough, because the next turn of the repeated action would make a
    // new one.
    stopAllActions();
    // onMoveToCenter() is handed over as the callback, so the scripts are told after the move and
    // not at its start.
    GameUtil::gameSceneMoveToMapPos(gardenPlace, windowPart, 0, moveSeconds, {this, &CGarden::onMoveToCenter});
}

// Tips

void CGarden::showInfoTips(const char* text)
{
    GameScene* const farm = GameScene::sharedInstance();
    MaskLayer* const mask = MaskLayer::create();
    mask->setAnchorPoint({0.5f, 0.5f});
    // The mask lies one step below the tip, so it covers the farm but not the text. Its tag lets
    // removeMaskLayer() find it.
    farm->addChild(mask, BIG_ZORDER, maskTag);
    // Both callbacks of the tip lead to closeInfoTip(), so the mask goes away whichever of them is
    // called.
    auto* const tip = engine::autoreleased(
        new TipUiUtils(text, {this, &CGarden::closeInfoTip}, {this, &CGarden::closeInfoTip}, false, 0, nullptr));
    tip->setAnchorPoint({0.5f, 0.5f});
    farm->addChild(tip, BIG_ZORDER + 1);
}

void CGarden::closeInfoTip(engine::Object*)
{
    removeMaskLayer();
}

void CGarden::removeMaskLayer()
{
    // Does nothing visible when no mask is there, so scripts may call it as well as the closing
    // tip.
    GameScene::sharedInstance()->removeChildByTag(maskTag);
}

// The strings are what scripts call, and a changed name fails there and not in the build. The part
// adds the binding for expanding the farm, which this class shares with others.
static const auto binding =
    engine::ScriptClass<CGarden, engine::Layer>("Game", "CGarden")
        .part<GameMapExpandFeatureBinding>("GameMapExpandFeatureBinding")
        .function("sharedInstance", &CGarden::sharedInstance)
        .method("isInNeighborMode", &CGarden::isInNeighborMode)
        .method("setInNeighborMode", &CGarden::setInNeighborMode)
        .method("setTouchedGardenPotNow", &CGarden::setTouchedGardenPotNow)
        .method("isTouchedGardenPotNow", &CGarden::isTouchedGardenPotNow)
        .method("isGardenUnlocked", &CGarden::isGardenUnlocked)
        .method("onMapStatusToNormal", &CGarden::onMapStatusToNormal)
        .method("onMoveToCenter", &CGarden::onMoveToCenter)
        .method("useGiftToGarden", &CGarden::useGiftToGarden)
        .method("getPotCount", &CGarden::getPotCount)
        .method("buyNewItem", &CGarden::buyNewItem)
        .method("onGardenUnlockArea", &CGarden::onGardenUnlockArea)
        .method("isFarmExpanded", &CGarden::isFarmExpanded)
        .method("showGuideToExpand", &CGarden::showGuideToExpand)
        .method("moveToGuideToUnlockGarden", &CGarden::moveToGuideToUnlockGarden)
        .method("setFlowerItemOnGroundCost", &CGarden::setFlowerItemOnGroundCost)
        .method("decreaseCost", &CGarden::decreaseCost)
        .method("showUnlockArrow", &CGarden::showUnlockArrow)
        .method("stopUnlockArrow", &CGarden::stopUnlockArrow)
        .method("showArrow", &CGarden::showArrow)
        .method("hideArrow", &CGarden::hideArrow)
        .method("showArrowGuideToUnlock", &CGarden::showArrowGuideToUnlock)
        .method("moveToAndFocusGarden", &CGarden::moveToAndFocusGarden)
        .method("showInfoTips", &CGarden::showInfoTips)
        .method("removeMaskLayer", &CGarden::removeMaskLayer)
        .method("addMysteryIDToShow", &CGarden::addMysteryIDToShow)
        .method("showGuideLayer", &CGarden::showGuideLayer)
        .method("stopGuideLayer", &CGarden::stopGuideLayer)
        .method("setGuideGardenItem", &CGarden::setGuideGardenItem)
        .method("getGuideGardenItem", &CGarden::getGuideGardenItem)
        .method("setMysteryShopIconNode", &CGarden::setMysteryShopIconNode)
        .method("getMysteryShopIconPositionAndRelease", &CGarden::getMysteryShopIconPositionAndRelease)
        .method("bindTile", &CGarden::bindTile);
