/*
 * Carries out the purchases that end on the farm map, and the growth of the map itself. An
 * expansion is paid for and applied at once. The other classes take no payment here: buyItem
 * checks limits and room, then either hands the item to startDownload or refuses it with a tip.
 * The loading overlay sits on the running scene, so a path that has put it up and then refuses
 * must take it down, itself or through refuseAsExisting. CBuyingOthers accepts any type, while the
 * others return silently on a type that isn't theirs.
 */
#include "Game/Goods/Shop/CBuyingItem.h"

#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/ShopCell.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Progress/Collections/CCollectController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Tip/HudTip.h"

#include <algorithm>

namespace
{
constexpr int tilesPerBlock = 4;

/// What the player does next, unless the guide says it.
void showPlacingTip(const char* key)
{
    if (!CGuideService::sharedInstance()->isInGuideMode())
        showHudTip(Zentik::localized(key));
}
}

// The farm's next size

void CBuyingExpandRanch::buyItem(ShopData* item)
{
    if (item->getType() != "expand_ranch")
        return;
    // Nothing is fetched for an expansion, so the overlay goes before either outcome.
    hideBuyLoadingScreen();
    if (isNextExpansionValid(item->getSize()))
        validExpansion(item);
    else
        invalidExpansion();
}

bool CBuyingExpandRanch::isNextExpansionValid(int size)
{
    return m_cell->isNextExpansionValid(size);
}

void CBuyingExpandRanch::invalidExpansion()
{
    const float width = GlobalData::instance()->getCurrentMapSize().width;
    // Counts in blocks, two more than now: a width of 40 gives 40 / 4 + 2 = 12. The cast drops a
    // fraction, so 42 gives 12 as well.
    const std::string next = std::to_string(static_cast<int>(width / tilesPerBlock + 2));
    // The farm is square, so one number fills both places of the text.
    showHudTip(Zentik::getFilledText("tip_buy_expansion", {next, next}));
    GameScene::sharedInstance()->closeShopLayer();
}

void CBuyingExpandRanch::validExpansion(ShopData* item)
{
    // Kept from before the payment, because payForItem marks offers as used and a later question
    // could bring another price. The branches below must go by what was charged.
    const auto [price, currency] = controllers()->getShopController()->getItemPrice(item->getId());
    // A price of 0 needs no payment, and then neither branch below runs. A failed payment leaves
    // the map as it was.
    if (price > 0 && !payForItem(item))
        return;
    const auto size = static_cast<float>(item->getSize());
    // Stored ahead of extend(), which gets no size handed to it.
    GlobalData::instance()->setCurrentMapSize({size, size});
    const std::string id = std::to_string(item->getId());
    auto* const tracking = getApp()->getTrackingService();
    if (price > 0 && currency == kPropertyCoins)
    {
        tracking->fire("Extend_Map_With_Coins", 1);
        QMGameStateController::instance()->saveAction(
            nullptr, "buyoneitem", "buy_item", actionParameters({{"id", id}, {"type", "automation"}}), 0, 1, true);
    }
    else if (price > 0)
    {
        tracking->fire("Extend_Map_With_RC", 1);
        saveActionForRc(nullptr, "buyoneitem", "spend_rp",
                        actionParameters({{"id", id}, {"type", "automation"}, {"from", "Store"}}), 0, 1, true);
    }
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigGameEvent(QMEvent("buy_item", "expand_ranch", 1));
    events->sigGameEvent(QMEvent("default", "size_x", 1));
    GameScene::sharedInstance()->extend();
    GameScene::sharedInstance()->closeShopLayer();
}

// What the player puts on the map. It is paid when it stands there.

void CBuyingGear::buyItem(ShopData* item)
{
    if (item->getType() != "gear")
        return;
    showBuyLoadingScreen();
    // A refusal inside canBuy has already hidden the overlay and closed the shop, so returning is
    // enough.
    if (!canBuy(item))
        return;
    if (mapOnScreen()->canPutAnotherShopItem(item))
        return startDownload(item);
    // guideFinishConstructionFirst leaves the overlay alone, so it has to go here.
    hideBuyLoadingScreen();
    guideFinishConstructionFirst(item);
}

void CBuyingBuildings::buyItem(ShopData* item)
{
    if (item->getType() != "buildings")
        return;
    showBuyLoadingScreen();
    // Asks the map directly instead of canBuy, which would let through every item with a limit
    // below 1. For such an item the refusal still names a limit of 1.
    if (mapOnScreen()->canBuyItem(item))
        startDownload(item);
    else
        refuseAsExisting(item, std::max(1, item->getMaximumInstancesAllowed()));
}

void CBuyingAnimals::buyItem(ShopData* item)
{
    // Names for the results of canPutAnimal. Other values exist for the switch too: they go to its
    // default.
    enum House
    {
        HouseMissing = 0,
        HouseHasRoom = 1,
        HouseFull = 2
    };
    // Names for the results of canPutPond. Any other value means that the pond doesn't decide, and
    // the house is checked next.
    enum Pond
    {
        PondMissing = 0,
        PondThere = 1
    };
    if (item->getType() != "animals")
        return;
    showBuyLoadingScreen();
    if (!canBuy(item))
        return;
    GameMap* const map = mapOnScreen();
    if (!map->canPutAnotherShopItem(item))
    {
        hideBuyLoadingScreen();
        return guideFinishConstructionFirst(item);
    }

    // Unlike refuseAsExisting, this leaves the shop open and puts the text over it, so the player
    // can go on to buy the house or pond.
    const auto refuse = [this](const std::string& text)
    {
        hideBuyLoadingScreen();
        showTopTip(text);
    };
    const int pond = map->canPutPond(item);
    if (pond == PondMissing)
        return refuse(Zentik::localized("no_water_pond"));
    if (pond == PondThere)
    {
        startDownload(item);
        return showHudTip(Zentik::localized("add_to_water"));
    }

    // The add-on of an animal is the id of its house. When the catalogue doesn't know it, the
    // texts get an empty name.
    const StoreData* const house = GlobalData::instance()->getStoreData(item->getAddOn());
    const std::string houseName = house ? house->getName() : "";
    const auto withHouse = [&houseName](const char* key)
    { return getApp()->getLocalizationManager()->getStringWithString(key, houseName.c_str()); };
    switch (map->canPutAnimal(item))
    {
    case HouseFull:
        return refuse(withHouse("ANIMAL_FULL_MESSAGE"));
    case HouseMissing:
        return refuse(withHouse("popup_no_coop"));
    case HouseHasRoom:
        startDownload(item);
        return showHudTip(withHouse("popup_addto_coop"));
    // No house is involved, so the tip is the general one, and it stays away in guide mode.
    default:
        startDownload(item);
        return showPlacingTip("BUY_SELECTION_TIP");
    }
}

void CBuyingSpecial::buyItem(ShopData* item)
{
    if (item->getType() != "special")
        return;
    showBuyLoadingScreen();
    if (!canBuy(item))
        return;
    const int limit = item->getMaximumInstancesAllowed();
    // canBuy passes everything with a limit below 1, so a machine that was bought before has to be
    // caught separately.
    if (controllers()->getCollectController()->hasMachineBought(item->getId()))
        return refuseAsExisting(item, limit < 0 ? limit : 1);
    startDownload(item);
    // Shown in guide mode too, unlike the tips that go through showPlacingTip.
    showHudTip(Zentik::localized("BUY_SELECTION_TIP"));
}

void CBuyingOthers::buyItem(ShopData* item)
{
    // There is no type check, because this class serves whatever the factory found no other class
    // for.
    if (!canBuy(item))
        return;
    GameMap* const map = mapOnScreen();
    if (!map->canPutAnotherShopItem(item))
        return guideFinishConstructionFirst(item);
    const bool isSeed = item->getType() == "seeds";
    // Seeds need a free plot right away. The shop stays open, and the overlay isn't up yet, so
    // there is nothing to hide.
    if (isSeed && !map->hasEmptyPlot(item))
        return showTopTip(Zentik::localized("no_free_plot_to_plant"));
    showBuyLoadingScreen();
    startDownload(item);
    // The tip depends on the map's slide action as it is after the download was started. With any
    // action but planting there is none.
    if (map->getSlideAction() == Slide_Plant)
        showPlacingTip(isSeed ? "popup_plant" : "BUY_SELECTION_TIP");
}
